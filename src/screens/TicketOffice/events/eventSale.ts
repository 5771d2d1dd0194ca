/*
 * Joins the answers of two requests, sent at the same time, into one. The event decides first:
 * without it there is no sale, whatever the sessions' answer says.
 */
import type { Answer } from '#/services/call';
import { question } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import type { TicketEvent, TicketSession, TicketSessionList } from '#/services/ticketRecords';

export type EventSale = {
  event: TicketEvent;
  onSale: TicketSession[];
  /** Their sale begins later. */
  toCome: TicketSession[];
};

const NOT_FOUND = 'COD_BILHETERIA_ATIVIDADE_NAO_ENCONTRADA';

/** An event, `path.unit` and `path.event`, with its sessions. */
export const eventSale = question('eventSale', async (request): Promise<Answer<EventSale>> => {
  const [details, sessions] = await Promise.all([
    TicketService.getEventDetails(request),
    TicketService.getEventSession(request),
  ]);
  const event = details.kind === 'accepted' ? details.data.dados?.[0] : undefined;
  if (!event) {
    // An accepted answer without an event counts as not found, just as a 404 does; other failures
    // are passed on unchanged.
    const isGone = details.kind === 'accepted' || (details.kind === 'refused' && details.status === 404);
    const cod = (details.kind === 'refused' && details.cod) || NOT_FOUND;
    return isGone ? { kind: 'refused', status: 404, cod } : details;
  }
  // A 404 for the sessions is no failure: the event is still shown, with both lists empty.
  const hasNone = sessions.kind === 'refused' && sessions.status === 404;
  if (sessions.kind !== 'accepted' && !hasNone) return sessions;
  const { sessoesAtivas: onSale = [], sessoesFuturas: toCome = [] }: TicketSessionList =
    sessions.kind === 'accepted' ? sessions.data : {};
  return { kind: 'accepted', status: 200, data: { event, onSale, toCome } };
});
