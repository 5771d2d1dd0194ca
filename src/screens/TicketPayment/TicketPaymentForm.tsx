import { View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { PaymentMethodForm } from '#/components/payment/PaymentMethodForm';
import { Total } from '#/components/payment/PaymentSummary';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useCategorizedOrder } from '#/contexts/ticketOrder';
import { payTicketByCard, ticketPayments } from '#/contexts/ticketPayments';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { ticketsStack, toSummary } from '#/screens/TicketPayment/ticketsStack';
import type { TicketOrder } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** The last step of a purchase: by card here, by Pix on the next screen. */
export default function TicketPaymentForm() {
  const { paymentType } = ticketsStack.useParams('ticketPaymentForm');
  const { title } = useScreenText('TELA_BILHETERIA_PAGAMENTO_PIX', 'ticketScreens');
  const answer = useCategorizedOrder();
  const isPix = paymentType === 'PIX';
  return (
    <Screen title={isPix ? title : strings.paymentChoice.cardCredit} top={<PurchaseTime />}>
      <Answered query={answer}>
        {(order) =>
          !order ? (
            <Notice feature="tickets" text="Não há ingressos para pagar." />
          ) : isPix ? (
            <ByPix order={order} />
          ) : (
            <ByCard order={order} />
          )
        }
      </Answered>
    </Screen>
  );
}

function ByCard({ order: { codigoPedido, qtdIngressosPedido, valorTotalPedido } }: { order: TicketOrder }) {
  const navigation = ticketsStack.useNavigation();
  const { session } = ticketsStack.useParams('ticketPaymentForm');
  const { text } = useScreenText('COD_BILHETERIA_PAGAMENTO_SEM_CODIGO_RETORNO', 'ticketMessages');
  return (
    <PaymentMethodForm
      for="tickets"
      count={qtdIngressosPedido}
      total={valorTotalPedido}
      methods={['CREDITO']}
      button="Finalizar compra"
      payments={ticketPayments}
      send={({ cartao }) => payTicketByCard(codigoPedido, cartao)}
      onPaid={(payment) => {
        // An earlier order may turn out to be paid; this one is not.
        const { codigoPedido: paid = codigoPedido } = payment.order;
        if (String(paid) === String(codigoPedido)) navigation.dispatch(toSummary(payment, session));
      }}
      whenUnknown={{
        text: fill(text('texto1'), { $NUMERO_PEDIDO: codigoPedido }),
        list: {
          title: strings.drawerMenu.myOrders,
          onPress: () => showOnly(routesName.ordersNavigator.navigatorName, { showMyTickets: true }),
        },
      }}
    />
  );
}

function ByPix({ order: { qtdIngressosPedido, valorTotalPedido } }: { order: TicketOrder }) {
  const navigation = ticketsStack.useNavigation();
  const { session } = ticketsStack.useParams('ticketPaymentForm');
  const { text, button } = useScreenText('TELA_BILHETERIA_PAGAMENTO_PIX', 'ticketScreens');
  return (
    <>
      <View>
        {qtdIngressosPedido > 0 && (
          <TolvText>{fill(text('texto1'), { $QTDE_INGRESSO: qtdIngressosPedido })}</TolvText>
        )}
        <Total label={text('texto2')} amount={valorTotalPedido} />
      </View>
      <TolvText heading style={theme.text.name}>
        {text('texto3')}
      </TolvText>
      <RichText>{text('texto4')}</RichText>
      <TolvButton title={button('gerarPix')} onPress={() => navigation.navigate('waitingPix', { session })} />
    </>
  );
}
