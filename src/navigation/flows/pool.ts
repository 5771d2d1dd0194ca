import type { NamesOf } from '#/contexts/useParams';
import { nestedStack } from '#/navigation/nestedStack';
import AppointmentDetails from '#/screens/Booking/AppointmentDetails';
import type { bookingStack } from '#/screens/Booking/bookingStack';
import ConfirmBooking from '#/screens/Booking/ConfirmBooking';
import EditDependents from '#/screens/Booking/EditDependents';

/** A pool that is booked, and the change of its people. */
export default nestedStack<NamesOf<typeof bookingStack>>([
  ['appointmentDetails', AppointmentDetails],
  ['editDependents', EditDependents],
  ['confirmBooking', ConfirmBooking],
]);
