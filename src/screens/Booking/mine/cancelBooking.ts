import { changeOnce } from '#/contexts/changeOnce';
import { isYes } from '#/screens/Booking/flow';
import { cancelClass, kindOf } from '#/screens/Booking/kinds';
import { type Booking, myBookings, together } from '#/screens/Booking/mine/bookings';
import { readAs } from '#/services/call';
import { changeAnswer, reread } from '#/services/query';

/** Cancels what a card shows, as its kind does. */
export async function cancelBooking(booking: Booking) {
  const { tipo, id, dataInicio: at } = booking;
  const { cancel = cancelClass } = kindOf(tipo) ?? {};
  const others = (all: Booking[]) => all.filter((one) => !together(one, booking));
  const outcome = await changeOnce({
    kind: `cancel ${tipo} ${id}`,
    wish: { at },
    send: () => cancel(booking),
    isYes,
    look: () => readAs(myBookings(), (all) => others(all).length === all.length),
    reread: () => reread(myBookings),
  });
  // It shows at once, whatever becomes of the next read.
  if (outcome.step === 'made') changeAnswer(myBookings, {}, others);
  return outcome;
}
