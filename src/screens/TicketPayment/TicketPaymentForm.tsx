/*
 * Takes the last step for the payment method named in the route: a card is typed and charged here,
 * while Pix only shows the order and leads on to the screen with the code. `TicketPaymentForm`
 * reads the payable order and picks the form from a table; without an order, `NoOrder` finds out
 * what became of it. A card payment whose outcome is still open overrides the chosen method.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Intro } from '#/components/Intro';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { Total } from '#/screens/Paying/PaymentSummary';
import { paymentMethods } from '#/screens/Paying/paymentMethods';
import { useOpenPayment } from '#/screens/Paying/payOnce';
import { usePayableOrder } from '#/screens/TicketOrder/ticketOrder';
import { ticketPayments } from '#/screens/TicketOrder/ticketPayments';
import { NoOrder } from '#/screens/TicketPayment/NoOrder';
import { OrderPayment } from '#/screens/TicketPayment/OrderPayment';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { type TicketMethod, ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import type { TicketOrder } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';

/**
 * The `Record` type makes the compiler ask for a form for each `TicketMethod`. `ByPix` and
 * `ByCard` can be named before they are written because function declarations are hoisted.
 */
const forms: Record<TicketMethod, (props: { order: TicketOrder }) => ReactNode> = {
  /** The code is made on the next screen. */
  PIX: ByPix,
  CREDITO: ByCard,
};

/** The last step of a purchase, in the way that was chosen. */
export default function TicketPaymentForm() {
  const { paymentType } = ticketsStack.useParams('ticketPaymentForm');
  const { title } = useScreenText('TELA_BILHETERIA_PAGAMENTO_PIX', 'ticketScreens');
  const answer = usePayableOrder();
  // Decides two things below: which form is shown, and whether `PurchaseTime` is there. Without
  // that bar, its check for an ended order when the app returns to the front stops as well.
  const isOpen = useOpenPayment(ticketPayments);
  // While nobody knows whether a card was charged, its form says so and keeps asking.
  const Form = isOpen ? ByCard : forms[paymentType];
  return (
    <Screen
      title={paymentType === 'PIX' ? title : paymentMethods[paymentType].name}
      top={!isOpen && <PurchaseTime />}
    >
      <Answered query={answer}>{(order) => (order ? <Form order={order} /> : <NoOrder />)}</Answered>
    </Screen>
  );
}

function ByCard({ order }: { order: TicketOrder }) {
  // With a single method, `OrderPayment` takes the card on this screen. Given several, it would
  // navigate to this same form again.
  return <OrderPayment order={order} methods={['CREDITO']} button="Finalizar compra" />;
}

/**
 * Nothing is sent to the server from here; the button only navigates. A count of 0 hides the line
 * about the tickets, but the total is still shown.
 */
function ByPix({ order: { qtdIngressosPedido, valorTotalPedido } }: { order: TicketOrder }) {
  const navigation = ticketsStack.useNavigation();
  const { text, button } = useScreenText('TELA_BILHETERIA_PAGAMENTO_PIX', 'ticketScreens');
  return (
    <>
      <View>
        {qtdIngressosPedido > 0 && (
          <TolvText>{fill(text('texto1'), { $QTDE_INGRESSO: qtdIngressosPedido })}</TolvText>
        )}
        <Total label={text('texto2')} amount={valorTotalPedido} />
      </View>
      <Intro title={text('texto3')} text={text('texto4')} />
      <TolvButton title={button('gerarPix')} onPress={() => navigation.navigate('waitingPix')} />
    </>
  );
}
