import { nestedStack } from '#/navigation/nestedStack';
import AppointmentDetails from '#/screens/Booking/AppointmentDetails';
import BookingDates from '#/screens/Booking/BookingDates';
import BookingStart from '#/screens/Booking/BookingStart';
import BookingTerm from '#/screens/Booking/BookingTerm';
import type { bookingStack } from '#/screens/Booking/bookingStack';
import ConfirmBooking from '#/screens/Booking/ConfirmBooking';
import EditDependents from '#/screens/Booking/EditDependents';

/** Everything but a meal: where, when, on which terms, and the question. Of a pool, who goes can be changed. */
export default nestedStack<typeof bookingStack>({
  bookingStart: BookingStart,
  bookingDates: BookingDates,
  bookingTerm: BookingTerm,
  confirmBooking: ConfirmBooking,
  appointmentDetails: AppointmentDetails,
  editDependents: EditDependents,
});
