import { create } from 'zustand';
import { startOf } from '#/components/TimesOfDay';
import { changeOnce, settle } from '#/contexts/changeOnce';
import { bookOnce, type Outcome } from '#/screens/Booking/bookOnce';
import { type Booking, isYes } from '#/screens/Booking/flow';
import { kindOf } from '#/screens/Booking/kinds';
import { poolDetails, samePeople } from '#/screens/Booking/poolDetails';
import { whoComes } from '#/screens/Orders/whoComes';
import { reread } from '#/services/query';

/** What is being booked, from the choice of an offer to the end of the flow. */
export const useBooking = create<Booking | null>(() => null);

/** The flow has been left. */
export const endBooking = () => useBooking.setState(null, true);

export const flowOf = (kind: string) => kindOf(kind)!.flow!;

const startsAt = ({ day, slot }: Booking) => `${day}T${startOf(slot)}`;

/** Other people for a booking that is there. */
function changePeople(booking: Booking): Promise<Outcome> {
  const { kind, people } = booking;
  return changeOnce({
    kind: `${kind} people`,
    wish: { at: startsAt(booking), choice: people.map(({ credencial }) => credencial) },
    send: () => flowOf(kind).send(booking),
    isYes,
    look: () => samePeople(booking),
    reread: () => reread(poolDetails, whoComes),
  });
}

/** Books what was chosen, or changes who comes. */
export async function makeBooking(): Promise<Outcome> {
  const booking = useBooking.getState()!;
  if (booking.changed) return changePeople(booking);
  const { kind, offer, places, people } = booking;
  const { lastCheck, send } = flowOf(kind);
  const choice = [offer.cod, places, ...people.map(({ credencial }) => credencial)].join();
  const wish = { uo: offer.uo, at: startsAt(booking), choice };
  const checked = await lastCheck?.(booking);
  // It may be refused because an earlier try has booked it.
  if (checked && !isYes(checked)) return (await settle(kind, wish)) ?? { step: 'refused', answer: checked };
  return bookOnce(kind, wish, () => send(booking));
}
