import unitsUo from '../../src/store/builtIn/unitsUo.ts';
import { type Call, Refusal } from '../frame.ts';
import { DAY, localDay, localTime } from '../time.ts';
import { ownerKey, personOf } from '../whoIs.ts';

/** A time that can be booked: what, where and when. Its id is these words joined. */
export type Slot = { tipo: string; uo: number; nome: string; at: string };

export type Booking = Slot & {
  id: number;
  /** Who comes, and who booked it for them: a member or a visitor. */
  owner: string;
  madeBy: string;
  /** What was booked together. */
  grupoId: number;
  madeAt: string;
};

export type BookingState = { bookings: Booking[]; nextId: number };

export const unitName = (uo: unknown) =>
  unitsUo.unidades.find(({ cod_uo }) => String(cod_uo) === String(uo))?.uo ?? '';

export const incomplete = () => new Refusal(400, 'COD_REQUISICAO_INVALIDA');

/** The unit that a call must name. */
export function unitOf(uo: unknown) {
  if (!unitName(uo)) throw incomplete();
  return Number(uo);
}

const PLACES = 6;
const dayTimes = {
  manha: ['08:00', '09:00', '10:00', '11:00'],
  tarde: ['13:00', '14:00', '15:30'],
  noite: ['18:00', '19:00'],
};
const mealTimes = { manha: ['11:00', '11:30'], tarde: ['12:00', '12:30', '13:00', '13:30'], noite: [] };
const periodsOf = (tipo: string) => (tipo === 'TABERNIL' ? mealTimes : dayTimes);
const timesIn = (tipo: string) => Object.values(periodsOf(tipo)).flat();

const isClosed = (day: string) => new Date(`${day}T12:00:00Z`).getUTCDay() === 1;

/** The next days, without the Mondays, on which every unit is closed. */
export const openDays = ({ now }: Call, count: number) =>
  Array.from({ length: count }, (_, i) => localDay(now.getTime() + (i + 1) * DAY)).filter(
    (day) => !isClosed(day),
  );

export const slotId = ({ tipo, uo, nome, at }: Slot) => [tipo, uo, nome, at].join('|');

export const readSlot = (id: unknown): Slot => {
  const [tipo = '', uo, nome = '', at = ''] = String(id).split('|');
  return { tipo, uo: Number(uo), nome, at };
};

/** At ten and at noon everything is always full, and so are the desks on every day that ends in 5. */
const isFull = ({ tipo, at }: Slot) =>
  ['10:00:00', '12:00:00'].includes(at.slice(11)) || (tipo === 'ATENDIMENTO' && at.slice(9, 10) === '5');

const placesLeft = ({ state }: Call, slot: Slot) =>
  isFull(slot) ? 0 : PLACES - state.booking.bookings.filter((one) => slotId(one) === slotId(slot)).length;

export type Day = Omit<Slot, 'at'> & { day: string };

/** Whether so many people can still come together at some time of the day. */
export const hasPlaces = (call: Call, { day, ...slot }: Day, people = 1) =>
  timesIn(slot.tipo).some((hour) => placesLeft(call, { ...slot, at: `${day}T${hour}:00` }) >= people);

/** A day's times by period; `time` and `id` are what this kind of booking calls its fields. */
export function timesOf(
  call: Call,
  { day, ...slot }: Day,
  { time, id, people = 1 }: { time: 'horario' | 'horarioInicio'; id?: 'id' | 'horarioId'; people?: number },
) {
  if (!openDays(call, 60).includes(day)) return { manha: [], tarde: [], noite: [] };
  const slots = (times: string[]) =>
    times.map((hour) => {
      const one = { ...slot, at: `${day}T${hour}:00` };
      return { ...(id && { [id]: slotId(one) }), [time]: hour, disponivel: placesLeft(call, one) >= people };
    });
  const { manha, tarde, noite } = periodsOf(slot.tipo);
  return { manha: slots(manha), tarde: slots(tarde), noite: slots(noite) };
}

/** Whether one of these people has a booking of the same kind on that day. */
export const isBusy = ({ state }: Call, { tipo, at }: Slot, owners: string[]) =>
  state.booking.bookings.some(
    (one) => one.tipo === tipo && owners.includes(one.owner) && one.at.slice(0, 10) === at.slice(0, 10),
  );

/** The kind that is booked, and the codes that refuse a full time and a second booking on the same day. */
type Check = { tipo: string; full: string; again: string };

/** The slot of an id, if these people can still have it. */
export function checkSlot(call: Call, id: unknown, owners: string[], { tipo, full, again }: Check): Slot {
  const slot = readSlot(id);
  const [day = '', time = ''] = slot.at.split('T');
  const isOffered =
    slot.tipo === tipo &&
    unitName(slot.uo) &&
    openDays(call, 60).includes(day) &&
    timesIn(tipo).includes(time.slice(0, 5));
  if (!isOffered || placesLeft(call, slot) < owners.length) throw new Refusal(409, full);
  if (isBusy(call, slot, owners)) throw new Refusal(409, again);
  return slot;
}

export function book(call: Call, id: unknown, owners: string[], check: Check) {
  const slot = checkSlot(call, id, owners, check);
  const { booking } = call.state;
  const grupoId = booking.nextId;
  const madeBy = ownerKey(personOf(call));
  const madeAt = localTime(call.now.getTime());
  for (const owner of owners) {
    booking.bookings.push({ ...slot, id: booking.nextId++, owner, madeBy, grupoId, madeAt });
  }
  return { cod: 'COD_SUCESSO' };
}

/** What somebody booked or was booked for: one booking for each group, the person's own where there is one. */
export function bookingsOf({ state }: Call, person: string) {
  const mine = state.booking.bookings.filter(({ owner, madeBy }) => owner === person || madeBy === person);
  return [...Map.groupBy(mine, ({ grupoId }) => grupoId).values()].map(
    (group) => group.find(({ owner }) => owner === person) ?? group[0]!,
  );
}

/** Cancels a booking, once: for the whole group when its maker does, else for the person alone. */
export function cancel(call: Call, refusal: string) {
  const { booking } = call.state;
  const me = ownerKey(personOf(call));
  const found = bookingsOf(call, me).find(({ id }) => String(id) === call.params.id);
  if (!found || found.at < localTime(call.now.getTime())) throw new Refusal(409, refusal);
  booking.bookings = booking.bookings.filter(
    (one) => one !== found && !(found.madeBy === me && one.grupoId === found.grupoId),
  );
  return { cod: 'COD_SUCESSO' };
}
