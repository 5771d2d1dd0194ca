import { tell } from '#/contexts/tell';
import { RealmHelper } from '#/database/RealmHelper';
import { toast } from '#/platform/toast';
import { classList } from '#/screens/Courses/classes';
import { BLOCKED, SOLD_OUT, UNPAID } from '#/screens/Courses/codes';
import {
  changeEnrolment,
  enrolmentClock,
  useEnrolment,
  waitsForPayment,
} from '#/screens/Courses/enrolment/enrolment';
import { tellOpen } from '#/screens/Courses/enrolment/tellMade';
import type { Answer } from '#/services/call';
import { reread } from '#/services/query';
import { openScreen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const courses = routesName.activityInscriptionNavigator;

type Why = { cod?: string; mensagem?: string };

const noPlace = {
  title: 'Erro no servidor',
  messageDescription: 'Não foi possível se inscrever na atividade, tente novamente mais tarde.',
};
const noAnswer = { title: 'Sem resposta', messageDescription: strings.requestError.noAnswer };

/** Tells why there is no place: with the text for the code, or in the server's own words. */
export function tellWhy(why: Why | Answer) {
  const answer: Answer =
    'kind' in why ? why : { kind: 'refused', status: 0, cod: why.cod, data: why, from: 'inscricoes-online' };
  return tell(answer, { fallback: answer.kind === 'noAnswer' ? noAnswer : noPlace });
}

/** Settles when the server has answered for the place that was given back last. */
let givenBack: Promise<unknown> = Promise.resolve();

async function leave() {
  const { place } = useEnrolment.getState()!;
  const waits = place.store.getState().step === 'waiting';
  const answer = await place.leave();
  const isOut = !answer || (answer.kind === 'accepted' && answer.data !== 'INSCRICAO_FILA_REMOCAO_ERRO');
  // After a log-out nobody needs to know.
  if (waits && !isOut && (await RealmHelper.getSession())) toast('Erro ao sair da fila');
}

/** Gives the place in the queue back, if there is one. Wait for it only before entering another queue. */
export function giveBack() {
  if (useEnrolment.getState()) givenBack = leave();
  enrolmentClock.stop();
  return givenBack;
}

/** Called when the person has left the flow, or is done with the enrolment. */
export function forgetEnrolment() {
  giveBack();
  useEnrolment.setState(null, true);
}

/**
 * Ends an enrolment before it is done: gives the place back, tells `why`, and leads to the catalogue. 'told' means that
 * the person has read it already. If only the payment is missing, that is told instead of `why`.
 */
export async function endEnrolment(why?: Why | 'told') {
  const ended = useEnrolment.getState();
  if (!ended || ended.isEnding) return;
  changeEnrolment({ isEnding: true });
  giveBack();
  const text = why !== 'told' && (waitsForPayment(ended) ? { cod: UNPAID } : why);
  if (text) await tellWhy(text);
  else if (Object.values(ended.participants).some(({ isOpen, isTold }) => isOpen && !isTold))
    await tellOpen();
  // The session may have ended while the dialog was open.
  if (!useEnrolment.getState()) return;
  // The catalogue may still show places that are taken.
  if (why) reread(classList);
  openScreen(courses, { screen: 'listActivities', pop: true });
  forgetEnrolment();
}

/** The codes with which the server ends a place in the queue, and the texts that tell it. */
const over: Record<string, string> = { [BLOCKED]: 'COD_INSCRICAO_TEMPO_ESGOTADO', [SOLD_OUT]: SOLD_OUT };

/** Whether a refusal means that the place in the queue is gone. If so, it ends the enrolment. */
export function placeIsOver(cod: string | undefined) {
  const text = over[cod ?? ''];
  if (text) endEnrolment({ cod: text });
  return !!text;
}
