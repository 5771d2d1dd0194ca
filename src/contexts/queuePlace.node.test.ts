/*
 * Drives `queuePlace` with scripted server answers under fake timers and checks its store and how
 * often each request is sent. Most tests build the place through `place`, enter it, start `watch`,
 * then move the clock by multiples of the 4000 ms interval so that each step uses up one answer.
 * Promises resolved by hand stand for requests still on their way.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type QueueAnswer, queuePlace } from './queuePlace';

// The fake clock also drives `Date.now()`, so `heardAt` and the one-minute limit behind `wasAway`
// move with the advanced time.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

type Data = { day?: string };
const noAnswer = { kind: 'noAnswer', reason: 'connection' } as const;
const silent: QueueAnswer<Data> = { step: 'silent', answer: noAnswer };
const odd: QueueAnswer<Data> = { step: 'odd', answer: noAnswer };
const waiting = (position: number): QueueAnswer<Data> => ({ step: 'waiting', position, data: {} });
const released: QueueAnswer<Data> = { step: 'released', data: {} };

function place(answers: (QueueAnswer<Data> | Promise<QueueAnswer<Data>>)[], mostOdd = 2) {
  // Takes the answers out of the passed array in order; once it is empty, `released` ends the
  // polling, so no timer is left running.
  const poll = vi.fn(async () => answers.shift() ?? released);
  const leave = vi.fn(async () => noAnswer);
  const held = queuePlace({
    enter: async () => waiting(3),
    poll,
    leave,
    interval: () => 4000,
    mostOdd: () => mostOdd,
  });
  const step = () => held.store.getState().step;
  return { held, poll, leave, step };
}

test('a place is asked for at once, then at the interval, until it is released', async () => {
  const { held, poll, step } = place([waiting(2), silent, silent, silent, waiting(1)]);
  await held.enter();
  expect(poll).not.toHaveBeenCalled();
  held.watch();
  await vi.advanceTimersByTimeAsync(0);
  expect(held.store.getState()).toMatchObject({ step: 'waiting', position: 2 });
  // Three silent checks, at 4, 8 and 12 seconds: the state stays untouched, yet each one schedules
  // the next.
  await vi.advanceTimersByTimeAsync(12_000);
  expect(held.store.getState()).toMatchObject({ step: 'waiting', position: 2 });
  // `waiting(1)` comes at 16 seconds and the fallback `released` at 20, which makes six polls with
  // the one at 0.
  await vi.advanceTimersByTimeAsync(8000);
  expect(step()).toBe('released');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(poll).toHaveBeenCalledTimes(6);
});

test('an entry without an answer is looked for before another one is sent', async () => {
  const enter = vi.fn(async () => silent);
  const answers = [silent, odd, waiting(2)];
  const held = queuePlace({
    enter,
    poll: async () => answers.shift()!,
    leave: async () => noAnswer,
    interval: () => 4000,
  });
  // Nobody can say whether there is a place; then there is none; the next entry is lost too, but made.
  expect(await held.enter()).toBe(silent);
  // The odd answer lets a second entry go out; that one is silent too, so a poll finds position 2.
  expect(await held.enter()).toMatchObject({ step: 'waiting', position: 2 });
  expect(enter).toHaveBeenCalledTimes(2);
});

test('nobody is asked while the screen is away, and one question is on its way at a time', async () => {
  const { promise, resolve } = Promise.withResolvers<QueueAnswer<Data>>();
  const { held, poll } = place([promise, waiting(1)]);
  await held.enter();
  const stop = held.watch();
  stop();
  held.watch();
  // Both calls find the first question still pending and send nothing.
  held.watch();
  expect(poll).toHaveBeenCalledTimes(1);
  stop();
  resolve(waiting(2));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(poll).toHaveBeenCalledTimes(1);
  held.watch();
  expect(poll).toHaveBeenCalledTimes(2);
});

test('only whoever was away since the last answer may have missed something', async () => {
  const late = Promise.withResolvers<QueueAnswer<Data>>();
  const { held } = place([waiting(2), late.promise, silent, { step: 'refused' }]);
  await held.enter();
  const stop = held.watch();
  await vi.advanceTimersByTimeAsync(4000);
  expect(held.store.getState().wasAway).toBe(false);
  // Asked before, answered after: it says nothing of the time between.
  stop();
  held.watch();
  late.resolve(waiting(1));
  // The late answer leaves `away` set by `stop`; the silent check at 4 seconds hands it on to the
  // refusal at 8.
  await vi.advanceTimersByTimeAsync(8000);
  expect(held.store.getState()).toMatchObject({ step: 'refused', wasAway: true });
});

test.each([
  [1, false],
  [16, true],
])('%i checks without an answer may have hidden a turn: %s', async (count, wasAway) => {
  const { held } = place([waiting(1), ...Array(count).fill(silent), { step: 'refused' }]);
  await held.enter();
  held.watch();
  // The refusal comes 8 seconds after the last heard answer with one silent check, but 68 seconds
  // after it with 16, beyond the 60-second limit.
  await vi.advanceTimersByTimeAsync(4000 * (count + 1));
  expect(held.store.getState()).toMatchObject({ step: 'refused', wasAway });
});

test('answers in a row that say nothing lose the place, which can be asked for again', async () => {
  const { held, step } = place([odd, waiting(2), odd, odd, waiting(1)]);
  await held.enter();
  held.watch();
  // Odd, waiting, odd: the answer between resets the count, so it stands at 1 of 2.
  await vi.advanceTimersByTimeAsync(8000);
  expect(step()).toBe('waiting');
  await vi.advanceTimersByTimeAsync(4000);
  expect(step()).toBe('lost');
  held.tryAgain();
  await vi.advanceTimersByTimeAsync(0);
  expect(held.store.getState()).toMatchObject({ step: 'waiting', position: 1 });
});

test.each(['leave', 'used'] as const)(
  'after "%s" no answer counts, and nothing more is given back',
  async (way) => {
    const { promise, resolve } = Promise.withResolvers<QueueAnswer<Data>>();
    const { held, leave, step } = place([promise]);
    await held.enter();
    held.watch();
    held[way]();
    resolve(released);
    await vi.advanceTimersByTimeAsync(10_000);
    expect(step()).toBe('left');
    // The step is already `left`, so this call sends nothing in either case.
    await held.leave();
    expect(leave).toHaveBeenCalledTimes(way === 'leave' ? 1 : 0);
  },
);
