/*
 * Takes the payment for a subscription that already exists and then closes the last step.
 * `PaymentMethodForm` gathers the choice and calls `send`; a payment comes back through `onPaid`
 * to `showPaid`. The two are linked by `isPaying` in the participant, which tells a payment sent
 * from here from an earlier one.
 */
import { TolvText } from '#/components/tolvText';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { placeIsOver } from '#/screens/Courses/enrolment/endEnrolment';
import {
  changeParticipant,
  participantOf,
  useEnrolment,
  useParticipant,
} from '#/screens/Courses/enrolment/enrolment';
import { finish } from '#/screens/Courses/enrolment/goOn';
import { pricesOf } from '#/screens/Courses/enrolment/prices';
import { StepScreen } from '#/screens/Courses/enrolment/StepScreen';
import { isCancelled } from '#/screens/Courses/enrolment/subscribe';
import { showPaymentsMade } from '#/screens/Courses/subscriptions/showPayments';
import { type MemberPayment, memberPayments, payCharges } from '#/screens/Paying/memberPayments';
import { PaymentMethodForm } from '#/screens/Paying/PaymentMethodForm';
import type { PaymentChoice } from '#/services/payments';
import { useScreenText } from '#/store/texts';

/** Pays for the subscription, which was made in the step before. */
export function PaymentStep() {
  const navigation = coursesStack.useNavigation();
  const { course, made, data } = useParticipant();
  const { title, text } = useScreenText('COD_INSCRICAO_CREDENCIADO_PAGAMENTO', 'onlineSubscriptionMessages');
  const { cobranca_id: id, valor: asked, nome } = made!;
  // The chosen price comes first, then the amount the server named, then 0. A chosen price of 0
  // stays 0, because `??` passes over null and undefined but not zero.
  const valor = pricesOf(course).find(({ VALOR_ID }) => VALOR_ID === data?.valorId)?.VALOR ?? asked ?? 0;

  const send = async (choice: PaymentChoice) => {
    // Has to be set before the charge is sent, since `showPaid` ignores a payment while it is
    // missing.
    changeParticipant({ isPaying: true });
    const outcome = await payCharges(choice, [{ id: id!, nome: course.curso ?? nome ?? '', valor }]);
    // `isCancelled` is asked only after a refusal that `placeIsOver` doesn't claim. If either says
    // yes, the form gets no outcome; other refusals are returned to it.
    if (outcome.step === 'refused' && (placeIsOver(outcome.cod) || (await isCancelled()))) return;
    return outcome;
  };
  // Reads the record afresh through `getState`, because `send` may have set `isPaying` after this
  // function was created.
  const showPaid = (payment: MemberPayment) => {
    // The form may have found an earlier payment, for something else. This subscription is not paid yet.
    if (!participantOf(useEnrolment.getState()!).isPaying) return;
    // Stored before `finish`, so that `DonePage` finds the payment. The bank's page is opened last
    // and lies on top, so closing it uncovers the result.
    changeParticipant({ payment });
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
