import { useEffect, useRef } from 'react';
import type { useBackKey as native } from './backKey';

const handlers: (() => boolean)[] = [];

const dialogIsOpen = () => !!document.querySelector('[aria-modal=true]');

/** Escape does what the phone's back key does. A dialog closes by itself, on the same event. */
function escaped(event: KeyboardEvent) {
  if (event.key !== 'Escape' || dialogIsOpen()) return;
  for (const handler of handlers.toReversed()) if (handler()) return event.preventDefault();
}

/**
 * The browser's own back key would leave the app, with all that was typed. So an entry of the history, which names no
 * screen, lies above the page's own: back takes it away, does what Escape does, and returns to it.
 */
const GUARD = 'quorvane';
const guarded = () => history.state === GUARD;

/** Browsers skip entries that were made before the person touched the page. */
const guard = () => {
  if (!guarded()) history.pushState(GUARD, '');
};

function left() {
  if (guarded()) return;
  const event = new KeyboardEvent('keyup', { key: 'Escape', bubbles: true, cancelable: true });
  const dialog = dialogIsOpen();
  const stays = !document.body.dispatchEvent(event) || dialog;
  if (stays) history.forward();
  else history.back();
}

window.addEventListener('keyup', escaped);
window.addEventListener('popstate', left);
window.addEventListener('click', guard, true);

export const useBackKey: typeof native = (handler) => {
  const latest = useRef(handler);
  useEffect(() => {
    latest.current = handler;
  });
  useEffect(() => {
    const ask = () => latest.current();
    handlers.push(ask);
    return () => {
      handlers.splice(handlers.indexOf(ask), 1);
    };
  }, []);
};
