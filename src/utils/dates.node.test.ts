/*
 * Checks that `dateUtils` keeps the day that was meant and changes days at local midnight. The
 * birthday cases need a device zone of -03:00: elsewhere their two instants don't lie on either
 * side of midnight.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { dateUtils } from './dateUtils';

afterEach(() => vi.useRealTimers());

test.each([
  ['a day', '1990-07-15', '15/07/1990'],
  ['a day and time without a zone', '1990-07-15T23:30:00', '15/07/1990'],
  ['the member API’s own form', '1990-07-15T00:00:00.000+0000', '15/07/1990'],
  ['nothing', undefined, ''],
])('%s is shown as the day that was meant', (_, date, shown) => {
  expect(dateUtils.getDateFormattedISO(date)).toBe(shown);
});

// A plain day on one side makes calendar days count: 15:00 on the 23rd to the 30th is 7. Between
// two times, 36 hours round down to 1.
test.each([
  ['a day from now on', new Date('2026-12-23T15:00:00-03:00'), '2026-12-30', 7],
  ['that day', new Date('2026-12-30T15:00:00-03:00'), '2026-12-30', 0],
  ['the day after', new Date('2026-12-31T01:00:00-03:00'), '2026-12-30', -1],
  ['two times', '2026-12-23T15:00:00-03:00', '2026-12-25T03:00:00-03:00', 1],
])('days until %s', (_, from, to, days) => {
  expect(dateUtils.calculateDifferenceBetweenInDays(from, to)).toBe(days);
});

test.each([
  ['2026-07-14T23:59:00-03:00', 35],
  ['2026-07-15T00:01:00-03:00', 36],
])('a birthday begins at midnight here (%s)', (now, age) => {
  vi.useFakeTimers({ now: new Date(now) });
  expect(dateUtils.calculateAge('1990-07-15T00:00:00.000+0000')).toBe(age);
});
