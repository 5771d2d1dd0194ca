import { type ListQuery, listQuery } from '#/contexts/listQuery';
import type { Answer } from '#/services/call';
import { listing, type Page } from '#/services/pages';
import { TicketService } from '#/services/ticketOffice';
import { hasNext, type TicketEvent, type TicketListPage } from '#/services/ticketRecords';
import { dateUtils } from '#/utils/dateUtils';

/** What the list of events is narrowed to; `filters.categories` are the ids of some kinds of events. */
export const eventsQuery = listQuery();

type Part = { status: 'DISPONIVEL' | 'ESGOTADO'; page: number };

const soldOut: Part = { status: 'ESGOTADO', page: 0 };

async function readPart(
  { search, units, period, filters }: ListQuery,
  { status, page }: Part,
  signal: AbortSignal,
): Promise<Answer<Page<TicketEvent>>> {
  const query = {
    palavraChave: search,
    pagina: page,
    idUo: units.join(';'),
    idCategoria: filters.categories?.join(';') ?? '',
    dataInicio: dateUtils.getDate(period.from, 'yyyyMMdd'),
    dataFim: dateUtils.getDate(period.to, 'yyyyMMdd'),
    status,
  };
  const answer = await TicketService.getEvents({ query, signal });
  const isNone =
    answer.kind === 'refused' &&
    answer.status === 404 &&
    [undefined, 'COD_BILHETERIA_NENHUM_EVENTO_ENCONTRADO'].includes(answer.cod);
  if (answer.kind !== 'accepted' && !isNone) return answer;
  const found: Partial<TicketListPage<TicketEvent>> = answer.kind === 'accepted' ? answer.data : {};
  const { dados: items = [], quantidadeTotal: total } = found;
  const hasMore = hasNext(page, items, total);
  const isHeldBack = !hasMore && status === 'DISPONIVEL';
  const next = hasMore ? { status, page: page + 1 } : isHeldBack ? soldOut : undefined;
  return { kind: 'accepted', status: 200, data: { items, total, next, isHeldBack } };
}

/**
 * First the events with tickets; behind the last of them the person can ask for the sold-out ones. If there are none with
 * tickets, the sold-out ones come at once, and the screen counts 0 events.
 */
export const eventList = listing('events', async (query: ListQuery, part: Part | undefined, signal) => {
  if (part) return readPart(query, part, signal);
  const first = await readPart(query, { status: 'DISPONIVEL', page: 0 }, signal);
  if (first.kind !== 'accepted' || first.data.items.length) return first;
  const others = await readPart(query, soldOut, signal);
  return others.kind === 'accepted' ? { ...others, data: { ...others.data, total: 0 } } : others;
});
