import type { BookingState } from './booking.ts';
import type { DiningHallState } from './diningHall.ts';
import type { MemberState } from './member.ts';
import type { Person } from './people.ts';
import type { RequestState } from './request.ts';
import type { TicketOfficeState } from './ticketOffice.ts';

/** Everything that the back ends know, as one record of plain data. */
export type State = {
  people: Person[];
  member: MemberState;
  booking: BookingState;
  diningHall: DiningHallState;
  request: RequestState;
  ticketOffice: TicketOfficeState;
  /** What the app store answers. */
  store: { isNeeded: boolean; storeUrl: string };
};
