import type { openStoreAndClose as native } from './appStore';

/** A page is always the newest version. */
export const hasAppStore: boolean = false;

export const openStoreAndClose: typeof native = async () => {};
