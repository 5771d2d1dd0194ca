import { create } from 'zustand';
import { bookOnce, type Outcome, unknown } from '#/screens/Booking/bookOnce';
import { type Booking, isYes } from '#/screens/Booking/flow';
import { kindOf } from '#/screens/Booking/kinds';
import { samePeople } from '#/screens/Booking/poolDetails';
import { on } from '#/utils/events';

/** What is being booked; nothing of the last one is left once an offer is chosen. */
export const useBooking = create<Booking | null>(() => null);

on('sessionEnded', () => useBooking.setState(null, true));

export const flowOf = (kind: string) => kindOf(kind)!.flow!;

const startOf = ({ day, slot }: Booking) => `${day}T${slot.horario ?? slot.horarioInicio}`;

/** Other people for a booking that is there: sent again, the change does no harm. */
async function changePeople(booking: Booking): Promise<Outcome> {
  const answer = await flowOf(booking.kind).send(booking);
  const isMade = isYes(answer) || (await samePeople(booking));
  const at = startOf(booking);
  if (isMade === true) return { step: 'made', at };
  return isMade ? unknown(at, isMade) : { step: 'refused', answer };
}

/** Books what was chosen, or changes who comes. */
export async function makeBooking(): Promise<Outcome> {
  const booking = useBooking.getState()!;
  if (booking.changed) return changePeople(booking);
  const { kind, offer, places, people } = booking;
  const choice = [offer.cod, places, ...people.map(({ credencial }) => credencial)].join();
  return bookOnce({ tipo: kind, uo: offer.uo, at: startOf(booking), choice }, () =>
    flowOf(kind).send(booking),
  );
}
