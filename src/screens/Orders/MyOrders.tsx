/*
 * Switches between three lists under one header and keeps the search and period of the tickets and
 * courses in the stores of `queries`, outside the component. The lists take no filter as a prop,
 * and the period screen is told only which store to change. As those stores outlive the screen,
 * they are reset at each change of tab and on closing.
 */
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { ListHead } from '#/components/ListHead';
import { Screen } from '#/components/Screen';
import { Tabs } from '#/components/Tabs';
import { useFamilySync } from '#/contexts/familySync';
import { everything, periodInWords, searchFor } from '#/contexts/listQuery';
import { useRealm } from '#/contexts/RealmContext';
import { BookingList } from '#/screens/Booking/mine/BookingList';
import { SubscriptionList } from '#/screens/Courses/subscriptions/SubscriptionList';
import { ordersStack } from '#/screens/Orders/ordersStack';
import { type NarrowedTab, queries } from '#/screens/Orders/queries';
import { TicketOrderList } from '#/screens/Tickets/TicketOrderList';
import { strings } from '#/utils/strings';

type Tab = 'bookings' | NarrowedTab;

const tabs: { value: Tab; label: string }[] = [
  { value: 'bookings', label: 'Agendamentos' },
  { value: 'tickets', label: 'Ingressos' },
  { value: 'courses', label: 'Cursos e oficinas' },
];

const searches = { tickets: 'Qual evento você procura?', courses: 'Qual atividade você procura?' };

/** Called when another tab opens or the screen closes: the next list shows all that it has. */
const forget = () => {
  // `true` makes zustand replace the state instead of merging into it, so nothing of an old search
  // or period survives.
  for (const query of Object.values(queries)) query.setState(everything, true);
};

/** "Meus pedidos": three lists, which belong to the bookings, the tickets and the courses. */
export default function MyOrders() {
  const navigation = ordersStack.useNavigation();
  const { showMyTickets, showMyCourses } = ordersStack.useParams('myOrders');
  const { mainUserLogged } = useRealm();
  useFamilySync();
  // The parameters count only for the first render, as the initial state. If both are set, the
  // courses win.
  const [tab, setTab] = useState<Tab>(showMyCourses ? 'courses' : showMyTickets ? 'tickets' : 'bookings');
  // Passed as the cleanup of an effect without dependencies, `forget` runs on unmount and not on
  // opening.
  useEffect(() => forget, []);
  const narrowed = tab === 'bookings' ? undefined : tab;
  // `useStore` is a hook and needs a store on every render, so the bookings borrow that of the
  // tickets. Nothing of it shows there, because `search` and `right` both depend on `narrowed`.
  const query = queries[narrowed ?? 'tickets'];
  const hasPeriod = !!periodInWords(useStore(query));
  return (
    <Screen
      left="drawer"
      title={strings.drawerMenu.myOrders}
      ground
      fixed
      search={narrowed && searchFor(query, searches[narrowed])}
      right={
        narrowed && [
          {
            icon: 'calendar-days',
            label: 'Escolha o período',
            badge: hasPeriod ? 1 : undefined,
            onPress: () => navigation.navigate('periodFilterScreen', { of: narrowed }),
          },
        ]
      }
      top={
        <ListHead>
          <Tabs
            label="Pedidos"
            options={tabs}
            value={tab}
            onChange={(next) => {
              forget();
              setTab(next);
            }}
          />
        </ListHead>
      }
    >
      {tab === 'bookings' && <BookingList isCredentialHolder={mainUserLogged?.ehTitular} />}
      {tab === 'tickets' && <TicketOrderList />}
      {tab === 'courses' && <SubscriptionList />}
    </Screen>
  );
}
