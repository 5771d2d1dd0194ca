import { expect, test } from 'vitest';
import { forgetTap, isEcho, tapAnswered } from './doubleTap';

type Tap = { x?: number; after?: number; answered?: boolean; typed?: boolean };

test.each<[string, Tap, boolean]>([
  ['the second half, once the first was answered', { answered: true }, true],
  ['a quick press on something that only counts', {}, false],
  ['a press elsewhere', { answered: true, x: 200 }, false],
  ['a press after a look', { answered: true, after: 700 }, false],
  ['a press after typing', { answered: true, typed: true }, false],
])('%s', (_, { x = 104, after = 300, answered, typed }, echo) => {
  forgetTap();
  isEcho(100, 100, 1000);
  if (answered) tapAnswered();
  if (typed) forgetTap();
  expect(isEcho(x, 100, 1000 + after)).toBe(echo);
});
