/*
 * Frames the paged tickets of a purchase and picks the screen's title. The purchase is read here
 * as well as in PurchaseScreen, because the title is needed outside the content.
 */
import { PurchaseScreen } from '#/screens/Tickets/PurchaseScreen';
import { purchaseStack } from '#/screens/Tickets/purchaseStack';
import { usePurchase } from '#/screens/Tickets/purchases';
import { QrCodeComponentView } from '#/screens/Tickets/QrCodeComponentView';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';

/** The tickets of one purchase. */
export default function QrcodeTicketsScreen() {
  const { order } = purchaseStack.useParams('QrcodeTicketsScreen');
  const { data } = usePurchase(order);
  // Two sessions of one event count as one name, which becomes the title. Several names, or none
  // while the data is not there, give the general title.
  const events = new Set(data?.itensPedido.map(({ evento }) => evento?.nome));
  return (
    <PurchaseScreen
      order={order}
      title={
        (events.size === 1 && StringUtils.capitalizeAllWords([...events][0])) || strings.tickets.ticketsAccess
      }
    >
      {(purchase) => <QrCodeComponentView item={purchase} />}
    </PurchaseScreen>
  );
}
