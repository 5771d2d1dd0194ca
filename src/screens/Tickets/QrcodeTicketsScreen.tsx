import { ordersStack } from '#/screens/Orders/ordersStack';
import { PurchaseScreen } from '#/screens/Tickets/PurchaseScreen';
import { usePurchase } from '#/screens/Tickets/purchases';
import { QrCodeComponentView } from '#/screens/Tickets/QrCodeComponentView';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';

/** The tickets of one purchase. */
export default function QrcodeTicketsScreen() {
  const { order } = ordersStack.useParams('QrcodeTicketsScreen');
  const { data } = usePurchase(order);
  return (
    <PurchaseScreen
      order={order}
      title={StringUtils.capitalizeAllWords(data?.evento.nome) || strings.tickets.ticketsAccess}
    >
      {(purchase) => <QrCodeComponentView item={purchase} />}
    </PurchaseScreen>
  );
}
