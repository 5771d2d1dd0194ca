import ticketTime from '../../src/store/builtIn/ticketTime.ts';
import { type Call, Refusal } from '../frame.ts';
import { localTime, longestSession } from '../time.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { mostOf, pricesOf, type Session, seatsOf } from './catalogue.ts';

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
  /** `open` while it is filled and paid; `waiting` for a Pix, beside whatever is chosen now. */
  state: 'open' | 'waiting' | 'bought';
  /** One that is not bought frees its places at this time. */
  until: number;
  /** When it was paid, or when its Pix charge was made. */
  boughtAt?: string;
  /** The charge, and when somebody pays it; null: nobody does. */
  pix?: { code: string; paidAt: number | null; until: number };
  tickets: Ticket[];
};

declare module '../state.ts' {
  interface State {
    ticketOffice: {
      sessions: Session[];
      orders: Order[];
      nextCode: number;
      /** Who waits before a session, and since when. */
      queue: { session: number; owner: string; since: number }[];
      favourites: Record<string, number[]>;
    };
  }
}

/** The order is the person's from now on. Its tickets are good once the bank has confirmed a card. */
export function buy(order: Order, at: number, status: 'VENDIDO' | 'MARCADO' = 'VENDIDO') {
  order.state = 'bought';
  order.boughtAt = localTime(at);
  for (const ticket of order.tickets) ticket.status = status;
  return { codigoPedido: order.code };
}

/** The office as it stands now: charges that were paid are settled, orders held for too long are gone. */
function office({ state, now }: Pick<Call, 'state' | 'now'>) {
  const { ticketOffice } = state;
  const time = now.getTime();
  for (const order of ticketOffice.orders) {
    const paidAt = order.pix?.paidAt;
    if (order.state !== 'bought' && paidAt && paidAt <= time) buy(order, paidAt);
  }
  ticketOffice.orders = ticketOffice.orders.filter(({ state, until }) => state === 'bought' || until > time);
  return ticketOffice;
}

/** The orders that wait for their money: a Pix that nobody pays by itself, a card that the bank has not confirmed. */
export const unpaidOrders = (call: Pick<Call, 'state' | 'now'>) =>
  office(call).orders.filter(
    ({ state, pix, tickets }) =>
      tickets.every(({ status }) => status === 'MARCADO') &&
      (state === 'bought' || (pix && !pix.paidAt && pix.until > call.now.getTime())),
  );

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

/** Whether tickets are sold now: before the session, and not before its sale begins. */
export function saleOf({ now }: Call, { at, saleFrom, status }: Session) {
  const time = localTime(now.getTime());
  if (at <= time) return 'over';
  return status === 'EM_BREVE' || (saleFrom && saleFrom > time) ? 'later' : 'now';
}

export const placesLeft = (call: Call, session: Session) =>
  Math.max(0, (seatsOf(session).length || session.places) - taken(call, session).length);

export const myOrders = (call: Call) => {
  const owner = ownerKey(personOf(call));
  return office(call).orders.filter((order) => order.owner === owner);
};

export const openOrder = (call: Call) => myOrders(call).find(({ state }) => state === 'open');

/** The person's tickets for a session, in these orders or in all. */
export const ticketsFor = (call: Call, { code }: Session, orders = myOrders(call)) =>
  orders
    .flatMap(({ tickets }) => tickets)
    .filter(({ session, status }) => session === code && status !== 'CANCELADO');

export function neededOrder(call: Call) {
  const order = openOrder(call);
  if (!order) throw new Refusal(404, 'COD_BILHETERIA_PEDIDO_NAO_ENCONTRADO');
  return order;
}

type Wanted = { category: number; seat?: string };

/** The open order, when every ticket has its price. */
export function payableOrder(call: Call) {
  const order = neededOrder(call);
  if (order.tickets.some(({ category }) => !category)) {
    throw new Refusal(412, 'COD_BILHETERIA_ERRO_NUMERADA_INGRESSO_NAO_CATEGORIZADO');
  }
  return order;
}

/** The seat that looks free, and that somebody else is always quicker to take. */
export const ALWAYS_TAKEN = 'J-16';

/** Holds places, all of them or none; the first begins an order. */
export function hold(call: Call, session: Session, wanted: Wanted[]): Ticket[] {
  const { ticketOffice } = call.state;
  const isNumbered = wanted.some(({ seat }) => seat);
  const free = freeSeats(call, session);
  const isFree = isNumbered
    ? wanted.every(({ seat }) => free.includes(seat!) && seat !== ALWAYS_TAKEN)
    : wanted.length > 0 && placesLeft(call, session) >= wanted.length;
  if (!isFree || saleOf(call, session) !== 'now' || session.status) {
    throw new Refusal(
      412,
      isNumbered
        ? 'COD_BILHETERIA_ERRO_NUMERADA_SELECIONAR_ASSENTO'
        : 'COD_BILHETERIA_ERRO_SEQUENCIAL_ADICIONAR_ASSENTO',
    );
  }
  if (ticketsFor(call, session).length + wanted.length > (mostOf(session) ?? Number.POSITIVE_INFINITY)) {
    throw new Refusal(412, 'COD_BILHETERIA_ERRO_NUMERADA_QUANTIDADE_MAXIMA_ATIVIDADE_ATINGIDA');
  }
  let order = openOrder(call);
  if (!order) {
    order = {
      code: ticketOffice.nextCode++,
      owner: ownerKey(personOf(call)),
      state: 'open',
      until: call.now.getTime() + longestSession(call.state, ticketTime),
      tickets: [],
    };
    ticketOffice.orders.push(order);
  }
  const tickets = wanted.map(
    (one): Ticket => ({ ...one, code: ticketOffice.nextCode++, session: session.code, status: 'MARCADO' }),
  );
  order.tickets.push(...tickets);
  // The charge was for other tickets.
  order.pix = undefined;
  return tickets;
}

/** Gives places of the open order back; an order without any is over. */
export function release(call: Call, order: Order, isGone: (ticket: Ticket) => boolean) {
  const left = order.tickets.filter((ticket) => !isGone(ticket));
  if (left.length === order.tickets.length) throw new Refusal(404, 'COD_BILHETERIA_INGRESSO_NAO_ENCONTRADO');
  order.tickets = left;
  order.pix = undefined;
  if (!left.length) {
    const { ticketOffice } = call.state;
    ticketOffice.orders = ticketOffice.orders.filter((one) => one !== order);
  }
}

export const sessionByCode = ({ state }: Pick<Call, 'state'>, code: number) =>
  state.ticketOffice.sessions.find((session) => session.code === code)!;

export const priceOf = (call: Pick<Call, 'state'>, { session, category }: Ticket) =>
  pricesOf(sessionByCode(call, session)).find(({ codigoCategoria }) => codigoCategoria === category);

export const totalOf = (call: Pick<Call, 'state'>, { tickets }: Order) =>
  tickets.reduce((sum, ticket) => sum + (priceOf(call, ticket)?.valor ?? 0), 0);

/** The order's sessions, each with its tickets. */
export const bySession = ({ tickets }: Order) =>
  [...new Set(tickets.map(({ session }) => session))].map(
    (session) => [session, tickets.filter((ticket) => ticket.session === session)] as const,
  );

export const qrCodeOf = (order: Order, { code }: Ticket) => `TOLV-${order.code}-${code}`;
/** "A-12" is its place on the map, "A12" what people call it. */
export const seatCode = (seat: string | undefined) => seat?.replace('-', '');
export const seatLabel = (seat: string | undefined) => seat && `Fileira ${seat[0]}, lugar ${seat.slice(2)}`;
