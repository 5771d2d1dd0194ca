import { type Call, incomplete, Refusal } from '../frame.ts';
import { aDay } from '../mustHold.ts';
import { localTime } from '../time.ts';
import { unitName } from '../units.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import { daysOf, hoursOf, isFull, type Offer, type Slot, timesOfDay } from './timetable.ts';

/** One place that is booked for one person. */
export type Booking = Slot & {
  id: number;
  /** Who comes, and who booked it for them: a member or a visitor. */
  owner: string;
  madeBy: string;
  /** The same for all places that were booked together, and no place's own number. */
  grupoId: number;
  madeAt: string;
};

declare module '../state.ts' {
  interface State {
    booking: { bookings: Booking[]; nextId: number };
  }
}

export const slotId = ({ tipo, uo, nome, at }: Slot) => [tipo, uo, nome, at].join('|');

/** The time that was chosen. Refuses what is none of this kind. */
export function readSlot(id: unknown, kind: string): Slot {
  const [tipo = '', uo, nome = '', at = ''] = String(id).split('|');
  if (tipo !== kind || !unitName(uo) || !at) throw incomplete();
  return { tipo, uo: Number(uo), nome, at };
}

const PLACES = 6;

export function placesLeft({ state, now }: Call, slot: Slot) {
  if (isFull(slot) || slot.at <= localTime(now.getTime())) return 0;
  const { uo, nome, at } = slot;
  const taken = state.booking.bookings.filter((one) => one.uo === uo && one.nome === nome && one.at === at);
  return PLACES - taken.length;
}

/** Whether some time of the day still has room for so many people. */
export const hasPlaces = (call: Call, offer: Offer, day: string, people = 1) =>
  timesOfDay(offer).some((time) => placesLeft(call, { ...offer, at: `${day}T${time}:00` }) >= people);

/** The times of a day by morning, afternoon and evening. `write` gives each the form of its kind of booking. */
export function timesOf<T>(
  call: Call,
  offer: Offer,
  day: string | null,
  write: (time: string, left: number, slot: Slot) => T,
) {
  if (!aDay.test(String(day))) throw incomplete();
  const isOpen = daysOf(call.now, offer).includes(day!);
  const written = (times: string[]) =>
    (isOpen ? times : []).map((time) => {
      const slot = { ...offer, at: `${day}T${time}:00` };
      return write(time, placesLeft(call, slot), slot);
    });
  const { manha, tarde, noite } = hoursOf(offer);
  return { manha: written(manha), tarde: written(tarde), noite: written(noite) };
}

/** Which of these people have a booking of the same kind on that day. */
export const busyOn = ({ state }: Call, { tipo, at }: Slot, owners: string[]) => {
  const day = at.slice(0, 10);
  const ofDay = state.booking.bookings.filter((one) => one.tipo === tipo && one.at.startsWith(day));
  return owners.filter((owner) => ofDay.some((one) => one.owner === owner));
};

export const isOffered = ({ now }: Call, slot: Slot) => {
  const [day = '', time = ''] = slot.at.split('T');
  return (
    !!unitName(slot.uo) && daysOf(now, slot).includes(day) && timesOfDay(slot).includes(time.slice(0, 5))
  );
};

/** The codes of two refusals: no places left, and a second booking on the same day. */
type Codes = { full: string; again: string };

/** Refuses if these people can't book this time. */
export function checkSlot(call: Call, slot: Slot, owners: string[], { full, again }: Codes) {
  if (!isOffered(call, slot) || placesLeft(call, slot) < owners.length) throw new Refusal(409, full);
  if (busyOn(call, slot, owners).length) throw new Refusal(409, again);
}

/** The number of those whose first place has this one. */
export const groupOf = (first: number) => 5000 + first;

/** Books a place for each of these. Somebody who wants several places is in the list several times. */
export function book(call: Call, slot: Slot, owners: string[]) {
  const { booking } = call.state;
  const grupoId = groupOf(booking.nextId);
  const madeBy = ownerKey(personOf(call));
  const madeAt = localTime(call.now.getTime());
  for (const owner of owners) {
    booking.bookings.push({ ...slot, id: booking.nextId++, owner, madeBy, grupoId, madeAt });
  }
  return { cod: 'COD_SUCESSO' };
}
