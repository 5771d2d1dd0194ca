import { Screen } from '#/components/Screen';
import { useParams } from '#/contexts/useParams';
import { QrCodeComponentView } from '#/screens/Tickets/QrCodeComponentView';
import type { TicketPurchase } from '#/services/ticketRecords';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** The order as the list received it. */
      QrcodeTicketsScreen: { item: TicketPurchase };
    }
  }
}

/** The tickets of one bought order. */
export default function QrcodeTicketsScreen() {
  const { item } = useParams(routesName.ticketsNavigator.qrcodeTickets);
  return (
    <Screen title={item?.evento?.nome || strings.tickets.ticketsAccess}>
      {item && <QrCodeComponentView item={item} />}
    </Screen>
  );
}
