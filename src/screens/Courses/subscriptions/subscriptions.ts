import { type ListQuery, listQuery } from '#/contexts/listQuery';
import { readAs } from '#/services/call';
import { onlineSubscriptionsService as service } from '#/services/onlineSubscriptions';
import { listing } from '#/services/pages';
import { formatDateSendApi } from '#/utils/dateUtils';

const DAY = 24 * 60 * 60 * 1000;
const daysFromNow = (days: number) => formatDateSendApi(new Date(Date.now() + days * DAY));

/** The subscriptions of so many days, and of those that come. */
export const lastDays = (days = 30) => ({ dataInicio: daysFromNow(-days), dataFim: daysFromNow(20) });

/** What "Meus pedidos" shows of them, and what the filter has chosen. */
export const subscriptionsQuery = listQuery();
export const filteredQuery = listQuery();

/** Whether the filter has chosen something; then no days are asked for but its own. */
export const isFiltered = ({ units, filters }: ListQuery) =>
  units.length > 0 || Object.keys(filters).some((name) => name !== 'dias');

/** What the filter asks for. `historico` is the day since when, "yyyy-MM-dd". */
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

/** What the family is subscribed to. */
export const subscriptionList = listing(
  'subscriptions',
  async (asked: ListQuery, _next, signal) => {
    const query = isFiltered(asked) ? chosenIn(asked) : daysIn(asked);
    return readAs(service.getMySubscriptions({ query, signal }), (items) => ({ items }));
  },
  true,
);
