import type { NamesOf } from '#/contexts/useParams';
import { nestedStack } from '#/navigation/nestedStack';
import BookingDates from '#/screens/Booking/BookingDates';
import BookingStart from '#/screens/Booking/BookingStart';
import BookingTerm from '#/screens/Booking/BookingTerm';
import type { bookingStack } from '#/screens/Booking/bookingStack';
import ConfirmBooking from '#/screens/Booking/ConfirmBooking';

/** Everything but a meal: where, when, on which terms, and the question. */
export default nestedStack<NamesOf<typeof bookingStack>>([
  ['bookingStart', BookingStart],
  ['bookingDates', BookingDates],
  ['bookingTerm', BookingTerm],
  ['confirmBooking', ConfirmBooking],
]);
