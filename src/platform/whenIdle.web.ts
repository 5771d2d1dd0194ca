/*
 * Holds an action back three seconds, then until the browser is idle.
 */
import type { whenBrowserIsIdle as native } from './whenIdle';

const PAUSE = 3000;

export const whenBrowserIsIdle: typeof native = (act) => {
  setTimeout(() => (window.requestIdleCallback ?? setTimeout)(act), PAUSE);
};
