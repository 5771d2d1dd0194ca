import { PeriodScreen } from '#/components/PeriodScreen';
import { eventsQuery } from '#/screens/TicketOffice/events/eventList';

/** The days whose events are listed. */
export default function EventPeriod() {
  return <PeriodScreen query={eventsQuery} />;
}
