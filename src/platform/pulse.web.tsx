import type { Pulse as Native } from './pulse';

/** The browser runs the drawing's own animation. */
export const Pulse: typeof Native = () => null;
