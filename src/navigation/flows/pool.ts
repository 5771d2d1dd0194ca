import { nestedStack } from '#/navigation/nestedStack';
import AppointmentDetails from '#/screens/Booking/AppointmentDetails';
import ConfirmBooking from '#/screens/Booking/ConfirmBooking';
import EditDependents from '#/screens/Booking/EditDependents';

/** A pool that is booked, and the change of its people. */
export default nestedStack([
  ['appointmentDetails', AppointmentDetails],
  ['editDependents', EditDependents],
  ['confirmBooking', ConfirmBooking],
]);
