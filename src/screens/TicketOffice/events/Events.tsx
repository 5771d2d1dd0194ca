/*
 * Shows the list of events with its search, period, units and category tabs. The controls work on
 * the store `eventsQuery`, and `FilteredList` reads through `eventList` with what stands there;
 * the filter screens change the same store, so their choices hold here on return. The list appears
 * only once `useBeginning` reports that it is ready, and a touched event goes on to its sessions
 * as a route parameter.
 */
import { useStore } from 'zustand';
import { FilteredList } from '#/components/FilteredList';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { Tabs } from '#/components/Tabs';
import { periodInWords, searchFor } from '#/contexts/listQuery';
import { eventList, eventsQuery } from '#/screens/TicketOffice/events/eventList';
import { useBeginning } from '#/screens/TicketOffice/events/useBeginning';
import { useRegions } from '#/screens/TicketOffice/events/useRegions';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { EventCard } from '#/screens/Tickets/EventCard';
import { useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { useScreenText } from '#/store/texts';
import { strings } from '#/utils/strings';

const ALL = '';

/** The events show without the categories, so there is no button to try again: it happens by itself. */
const again = {
  // Asks again every 10 seconds while the query stands in error; `false` stops the timer once the
  // categories are there.
  refetchInterval: ({ state }: { state: { status: string } }) => state.status === 'error' && 10_000,
};

/** What there is to see in the units. */
export default function Events() {
  const navigation = ticketsStack.useNavigation();
  const query = useStore(eventsQuery);
  const isReady = useBeginning();
  const regions = useRegions();
  // Empty until they are known, which leaves out the tabs but not the list. A tab stands for one
  // category: if `EventFilter` has set several, the first of them shows as chosen, and a touch on
  // a tab replaces them all.
  const { data: categories = [] } = useAnswer(TicketService.getCategories, {}, again);
  return (
    <Screen
      ground
      fixed
      left="drawer"
      title={strings.drawerMenu.tickets}
      search={{ ...searchFor(eventsQuery, 'Qual evento você procura?', 1), text: query.search }}
      right={[
        {
          icon: 'calendar-days',
          label: 'Escolha o período',
          badge: periodInWords(query) && 1,
          onPress: () => navigation.navigate('periodFilterScreen'),
        },
      ]}
      top={<PurchaseTime begins />}
    >
      {isReady ? (
        <FilteredList
          query={eventsQuery}
          of={eventList}
          keyOf={({ id }) => String(id)}
          choice={{ regions, onPress: () => navigation.navigate('GenericFilterUnits') }}
          tabs={
            categories.length > 0 && (
              <Tabs
                label="Categorias"
                options={[
                  { value: ALL, label: 'Todos' },
                  ...categories.map(({ id, nome }) => ({ value: String(id), label: nome })),
                ]}
                value={String(query.filters.categories?.[0] ?? ALL)}
                onChange={(id) => eventsQuery.setState({ filters: id ? { categories: [id] } : {} })}
              />
            )
          }
          counted={(asked, total) => {
            // Without a period, 1 event gives the singular and 5 give the plural. With a period, 5
            // give `resultado(s)` and the period in words, but a total of 0 still takes the
            // plural.
            const period = periodInWords(asked);
            if (period && total) return `resultado(s) ${period}`;
            return total === 1 ? 'atividade disponível' : 'atividades disponíveis';
          }}
          empty={<NothingFound />}
        >
          {(event) => (
            <EventCard event={event} priced onPress={() => navigation.navigate('eventSessions', { event })} />
          )}
        </FilteredList>
      ) : (
        <Loading />
      )}
    </Screen>
  );
}

function NothingFound() {
  const { title, text } = useScreenText('COD_BILHETERIA_NENHUM_EVENTO_ENCONTRADO', 'ticketMessages');
  return <Notice feature="tickets" title={title} text={text('texto1')} />;
}
