/*
 * Builds the ticket office's starting state: sessions, an empty queue, favourites and orders that
 * refer to sessions by code. The March 2024 history is computed once on loading and keeps its
 * fixed dates. seedTicketOffice places the other orders relative to the time it is given, so the
 * waiting order is still payable whenever the state is made.
 */
import type { State } from '../state.ts';
import { DAY, localTime } from '../time.ts';
import { unitNamed } from '../units.ts';
import { type Session, seedSessions } from './catalogue.ts';
import type { Order, Ticket } from './orders.ts';

/**
 * Orders are found by comparing these with what ownerKey gives, so they need its exact form for a
 * person without a visitor number.
 */
const MARIA = 'credencial:123456';
const JOAO = 'credencial:123457';
const CARLOS = 'credencial:345678';

const sold = (session: number, category: number, seat?: string) =>
  ({ session, category, seat, status: 'VENDIDO' }) as const;

/**
 * Ticket codes are the order's code with one digit added: order 7001 gets 70010, 70011 and 70012.
 * An eleventh ticket would get 70020, the first code of order 7002.
 */
const bought = (owner: string, code: number, boughtAt: string, tickets: Omit<Ticket, 'code'>[]): Order => ({
  code,
  owner,
  state: 'bought',
  until: 0,
  boughtAt,
  tickets: tickets.map((ticket, i) => ({ ...ticket, code: code * 10 + i })),
});

const twoDigits = (n: number) => String(n).padStart(2, '0');

/** Carlos went out every evening of March 2024 that he could. */
const march = Array.from({ length: 25 }, (_, i) => {
  // Codes run from 9000 to 9024. For i = 0 the session is on 3 March and is bought on 1 March at
  // 10:07, so each purchase comes two days before its session.
  const code = 9000 + i;
  const session: Session = {
    code,
    event: [301, 307, 309, 313][i % 4]!,
    at: `2024-03-${twoDigits(i + 3)}T20:00:00`,
    places: 100,
    saleFrom: null,
  };
  const boughtAt = `2024-03-${twoDigits(i + 1)}T${twoDigits(10 + (i % 10))}:07:00`;
  return { session, order: bought(CARLOS, 6001 + i, boughtAt, [sold(code, 2)]) };
});

export function seedTicketOffice(now: Date): State['ticketOffice'] {
  const time = now.getTime();
  const threeDaysAgo = localTime(time - 3 * DAY);
  const tomorrow = time + DAY;
  /** João's, who may pay it all day long. */
  const waiting: Order = {
    code: 7003,
    owner: JOAO,
    state: 'waiting',
    until: tomorrow,
    boughtAt: localTime(time),
    pix: { code: '00020126BR.TOLV.PIX70036304', paidAt: null, until: tomorrow },
    tickets: [70030, 70031].map((code) => ({ code, session: 3011, category: 3, status: 'MARCADO' })),
  };
  return {
    sessions: [...seedSessions(now), ...march.map(({ session }) => session)],
    nextCode: 7100,
    queue: [],
    favourites: { [JOAO]: [unitNamed('Jardim das Palmeiras'), unitNamed('Ponte Velha')] },
    orders: [
      ...march.map(({ order }) => order),
      bought(MARIA, 7001, threeDaysAgo, [
        sold(3010, 3),
        sold(3010, 3),
        { ...sold(3010, 1), status: 'MARCADO' },
      ]),
      bought(MARIA, 7002, threeDaysAgo, [
        sold(3020, 3, 'C-7'),
        sold(3020, 2, 'C-8'),
        sold(3021, 3, 'D-4'),
        sold(3021, 2, 'D-5'),
      ]),
      waiting,
    ],
  };
}
