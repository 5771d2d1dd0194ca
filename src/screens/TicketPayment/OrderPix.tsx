/*
 * Lets an order from the list of purchases be paid with the Pix code it already has.
 * `PurchaseScreen` supplies the order's record, while its number and the time the code ends come
 * from the route. `PixCode` then does the polling and calls back: a payment leads to the summary,
 * an expired code leads back.
 */
import { Notice } from '#/components/Notice';
import { PixCode } from '#/screens/TicketPayment/PixCode';
import { toSummary } from '#/screens/TicketPayment/ticketsStack';
import { PurchaseScreen } from '#/screens/Tickets/PurchaseScreen';
import { purchaseStack } from '#/screens/Tickets/purchaseStack';
import { ticketsOf } from '#/screens/Tickets/ticketsOf';
import { strings } from '#/utils/strings';

/** Pays an order of "Meus pedidos" that waits for its Pix. */
export default function OrderPix() {
  const navigation = purchaseStack.useNavigation();
  const { order: codigoPedido, endsAt } = purchaseStack.useParams('waitingPix');
  return (
    <PurchaseScreen order={codigoPedido} left="close" title={strings.tickets.pix}>
      {(order) => {
        const tickets = ticketsOf(order);
        // Added up from the tickets and also handed to the summary, so both screens show the same
        // sum.
        const total = tickets.reduce((sum, { ticket }) => sum + ticket.valor, 0);
        return order.codigoPix ? (
          <PixCode
            order={codigoPedido}
            tickets={tickets.length}
            total={total}
            code={order.codigoPix}
            endsAt={endsAt}
            onPaid={(payment) => navigation.dispatch(toSummary(payment, total))}
            onOver={navigation.goBack}
          />
        ) : (
          <Notice feature="tickets" text="Este pedido não espera mais um pagamento." />
        );
      }}
    </PurchaseScreen>
  );
}
