import { changeOnce } from '#/contexts/changeOnce';
import { showDialog } from '#/contexts/dialogs';
import { placeIsOver } from '#/screens/Courses/enrolment/endEnrolment';
import {
  changeEnrolment,
  changeParticipant,
  type Enrolment,
  participantOf,
  useEnrolment,
} from '#/screens/Courses/enrolment/enrolment';
import { identityOf } from '#/screens/Courses/enrolment/people';
import { pricesOf } from '#/screens/Courses/enrolment/prices';
import { gone, placeNumber, underWay } from '#/screens/Courses/enrolment/turn';
import { rereadSubscriptions } from '#/screens/Courses/subscriptions/rereadSubscriptions';
import { reasonOf } from '#/screens/Courses/subscriptions/situations';
import { lastDays } from '#/screens/Courses/subscriptions/subscriptions';
import { type Answer, codeOf, notKnown, readAs } from '#/services/call';
import {
  type SubscriptionItem,
  type SubscriptionPayload,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';
import { StringUtils } from '#/utils/StringUtils';

async function payloadOf(enrolment: Enrolment): Promise<SubscriptionPayload> {
  const { birth } = enrolment;
  const { course, data, observation } = participantOf(enrolment);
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

/** The chosen person's subscription to this class, if there is one. */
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

/** Keeps a subscription that was found, in place of the answer that got lost. */
const hold = ({ id, cursoTitulo: nome, situacao, subSituacao, historico }: SubscriptionItem) =>
  changeParticipant({ isOpen: false, made: { inscricao_id: id!, nome, situacao, subSituacao, historico } });

export const OK = 'INSCRICAO_CURSO_OK';
const yes = [OK, 'INSCRICAO_CURSO_PENDENTE_PAGAMENTO'];
/** With this text, a yes of the server means no. */
const EXPIRED = 'Credencial expirada.';

/** Makes the subscription, once. Gives the answer that speaks against it, if one does. */
export async function subscribe(enrolment: Enrolment): Promise<Answer | undefined> {
  const { activity, person } = enrolment;
  const { made, isOpen } = participantOf(enrolment);
  if (made) return;
  // An earlier try without an answer may have made it.
  if (isOpen) {
    const earlier = await find(enrolment);
    if (earlier.kind !== 'accepted') return notKnown;
    if (earlier.data) return void hold(earlier.data);
  }
  const { turmaId } = activity;
  const body = await payloadOf(enrolment);
  changeParticipant({ isOpen: true });
  const outcome = await changeOnce({
    kind: `subscription ${turmaId} ${person}`,
    wish: turmaId,
    // Not `inTurn`: "no place is left" may answer a repeated request, so the subscription is looked for first.
    send: () => underWay(() => service.confirmSubscription({ path: { turmaId }, body })),
    isYes: ({ kind, cod = '', data }: any) =>
      kind === 'accepted' && yes.includes(cod) && data.mensagem !== EXPIRED,
    look: () => readAs(find(enrolment), (found) => (found ? [found.id] : [])),
    adds: { before: 'unknown', single: true },
    reread: rereadSubscriptions,
  });
  if (outcome.step === 'unknown') return outcome.answer;
  if (outcome.step === 'refused') {
    changeParticipant({ isOpen: false });
    if (placeIsOver(codeOf(outcome.answer))) return gone;
    return outcome.answer;
  }
  if ('answer' in outcome && outcome.answer.kind === 'accepted') {
    changeParticipant({ isOpen: false, made: outcome.answer.data });
    return;
  }
  const found = await find(enrolment);
  if (found.kind !== 'accepted' || !found.data) return notKnown;
  if (outcome.step === 'made') return void hold(found.data);
  // It is there from before: the person reads what it still waits for, or just that it is there.
  changeParticipant({ isOpen: false });
  const data = { mensagem: 'Esta pessoa já está inscrita nesta turma.' };
  return { kind: 'refused', status: 0, cod: reasonOf(found.data), data, from: 'inscricoes-online' };
}

/**
 * Called after a refused payment: whether the subscription was cancelled elsewhere. If so, it tells that, and the
 * person can enrol again.
 */
export async function isCancelled() {
  const enrolment = useEnrolment.getState();
  const answer = enrolment && (await find(enrolment));
  if (answer?.kind !== 'accepted' || answer.data) return false;
  changeParticipant({ made: undefined, isPaying: undefined });
  changeEnrolment({ step: enrolment!.step - 1 });
  await showDialog({
    title: 'Esta inscrição não existe mais',
    messageDescription: 'Ela foi cancelada, e nada foi pago. Para ter a vaga, faça a inscrição de novo.',
  });
  return true;
}
