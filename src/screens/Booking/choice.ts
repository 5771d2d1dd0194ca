import { create } from 'zustand';
import { startOf } from '#/components/TimesOfDay';
import { settle } from '#/contexts/changeOnce';
import { type BookingOutcome, bookOnce } from '#/screens/Booking/bookOnce';
import { type Choice, isYes } from '#/screens/Booking/flow';
import { flowOf } from '#/screens/Booking/kinds';
import { changeWhoComes } from '#/screens/Booking/mine/whoComes';

/** What the person is booking right now. It is set when they choose an offer, and empty again once they leave the flow. */
export const useChoice = create<Choice | null>(() => null);

export const forgetChoice = () => useChoice.setState(null, true);

/** Called when the person says yes on the last screen: books what they chose, or changes who comes to a booking. */
export async function makeBooking(): Promise<BookingOutcome> {
  const booking = useChoice.getState()!;
  const { kind, offer, day, slot, places, people, booker, changed } = booking;
  const { lastCheck, send } = flowOf(kind);
  if (changed) return changeWhoComes(changed, booker, people, () => send(booking));
  const choice = [offer.cod, places, ...people.map(({ credencial }) => credencial)].join();
  const wish = { uo: offer.uo, unidade: offer.unit, at: `${day}T${startOf(slot)}`, choice };
  const checked = await lastCheck?.(booking);
  // The check also refuses when an earlier try has booked it already, so that is looked for first.
  if (checked && !isYes(checked)) return (await settle(kind, wish)) ?? { step: 'refused', answer: checked };
  return bookOnce(kind, wish, () => send(booking));
}
