import { useReducer, useState } from 'react';
import { useRepeated } from '#/contexts/useRepeated';
import { toast } from '#/platform/toast';
import { changeOrder, releaseSeat } from '#/screens/TicketOffice/changeOrder';
import { categorized, leftBehind, noSeats, seatsReducer } from '#/screens/TicketOffice/seats/seats';
import { tellWhyNot } from '#/screens/TicketOffice/tellWhyNot';
import { readTicketOrder, rereadChangedOrder, ticketsFor } from '#/screens/TicketOrder/ticketOrder';
import type { Answer } from '#/services/call';
import type { Failure } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type OrderTicket, type TicketOrder } from '#/services/ticketRecords';

/** Seconds from one check of the free seats to the next. */
const INTERVAL = 10;

/** Not awaited by its callers: the screen is free while the person reads. */
const explainTo = (refusal: Answer, cod: string) =>
  tellWhyNot(refusal, `COD_BILHETERIA_ERRO_NUMERADA_${cod}`);

/** A session's seats, read again and again while the screen is in front, and what can be done with them. */
export function useSeats(session: Code) {
  const [seats, dispatch] = useReducer(seatsReducer, noSeats);
  const [error, setError] = useState<Failure | null>(null);

  const read = useRepeated(async () => {
    const asked = seats.changes;
    const [free, order] = await Promise.all([
      TicketService.fetchAvailableSeats({ path: { session } }),
      readTicketOrder(),
    ]);
    if (free.kind !== 'accepted') return setError(free);
    if (order.kind !== 'accepted') return setError(order);
    dispatch({
      type: 'read',
      asked,
      free: (free.data.ingressosMarcadosSessao ?? []).map(({ codigoCadeiraSgv }) => codigoCadeiraSgv),
      tickets: ticketsFor(order.data, session),
    });
  }, INTERVAL);

  const ticketOf = (id: string, order: TicketOrder | null) =>
    ticketsFor(order, session).find(({ codigoCadeiraSvg }) => codigoCadeiraSvg === id);

  const take = async (id: string) => {
    let ticket: Omit<OrderTicket, 'codigoCategoria'> | undefined;
    const refusal = await changeOrder({
      of: `seat ${session} ${id}`,
      to: 'taken',
      isMade: (order) => {
        ticket = ticketOf(id, order);
        return !!ticket;
      },
      send: async () => {
        const answer = await TicketService.doAddNumberedTickets({ path: { session, seat: id } });
        if (answer.kind === 'accepted') ticket = answer.data;
        return answer;
      },
    });
    if (ticket) dispatch({ type: 'taken', ticket });
    rereadChangedOrder();
    if (refusal) explainTo(refusal, 'SELECIONAR_ASSENTO');
  };
  const release = async (id: string) => {
    const refusal = await releaseSeat(session, id);
    if (!refusal) dispatch({ type: 'givenBack', id });
    return refusal;
  };
  const giveBack = async (id: string) => {
    const refusal = await release(id);
    rereadChangedOrder();
    if (refusal) explainTo(refusal, 'DEVOLVER_ASSENTO');
  };

  const isRead = seats !== noSeats;
  return {
    /** For `Answered`. After the first answer a failed check changes nothing. */
    query: { data: isRead ? seats : undefined, error: isRead ? null : error, refetch: read },
    seats,
    giveBack,
    /** A touch on the map takes a free seat, and gives an own one back. */
    touch: (id: string) => {
      if (seats.free.includes(id)) return take(id);
      if (seats.held.some(({ codigoCadeiraSvg }) => codigoCadeiraSvg === id)) return giveBack(id);
      toast(`Assento indisponível - ${id}`);
    },
    choose: (id: string, category: Code) => dispatch({ type: 'categoryChosen', id, category }),
    /** Puts the seats into the cart, with the prices that were chosen for them. Returns whether that worked. */
    sendCategories: async () => {
      const body = seats.held.map(categorized);
      const refusal = await changeOrder({
        of: `categories ${session}`,
        to: body,
        isMade: (order) =>
          body.every(({ codigoCadeiraSvg, codigoCategoria }) =>
            isSame(ticketOf(codigoCadeiraSvg, order)?.codigoCategoria, codigoCategoria),
          ),
        send: () => TicketService.doCategorizeMarkedSeats({ path: { session }, body }),
      });
      if (refusal) {
        explainTo(refusal, 'CATEGORIZAR_INGRESSOS');
        return false;
      }
      dispatch({ type: 'categoriesSent' });
      await rereadChangedOrder();
      return true;
    },
    /** Gives back what is not in the cart. Returns whether the place in the queue goes too. */
    leaveBehind: async () => {
      const { seats: left, queue } = leftBehind(seats);
      await Promise.all(left.map(release));
      if (left.length) rereadChangedOrder();
      return queue;
    },
  };
}
