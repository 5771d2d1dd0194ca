import type { storeReview as native } from './storeReview';

/** A page has no store. */
export const storeReview: typeof native = { isAvailable: async () => false, request: async () => {} };
