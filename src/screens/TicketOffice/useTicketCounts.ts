import { useState } from 'react';
import { changeCount, countOf } from '#/screens/TicketOffice/changeCount';
import { changeOrder } from '#/screens/TicketOffice/changeOrder';
import { rereadChangedOrder, ticketsFor, useTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import type { Answer } from '#/services/call';
import { useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import type { Code, TicketPriceCategory } from '#/services/ticketRecords';
import { sumOf } from '#/utils/money';

/** A price category, and how many of its tickets are taken. */
export type Counted = TicketPriceCategory & { count: number };

/**
 * How many tickets of each price somebody takes for a session. The first choice is sent as a whole, by `confirm`; once
 * the order holds tickets of the session, each change is sent at once.
 */
export function useTicketCounts(session: Code) {
  const path = { session };
  const order = useTicketOrder();
  const prices = useAnswer(TicketService.getTicketCategoryValue, { path });
  const [choice, setChoice] = useState<Record<string, number>>({});

  const held = ticketsFor(order.data, session);
  const isHeld = held.length > 0;
  const kinds = prices.data?.map((kind): Counted => {
    const { codigoCategoria } = kind;
    return { ...kind, count: isHeld ? countOf(held, codigoCategoria) : (choice[codigoCategoria] ?? 0) };
  });
  const taken = kinds?.filter(({ count }) => count) ?? [];

  return {
    // An order that could not be read may hold tickets already.
    query: order.error
      ? { ...order, data: undefined }
      : { ...prices, data: order.data === undefined ? undefined : kinds },
    isHeld,
    taken,
    quantity: isHeld ? held.length : taken.reduce((sum, { count }) => sum + count, 0),
    total: sumOf(
      isHeld
        ? held.map(({ valorIngresso }) => valorIngresso)
        : taken.map(({ valor, count }) => valor * count),
    ),
    /** Returns a promise if the change is sent at once. */
    change: ({ codigoCategoria, count }: Counted, next: number) => {
      if (isHeld) return changeCount(session, codigoCategoria, held, next > count ? 1 : -1);
      setChoice({ ...choice, [codigoCategoria]: next });
    },
    /** Returns nothing once the choice is made, else the answer that says why not. */
    confirm: async (): Promise<Answer | undefined> => {
      const ingressosCategoria = taken.map(({ codigoCategoria, valor, count }) => ({
        codigoCategoria,
        valor,
        quantidadeSelecionada: count,
      }));
      const refusal = await changeOrder({
        of: `choice ${session}`,
        to: ingressosCategoria,
        isMade: (now) => ticketsFor(now, session).map(({ codigoIngresso }) => codigoIngresso),
        adds: true,
        send: () => TicketService.doConfirmSequentialTickets({ path, body: { ingressosCategoria } }),
      });
      if (refusal) return refusal;
      await rereadChangedOrder();
      setChoice({});
    },
  };
}
