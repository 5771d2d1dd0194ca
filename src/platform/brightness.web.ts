import type { brightness as native } from './brightness';

/** A browser does not let a page change it. */
export const brightness: typeof native = {
  set: async () => {},
  restore: async () => {},
};
