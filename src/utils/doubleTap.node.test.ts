/*
 * Checks which taps count as the second half of a double tap, on screens and in an embedded page.
 * The module keeps the last tap between calls, so each test starts with `forgetTap`.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { forgetTap, isEcho, isEchoInPage, tapAnswered } from './doubleTap';

type Tap = { x?: number; after?: number; answered?: boolean; typed?: boolean };

test.each<[string, Tap, boolean]>([
  ['the second half, once the first was answered', { answered: true }, true],
  ['a quick press on something that only counts', {}, false],
  ['a press elsewhere', { answered: true, x: 200 }, false],
  ['a press after a look', { answered: true, after: 700 }, false],
  ['a press after typing', { answered: true, typed: true }, false],
])('%s', (_, { x = 104, after = 300, answered, typed }, echo) => {
  forgetTap();
  // A tap that counts clears the answered mark, so `tapAnswered` has to come after it.
  isEcho(100, 100, 1000);
  if (answered) tapAnswered();
  if (typed) forgetTap();
  expect(isEcho(x, 100, 1000 + after)).toBe(echo);
});

test('in a page of its own, what follows an answered tap at once is the second half', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const after = (milliseconds: number, seat = 'A-1') => {
    vi.advanceTimersByTime(milliseconds);
    return isEchoInPage(seat);
  };
  forgetTap();
  // A tap that counts in the page is answered at once, and an echo does not restart the 500 ms:
  // the third tap comes 600 ms after the first and counts.
  expect([after(0), after(300), after(300)]).toEqual([false, true, false]);
  // Another seat is another touch.
  expect([after(200, 'A-2'), after(200, 'A-2')]).toEqual([false, true]);
  vi.advanceTimersByTime(600);
  isEcho(100, 100, 1000);
  tapAnswered();
  expect([after(300, 'A-3'), after(300)]).toEqual([true, false]);
  // A page that comes by itself, long after the last tap, can be touched at once.
  vi.advanceTimersByTime(600);
  tapAnswered();
  expect(after(100)).toBe(false);
});
