import type { Code, OrderTicket, TicketPriceCategory, TicketSeat } from '#/services/ticketRecords';

/** A seat that the person holds. Once it has a price category on the server, it is in the cart. */
export type HeldSeat = TicketSeat & {
  /** The price category that was chosen here, and not sent yet. */
  chosen?: Code;
};

export type Seats = {
  /** Their ids on the map. */
  free: string[];
  held: HeldSeat[];
  /** How often the person has changed something. An answer that was asked for before the last change is out of date. */
  changes: number;
};

type Event =
  | { type: 'read'; asked: number; free: string[]; tickets: OrderTicket[] }
  | { type: 'taken'; ticket: Omit<OrderTicket, 'codigoCategoria'> }
  | { type: 'givenBack'; id: string }
  | { type: 'categoryChosen'; id: string; category: Code }
  | { type: 'categoriesSent' };

export const noSeats: Seats = { free: [], held: [], changes: 0 };

const seatOf = (
  { codigoIngresso, codigoCadeira = '', codigoCadeiraSvg = '' }: Omit<OrderTicket, 'codigoCategoria'>,
  codigoCategoria: Code,
): HeldSeat => ({ codigoCadeira, codigoCadeiraSvg, codigoIngresso, codigoCategoria });

/** The seats of a session. Map, list and total show what this returns. */
export function seatsReducer(seats: Seats, event: Event): Seats {
  const { free, held } = seats;
  const changes = seats.changes + 1;
  const without = (id: string) => held.filter(({ codigoCadeiraSvg }) => codigoCadeiraSvg !== id);
  switch (event.type) {
    case 'read': {
      if (event.asked !== seats.changes) return seats;
      const chosen = new Map(held.map((seat) => [seat.codigoCadeiraSvg, seat.chosen]));
      const now = event.tickets.map((ticket) => ({
        ...seatOf(ticket, ticket.codigoCategoria),
        chosen: chosen.get(ticket.codigoCadeiraSvg ?? ''),
      }));
      return { ...seats, free: event.free, held: now };
    }
    case 'taken': {
      const seat = seatOf(event.ticket, 0);
      const id = seat.codigoCadeiraSvg;
      return { changes, free: free.filter((one) => one !== id), held: [...without(id), seat] };
    }
    case 'givenBack':
      return { changes, free: [...free, event.id], held: without(event.id) };
    case 'categoryChosen':
      return {
        ...seats,
        held: held.map((seat) =>
          seat.codigoCadeiraSvg === event.id ? { ...seat, chosen: event.category } : seat,
        ),
      };
    case 'categoriesSent':
      return { changes, free, held: held.map((seat) => ({ ...categorized(seat), chosen: undefined })) };
  }
}

/** The server's category of a seat is 0 or absent until one was sent. */
export const hasCategory = ({ codigoCategoria }: Pick<TicketSeat, 'codigoCategoria'>) =>
  !!Number(codigoCategoria);

export const categoryOf = (seat: HeldSeat) =>
  seat.chosen ?? (hasCategory(seat) ? seat.codigoCategoria : undefined);

/** A seat as it is sent, with the category that was chosen. */
export const categorized = ({ chosen, ...seat }: HeldSeat): TicketSeat => ({
  ...seat,
  codigoCategoria: chosen ?? seat.codigoCategoria,
});

/** In reais; a seat without a category adds nothing yet. */
export const totalOf = ({ held }: Seats, prices: TicketPriceCategory[]) =>
  held.reduce((sum, seat) => {
    const category = String(categoryOf(seat));
    return sum + (prices.find(({ codigoCategoria }) => String(codigoCategoria) === category)?.valor ?? 0);
  }, 0);

/** What is given back when the person leaves: seats that are not in the cart, and the place in the queue unless all are. */
export function leftBehind({ held }: Seats) {
  const seats = held.filter((seat) => !hasCategory(seat)).map(({ codigoCadeiraSvg }) => codigoCadeiraSvg);
  return { seats, queue: !held.length || seats.length > 0 };
}
