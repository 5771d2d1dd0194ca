/*
 * Asks the platform for a review when it is available and the stored date of the last request is
 * old enough, then stores the new date for the next call.
 */
import { keyValue } from '#/platform/keyValue';
import { storeReview } from '#/platform/storeReview';
import { dateUtils } from '#/utils/dateUtils';
import { keyStorage } from '#/utils/keyStorage';

const never = { dateLastShown: '', minIntervalInDays: 7 };

/** Asks for a rating of the app, unless that was done in the last days. */
export async function requestInAppReview() {
  if (!(await storeReview.isAvailable())) return;
  const stored = await keyValue.get(keyStorage.appReview);
  let review: typeof never;
  try {
    review = stored ? JSON.parse(stored) : never;
  } catch {
    return;
  }
  const days = dateUtils.calculateDifferenceBetweenInDays(review.dateLastShown, new Date());
  // With an interval of 7, day 7 still returns and day 8 asks. An undefined difference asks too.
  if (days !== undefined && days <= review.minIntervalInDays) return;
  storeReview.request();
  await keyValue.set(
    keyStorage.appReview,
    JSON.stringify({ ...review, dateLastShown: new Date().toISOString() }),
  );
}
