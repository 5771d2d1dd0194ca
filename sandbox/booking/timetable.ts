import { DAY, localDay, localTime } from '../time.ts';
import { unitName } from '../units.ts';

type Hours = { manha: string[]; tarde: string[]; noite: string[] };

/** What can be booked, and where. */
export type Offer = { tipo: string; uo: number; nome: string };

/** An offer and its time: local, without a zone. */
export type Slot = Offer & { at: string };

const usual: Hours = {
  manha: ['08:00', '09:00', '10:00', '11:00'],
  tarde: ['13:00', '14:00', '15:30'],
  noite: ['18:00', '19:00'],
};
const meals: Hours = { manha: ['11:00', '11:30'], tarde: ['12:00', '12:30', '13:00', '13:30'], noite: [] };
const gone: Hours = { manha: [], tarde: [], noite: [] };

const byUnit: Record<string, Hours> = {
  'Ponte Velha': { ...gone, tarde: usual.tarde },
  // The calendar shows free days, but none of them has times.
  'Rio das Garças': gone,
  'Costa Azul': gone,
};
const pools: Record<string, Hours> = { 'Lagoa Serena': { ...gone, tarde: ['14:00'] } };

export function hoursOf({ tipo, uo }: Offer): Hours {
  if (tipo === 'TABERNIL') return meals;
  return (tipo === 'PISCINA' && pools[unitName(uo)]) || (byUnit[unitName(uo)] ?? usual);
}

export const timesOfDay = (offer: Offer) => Object.values(hoursOf(offer)).flat();

export const isMonday = (day: string) => new Date(`${day}T12:00:00Z`).getUTCDay() === 1;

/** The days from tomorrow on. */
export const daysAhead = (now: Date, count: number) =>
  Array.from({ length: count }, (_, i) => localDay(now.getTime() + (i + 1) * DAY));

/** The next days on which units are open: none is on Mondays. */
export const openDays = (now: Date, count: number) => daysAhead(now, count).filter((day) => !isMonday(day));

/** The days on which an offer can be booked. Pools are open every day, today too while a time is left. */
export function daysOf(now: Date, offer: Offer, count = 60) {
  if (offer.tipo !== 'PISCINA') return openDays(now, count);
  const today = localTime(now.getTime());
  const isLeft = timesOfDay(offer).some((time) => time > today.slice(11, 16));
  return [...(isLeft ? [today.slice(0, 10)] : []), ...daysAhead(now, count)];
}

/** At ten and at noon everything is full, at the desks also each day that ends in 5, and at Estação Norte always. */
export const isFull = ({ tipo, uo, at }: Slot) =>
  ['10:00:00', '12:00:00'].includes(at.slice(11)) ||
  (tipo === 'ATENDIMENTO' && (at.slice(9, 10) === '5' || unitName(uo) === 'Estação Norte'));
