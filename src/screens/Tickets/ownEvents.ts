import { anyAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import type { PurchasedSession, TicketOrderDetail, TicketPurchase } from '#/services/ticketRecords';
import { inTime } from '#/store/texts';

type BoughtEvent = TicketOrderDetail['eventoSessao'][number];

/** How many letters "2026-12-24T20:00" has, and its day. */
const MINUTE = 16;
const DAY = 10;

const isAt = (time = '', { dataEvento: date }: BoughtEvent) =>
  typeof date === 'string'
    ? date.slice(0, MINUTE) === time.slice(0, MINUTE)
    : date?.menorData?.slice(0, DAY) <= time && time.slice(0, DAY) <= date.maiorData?.slice(0, DAY);

/** Finds each session's event in the details of the order. They share no number, only the time. */
function eventsOf(sessions: PurchasedSession[], events: BoughtEvent[] = []) {
  const left = [...events];
  return sessions.map(({ dataHora }) => {
    const i = left.findIndex((event) => isAt(dataHora, event));
    return i < 0 ? undefined : left.splice(i, 1)[0];
  });
}

/** Gives each event of an order the time of its session: the details may only have its first and last day. */
export function withOwnTimes(events: BoughtEvent[] = [], sessions: PurchasedSession[] = []) {
  const own = eventsOf(sessions, events);
  return events.map((event) => ({
    ...event,
    dataEvento: sessions[own.indexOf(event)]?.dataHora ?? event.dataEvento,
  }));
}

/** The list of purchases has only the event of the first session. Those of the others are in the order's details. */
export async function withOwnEvents<Order extends TicketPurchase>(order: Order): Promise<Order> {
  const { codigoPedido, itensPedido, evento } = order;
  const path = { order: codigoPedido };
  const details =
    itensPedido.length > 1 ? await inTime(anyAnswer(TicketService.getOrderDetails, { path })) : undefined;
  const events = eventsOf(itensPedido, details?.eventoSessao);
  return {
    ...order,
    itensPedido: itensPedido.map((session, i) => ({ ...session, evento: events[i] ?? (i ? {} : evento) })),
  };
}
