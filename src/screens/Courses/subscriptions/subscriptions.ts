import { type ListQuery, listQuery } from '#/contexts/listQuery';
import { readAs } from '#/services/call';
import { onlineSubscriptionsService as service } from '#/services/onlineSubscriptions';
import { listing } from '#/services/pages';
import { formatDateSendApi } from '#/utils/dateUtils';

const DAY = 24 * 60 * 60 * 1000;
const daysFromNow = (days: number) => formatDateSendApi(new Date(Date.now() + days * DAY));

/** The period that the server is asked for: the last `days`, and the next 20. */
export const lastDays = (days = 30) => ({ dataInicio: daysFromNow(-days), dataFim: daysFromNow(20) });

/** What the list in "Meus pedidos" is searched by. */
export const subscriptionsQuery = listQuery();
/** What `ClassFilter` has chosen for the list in `MyInscriptions`. */
export const filteredQuery = listQuery();

/** Whether `ClassFilter` has chosen something. If so, the server is asked for that, and for no period. */
export const isFiltered = ({ units, filters }: ListQuery) =>
  units.length > 0 || Object.keys(filters).some((name) => name !== 'dias');

/** `historico` is the first day: held as "yyyy-MM-dd", sent as "dd-MM-yyyy". */
function chosenIn({ search, units, filters }: ListQuery) {
  const list = (name: string) => filters[name]?.join() ?? '';
  return {
    categorias: list('categorias'),
    refinamentos: list('refinamentos'),
    unidades: units.join(),
    situacao: list('situacao'),
    cursoTitulo: search,
    historico: list('historico').split('-').reverse().join('-'),
  };
}

function daysIn({ search, period, filters }: ListQuery) {
  const { dataInicio, dataFim } = lastDays(Number(filters.dias?.[0] ?? 30));
  return { dataInicio: period.from ?? dataInicio, dataFim: period.to ?? dataFim, cursoTitulo: search };
}

export const subscriptionList = listing(
  'subscriptions',
  async (asked: ListQuery, _next, signal) => {
    const query = isFiltered(asked) ? chosenIn(asked) : daysIn(asked);
    return readAs(service.getMySubscriptions({ query, signal }), (items) => ({ items }));
  },
  true,
);
