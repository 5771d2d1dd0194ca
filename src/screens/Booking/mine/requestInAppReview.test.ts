/*
 * Checks when the app asks for a rating, given what is stored about the last time and whether the
 * store is available.
 */
import { expect, test, vi } from 'vitest';
import { keyValue } from '#/platform/keyValue';
import { storeReview } from '#/platform/storeReview';
import { keyStorage } from '#/utils/keyStorage';
import { requestInAppReview } from './requestInAppReview';

const request = vi.spyOn(storeReview, 'request');

const HOUR = 3_600_000;
/**
 * With an interval of 7, 191 hours are still too few and 192 are enough: the eighth day must be
 * complete.
 */
const asked = (hours: number) =>
  JSON.stringify({
    dateLastShown: new Date(Date.now() - hours * HOUR).toISOString(),
    minIntervalInDays: 7,
  });

test.each([
  ['never', '', true, 1],
  ['never, on a phone without the store', '', false, 0],
  ['7 days and 23 hours ago', asked(8 * 24 - 1), true, 0],
  ['8 days ago', asked(8 * 24), true, 1],
  ['nobody can read when', '{"date', true, 0],
])('a rating was last asked for: %s', async (_, stored, isAvailable, requests) => {
  request.mockClear();
  vi.spyOn(storeReview, 'isAvailable').mockResolvedValue(isAvailable);
  await keyValue.set(keyStorage.appReview, stored);
  await requestInAppReview();
  expect(request).toHaveBeenCalledTimes(requests);
  // The stored value may change only if a rating was requested, so an unreadable one stays as it
  // is.
  expect((await keyValue.get(keyStorage.appReview)) !== stored).toBe(requests > 0);
  // A second call right away must add no request.
  await requestInAppReview();
  expect(request).toHaveBeenCalledTimes(requests);
});
