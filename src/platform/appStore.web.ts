import type { appStore as native } from './appStore';

/** A page is always the newest version. */
export const appStore: typeof native = { exists: false, openAndClose: async () => {} };
