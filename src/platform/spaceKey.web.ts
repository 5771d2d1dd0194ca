/*
 * Gives a key handler that runs the action for the space bar alone.
 */
import type { spaceKey as native } from './spaceKey';

export const spaceKey: typeof native = (act) => ({
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== ' ') return;
    // The page would scroll.
    event.preventDefault();
    act();
  },
});
