/*
 * Lets the user choose how to pay the fees passed in the route, and sends them as one payment. The
 * form gets their number, their sum and a test for the methods they allow, then hands its choice
 * to payCharges. Once paid, the stack is rebuilt over the menu, with the bank's page or the result
 * on top; a refusal leads back to the menu alone.
 */
import { FamilyToCome } from '#/components/FamilyToCome';
import { Screen } from '#/components/Screen';
import { showDialog } from '#/contexts/dialogs';
import { useRealm } from '#/contexts/RealmContext';
import { memberPayments, payCharges, totalOf } from '#/screens/Paying/memberPayments';
import { PaymentMethodForm } from '#/screens/Paying/PaymentMethodForm';
import { paymentStack, useOverMenu } from '#/screens/Payments/paymentStack';
import { useScreenText } from '#/store/texts';

/** The earlier payment may have been for other fees than those chosen now. */
const earlierFound = {
  title: 'Encontramos o pagamento anterior',
  messageDescription:
    'Ele estava sem resposta. Veja a seguir como ficou e depois confira em "Próximos vencimentos" se ainda falta pagar algo.',
};

export default function PaymentChoice() {
  const navigation = paymentStack.useNavigation();
  const showOverMenu = useOverMenu();
  const { fees } = paymentStack.useParams('paymentChoice');
  const { text } = useScreenText('COD_PAGAMENTO_CARTAO_ERRO', 'general');
  // The bank asks for the payer's name and CPF.
  if (!useRealm().credentialList) return <FamilyToCome title="Escolher forma de pagamento" />;
  // A method is allowed only if each fee lists it, so a single fee without meios_pagamento rules
  // out them all.
  return (
    <Screen title="Escolher forma de pagamento">
      <PaymentMethodForm
        for="fees"
        count={fees.length}
        total={totalOf(fees)}
        allows={(method) => fees.every(({ meios_pagamento }) => meios_pagamento?.includes(method))}
        payments={memberPayments}
        send={(choice) => payCharges(choice, fees)}
        onPaid={async (payment, isEarlier) => {
          // Awaited, so that the user has read this before the screen changes. A DEBITO payment
          // without debito.url has no page to open and goes straight to the result.
          if (isEarlier) await showDialog(earlierFound);
          showOverMenu(
            payment.paymentType === 'DEBITO' && payment.debito?.url
              ? 'debitPaymentAuth'
              : 'paymentFinalization',
            { payment },
          );
        }}
        onRefused={() => navigation.reset({ index: 0, routes: [{ name: 'paymentList' }] })}
        whenUnknown={{
          text: text('texto1'),
          list: { title: 'Todos os pagamentos', onPress: () => showOverMenu('allPayments') },
        }}
      />
    </Screen>
  );
}
