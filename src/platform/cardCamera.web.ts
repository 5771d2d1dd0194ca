import type { cardCamera as native } from './cardCamera';

/** A browser reads no text in photos. */
export const cardCamera: typeof native = {};
