import { type Answer, codeOf, isLeft, mayBeDone, notKnown, saysYes, wasNotDone } from '#/services/call';
import { noticeChange } from '#/services/query';
import { on } from '#/utils/events';

export type Change<Wish, T = any> = {
  /** One change of a kind is open at a time. */
  kind: string;
  /** What is wanted. It tells a second try from another change, so leave out what makes no other one, such as a reason. */
  wish: Wish;
  send: () => Promise<Answer<T>>;
  /** Whether an answer is a yes. Absent: `saysYes`. */
  isYes?: (answer: Answer<T>) => boolean;
  /** Asks the server whether the change was made. With `adds`: the ids of all that is there, such as all bookings. */
  look: () => Promise<Answer<boolean | unknown[]>>;
  /** Set when the change makes something new, such as a booking: an id that was not there before is the new one. */
  adds?: {
    /** The ids that were there before, as far as the app knows. */
    before: unknown[] | 'unknown';
    /** The server accepts only one of these, so trying again can't make two. */
    single?: boolean;
  };
  /** Reads the lists that show it again, a minute after a request that got no answer. */
  reread?: () => unknown;
};

/** What became of a change for which no yes came; `wish` is what it wanted. */
export type Found<Wish> =
  /** It is there. `held`: it was there before, or an earlier try with another wish has made it. */
  | { step: 'made' | 'held'; wish: Wish }
  /** Nobody can say yet. */
  | { step: 'unknown'; wish: Wish; answer: Answer };

/** `refused`: nothing was done. */
export type Outcome<Wish, T = any> =
  Found<Wish> | { step: 'made'; wish: Wish; answer: Answer<T> } | { step: 'refused'; answer: Answer };

/** The answer that speaks against a change; nothing once it is made. */
export const against = (outcome: Outcome<unknown>) =>
  outcome.step === 'refused' || outcome.step === 'unknown' ? outcome.answer : undefined;

type Open = Change<any> & {
  since: number;
  /** Until then it may still be made. */
  until: number;
};

/** For so long the server may still carry out a request after the app has stopped waiting for the answer. */
export const ON_ITS_WAY = 60_000;
/** After so long an open change no longer blocks others of its kind, even if the server can't be asked about it. */
const LONGEST = 10 * 60_000;
/** A connection that fails sooner was never made; one that fails later may have delivered the request. */
const CARRIED = 5000;

/** The last change of each kind, until it is known whether it was made. */
const open = new Map<string, Open>();
on('sessionEnded', () => open.clear());

const isGivenUp = (answer: Answer) =>
  answer.kind === 'noAnswer' ? answer.reason === 'timeout' : [502, 504].includes(answer.status);

const unknown = <Wish>(wish: Wish, answer?: Answer): Found<Wish> => ({
  step: 'unknown',
  wish,
  answer: answer && isLeft(answer) ? answer : notKnown,
});

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** Some servers say no with a status of success. */
export const asRefusal = (answer: Answer): Answer =>
  answer.kind === 'accepted' ? { ...answer, kind: 'refused' } : answer;

/** The server has said why not. */
const isNo = (answer: Answer) => !mayBeDone(answer) && !!codeOf(answer);

const close = (sent: Open) => {
  if (open.get(sent.kind) === sent) open.delete(sent.kind);
};

/** Asks the server whether a change was made; gives nothing if it was not. `wish` is what is wanted now. */
async function find<Wish>(sent: Open, wish?: Wish): Promise<Found<Wish> | undefined> {
  const now = await sent.look();
  if (now.kind !== 'accepted') return unknown(sent.wish, now);
  const before = sent.adds?.before;
  const isNew = (one: unknown) => !Array.isArray(before) || !before.includes(one);
  const isThere = Array.isArray(now.data) ? now.data.some(isNew) : now.data;
  if (!isThere) return Date.now() < sent.until ? unknown(sent.wish) : undefined;
  close(sent);
  return { step: isSame(wish, sent.wish) ? 'made' : 'held', wish: sent.wish };
}

/**
 * Called before a new change is sent: finds out what became of the last one of its kind. Gives nothing when the new one
 * may be sent. `wish` is what is wanted now, if anything.
 */
export async function settle<Wish>(kind: string, wish?: Wish): Promise<Found<Wish> | undefined> {
  const sent = open.get(kind);
  if (!sent) return;
  const isOld = Date.now() - sent.since >= LONGEST;
  // An old change says nothing about a new wish.
  const found = isOld && !isSame(wish, sent.wish) ? undefined : await find(sent, wish);
  if (found && !(isOld && found.step === 'unknown')) return found;
  close(sent);
}

/**
 * Makes a change, once. A change without an answer may have been made, and so may one that was refused: phones repeat
 * requests. So after anything but a yes it is looked for, and nothing else of its kind is sent before that is known.
 */
export async function changeOnce<Wish, T>(change: Change<Wish, T>): Promise<Outcome<Wish, T>> {
  const { kind, wish, send, isYes = saysYes, adds, reread } = change;
  const isOther = !adds || !open.get(kind)?.adds;
  const earlier = await settle(kind, wish);
  // An earlier try may have changed something else; that can be changed again.
  if (earlier && !(isOther && earlier.step === 'held')) return earlier;
  const began = Date.now();
  const answer = await send();
  noticeChange();
  if (isYes(answer)) return { step: 'made', wish, answer };
  // The person has logged out or left: the next one must not be told of it.
  if (isLeft(answer)) return unknown(wish, answer);
  if (wasNotDone(answer)) return { step: 'refused', answer };

  const since = Date.now();
  const mayStillCome = isGivenUp(answer) || (answer.kind === 'noAnswer' && since - began > CARRIED);
  const sent = { ...change, since, until: mayStillCome ? since + ON_ITS_WAY : since };
  open.set(kind, sent);
  // By then the server has dealt with it, and the lists show the result.
  if (mayStillCome && reread) setTimeout(() => open.get(kind) === sent && reread(), ON_ITS_WAY + 1000);
  let found = await find(sent, wish);
  if (adds?.single) sent.until = since;
  if (isNo(answer)) {
    // The server has said no; that the list can't be read does not change that.
    if (found?.step === 'unknown') found = undefined;
    // It was probably there before, and that is why the server said no.
    if (found && adds?.before === 'unknown') found = { step: 'held', wish };
  }
  // Without an answer the request may still arrive, so it stays open and is looked for before the next one.
  if (!found && !mayBeDone(answer)) close(sent);
  return found ?? { step: 'refused', answer: asRefusal(answer) };
}
