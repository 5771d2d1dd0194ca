import { changeOnce } from '#/contexts/changeOnce';
import { isYes } from '#/screens/Booking/flow';
import { cancelClass, kindOf } from '#/screens/Booking/kinds';
import { type Booking, myBookings, shareCard } from '#/screens/Booking/mine/bookings';
import { readAs } from '#/services/call';
import { changeAnswer, reread } from '#/services/query';

/** Cancels a booking: all places that its card shows. */
export async function cancelBooking(booking: Booking) {
  const { tipo, id, dataInicio: at } = booking;
  const cancel = kindOf(tipo)?.cancel ?? cancelClass;
  const others = (all: Booking[]) => all.filter((one) => !shareCard(one, booking));
  const outcome = await changeOnce({
    kind: `cancel ${tipo} ${id}`,
    wish: { at },
    send: () => cancel(booking),
    isYes,
    look: () => readAs(myBookings(), (all) => others(all).length === all.length),
    reread: () => reread(myBookings),
  });
  // The list changes at once, even if it can't be read again now.
  if (outcome.step === 'made') changeAnswer(myBookings, {}, others);
  return outcome;
}
