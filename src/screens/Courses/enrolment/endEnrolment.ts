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

/** Why there is no place, by its code, or in the server's words. */
export function tellWhy(why: Why | Answer) {
  const answer: Answer =
    'kind' in why ? why : { kind: 'refused', status: 0, cod: why.cod, data: why, from: 'inscricoes-online' };
  return tell(answer, { fallback: answer.kind === 'noAnswer' ? noAnswer : noPlace });
}

/** Another place is taken only after the last one was given back. */
export const givenBack = { last: Promise.resolve() as Promise<unknown> };

async function leave() {
  const { place } = useEnrolment.getState()!;
  const waits = place.store.getState().step === 'waiting';
  const answer = await place.leave();
  const isOut = !answer || (answer.kind === 'accepted' && answer.data !== 'INSCRICAO_FILA_REMOCAO_ERRO');
  // Whoever has logged out need not know.
  if (waits && !isOut && (await RealmHelper.getSession())) toast('Erro ao sair da fila');
}

/** Gives the place back, if there is one. Nobody needs to wait for it. */
export function giveBack() {
  if (useEnrolment.getState()) givenBack.last = leave();
  enrolmentClock.stop();
}

/** The flow was left, or what was begun in it is done. */
export function forgetEnrolment() {
  giveBack();
  useEnrolment.setState(null, true);
}

/**
 * Ends the enrolment: gives the place back and leads to the catalogue as it was left. `why` is told before, unless it
 * was told already; whoever has only the payment left to do reads that.
 */
export async function endEnrolment(why?: Why | 'told') {
  const ended = useEnrolment.getState();
  if (!ended || ended.isEnding) return;
  changeEnrolment({ isEnding: true });
  giveBack();
  const text = why !== 'told' && (waitsForPayment(ended) ? { cod: UNPAID } : why);
  if (text) await tellWhy(text);
  else if (Object.values(ended.parts).some(({ isOpen, isTold }) => isOpen && !isTold)) await tellOpen();
  // Meanwhile the session may have ended.
  if (!useEnrolment.getState()) return;
  // The places may be gone that it still shows.
  if (why) reread(classList);
  openScreen(courses, { screen: 'listActivities', pop: true });
  forgetEnrolment();
}

/** The codes that end a place in the queue, and what is told then. */
const over: Record<string, string> = { [BLOCKED]: 'COD_INSCRICAO_TEMPO_ESGOTADO', [SOLD_OUT]: SOLD_OUT };

/** Whether a refusal means that the place is gone. Then the enrolment ends. */
export function placeIsOver(cod: string | undefined) {
  const text = over[cod ?? ''];
  if (text) endEnrolment({ cod: text });
  return !!text;
}
