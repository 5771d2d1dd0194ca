import { create } from 'zustand';
import type { Booking } from '#/screens/Booking/flow';
import { kindOf } from '#/screens/Booking/kinds';
import { samePeople } from '#/screens/Booking/poolDetails';
import { isBooked, type Sent } from '#/screens/Orders/isBooked';
import { type Answer, mayBeDone } from '#/services/call';
import { on } from '#/utils/events';

type UnderWay = Booking & {
  /** What was sent for; without an answer it may have been made. */
  sent?: Sent;
};

/** What is being booked; nothing of the last one is left once an offer is chosen. */
export const useBooking = create<UnderWay | null>(() => null);

on('sessionEnded', () => useBooking.setState(null, true));

export const flowOf = (kind: string) => kindOf(kind)!.flow!;

/** Whether what was sent for is there by now, or the answer that leaves it open. */
const isMade = (booking: UnderWay, sent: Sent) => (booking.changed ? samePeople(booking) : isBooked(sent));

/** Books what was chosen, once. Gives the answer that says why not. */
export async function makeBooking(): Promise<Answer | undefined> {
  const booking = useBooking.getState()!;
  if (booking.sent) {
    const before = await isMade(booking, booking.sent);
    if (before === true) return;
    // Nobody can say whether it was made already, so it is not sent again.
    if (before !== false) return before;
  }
  const { kind, offer, day, slot } = booking;
  const sent = { tipo: kind, uo: offer.uo, at: `${day}T${slot.horario ?? slot.horarioInicio}` };
  useBooking.setState({ sent });
  const answer = await flowOf(kind).send(booking);
  if (answer.kind === 'accepted' && answer.status === 200) return;
  // What was refused is not looked for: a booking from before may stand at the same time.
  if (!mayBeDone(answer)) useBooking.setState({ sent: undefined });
  else if ((await isMade(booking, sent)) === true) return;
  return answer;
}
