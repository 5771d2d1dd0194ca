import { anyAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import type { PurchasedSession, TicketOrderDetail, TicketPurchase } from '#/services/ticketRecords';
import { inTime } from '#/store/texts';

type BoughtEvent = TicketOrderDetail['eventoSessao'][number];

/** "2026-12-24T20:00", whatever follows. */
const MINUTE = 16;
const DAY = 10;

const isAt = (time = '', { dataEvento: date }: BoughtEvent) =>
  typeof date === 'string'
    ? date.slice(0, MINUTE) === time.slice(0, MINUTE)
    : date?.menorData?.slice(0, DAY) <= time && time.slice(0, DAY) <= date.maiorData?.slice(0, DAY);

/** The event of each session, among those in the details of their order: the two have only the time in common. */
function eventsOf(sessions: PurchasedSession[], events: BoughtEvent[] = []) {
  const left = [...events];
  return sessions.map(({ dataHora }) => {
    const i = left.findIndex((event) => isAt(dataHora, event));
    return i < 0 ? undefined : left.splice(i, 1)[0];
  });
}

/** The events of an order, each at the time of its session: their details may only tell its first and last day. */
export function withOwnTimes(events: BoughtEvent[] = [], sessions: PurchasedSession[] = []) {
  const own = eventsOf(sessions, events);
  return events.map((event) => ({
    ...event,
    dataEvento: sessions[own.indexOf(event)]?.dataHora ?? event.dataEvento,
  }));
}

/** A purchase names one event, that of its first session. Its details know those of the others. */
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
