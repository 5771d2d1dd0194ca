/*
 * Reads the widths from `itfBars` back into digits, using a pattern table of its own. A value with
 * an odd number of digits comes back with a zero in front.
 */
import { expect, test } from 'vitest';
import { itfBars } from './itfBars';

const patterns = ['nnwwn', 'wnnnw', 'nwnnw', 'wwnnn', 'nnwnw', 'wnwnn', 'nwwnn', 'nnnww', 'wnnwn', 'nwnwn'];

/** What a scanner makes of the widths. */
function scan(widths: number[]) {
  const letters = widths.map((width) => (width > 2 ? 'w' : 'n')).join('');
  // Four narrow elements open the code, and a wide and two narrow ones close it.
  const [, content] = /^nnnn(.*)wnn$/.exec(letters)!;
  return content!.match(/.{10}/g)!.flatMap((pair) => {
    const every = (from: number) => [...pair].filter((_, i) => i % 2 === from).join('');
    return [patterns.indexOf(every(0)), patterns.indexOf(every(1))];
  });
}

test.each([
  ['1234568', '01234568'],
  ['98765430', '98765430'],
])('a scanner reads the credential %s', (value, read) => {
  expect(scan(itfBars(value)).join('')).toBe(read);
});
