import { useEffect, useState } from 'react';
import { everything } from '#/contexts/listQuery';
import { eventsQuery } from '#/screens/TicketOffice/events/eventList';
import { readFavourites } from '#/screens/TicketOffice/events/favourites';
import { linkedEvents } from '#/screens/TicketOffice/events/linkedEvents';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { inTime } from '#/store/texts';

/** What the events are narrowed to at first: by the link that led here, and by the favourite units. */
export function useBeginning() {
  const navigation = ticketsStack.useNavigation();
  const { filter } = ticketsStack.useParams('tickets');
  const [isReady, setIsReady] = useState(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each link counts once
  useEffect(() => {
    if (isReady && !filter) return;
    const { event, query } = linkedEvents(filter);
    let current = true;
    const begin = async () => {
      const units = query.units ?? (await inTime(readFavourites())) ?? [];
      if (!current) return;
      eventsQuery.setState({ ...everything, ...query, units }, true);
      setIsReady(true);
      if (filter) navigation.setParams({ filter: undefined });
    };
    begin();
    if (event) navigation.navigate('eventSessions', { event });
    return () => {
      current = false;
    };
  }, [filter]);
  // The list of events lies below all other screens of the flow, so it closes last.
  useEffect(() => () => eventsQuery.setState(everything, true), []);
  return isReady;
}
