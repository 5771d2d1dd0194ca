import { showDialog } from '#/contexts/dialogs';
import { PaymentMethodForm } from '#/screens/Paying/PaymentMethodForm';
import { payTicketByCard, ticketPayments } from '#/screens/TicketOrder/ticketPayments';
import {
  type TicketMethod,
  ticketsStack,
  toMyTickets,
  toSummary,
} from '#/screens/TicketPayment/ticketsStack';
import { isSame, type TicketOrder } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { strings } from '#/utils/strings';

/** Asked before a card is charged while the order's Pix code can still be paid in the bank's app. */
const leavesPix = async () =>
  (await showDialog({
    title: 'Atenção',
    messageDescription:
      'Não pague mais o código Pix deste pedido. Se você já pagou, volte: os ingressos vão aparecer em "Meus pedidos".',
    actionButtonText: 'Pagar com o cartão',
    closeButton: 'Voltar',
  })) === 'action';

type Props = {
  order: TicketOrder;
  /** A single one is paid on this screen, one of several on the next. */
  methods: TicketMethod[];
  button: string;
};

/** Takes the payment for the open order. */
export function OrderPayment({ order, methods, button }: Props) {
  const navigation = ticketsStack.useNavigation();
  const { text } = useScreenText('COD_BILHETERIA_PAGAMENTO_SEM_CODIGO_RETORNO', 'ticketMessages');
  const { codigoPedido, qtdIngressosPedido, valorTotalPedido } = order;
  return (
    <PaymentMethodForm
      for="tickets"
      count={qtdIngressosPedido}
      total={valorTotalPedido}
      methods={methods}
      button={button}
      payments={ticketPayments}
      send={async ({ method, cartao }) => {
        if (cartao && 'numero' in cartao) return payTicketByCard(order, cartao, leavesPix);
        const paymentType = methods.find((one) => one === method);
        if (paymentType) navigation.navigate('ticketPaymentForm', { paymentType });
      }}
      onPaid={(payment) => {
        // It may be an earlier order that turns out to be paid.
        const isThis = isSame(payment.order.codigoPedido, codigoPedido);
        navigation.dispatch(toSummary(payment, isThis ? valorTotalPedido : undefined));
      }}
      whenUnknown={{
        text: fill(text('texto1'), { $NUMERO_PEDIDO: codigoPedido }),
        list: {
          title: strings.drawerMenu.myOrders,
          onPress: toMyTickets,
        },
      }}
    />
  );
}
