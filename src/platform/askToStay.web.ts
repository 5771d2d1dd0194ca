import { useEffect } from 'react';
import type { useAskToStay as native } from './askToStay';

/** How many parts of the page hold something. */
let holding = 0;

/** A page that is closed takes it away, so the browser asks first. It can't tell that from a reload. */
window.addEventListener('beforeunload', (event) => {
  if (holding) event.preventDefault();
});

export const useAskToStay: typeof native = () =>
  useEffect(() => {
    holding += 1;
    return () => {
      holding -= 1;
    };
  }, []);
