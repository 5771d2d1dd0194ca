import { type ListQuery, listQuery } from '#/contexts/listQuery';
import { listing } from '#/services/pages';
import { TicketService } from '#/services/ticketOffice';
import type { TicketEvent } from '#/services/ticketRecords';
import { dateUtils } from '#/utils/dateUtils';

/** What the list of events is narrowed to; `filters.categories` are the ids of some kinds of events. */
export const eventsQuery = listQuery();

const PAGE = 10;

type Part = { status: 'DISPONIVEL' | 'ESGOTADO'; page: number };

/** The events with tickets; what is sold out comes behind the last of them, for those who want to see it. */
export const eventList = listing(
  'events',
  async (
    { search, units, period, filters }: ListQuery,
    { status, page }: Part = { status: 'DISPONIVEL', page: 0 },
    signal,
  ) => {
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
    const isNone = answer.kind === 'refused' && answer.status === 404;
    if (answer.kind !== 'accepted' && !isNone) return answer;
    const { dados, quantidadeTotal: total = 0 } = isNone ? {} : answer.data;
    const items = dados ?? [];
    const hasMore = items.length > 0 && (page + 1) * PAGE < total;
    const isHeldBack = !hasMore && status === 'DISPONIVEL' && items.length > 0;
    const next: Part | undefined = hasMore
      ? { status, page: page + 1 }
      : isHeldBack
        ? { status: 'ESGOTADO', page: 0 }
        : undefined;
    return {
      kind: 'accepted',
      status: 200,
      data: { items: items as TicketEvent[], total, next, isHeldBack },
    };
  },
);
