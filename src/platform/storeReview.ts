import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The store's own question for a rating. Whether it shows is for the store to decide. */
export const storeReview = {
  isAvailable: (): Promise<boolean> => isAvailableAsync().catch(() => false),
  request: (): Promise<void> => requestReview().catch(() => {}),
};
