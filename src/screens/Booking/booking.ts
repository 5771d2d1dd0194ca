import { create } from 'zustand';
import { changeOnce } from '#/contexts/changeOnce';
import { bookOnce, type Outcome } from '#/screens/Booking/bookOnce';
import { type Booking, isYes } from '#/screens/Booking/flow';
import { kindOf } from '#/screens/Booking/kinds';
import { samePeople } from '#/screens/Booking/poolDetails';
import { on } from '#/utils/events';

/** What is being booked; nothing of the last one is left once an offer is chosen. */
export const useBooking = create<Booking | null>(() => null);

on('sessionEnded', () => useBooking.setState(null, true));

export const flowOf = (kind: string) => kindOf(kind)!.flow!;

const startOf = ({ day, slot }: Booking) => `${day}T${slot.horario ?? slot.horarioInicio}`;

/** Other people for a booking that is there. */
function changePeople(booking: Booking): Promise<Outcome> {
  const { kind, people } = booking;
  return changeOnce({
    kind: `${kind} people`,
    wish: { at: startOf(booking), choice: people.map(({ credencial }) => credencial) },
    send: () => flowOf(kind).send(booking),
    isYes,
    look: () => samePeople(booking),
  });
}

/** Books what was chosen, or changes who comes. */
export async function makeBooking(): Promise<Outcome> {
  const booking = useBooking.getState()!;
  if (booking.changed) return changePeople(booking);
  const { kind, offer, places, people } = booking;
  const choice = [offer.cod, places, ...people.map(({ credencial }) => credencial)].join();
  return bookOnce(kind, { uo: offer.uo, at: startOf(booking), choice }, () => flowOf(kind).send(booking));
}
