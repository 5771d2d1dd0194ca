import { useEffect, useState } from 'react';
import { type TicketOfOrder, ticketsOf } from '#/screens/Tickets/ticketsOf';
import type { Answer } from '#/services/call';
import { useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import type { TicketPurchase } from '#/services/ticketRecords';

export type TodayTicket = TicketOfOrder & { order: TicketPurchase };

const two = (number: number) => String(number).padStart(2, '0');
const dayOf = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** The tickets for a day's sessions, as the server wrote their dates. */
async function ticketsOfDay(day: string, signal: AbortSignal): Promise<Answer<TodayTicket[]>> {
  const orders: TicketPurchase[] = [];
  for (let pagina = 0; ; pagina++) {
    const query = { pagina, dataFim: day.replaceAll('-', '') };
    const answer = await TicketService.getMyTickets({ query, signal });
    // Somebody without tickets is refused.
    const none = answer.kind === 'refused' && answer.status === 404;
    if (answer.kind !== 'accepted' && !none) return answer;
    const { dados = [], quantidadeTotal = 0 } = answer.data ?? {};
    orders.push(...dados);
    if (!dados.length || orders.length >= quantidadeTotal) break;
  }
  const data = orders.flatMap((order) =>
    ticketsOf(order)
      .filter(({ dataHora }) => dataHora?.startsWith(day))
      .map((ticket) => ({ ...ticket, order })),
  );
  return { kind: 'accepted', status: 200, data };
}

/** The day on the device's clock; it changes at midnight. */
function useToday() {
  const [today, setToday] = useState(() => dayOf(new Date()));
  useEffect(() => {
    const timer = setInterval(() => setToday(dayOf(new Date())), 30_000);
    return () => clearInterval(timer);
  }, []);
  return today;
}

/** Today's tickets, asked for while somebody looks at them. */
export function useMyTickets() {
  const today = useToday();
  return useAnswer(['myTickets', today], (signal) => ticketsOfDay(today, signal));
}
