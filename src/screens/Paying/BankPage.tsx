import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useWayBack } from '#/contexts/keptWork';
import { openAddress } from '#/platform/openAddress';
import { WebPage } from '#/platform/webPage';
import { bankPages } from '#/screens/Paying/bankPages';
import { isDecided, type MemberPayment, outcomeCode } from '#/screens/Paying/memberPayments';
import { type PaymentOrder, paymentService } from '#/services/payments';
import { reread, useAnswer } from '#/services/query';
import { routesName } from '#/utils/routesName';

/** How often the order is looked at before the payment counts as waiting, and how long on a poor line. */
const LOOKS = 10;
const HALF_A_MINUTE = 30_000;

/** The bank's word on an order, once it has one. */
async function situationOf({ id }: PaymentOrder) {
  const end = Date.now() + HALF_A_MINUTE;
  for (let look = 0; look < LOOKS && Date.now() < end; look++) {
    const answer = await paymentService.fetchOrderSummary({ path: { id } });
    const situacao = answer.kind === 'accepted' ? answer.data?.situacao : undefined;
    if (isDecided(situacao)) return situacao;
  }
}

type Props = {
  payment: MemberPayment;
  /** The same payment, with what the bank has said since; whoever goes back may not have been there yet. */
  onDone: (payment: MemberPayment) => unknown;
};

/** The page on which the holder of a debit card agrees to a payment, and the way on from it. */
export function BankPage({ payment, onDone }: Props) {
  // Many banks ask in an app of their own, and the phone may end this one meanwhile.
  const routes = [{ name: 'paymentList' }, { name: 'debitPaymentAuth', params: { payment } }];
  useWayBack({ name: routesName.paymentNavigator, params: { state: { index: 1, routes } } });
  const orders = useAnswer(paymentService.fetchPaymentsDone);
  const find = (list: PaymentOrder[] | undefined) =>
    list?.find(({ pedidoId }) => String(pedidoId) === String(payment.pedido_id));
  const goOn = async () => {
    const order = find(orders.data) ?? find((await orders.refetch()).data);
    const situacao = order && (await situationOf(order));
    if (situacao) await bankPages.forget(payment.pedido_id);
    reread(paymentService.fetchPaymentsDone);
    return onDone({ ...payment, cod: outcomeCode('DEBITO', situacao) });
  };
  const leave = () => onDone({ ...payment, cod: outcomeCode('DEBITO', undefined) });
  const address = payment.debito?.url;
  return (
    <Screen
      fixed
      title="Autenticação do pagamento"
      onBack={leave}
      foot={<TolvButton title="Prosseguir" onPress={goOn} />}
    >
      {!!address && (
        <WebPage address={address}>
          <Notice
            feature="payments"
            text='Autorize o pagamento na página do seu banco. Depois volte aqui e toque em "Prosseguir".'
            action={{ title: 'Abrir a página do banco', onPress: () => openAddress(address) }}
          />
        </WebPage>
      )}
    </Screen>
  );
}
