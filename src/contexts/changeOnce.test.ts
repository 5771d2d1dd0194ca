/*
 * Runs changeOnce and settle against an in-memory desk and checks which outcome each answer leads
 * to. The desk notes what is sent and what is looked up, while the test decides whether a wish
 * arrives, whether the list can be read and how far the clock moves. Changes all share the kind
 * "visit", and open ones are kept outside the desk, so one try affects the next until it is
 * settled or the session ends. The last test checks that a question still under way is asked again
 * after a change.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { Answer } from '#/services/call';
import { anyAnswer, changeAnswer, queryClient, question } from '#/services/query';
import { emit } from '#/utils/events';
import { changeOnce, settle } from './changeOnce';

beforeEach(() => {
  // Only the clock and the timeouts are faked. Time stands still until a test advances it, so the
  // limits can be checked to the millisecond.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
});
afterEach(() => {
  // Open changes live in a map of the changeOnce module, which outlasts a desk. Ending the session
  // empties it; otherwise the next test would first have to settle this one's change.
  emit('sessionEnded');
  queryClient.clear();
  vi.useRealTimers();
});

const accepted = <T>(data: T, status = 200): Answer<T> => ({ kind: 'accepted', status, data });
const refused = (status: number, cod?: string): Answer => ({ kind: 'refused', status, cod });
const silent = (reason: any): Answer => ({ kind: 'noAnswer', reason });
const lost = silent('connection');

/** A place that is taken by whatever is sent, at the time that `arrives` tells. */
function desk() {
  const there: string[] = [];
  const sent: string[] = [];
  const asked: string[] = [];
  let isReadable = true;
  return {
    there,
    sent,
    asked,
    read: (readable: boolean) => {
      isReadable = readable;
    },
    // With `adds` the look answers a list of ids and `before` is a copy taken now, since `there`
    // grows during the send. Without it the look answers true or false for this wish alone.
    take: (
      wish: string,
      answer: Answer,
      { arrives = false, adds = true, single = false, isKnown = true, seconds = 0, reread = () => {} } = {},
    ) =>
      changeOnce({
        kind: 'visit',
        wish,
        send: async () => {
          sent.push(wish);
          asked.push('change');
          if (arrives) there.push(wish);
          // Makes the request last. A connection lost after more than 5 seconds may have delivered
          // it, so 6 seconds keep the change open for a minute, while 0 seconds do not.
          vi.advanceTimersByTime(seconds * 1000);
          return answer;
        },
        // Stricter than a status of success: a 201 is no yes here, so changeOnce goes on to look
        // for the change.
        isYes: ({ kind, status }: any) => kind === 'accepted' && status === 200,
        look: async () => {
          asked.push('look');
          return isReadable ? accepted(adds ? [...there] : there.includes(wish)) : lost;
        },
        adds: adds ? { before: isKnown ? [...there] : 'unknown', single } : undefined,
        reread,
      }),
  };
}

test.each<[what: string, answer: Answer, arrives: boolean, step: string]>([
  ['a yes', accepted(null), true, 'made'],
  ['a refusal with a status of success', accepted({ cod: 'COD_CHEIO' }, 201), false, 'refused'],
  ['a refusal to the second half of a repeated request', refused(409), true, 'made'],
  ['a lost answer', lost, true, 'made'],
  ['a connection that was never there', lost, false, 'refused'],
  ['a server that failed', refused(500), false, 'refused'],
  ['a gateway that gave up waiting', refused(504), false, 'unknown'],
  ['no answer in time', silent('timeout'), false, 'unknown'],
  ['a phone without a connection', silent('offline'), false, 'refused'],
  ['an access that has expired', { ...refused(401), expired: true } as Answer, false, 'refused'],
])('%s', async (_, answer, arrives, step) => {
  for (const adds of [true, false]) {
    expect(await desk().take('monday', answer, { arrives, adds })).toMatchObject({ step });
    // Some of these answers leave the change open, and the second round would then be held up by
    // the first.
    emit('sessionEnded');
  }
});

test('what was there before is not what was sent for', async () => {
  const { there, asked, take, read } = desk();
  there.push('monday');
  expect(await take('monday', lost)).toMatchObject({ step: 'refused' });
  // Nothing is asked before the change is on its way.
  expect(asked).toEqual(['change', 'look']);
  emit('sessionEnded');
  read(false);
  expect(await take('monday', lost)).toMatchObject({ step: 'unknown' });
  read(true);
  // No time was lost on the request, so no minute of waiting applies: a readable list without a
  // new id settles the change as not made.
  expect(await settle('visit', 'monday')).toBeUndefined();
  emit('sessionEnded');
  // Where nobody knows what was there, a no may be about that.
  const isKnown = false;
  expect(await take('monday', refused(409, 'COD_CHEIO'), { isKnown })).toMatchObject({ step: 'held' });
  expect(await take('monday', lost, { isKnown })).toMatchObject({ step: 'made' });
});

test('where only one is taken, the next try goes out as soon as none is found', async () => {
  const { there, sent, take, read } = desk();
  // A timeout normally keeps the change open for a minute. With `single` that wait ends right
  // after the first look, so "one" is later sent without moving the clock.
  expect(await take('noon', silent('timeout'), { single: true })).toMatchObject({ step: 'unknown' });
  read(false);
  expect(await take('one', accepted(null), { single: true })).toMatchObject({ step: 'unknown' });
  read(true);
  expect(await take('one', silent('timeout'), { single: true })).toMatchObject({ step: 'unknown' });
  there.push('one');
  expect(await take('two', accepted(null), { single: true })).toMatchObject({ step: 'held', wish: 'one' });
  expect(sent).toEqual(['noon', 'one']);
});

test('a slow request may still arrive for a minute: until then nothing else is sent', async () => {
  const { there, sent, take } = desk();
  const reread = vi.fn();
  expect(await take('monday', lost, { seconds: 6, reread })).toMatchObject({ step: 'unknown' });
  expect(await take('tuesday', accepted(null))).toMatchObject({ step: 'unknown', wish: 'monday' });
  vi.advanceTimersByTime(40_000);
  there.push('monday');
  // That makes 65 seconds in all; the reread is due after 61, one second past the minute.
  vi.advanceTimersByTime(25_000);
  expect(reread).toHaveBeenCalledOnce();
  // Somebody who wants something else by now has this one already.
  expect(await take('tuesday', accepted(null))).toMatchObject({ step: 'held', wish: 'monday' });
  expect(sent).toEqual(['monday']);
  expect(await take('tuesday', accepted(null))).toMatchObject({ step: 'made', wish: 'tuesday' });
});

test('after the minute, what is not there was not made', async () => {
  const { sent, take } = desk();
  await take('monday', refused(502));
  vi.advanceTimersByTime(61_000);
  expect(await take('monday', accepted(null))).toMatchObject({ step: 'made' });
  expect(sent).toHaveLength(2);
});

test('what an earlier try has changed is changed again', async () => {
  const { sent, take } = desk();
  // A look without `adds` speaks only for its own wish. After 61 seconds it still says no, which
  // closes this try and lets the next wish go out.
  await take('ana', silent('timeout'), { arrives: false, adds: false });
  vi.advanceTimersByTime(61_000);
  expect(await take('joão', accepted(null), { adds: false })).toMatchObject({ step: 'made', wish: 'joão' });
  expect(sent).toEqual(['ana', 'joão']);
});

test('a plain no is told also when nobody can look, and bars nothing', async () => {
  const { take, read } = desk();
  read(false);
  // The code in the answer outweighs the failed look, and the change is closed at once, so
  // "tuesday" need not wait.
  expect(await take('monday', refused(409, 'COD_CHEIO'))).toMatchObject({ answer: { cod: 'COD_CHEIO' } });
  expect(await take('tuesday', accepted(null))).toMatchObject({ step: 'made' });
});

test('what was left open on another day answers only for itself', async () => {
  const { sent, take, read } = desk();
  read(false);
  await take('monday', lost, { arrives: true });
  read(true);
  // Past ten minutes, a change with another wish is dropped without a look. "monday" did arrive,
  // yet "tuesday" is not answered with it.
  vi.advanceTimersByTime(24 * 3_600_000);
  expect(await take('tuesday', accepted(null))).toMatchObject({ step: 'made', wish: 'tuesday' });
  expect(sent).toEqual(['monday', 'tuesday']);
});

test('a list that can not be read bars others for ten minutes at most', async () => {
  const { take, read } = desk();
  read(false);
  await take('monday', lost);
  expect(await take('tuesday', accepted(null))).toMatchObject({ step: 'unknown', wish: 'monday' });
  // Exactly ten minutes is already enough, as the limit itself counts as old.
  vi.advanceTimersByTime(10 * 60_000);
  expect(await take('tuesday', accepted(null))).toMatchObject({ step: 'made' });
});

test.each<[by: string, change: (asked: ReturnType<typeof question<string>>) => unknown]>([
  ['an answer that is put right', (asked) => changeAnswer(asked, {}, () => 'new')],
  ['a change that was sent', () => desk().take('monday', accepted(null))],
])('what was asked before a change is asked again after it: %s', async (_, change) => {
  let held = 'old';
  const { promise: arrival, resolve: arrive } = Promise.withResolvers<void>();
  const asked = question('test', async () => {
    // The answer is fixed before the wait, so this first reading carries "old" even though it
    // arrives after the change. Only a second asking can give "new".
    const answer = accepted(held);
    await arrival;
    return answer;
  });
  const read = anyAnswer(asked);
  held = 'new';
  await change(asked);
  arrive();
  expect(await read).toBe('new');
});
