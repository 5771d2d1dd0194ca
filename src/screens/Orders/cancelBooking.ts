import { type Outcome, unknown } from '#/screens/Booking/bookOnce';
import { cancelClass, kindOf } from '#/screens/Booking/kinds';
import { type Booking, myBookings, together } from '#/screens/Orders/bookings';
import { changeAnswer } from '#/services/query';

/** Cancels what a card shows, as its kind does or by `cancel`. */
export async function cancelBooking(
  booking: Booking,
  cancel = kindOf(booking.tipo)?.cancel ?? cancelClass,
): Promise<Outcome> {
  const answer = await cancel(booking);
  if (answer.kind !== 'accepted') {
    // The answer may have got lost, or be one to a request that the phone has repeated.
    const held = await myBookings();
    if (held.kind !== 'accepted') return unknown(booking.dataInicio, held);
    if (held.data.some((one) => together(one, booking))) return { step: 'refused', answer };
  }
  changeAnswer(myBookings, {}, (held) => held.filter((one) => !together(one, booking)));
  return { step: 'made', at: booking.dataInicio };
}
