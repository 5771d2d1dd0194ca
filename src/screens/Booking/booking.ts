import { create } from 'zustand';
import { startOf } from '#/components/TimesOfDay';
import { settle } from '#/contexts/changeOnce';
import { type BookingOutcome, bookOnce } from '#/screens/Booking/bookOnce';
import { type Choice, isYes } from '#/screens/Booking/flow';
import { kindOf } from '#/screens/Booking/kinds';
import { changeWhoComes } from '#/screens/Booking/mine/whoComes';

/** What is being booked, from the choice of an offer to the end of the flow. */
export const useBooking = create<Choice | null>(() => null);

/** The flow has been left. */
export const endBooking = () => useBooking.setState(null, true);

export const flowOf = (kind: string) => kindOf(kind)!.flow!;

/** Books what was chosen, or changes who comes. */
export async function makeBooking(): Promise<BookingOutcome> {
  const booking = useBooking.getState()!;
  const { kind, offer, day, slot, places, people, booker, changed } = booking;
  const { lastCheck, send } = flowOf(kind);
  if (changed) return changeWhoComes(changed, booker, people, () => send(booking));
  const choice = [offer.cod, places, ...people.map(({ credencial }) => credencial)].join();
  const wish = { uo: offer.uo, unidade: offer.unit, at: `${day}T${startOf(slot)}`, choice };
  const checked = await lastCheck?.(booking);
  // It may be refused because an earlier try has booked it.
  if (checked && !isYes(checked)) return (await settle(kind, wish)) ?? { step: 'refused', answer: checked };
  return bookOnce(kind, wish, () => send(booking));
}
