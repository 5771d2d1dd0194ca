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

/** The order is read so often, and for so long at most, before the payment counts as waiting. */
const LOOKS = 10;
const HALF_A_MINUTE = 30_000;

/** Reads an order until the bank has decided. Gives nothing if it does not decide in time. */
async function waitForDecision({ id }: PaymentOrder) {
  const end = Date.now() + HALF_A_MINUTE;
  for (let look = 0; look < LOOKS && Date.now() < end; look++) {
    const answer = await paymentService.fetchOrderSummary({ path: { id } });
    const situacao = answer.kind === 'accepted' ? answer.data?.situacao : undefined;
    if (isDecided(situacao)) return situacao;
  }
}

type Props = {
  payment: MemberPayment;
  /** Called with the payment and the bank's decision. After "back" it counts as waiting. */
  onDone: (payment: MemberPayment) => unknown;
};

/** The bank's page, on which the holder of a debit card approves a payment. */
export function BankPage({ payment, onDone }: Props) {
  // Many banks ask in an app of their own. If the phone ends this app meanwhile, the next start comes back here.
  const routes = [{ name: 'paymentList' }, { name: 'debitPaymentAuth', params: { payment } }];
  useWayBack({ name: routesName.paymentNavigator, params: { state: { index: 1, routes } } });
  const orders = useAnswer(paymentService.fetchPaymentsDone);
  const find = (list: PaymentOrder[] | undefined) =>
    list?.find(({ pedidoId }) => String(pedidoId) === String(payment.pedido_id));
  const goOn = async () => {
    const order = find(orders.data) ?? find((await orders.refetch()).data);
    const situacao = order && (await waitForDecision(order));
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
