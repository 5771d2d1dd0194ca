import { useState } from 'react';
import { ListHead } from '#/components/ListHead';
import { Screen } from '#/components/Screen';
import { Tabs } from '#/components/Tabs';
import { useRealm } from '#/contexts/RealmContext';
import { BookingList } from '#/screens/Orders/BookingList';
import { ordersStack } from '#/screens/Orders/ordersStack';
import { TicketOrderList } from '#/screens/Orders/TicketOrderList';
import { strings } from '#/utils/strings';

const tabs = [
  { value: 'bookings', label: 'Agendamentos' },
  { value: 'tickets', label: 'Ingressos' },
];

/** What the person has booked and bought. */
export default function MyOrders() {
  const { showMyTickets } = ordersStack.useParams('myOrders');
  const { mainUserLogged } = useRealm();
  const [tab, setTab] = useState(showMyTickets ? 'tickets' : 'bookings');
  return (
    <Screen
      left="drawer"
      title={strings.drawerMenu.myOrders}
      ground
      fixed
      top={
        <ListHead>
          <Tabs label="Pedidos" options={tabs} value={tab} onChange={setTab} />
        </ListHead>
      }
    >
      {tab === 'tickets' ? (
        <TicketOrderList />
      ) : (
        <BookingList isCredentialHolder={mainUserLogged?.ehTitular} />
      )}
    </Screen>
  );
}
