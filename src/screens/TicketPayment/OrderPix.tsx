import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { showWords } from '#/components/payment/askInWords';
import { PixCode } from '#/components/payment/PixCode';
import { Screen } from '#/components/Screen';
import { ordersStack } from '#/screens/Orders/ordersStack';
import { useTicketOrders } from '#/screens/Orders/TicketOrderList';
import { ticketsOf } from '#/screens/Tickets/ticketsOf';
import { strings } from '#/utils/strings';

/** Pays an order of "Meus pedidos" that waits for its Pix. */
export default function OrderPix() {
  const navigation = ordersStack.useNavigation();
  const { order: code, endsAt } = ordersStack.useParams('waitingPix');
  const orders = useTicketOrders();
  return (
    <Screen left="close" title={strings.tickets.pix} onBack={navigation.goBack}>
      <Answered query={orders}>
        {(all) => {
          const order = all.find(({ codigoPedido }) => codigoPedido === code);
          if (!order?.codigoPix) {
            return <Notice feature="tickets" text="Este pedido não espera mais um pagamento." />;
          }
          const tickets = ticketsOf(order);
          return (
            <PixCode
              order={code}
              tickets={tickets.length}
              total={tickets.reduce((sum, { ticket }) => sum + ticket.valor, 0)}
              code={order.codigoPix}
              endsAt={endsAt}
              onPaid={async () => {
                await showWords(['ticketMessages', 'COD_BILHETERIA_PAGAMENTO_PIX_APROVADO'], {
                  $NUMERO_PEDIDO: code,
                });
                navigation.goBack();
              }}
              onOver={navigation.goBack}
            />
          );
        }}
      </Answered>
    </Screen>
  );
}
