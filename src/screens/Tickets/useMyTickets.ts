/*
 * Finds the tickets for the current day among the purchases and hands them to a screen. The hook
 * puts the day into the query, so a new day asks a new question. The question reads the orders,
 * keeps those with a session on that day and flattens them into single tickets, each still
 * carrying its order.
 */
import { useEffect, useState } from 'react';
import { withOwnEvents } from '#/screens/Tickets/ownEvents';
import { readPurchases } from '#/screens/Tickets/readPurchases';
import { returnedLast, type TicketOfOrder, ticketsOf } from '#/screens/Tickets/ticketsOf';
import type { Answer } from '#/services/call';
import { question, useAnswer } from '#/services/query';
import type { PurchasedSession, TicketPurchase } from '#/services/ticketRecords';
import { formatDateSendApi } from '#/utils/dateUtils';

export type TodayTicket = TicketOfOrder & { order: TicketPurchase };

/** The tickets for the sessions of one day, `query.day`. */
const ticketsOfDay = question('ticketsOfDay', async ({ query, signal }): Promise<Answer<TodayTicket[]>> => {
  const day = String(query?.day);
  // Only the query takes the day without dashes; the comparison with `dataHora` needs them.
  const orders = await readPurchases({ query: { dataFim: day.replaceAll('-', '') }, signal });
  if (orders.kind !== 'accepted') return orders;
  const isToday = ({ dataHora }: PurchasedSession) => dataHora?.startsWith(day);
  const found = orders.data.filter(({ itensPedido }) => itensPedido.some(isToday));
  // An order can also hold sessions of other days, so its tickets are filtered once more after the
  // flattening.
  const data = (await Promise.all(found.map(withOwnEvents))).flatMap((order) =>
    ticketsOf(order)
      .filter(({ session }) => isToday(session))
      .map((ticket) => ({ ...ticket, order })),
  );
  return { kind: 'accepted', status: 200, data: returnedLast(data) };
});

/** The day on the device's clock; it changes at midnight. */
function useToday() {
  const [today, setToday] = useState(() => formatDateSendApi(new Date()));
  useEffect(() => {
    // Setting an equal string leaves the query as it is, so only the first tick after midnight has
    // an effect.
    const timer = setInterval(() => setToday(formatDateSendApi(new Date())), 30_000);
    return () => clearInterval(timer);
  }, []);
  return today;
}

/** Today's tickets. Without a connection, as at a door, those that were read before show. */
export function useMyTickets() {
  const today = useToday();
  return useAnswer(ticketsOfDay, { query: { day: today } });
}
