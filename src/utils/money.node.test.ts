/*
 * Checks that summed prices read as free, as rounded reais, or as nothing when one is unknown.
 */
import { expect, test } from 'vitest';
import { price, sumOf } from './money';

test.each([
  [[0], 'Grátis'],
  [[12.5], 'R$ 12,50'],
  [[0.1, 0.2], 'R$ 0,30'],
  [[undefined], ''],
  [[40, undefined], ''],
])('%j together cost "%s"', (amounts, words) => {
  expect(price(sumOf(amounts))).toBe(words);
});
