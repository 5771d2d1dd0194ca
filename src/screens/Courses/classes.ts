import { areChosen, idsOf } from '#/components/UnitPicker';
import { type ListQuery, listQuery } from '#/contexts/listQuery';
import { type ActivityItem, onlineSubscriptionsService as service } from '#/services/onlineSubscriptions';
import { listing } from '#/services/pages';
import { anyAnswer } from '#/services/query';

/** What the person searches and filters the catalogue by. */
export const classesQuery = listQuery();

/** The chosen units. A region whose units are all chosen is sent as well, and comes first. */
async function unitsAsked(chosen: ListQuery['units']) {
  const parameters = chosen.length ? await anyAnswer(service.getParamsFilter) : undefined;
  const regions = parameters?.['unidades-grupos'] ?? [];
  const whole = regions.filter((region) => areChosen(chosen, idsOf([region])));
  return [...whole.map(({ id }) => id), ...chosen].join();
}

/** Whether a class has free places, or will have some. */
export const hasPlaces = ({ vagasDisponiveis = 0, vagasALiberar = 0 }: ActivityItem) =>
  vagasDisponiveis > 0 || vagasALiberar > 0;

const isOpen = (activity: ActivityItem) => activity.finalizarFila === false && hasPlaces(activity);

/** The catalogue. The server sends all classes at once; the full ones wait for "Ver mais", unless all are full. */
export const classList = listing(
  'classes',
  async ({ search, tab, units, filters }: ListQuery, full: ActivityItem[] | undefined, signal) => {
    if (full) return { kind: 'accepted', status: 200, data: { items: full } };
    const query = {
      categorias: tab ?? filters.categorias?.join() ?? '',
      refinamentos: filters.refinamentos?.join() ?? '',
      unidades: await unitsAsked(units),
      situacao: '',
      cursoTitulo: search,
    };
    const answer = await service.getActivities({ query, signal });
    if (answer.kind === 'refused' && answer.cod === 'COD_SEM_RESULTADO') {
      return { kind: 'accepted', status: answer.status, data: { items: [] } };
    }
    if (answer.kind !== 'accepted') return answer;
    const open = answer.data.filter(isOpen);
    const others = answer.data.filter((one) => !isOpen(one));
    const total = open.filter(({ vagasDisponiveis = 0 }) => vagasDisponiveis > 0).length;
    if (!open.length) return { ...answer, data: { items: others, total } };
    const next = others.length ? others : undefined;
    return { ...answer, data: { items: open, total, next, isHeldBack: !!next } };
  },
);
