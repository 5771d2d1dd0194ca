import { stackOf } from '#/contexts/useParams';
import type { Booking } from '#/screens/Booking/mine/bookings';

/** The screens that book everything but meals. What the person chooses in them is held by `useChoice`. */
export const bookingStack = stackOf<{
  /** `openKind()` leads here. */
  bookingStart: {
    /** The kind's code. */
    actionChoosenId: string;
    /** What the menu calls it. */
    actionChoosen?: string;
    /** Whose exam it is, if not the person's own. */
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
