import { useEffect, useEffectEvent } from 'react';
import type { useBackKey as native } from './backKey';

const handlers: (() => boolean)[] = [];

const dialogIsOpen = () => !!document.querySelector('[aria-modal=true]');

/** Escape does what the phone's back key does. A dialog closes by itself, on the same event. */
function escaped(event: KeyboardEvent) {
  if (event.key !== 'Escape' || dialogIsOpen()) return;
  // Browsers of 2022 lack `toReversed`.
  for (const handler of [...handlers].reverse()) if (handler()) return event.preventDefault();
}

/**
 * The browser's own back key would leave the app, with all that was typed. So entries of the history, which name no
 * screen, lie above the page's own: back takes one away, and does what Escape does. Going forward again after each step
 * would cut off what is being read, so there are many, and each touch puts back what is missing.
 */
const MANY = 10;
const left = () => Number(history.state?.left ?? 0);
let before = left();

/** Browsers skip entries that were made before the person touched the page. */
function guard() {
  for (before = left(); before < MANY; history.pushState({ left: before }, '')) before += 1;
}

function moved() {
  const isBack = left() < before;
  before = left();
  if (!isBack) return;
  const event = new KeyboardEvent('keyup', { key: 'Escape', bubbles: true, cancelable: true });
  const dialog = dialogIsOpen();
  const stays = !document.body.dispatchEvent(event) || dialog;
  // From the page's own entry the next step leaves it, or closes its tab.
  if (!stays) history.go(-before || -1);
  else if (!before) history.go(MANY);
}

/** Where Escape closes something of the browser's own, such as a calendar, it keeps the keydown: that is not for the app. */
let begun = false;
window.addEventListener('keydown', ({ key }) => (begun ||= key === 'Escape'), true);
window.addEventListener(
  'keyup',
  (event) => {
    if (event.key !== 'Escape') return;
    if (event.isTrusted && !begun) event.stopPropagation();
    begun = false;
  },
  true,
);
window.addEventListener('keyup', escaped);
window.addEventListener('popstate', moved);
window.addEventListener('click', guard, true);

export const useBackKey: typeof native = (handler) => {
  const asked = useEffectEvent(handler);
  useEffect(() => {
    const ask = () => asked();
    handlers.push(ask);
    return () => {
      handlers.splice(handlers.indexOf(ask), 1);
    };
  }, []);
};
