import { type Call, Refusal } from '../frame.ts';
import { DAY, localDay, localTime } from '../time.ts';
import { ownerKey, personOf } from '../whoIs.ts';

/** A time that can be booked: what, where and when. Its id is these words joined. */
export type Slot = { tipo: string; uo: number; nome: string; at: string };

export type Booking = Slot & {
  id: number;
  /** Who comes: a member or a visitor. */
  owner: string;
  grupoId?: number;
  madeAt: string;
};

export type BookingState = { bookings: Booking[]; nextId: number };

const PLACES = 6;
const periods = {
  manha: ['08:00', '09:00', '10:00', '11:00'],
  tarde: ['13:00', '14:00', '15:30'],
  noite: ['18:00', '19:00'],
};

const isClosed = (day: string) => new Date(`${day}T12:00:00Z`).getUTCDay() === 1;

/** The next days, without the Mondays, on which every unit is closed. */
export const openDays = ({ now }: Call, count: number) =>
  Array.from({ length: count }, (_, i) => localDay(now.getTime() + (i + 1) * DAY)).filter(
    (day) => !isClosed(day),
  );

export const slotId = ({ tipo, uo, nome, at }: Slot) => [tipo, uo, nome, at].join('|');

const readSlot = (id: unknown): Slot => {
  const [tipo = '', uo, nome = '', at = ''] = String(id).split('|');
  return { tipo, uo: Number(uo), nome, at };
};

/** At ten everything is always full. */
const placesLeft = ({ state }: Call, slot: Slot) =>
  slot.at.endsWith('10:00:00')
    ? 0
    : PLACES - state.booking.bookings.filter((one) => slotId(one) === slotId(slot)).length;

/** A day's times by period; `time` and `id` are what this kind of booking calls its fields. */
export function timesOf(
  call: Call,
  { day, ...slot }: Omit<Slot, 'at'> & { day: string },
  { time, id }: { time: 'horario' | 'horarioInicio'; id?: 'id' | 'horarioId' },
) {
  if (!openDays(call, 60).includes(day)) return { manha: [], tarde: [], noite: [] };
  const slots = (times: string[]) =>
    times.map((hour) => {
      const one = { ...slot, at: `${day}T${hour}:00` };
      return { ...(id && { [id]: slotId(one) }), [time]: hour, disponivel: placesLeft(call, one) > 0 };
    });
  return { manha: slots(periods.manha), tarde: slots(periods.tarde), noite: slots(periods.noite) };
}

type Check = { full: string; again: string };

/** The slot of an id, if these people can still have it. */
export function checkSlot(call: Call, id: unknown, owners: string[], { full, again }: Check): Slot {
  const slot = readSlot(id);
  const day = slot.at.slice(0, 10);
  if (!openDays(call, 60).includes(day) || placesLeft(call, slot) < owners.length)
    throw new Refusal(409, full);
  const busy = call.state.booking.bookings.some(
    (one) => one.tipo === slot.tipo && owners.includes(one.owner) && one.at.startsWith(day),
  );
  if (busy) throw new Refusal(409, again);
  return slot;
}

export function book(call: Call, id: unknown, owners: string[], check: Check) {
  const slot = checkSlot(call, id, owners, check);
  const { booking } = call.state;
  const grupoId = booking.nextId;
  for (const owner of owners) {
    booking.bookings.push({
      ...slot,
      id: booking.nextId++,
      owner,
      grupoId,
      madeAt: localTime(call.now.getTime()),
    });
  }
  return { cod: 'COD_SUCESSO' };
}

/** Cancels a booking, or its whole group; once. */
export function cancel(call: Call, refusal: string, { group = false } = {}) {
  const { booking } = call.state;
  const owner = ownerKey(personOf(call));
  const found = booking.bookings.find((one) => String(one.id) === call.params.id && one.owner === owner);
  if (!found || found.at < localTime(call.now.getTime())) throw new Refusal(409, refusal);
  booking.bookings = booking.bookings.filter(
    (one) => one !== found && !(group && one.grupoId === found.grupoId),
  );
  return { cod: 'COD_SUCESSO' };
}
