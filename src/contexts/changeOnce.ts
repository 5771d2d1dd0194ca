import { type Answer, codeOf, isLeft, mayBeDone, notKnown, saysYes, wasNotDone } from '#/services/call';
import { noticeChange } from '#/services/query';
import { on } from '#/utils/events';

export type Change<Wish, T = any> = {
  /** One change of a kind is open at a time. */
  kind: string;
  /** What exactly is wanted: a change that wanted something else is another one. */
  wish: Wish;
  send: () => Promise<Answer<T>>;
  /** Which answer is a yes. Absent: `saysYes`. */
  isYes?: (answer: Answer<T>) => boolean;
  /** How things stand: whether it is as wanted, or the numbers of all that is like it. */
  look: () => Promise<Answer<boolean | unknown[]>>;
  /** It adds to what is there: only a number that was not there before is its own. */
  adds?: {
    /** The numbers that are there by now, as far as the app knows. */
    before: unknown[] | 'unknown';
    /** The server takes only one: as long as none is found, another try can't make two. */
    single?: boolean;
  };
  /** Reads again what shows it, once a request that may still arrive has had its time. */
  reread?: () => unknown;
};

/** What became of a change for which no yes came; `wish` is what it wanted. */
export type Found<Wish> =
  /** It is there. `held`: from before, or from a try that wanted something else. */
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

/** So long a request may still be dealt with after somebody has given up waiting for it. */
export const ON_ITS_WAY = 60_000;
/** So long an open change bars others of its kind: a list that can't be read must bar nobody for ever. */
const LONGEST = 10 * 60_000;
/** A connection that breaks sooner was never there; one that breaks later may have carried the request. */
const CARRIED = 5000;

/** What was sent for last of each kind, until it is known what became of it. */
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
const asRefusal = (answer: Answer): Answer =>
  answer.kind === 'accepted' ? { ...answer, kind: 'refused' } : answer;

/** The server has said why not. */
const isNo = (answer: Answer) => !mayBeDone(answer) && !!codeOf(answer);

const close = (sent: Open) => {
  if (open.get(sent.kind) === sent) open.delete(sent.kind);
};

/** Looks for a change, for whoever wants `wish`. Gives nothing where it was not made. */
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
 * What became of the last change of a kind, if that is still open; for whoever wants `wish`, or nothing in particular.
 * Gives nothing when it bars no other.
 */
export async function settle<Wish>(kind: string, wish?: Wish): Promise<Found<Wish> | undefined> {
  const sent = open.get(kind);
  if (!sent) return;
  const isOld = Date.now() - sent.since >= LONGEST;
  // What was left open longer ago is no answer to another wish.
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
  // What an earlier try has changed can be changed again.
  if (earlier && !(isOther && earlier.step === 'held')) return earlier;
  const began = Date.now();
  const answer = await send();
  noticeChange();
  if (isYes(answer)) return { step: 'made', wish, answer };
  // Whoever comes next on this phone has nothing to do with it.
  if (isLeft(answer)) return unknown(wish, answer);
  if (wasNotDone(answer)) return { step: 'refused', answer };

  const since = Date.now();
  const mayStillCome = isGivenUp(answer) || (answer.kind === 'noAnswer' && since - began > CARRIED);
  const sent = { ...change, since, until: mayStillCome ? since + ON_ITS_WAY : since };
  open.set(kind, sent);
  // Then lists and cards tell by themselves what became of it.
  if (mayStillCome && reread) setTimeout(() => open.get(kind) === sent && reread(), ON_ITS_WAY + 1000);
  let found = await find(sent, wish);
  if (adds?.single) sent.until = since;
  if (isNo(answer)) {
    // A list that can't be read takes nothing from a plain no.
    if (found?.step === 'unknown') found = undefined;
    // What was there before may be the reason for it.
    if (found && adds?.before === 'unknown') found = { step: 'held', wish };
  }
  // What got no answer may still arrive, so it is looked for again before the next one.
  if (!found && !mayBeDone(answer)) close(sent);
  return found ?? { step: 'refused', answer: asRefusal(answer) };
}
