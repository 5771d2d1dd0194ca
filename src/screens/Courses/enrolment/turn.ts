import { showDialog } from '#/contexts/dialogs';
import { lastingRecord } from '#/contexts/keptWork';
import { turnTime } from '#/contexts/turnTime';
import { endEnrolment, giveBack, placeIsOver, tellWhy } from '#/screens/Courses/enrolment/endEnrolment';
import { type Enrolment, enrolmentClock, useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { placeIn } from '#/screens/Courses/enrolment/place';
import { readSettings, setting } from '#/screens/Courses/enrolment/settings';
import type { Answer } from '#/services/call';
import {
  type ActivityItem,
  type CourseDetails,
  onlineSubscriptionsService as service,
} from '#/services/onlineSubscriptions';
import { publicAddress } from '#/services/publicAddress';
import { routesName } from '#/utils/routesName';

let settings: Promise<unknown> = Promise.resolve();

/** If the phone has ended the app, the next start goes on with the same place in the queue. */
lastingRecord(routesName.activityInscriptionNavigator, {
  stores: [useEnrolment, enrolmentClock.store],
  hold: () => {
    const enrolment = useEnrolment.getState();
    if (!enrolment || enrolment.isEnding) return;
    const { place, address, ...held } = enrolment;
    return { ...held, standing: place.store.getState(), deadline: enrolmentClock.store.getState() };
  },
  goOn: ({ standing, deadline, ...held }) => {
    settings = readSettings();
    const { turmaId } = held.activity;
    const place = placeIn(turmaId, held.birth);
    place.store.setState(standing, true);
    enrolmentClock.store.setState(deadline, true);
    useEnrolment.setState({ ...held, place, address: publicAddress() }, true);
    // If the time is up, the clock tells that. Else this asks whether the server still holds the place.
    const isOver = !!deadline && deadline.endsAt < Date.now();
    if (standing.step === 'released' && !isOver) inTurn(() => service.getQueueOrder({ path: { turmaId } }));
  },
});

/**
 * Begins an enrolment with a place in the class's queue. Gives whether the person has to wait or it is their turn. If
 * there is no place, it tells why and gives nothing.
 */
export async function enterQueue(activity: ActivityItem, details: CourseDetails, birth?: string) {
  settings = readSettings();
  await giveBack();
  const place = placeIn(activity.turmaId, birth);
  const heard = await place.enter();
  if (heard?.step === 'waiting' || heard?.step === 'released') {
    const address = publicAddress();
    useEnrolment.setState({ activity, details, place, birth, address, step: 0, participants: {} }, true);
    return heard.step;
  }
  if (heard) await tellWhy('answer' in heard ? heard.answer : { ...heard.data, cod: heard.cod });
}

/** Called when the person's turn came and passed while they were away. */
export async function offerAnotherTurn() {
  const { activity, details, birth } = useEnrolment.getState()!;
  const choice = await showDialog({
    title: 'Sua vez passou',
    messageDescription:
      'Chegou a sua vez de fazer a inscrição, e o tempo acabou. Se ainda quiser a vaga, entre na fila de novo.',
    actionButtonText: 'Entrar na fila de novo',
    closeButton: 'Agora não',
  });
  const isIn = choice === 'action' && (await enterQueue(activity, details, birth));
  if (!isIn) endEnrolment('told');
}

/** Called when it is the person's turn: starts the clock. */
export async function beginTurn() {
  const { place } = useEnrolment.getState()!;
  await settings;
  const { step, heardAt = 0 } = place.store.getState();
  const deadline = turnTime((id) => setting('TEMPO_SESSAO', id), heardAt);
  // After a restart of the app it runs already, with the time that was added.
  if (enrolmentClock.store.getState()) return;
  if (deadline && step === 'released') enrolmentClock.start(deadline);
}

/** The number of the place in the queue, as requests of the enrolment carry it. */
export const placeNumber = ({ place }: Enrolment) => place.store.getState().data?.filaDeInscricao?.id;

/** For a request that the end of the enrolment has overtaken: nothing is told of it. */
export const gone: Answer = { kind: 'noAnswer', reason: 'cancelled' };

/** Sends a request of the enrolment. If that ends meanwhile, the answer counts as cancelled. */
export async function underWay<T>(ask: () => Promise<Answer<T>>): Promise<Answer<T>> {
  const before = useEnrolment.getState();
  if (!before || before.isEnding) return gone;
  const answer = await ask();
  return before.place === useEnrolment.getState()?.place ? answer : gone;
}

/**
 * The same for what can only be done in one's turn: if the server says that it has passed, the enrolment ends. This
 * server may refuse with a success status, too.
 */
export async function inTurn<T>(ask: () => Promise<Answer<T>>): Promise<Answer<T>> {
  const answer = await underWay(ask);
  if (answer.kind === 'noAnswer') return answer;
  if (placeIsOver(answer.cod)) return gone;
  return answer.cod?.includes('COD_FALHA') ? { ...answer, kind: 'refused' } : answer;
}
