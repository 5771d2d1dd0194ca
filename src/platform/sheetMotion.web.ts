import type { sheetMotion as native } from './sheetMotion';

/** A browser drops a tap whose target has moved away before the finger is lifted, so a sheet never moves. */
export const sheetMotion: typeof native = 'fade';
