import { TolvText } from '#/components/tolvText';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { placeIsOver } from '#/screens/Courses/enrolment/endEnrolment';
import { changePart, partOf, useEnrolment, usePart } from '#/screens/Courses/enrolment/enrolment';
import { pricesOf } from '#/screens/Courses/enrolment/prices';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';
import { finish, isCancelled } from '#/screens/Courses/enrolment/subscribe';
import { showPaymentsMade } from '#/screens/Courses/subscriptions/showPayments';
import { type MemberPayment, memberPayments, payCharges } from '#/screens/Paying/memberPayments';
import { PaymentMethodForm } from '#/screens/Paying/PaymentMethodForm';
import type { PaymentChoice } from '#/services/payments';
import { useScreenText } from '#/store/texts';

/** What is to be paid for the subscription, which is there already. */
export function PaymentStep() {
  const navigation = coursesStack.useNavigation();
  const { course, made, data } = usePart();
  const { title, text } = useScreenText('COD_INSCRICAO_CREDENCIADO_PAGAMENTO', 'onlineSubscriptionMessages');
  const { cobranca_id: id, valor: asked, nome } = made!;
  const valor = pricesOf(course).find(({ VALOR_ID }) => VALOR_ID === data?.valorId)?.VALOR ?? asked ?? 0;

  const send = async (choice: PaymentChoice) => {
    changePart({ isPaying: true });
    const outcome = await payCharges(choice, [{ id: id!, nome: course.curso ?? nome ?? '', valor }]);
    if (outcome.step === 'refused' && (placeIsOver(outcome.cod) || (await isCancelled()))) return;
    return outcome;
  };
  const showPaid = (payment: MemberPayment) => {
    // An earlier payment may turn out to be made; this one is not.
    if (!partOf(useEnrolment.getState()!).isPaying) return;
    changePart({ payment });
    finish();
    if (payment.debito?.url) navigation.navigate('debitPaymentAuth', { payment });
  };
  return (
    <StepScreen title={title}>
      <PaymentMethodForm
        for="enrolment"
        count={1}
        total={valor}
        button="Finalizar"
        payments={memberPayments}
        send={send}
        onPaid={showPaid}
        whenUnknown={{
          text: 'A inscrição está feita. Espere antes de pagar de novo: o último pagamento ainda pode ser confirmado.',
          list: { title: 'Todos os pagamentos', onPress: showPaymentsMade },
        }}
      >
        <TolvText>{text('texto1')}</TolvText>
      </PaymentMethodForm>
    </StepScreen>
  );
}
