import { cancelClass, kindOf } from '#/screens/Booking/kinds';
import { type Booking, myBookings, together } from '#/screens/Orders/bookings';
import type { Answer } from '#/services/call';
import { changeAnswer } from '#/services/query';

/**
 * Cancels what a card shows, as its kind does or by `cancel`. Gives the answer that refused it, or nothing once it is
 * gone.
 */
export async function cancelBooking(
  booking: Booking,
  cancel = kindOf(booking.tipo)?.cancel ?? cancelClass,
): Promise<Answer | undefined> {
  const answer = await cancel(booking);
  if (answer.kind !== 'accepted') {
    // The answer may have got lost, or be one to a request that the phone has repeated.
    const held = await myBookings();
    if (held.kind !== 'accepted' || held.data.some((one) => together(one, booking))) return answer;
  }
  changeAnswer(myBookings, {}, (held) => held.filter((one) => !together(one, booking)));
}
