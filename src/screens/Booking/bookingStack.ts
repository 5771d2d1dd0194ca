import { stackOf } from '#/contexts/useParams';
import type { Booking } from '#/screens/Booking/mine/bookings';

/** The screens in which everything but a meal is booked. What is chosen in them stands in one record, `useBooking`. */
export const bookingStack = stackOf<{
  /** `openKind()` leads here. */
  bookingStart: {
    /** The kind's code, and its words in the menu. */
    actionChoosenId: string;
    actionChoosen?: string;
    /** Whose exam it is, if not one's own. */
    credencial?: number;
    /** The credential numbers of who comes, once they are chosen. */
    people?: number[];
  };
  bookingDates: undefined;
  bookingTerm: undefined;
  confirmBooking: undefined;
  appointmentDetails: { booking: Booking };
  editDependents: { booking: Booking };
}>();
