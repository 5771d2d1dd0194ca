import { askInWords } from '#/components/payment/askInWords';
import { tell } from '#/components/tell';
import { UNPAID } from '#/screens/Courses/codes';
import { endEnrolment } from '#/screens/Courses/enrolment/endEnrolment';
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
import { inTurn, placeNumber } from '#/screens/Courses/enrolment/turn';
import { readAnew } from '#/screens/Courses/subscriptions/readAnew';
import { isConfirmed, reasonOf } from '#/screens/Courses/subscriptions/situations';
import { lastDays } from '#/screens/Courses/subscriptions/subscriptions';
import { type Answer, mayBeDone } from '#/services/call';
import {
  type SubscriptionItem,
  type SubscriptionPayload,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';
import { StringUtils } from '#/utils/StringUtils';

async function payloadOf(enrolment: Enrolment): Promise<SubscriptionPayload> {
  const { birth } = enrolment;
  const { course, data, observation } = partOf(enrolment);
  const { email, valorId, cep, ...address } = data!;
  return {
    canal: 'APP',
    ...(await identityOf(enrolment)),
    ...(birth && { filaId: placeNumber(enrolment), dataNascimento: birth }),
    observacao: course.campoObservacao?.titulo ? observation : undefined,
    endereco: { ...address, cep: StringUtils.getNumbers(cep), pais: 'BR' },
    email,
    valorId,
    preco: pricesOf(course).find(({ VALOR_ID }) => VALOR_ID === valorId)?.VALOR,
  };
}

/** The person's subscription among those of the family, if it is there. */
async function find({ activity, person }: Enrolment): Promise<Answer<SubscriptionItem | undefined>> {
  const answer = await service.getMySubscriptions({ query: lastDays() });
  if (answer.kind !== 'accepted') return answer;
  const found = answer.data.find(
    ({ turmaId, credencial, situacao }) =>
      String(turmaId) === String(activity.turmaId) &&
      // Visitors have no number, or 0.
      String(credencial || '') === person &&
      situacao !== 'removido',
  );
  return { ...answer, data: found };
}

/** Looks whether the subscription was made. Gives an answer only if it leaves that open. */
async function look(enrolment: Enrolment): Promise<Answer | undefined> {
  const answer = await find(enrolment);
  if (answer.kind === 'refused') return { kind: 'noAnswer', reason: 'connection' };
  if (answer.kind === 'noAnswer') return answer;
  if (!answer.data) return;
  const { id, cursoTitulo: nome, situacao, subSituacao, historico } = answer.data;
  changePart({ made: { inscricao_id: id!, nome, situacao, subSituacao, historico } });
}

/** Whoever is subscribed already is refused, and needs to know what that subscription still waits for. */
async function explained(refusal: Answer, enrolment: Enrolment): Promise<Answer> {
  const answer = await find(enrolment);
  const cod = answer.kind === 'accepted' && answer.data && reasonOf(answer.data);
  return cod ? { kind: 'refused', status: 0, cod, data: { cod } } : refusal;
}

const OK = 'INSCRICAO_CURSO_OK';
const yes = [OK, 'INSCRICAO_CURSO_PENDENTE_PAGAMENTO'];
/** With this the server says yes, and means no. */
const EXPIRED = 'Credencial expirada.';

const notFound: Answer = { kind: 'refused', status: 0, data: {} };

/** Subscribes the person, once. Gives the answer that says why not; `noAnswer` is that nobody knows. */
async function subscribe(enrolment: Enrolment): Promise<Answer | undefined> {
  const isMade = () => {
    const now = useEnrolment.getState();
    return !!now && !!partOf(now).made;
  };
  if (partOf(enrolment).isOpen) {
    const unknown = await look(enrolment);
    if (unknown) return unknown;
  }
  if (isMade()) return;
  const path = { turmaId: enrolment.activity.turmaId };
  const body = await payloadOf(enrolment);
  changePart({ isOpen: true });
  const answer = await inTurn(() => service.confirmSubscription({ path, body }));
  if (answer.kind === 'noAnswer' && answer.reason === 'cancelled') return answer;
  const saysNothing = answer.kind === 'accepted' && !answer.data.cod;
  if (mayBeDone(answer) || saysNothing) {
    const unknown = await look(enrolment);
    if (unknown || isMade()) return unknown;
    return answer.kind === 'refused' ? answer : notFound;
  }
  changePart({ isOpen: false });
  if (answer.kind !== 'accepted') return explained(answer, enrolment);
  const { status, data } = answer;
  const isYes = yes.includes(data.cod ?? '') && data.mensagem !== EXPIRED;
  if (!isYes) return explained({ kind: 'refused', status, data }, enrolment);
  changePart({ made: data });
}

const notMade = {
  title: 'Erro no servidor',
  messageDescription: 'Ocorreu algum erro ao confirmar sua inscrição, tente novamente mais tarde.',
  actionButtonText: 'OK, ENTENDI',
};
const notKnown = {
  title: 'Ainda não sabemos se a inscrição foi feita',
  messageDescription:
    'Não conseguimos falar com o Tolv. Veja se o celular está conectado à internet e tente de novo: a inscrição não será feita duas vezes. Se já foi feita, ela aparece em "Meus pedidos".',
};

/** The title for the server's own reason, or all that there is to say. */
function reasonFor(refusal: Answer) {
  if (refusal.kind === 'noAnswer') return notKnown;
  return refusal.data?.mensagem ? { title: 'Atenção' } : notMade;
}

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
  const question = ['onlineSubscriptionMessages', 'COD_INSCRICAO_CONFIRMACAO_ULTIMA_ETAPA'] as const;
  if (!next && !made && !(await askInWords([...question]))) return;

  const refusal = await subscribe(enrolment);
  readAnew();
  if (refusal) {
    await tell(refusal, { fallback: reasonFor(refusal) });
    return;
  }
  const subscription = partOf(useEnrolment.getState()!).made!;
  if (!next || owesNothing(subscription)) return finish();
  // Found again after its answer got lost: what it waits for is seen to elsewhere.
  if (!subscription.cobranca_id) return endEnrolment({ cod: reasonOf(subscription) ?? UNPAID });
  changeEnrolment({ step: enrolment.step + 1 });
}
