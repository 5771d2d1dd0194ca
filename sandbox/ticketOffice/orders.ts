import { type Call, Refusal } from '../frame.ts';
import { localTime } from '../time.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { pricesOf, type Session, seatsOf, seedSessions } from './catalogue.ts';

export type Ticket = {
  code: number;
  session: number;
  /** 0: not chosen yet. */
  category: number;
  /** The id of its place on the map, for numbered seats. */
  seat?: string;
  status: 'MARCADO' | 'VENDIDO' | 'CANCELADO';
  returnedAt?: string;
};

export type Order = {
  code: number;
  owner: string;
  /** `open` while it is filled and paid. */
  state: 'open' | 'bought';
  /** An open order frees its places at this time. */
  until: number;
  boughtAt?: string;
  pix?: { code: string; paidAt: number; until: number };
  tickets: Ticket[];
};

export type TicketOfficeState = {
  sessions: Session[];
  orders: Order[];
  nextCode: number;
  /** Who waits before a session, and since when. */
  queue: { session: number; owner: string; since: number }[];
  favourites: Record<string, number[]>;
};

const HOLD = 15 * 60_000;
/** Places a single person may hold in a session. */
export const MOST = 4;

export function seedTicketOffice(now: Date): TicketOfficeState {
  const bought = (code: number, tickets: Omit<Ticket, 'code'>[]): Order => ({
    code,
    owner: 'credencial:123456',
    state: 'bought',
    until: 0,
    boughtAt: localTime(now.getTime() - 3 * 86_400_000),
    tickets: tickets.map((ticket, i) => ({ ...ticket, code: code * 10 + i })),
  });
  const sold = (session: number, category: number, seat?: string) =>
    ({ session, category, seat, status: 'VENDIDO' }) as const;
  return {
    sessions: seedSessions(now),
    nextCode: 7100,
    queue: [],
    favourites: {},
    orders: [
      bought(7001, [sold(3010, 3), sold(3010, 3), { ...sold(3010, 1), status: 'MARCADO' }]),
      bought(7002, [sold(3020, 3, 'C7'), sold(3020, 2, 'C8'), sold(3021, 3, 'D4'), sold(3021, 2, 'D5')]),
    ],
  };
}

const office = ({ state, now }: Call) => {
  const { ticketOffice } = state;
  const isHeld = ({ state, until }: Order) => state === 'bought' || until > now.getTime();
  ticketOffice.orders = ticketOffice.orders.filter(isHeld);
  return ticketOffice;
};

export function sessionOf(call: Call): Session {
  const session = office(call).sessions.find(({ code }) => String(code) === call.params.session);
  if (!session) throw new Refusal(404, 'COD_BILHETERIA_ATIVIDADE_NAO_ENCONTRADA');
  return session;
}

/** The tickets of a session that somebody holds or has bought. */
const taken = (call: Call, session: Session) =>
  office(call)
    .orders.flatMap(({ tickets }) => tickets)
    .filter((ticket) => ticket.session === session.code && ticket.status !== 'CANCELADO');

export function freeSeats(call: Call, session: Session) {
  const gone = new Set(taken(call, session).map(({ seat }) => seat));
  return seatsOf(session).filter((seat) => !gone.has(seat));
}

export const placesLeft = (call: Call, session: Session) =>
  Math.max(0, (seatsOf(session).length || session.places) - taken(call, session).length);

export const myOrders = (call: Call) => {
  const owner = ownerKey(personOf(call));
  return office(call).orders.filter((order) => order.owner === owner);
};

export const openOrder = (call: Call) => myOrders(call).find(({ state }) => state === 'open');

export function neededOrder(call: Call) {
  const order = openOrder(call);
  if (!order) throw new Refusal(404, 'COD_BILHETERIA_PEDIDO_NAO_ENCONTRADO');
  return order;
}

/** Holds one more place; the first begins an order. */
export function hold(call: Call, session: Session, category: number, seat?: string): Ticket {
  const { ticketOffice } = call.state;
  let order = openOrder(call);
  const mine = order?.tickets.filter((ticket) => ticket.session === session.code) ?? [];
  if (mine.length >= MOST) {
    throw new Refusal(412, 'COD_BILHETERIA_ERRO_NUMERADA_QUANTIDADE_MAXIMA_ATIVIDADE_ATINGIDA');
  }
  const isFree = seat ? freeSeats(call, session).includes(seat) : placesLeft(call, session) > 0;
  if (!isFree) {
    throw new Refusal(
      412,
      seat
        ? 'COD_BILHETERIA_ERRO_NUMERADA_SELECIONAR_ASSENTO'
        : 'COD_BILHETERIA_ERRO_SEQUENCIAL_ADICIONAR_ASSENTO',
    );
  }
  if (!order) {
    order = {
      code: ticketOffice.nextCode++,
      owner: ownerKey(personOf(call)),
      state: 'open',
      until: call.now.getTime() + HOLD,
      tickets: [],
    };
    ticketOffice.orders.push(order);
  }
  const ticket: Ticket = {
    code: ticketOffice.nextCode++,
    session: session.code,
    category,
    seat,
    status: 'MARCADO',
  };
  order.tickets.push(ticket);
  return ticket;
}

/** Gives places of the open order back; an order without any is over. */
export function release(call: Call, order: Order, isGone: (ticket: Ticket) => boolean) {
  const left = order.tickets.filter((ticket) => !isGone(ticket));
  if (left.length === order.tickets.length) throw new Refusal(404, 'COD_BILHETERIA_INGRESSO_NAO_ENCONTRADO');
  order.tickets = left;
  if (!left.length) {
    const { ticketOffice } = call.state;
    ticketOffice.orders = ticketOffice.orders.filter((one) => one !== order);
  }
}

export const sessionByCode = ({ state }: Call, code: number) =>
  state.ticketOffice.sessions.find((session) => session.code === code)!;

export const priceOf = (call: Call, { session, category }: Ticket) =>
  pricesOf(sessionByCode(call, session)).find(({ codigoCategoria }) => codigoCategoria === category);

export const totalOf = (call: Call, { tickets }: Order) =>
  tickets.reduce((sum, ticket) => sum + (priceOf(call, ticket)?.valor ?? 0), 0);

/** The order's sessions, each with its tickets. */
export const bySession = ({ tickets }: Order) =>
  [...new Set(tickets.map(({ session }) => session))].map(
    (session) => [session, tickets.filter((ticket) => ticket.session === session)] as const,
  );

export const qrCodeOf = (order: Order, { code }: Ticket) => `TOLV-${order.code}-${code}`;
export const seatLabel = (seat: string | undefined) => seat && `Fileira ${seat[0]}, lugar ${seat.slice(1)}`;
