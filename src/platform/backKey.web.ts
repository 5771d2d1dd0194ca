import { useEffect, useRef } from 'react';
import type { useBackKey as native } from './backKey';

const handlers: (() => boolean)[] = [];

/** The browser has no back key of its own for one page: Escape does what it would do. A dialog closes by itself. */
function pressed(event: KeyboardEvent) {
  if (event.key !== 'Escape' || document.querySelector('[aria-modal=true]')) return;
  for (const handler of handlers.toReversed()) if (handler()) return event.preventDefault();
}

export const useBackKey: typeof native = (handler) => {
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  useEffect(() => {
    const ask = () => latest.current();
    if (handlers.push(ask) === 1) window.addEventListener('keydown', pressed);
    return () => {
      handlers.splice(handlers.indexOf(ask), 1);
      if (!handlers.length) window.removeEventListener('keydown', pressed);
    };
  }, []);
};
