import { askInWords } from '#/contexts/askInWords';
import { changeOnce } from '#/contexts/changeOnce';
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { UNPAID } from '#/screens/Courses/codes';
import { endEnrolment, placeIsOver } from '#/screens/Courses/enrolment/endEnrolment';
import {
  changeEnrolment,
  changePart,
  type Enrolment,
  enrolmentClock,
  type Part,
  partOf,
  useEnrolment,
} from '#/screens/Courses/enrolment/enrolment';
import { identityOf } from '#/screens/Courses/enrolment/people';
import { pricesOf } from '#/screens/Courses/enrolment/prices';
import { stepsOf } from '#/screens/Courses/enrolment/steps';
import { notKnownText } from '#/screens/Courses/enrolment/tellMade';
import { placeNumber, underWay } from '#/screens/Courses/enrolment/turn';
import { readAnew } from '#/screens/Courses/subscriptions/readAnew';
import { isConfirmed, reasonOf } from '#/screens/Courses/subscriptions/situations';
import { lastDays, subscriptionList } from '#/screens/Courses/subscriptions/subscriptions';
import { lastStep } from '#/screens/Paying/paymentMethods';
import { type Answer, codeOf, readAs } from '#/services/call';
import {
  type SubscriptionItem,
  type SubscriptionPayload,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';
import { forget } from '#/services/query';
import { StringUtils } from '#/utils/StringUtils';

async function payloadOf(enrolment: Enrolment): Promise<SubscriptionPayload> {
  const { birth } = enrolment;
  const { course, data, observation } = partOf(enrolment);
  const { email, valorId, ...address } = data!;
  return {
    canal: 'APP',
    ...(await identityOf(enrolment)),
    ...(birth && { filaId: placeNumber(enrolment), dataNascimento: birth }),
    observacao: course.campoObservacao?.titulo ? observation : undefined,
    endereco: { ...address, cep: StringUtils.getNumbers(address.cep), pais: 'BR' },
    email,
    valorId,
    preco: pricesOf(course).find(({ VALOR_ID }) => VALOR_ID === valorId)?.VALOR,
  };
}

/** The person's subscription among those of the family, if it is there. */
const find = ({ activity, person }: Enrolment) =>
  readAs(service.getMySubscriptions({ query: lastDays() }), (all) =>
    all.find(
      ({ turmaId, credencial, situacao }) =>
        String(turmaId) === String(activity.turmaId) &&
        // Visitors have no number, or 0.
        String(credencial || '') === person &&
        situacao !== 'removido',
    ),
  );

/** It is there: with what it still waits for, as the answer would have said. */
const hold = ({ id, cursoTitulo: nome, situacao, subSituacao, historico }: SubscriptionItem) =>
  changePart({ isOpen: false, made: { inscricao_id: id!, nome, situacao, subSituacao, historico } });

const OK = 'INSCRICAO_CURSO_OK';
const yes = [OK, 'INSCRICAO_CURSO_PENDENTE_PAGAMENTO'];
/** With this the server says yes, and means no. */
const EXPIRED = 'Credencial expirada.';

/** Subscribes the person, once. Gives the answer that says why not. */
async function subscribe(enrolment: Enrolment): Promise<Answer | undefined> {
  const { activity, person } = enrolment;
  const { made, isOpen } = partOf(enrolment);
  if (made) return;
  // What was left open may be there, also since before the phone ended the app.
  if (isOpen) {
    const earlier = await find(enrolment);
    if (earlier.kind !== 'accepted') return { kind: 'noAnswer', reason: 'unknown' };
    if (earlier.data) return void hold(earlier.data);
  }
  const { turmaId } = activity;
  const body = await payloadOf(enrolment);
  changePart({ isOpen: true });
  const outcome = await changeOnce({
    kind: `subscription ${turmaId} ${person}`,
    wish: turmaId,
    // That no place is left may be the answer to a repeated request: it is looked for first.
    send: () => underWay(() => service.confirmSubscription({ path: { turmaId }, body })),
    isYes: ({ kind, cod = '', data }: any) =>
      kind === 'accepted' && yes.includes(cod) && data.mensagem !== EXPIRED,
    look: () => readAs(find(enrolment), (found) => (found ? [found.id] : [])),
    adds: { before: 'unknown', single: true },
    reread: readAnew,
  });
  if (outcome.step === 'unknown') return outcome.answer;
  if (outcome.step === 'refused') {
    changePart({ isOpen: false });
    if (placeIsOver(codeOf(outcome.answer))) return { kind: 'noAnswer', reason: 'cancelled' };
    return outcome.answer;
  }
  if ('answer' in outcome && outcome.answer.kind === 'accepted') {
    changePart({ isOpen: false, made: outcome.answer.data });
    return;
  }
  const found = await find(enrolment);
  if (found.kind !== 'accepted' || !found.data) return { kind: 'noAnswer', reason: 'unknown' };
  if (outcome.step === 'made') return void hold(found.data);
  // Whoever was subscribed before reads what that subscription still waits for, or that it is there.
  changePart({ isOpen: false });
  const data = { mensagem: 'Esta pessoa já está inscrita nesta turma.' };
  return { kind: 'refused', status: 0, cod: reasonOf(found.data), data, from: 'inscricoes-online' };
}

/**
 * After a refused payment: whether the subscription is gone, cancelled elsewhere. Then that is said, and the person can
 * enrol again.
 */
export async function isCancelled() {
  const enrolment = useEnrolment.getState();
  const answer = enrolment && (await find(enrolment));
  if (answer?.kind !== 'accepted' || answer.data) return false;
  changePart({ made: undefined, isPaying: undefined });
  changeEnrolment({ step: enrolment!.step - 1 });
  await showDialog({
    title: 'Esta inscrição não existe mais',
    messageDescription: 'Ela foi cancelada, e nada foi pago. Para ter a vaga, faça a inscrição de novo.',
  });
  return true;
}

const notMade = {
  title: 'Erro no servidor',
  messageDescription: 'Ocorreu algum erro ao confirmar sua inscrição, tente novamente mais tarde.',
  actionButtonText: 'OK, ENTENDI',
};

/** The title for the server's own reason, or all that there is to say. */
const reasonFor = (refusal: Answer) =>
  refusal.kind === 'refused' && refusal.data?.mensagem ? { title: 'Atenção' } : notMade;

/** One of a class's prices may be free, and one that was found may be paid. */
const owesNothing = (made: NonNullable<Part['made']>) =>
  !made.cobranca_id && (made.cod === OK || isConfirmed(made));

/** It is done: the place has served, and the page after the last step tells what became of it. */
export function finish() {
  const enrolment = useEnrolment.getState()!;
  enrolment.place.used();
  enrolmentClock.stop();
  changeEnrolment({ step: stepsOf(partOf(enrolment).course).length });
  readAnew();
}

/** On from a step to the next one. The subscription is made before its payment, or else after the last question. */
export async function goOn() {
  const enrolment = useEnrolment.getState()!;
  const { course, made } = partOf(enrolment);
  const next = stepsOf(course)[enrolment.step + 1];
  if (next && next !== 'payment') return changeEnrolment({ step: enrolment.step + 1 });
  if (!next && !made && !(await askInWords(lastStep))) return;

  const refusal = await subscribe(enrolment);
  readAnew();
  if (refusal) {
    await tell(refusal, { fallback: reasonFor(refusal), whenUnknown: notKnownText });
    return;
  }
  forget(subscriptionList);
  const subscription = partOf(useEnrolment.getState()!).made!;
  if (!next || owesNothing(subscription)) return finish();
  // Found again after its answer got lost: what it waits for is seen to elsewhere.
  if (!subscription.cobranca_id) return endEnrolment({ cod: reasonOf(subscription) ?? UNPAID });
  changeEnrolment({ step: enrolment.step + 1 });
}
