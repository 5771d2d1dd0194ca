import { askInWords } from '#/contexts/askInWords';
import { storeWork } from '#/contexts/keptWork';
import { tell } from '#/contexts/tell';
import { UNPAID } from '#/screens/Courses/codes';
import { endEnrolment } from '#/screens/Courses/enrolment/endEnrolment';
import {
  changeEnrolment,
  enrolmentClock,
  type Participant,
  participantOf,
  useEnrolment,
} from '#/screens/Courses/enrolment/enrolment';
import { stepsOf } from '#/screens/Courses/enrolment/steps';
import { OK, subscribe } from '#/screens/Courses/enrolment/subscribe';
import { notKnownText } from '#/screens/Courses/enrolment/tellMade';
import { rereadSubscriptions } from '#/screens/Courses/subscriptions/rereadSubscriptions';
import { isConfirmed, reasonOf } from '#/screens/Courses/subscriptions/situations';
import { subscriptionList } from '#/screens/Courses/subscriptions/subscriptions';
import { lastStep } from '#/screens/Paying/paymentMethods';
import type { Answer } from '#/services/call';
import { forget } from '#/services/query';

const notMade = {
  title: 'Erro no servidor',
  messageDescription: 'Ocorreu algum erro ao confirmar sua inscrição, tente novamente mais tarde.',
  actionButtonText: 'OK, ENTENDI',
};

/** The title above the server's own reason, or the whole text if it gave none. */
const reasonFor = (refusal: Answer) =>
  refusal.kind === 'refused' && refusal.data?.mensagem ? { title: 'Atenção' } : notMade;

/** The chosen price may be free, and a subscription that was found may be paid already. */
const owesNothing = (made: NonNullable<Participant['made']>) =>
  !made.cobranca_id && (made.cod === OK || isConfirmed(made));

/** Called when the enrolment is done: uses up the place in the queue and shows `DonePage`. */
export function finish() {
  const enrolment = useEnrolment.getState()!;
  enrolment.place.used();
  enrolmentClock.stop();
  changeEnrolment({ step: stepsOf(participantOf(enrolment).course).length });
  storeWork();
  rereadSubscriptions();
}

/** Goes on to the next step. The subscription is made before the payment step, or at the end if there is none. */
export async function goOn() {
  const enrolment = useEnrolment.getState()!;
  const { course, made } = participantOf(enrolment);
  const next = stepsOf(course)[enrolment.step + 1];
  if (next && next !== 'payment') return changeEnrolment({ step: enrolment.step + 1 });
  if (!next && !made && !(await askInWords(lastStep))) return;

  const refusal = await subscribe(enrolment);
  rereadSubscriptions();
  if (refusal) {
    await tell(refusal, { fallback: reasonFor(refusal), whenUnknown: notKnownText });
    return;
  }
  forget(subscriptionList);
  const subscription = participantOf(useEnrolment.getState()!).made!;
  if (!next || owesNothing(subscription)) return finish();
  // Found after its answer got lost: it can't be paid here, so the person reads what it still waits for.
  if (!subscription.cobranca_id) return endEnrolment({ cod: reasonOf(subscription) ?? UNPAID });
  changeEnrolment({ step: enrolment.step + 1 });
}
