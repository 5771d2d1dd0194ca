import type { Days, Offer } from '#/screens/Booking/flow';
import { flowOf } from '#/screens/Booking/kinds';
import { type Answer, readAs } from '#/services/call';
import { question } from '#/services/query';
import type { DayTimes } from '#/services/scheduling';

type Asked = { kind: string; offer: Offer; day?: string };

/** The days on which something can be booked, and the times of one of them. */
export const daysOf = question('bookingDays', ({ body, signal }): Promise<Answer<Days>> => {
  const { kind, offer } = body as Asked;
  return flowOf(kind).days(offer, signal);
});

export const timesOf = question('bookingTimes', ({ body, signal }): Promise<Answer<DayTimes>> => {
  const { kind, offer, day } = body as Asked;
  return readAs(flowOf(kind).times(offer, day!, signal), (times) => times);
});
