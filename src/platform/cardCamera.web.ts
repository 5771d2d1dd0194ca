import type { readCard as native } from './cardCamera';

/** A browser reads no text in photos. */
export const readCard: typeof native = undefined;
