/*
 * Turns the planned events into sessions with real times, and answers from the plan what a session
 * costs, which seats it has and how many tickets one person may hold. seedSessions lays the days
 * out from a given moment. The functions that take a session go back to its plan through the event
 * number, so prices, seats and the cap are not copied into the session, and its event must be one
 * of the plans.
 */
import { seats as theatreSeats } from '../static/seatMap.ts';
import { DAY, localDay, localTime } from '../time.ts';
import { unitNamed } from '../units.ts';
import { CHILDREN, categories, type Plan, plans, type Special } from './plans.ts';

export type Session = Special & {
  code: number;
  event: number;
  /** Local time, without a zone. */
  at: string;
  /** For sessions without numbered seats. */
  places: number;
  saleFrom: string | null;
};

/**
 * The code is the event's number times ten plus the index: the second session of 301 is 3011. An
 * eleventh session would run into the codes of the next event. With day 40 and saleFrom 20, the
 * sale begins 20 days after now.
 */
export const seedSessions = (now: Date): Session[] =>
  plans.flatMap(({ id, sessions, places = 0, saleFrom }) =>
    sessions.map(([day, time, special], i) => ({
      code: Number(id) * 10 + i,
      event: Number(id),
      at: `${localDay(now.getTime() + day * DAY)}T${time}:00`,
      places,
      saleFrom: saleFrom ? localTime(now.getTime() + (day - saleFrom) * DAY) : null,
      ...special,
    })),
  );

/**
 * Compared as text, because a path gives the number as a string and a session gives it as a
 * number.
 */
export const planOf = (event: unknown) => plans.find(({ id }) => String(id) === String(event));

/**
 * Rounds to whole cents: a price of 1234.5 gives 617.25 for half and 370.35 for members.
 */
const inCents = (price: number) => Math.round(price * 100) / 100;
const halfOf = ({ price }: Plan) => inCents(price / 2);
const memberPrice = ({ price }: Plan) => inCents(price * 0.3);

/** What every answer tells of an event. */
export function described(plan: Plan) {
  const { id, nome, tipoEvento, classificacao, duracaoEvento, detalhamento, price, unit } = plan;
  return {
    id,
    nome,
    tipoEvento,
    classificacao,
    duracaoEvento,
    detalhamento,
    unidade: { id: unitNamed(unit), nome: unit },
    // The numbers of venues with a map have 17 digits.
    local: { id: Number(plan.venueId ?? id), nome: plan.venue },
    categoria: categories.find((category) => category.id === plan.category)!,
    valorIngresso: { precoInteira: price, precoMeia: halfOf(plan), precoCredencial: memberPrice(plan) },
  };
}

export const isNumbered = (session: Session) => planOf(session.event)!.tipoEvento === 'NUMERADO';
export const seatsOf = (session: Session) => (isNumbered(session) ? theatreSeats : []);

/** The most tickets that one person may hold for a session; null: no cap. */
export const mostOf = ({ event }: Session) => (planOf(event)!.unlimited ? null : 4);

export function pricesOf({ event }: Session) {
  const plan = planOf(event)!;
  const child = {
    codigoCategoria: 4,
    nomeCategoria: 'INFANTIL',
    valor: 0,
    descricao: 'Até 3 anos, no colo de quem acompanha',
  };
  return [
    { codigoCategoria: 1, nomeCategoria: 'INTEIRA', valor: plan.price, descricao: 'Sem desconto' },
    {
      codigoCategoria: 2,
      nomeCategoria: 'MEIA-ENTRADA',
      valor: halfOf(plan),
      descricao: 'Estudantes, pessoas a partir de 60 anos e pessoas com deficiência',
    },
    {
      codigoCategoria: 3,
      nomeCategoria: 'CREDENCIAL PLENA',
      valor: memberPrice(plan),
      descricao: 'Trabalhadores credenciados e seus dependentes',
    },
    ...(plan.category === CHILDREN ? [child] : []),
  ];
}
