import type { takeUpPageHabits as native } from './pageHabits';

const isBody = (view: Element) =>
  !view.matches('textarea') && /auto|scroll/.test(getComputedStyle(view).overflowY);
const hasMore = (view: Element) => view.scrollHeight > view.clientHeight;

/** What can be scrolled in the middle of the window, where the app's column stands. */
function inSight() {
  let view = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
  while (view && !(hasMore(view) && isBody(view))) view = view.parentElement;
  return view;
}

function turned({ ctrlKey, target, deltaY }: WheelEvent) {
  const body = inSight();
  // Beside the column the mouse is over nothing but what the column lies in.
  const isBeside = target !== body && (target as Element).contains(body);
  if (isBeside && !ctrlKey) body!.scrollBy(0, deltaY);
}

/** How far each key scrolls, in heights of the body. */
const keys: Record<string, number> = {
  ' ': 0.9,
  PageDown: 0.9,
  PageUp: -0.9,
  ArrowDown: 0.1,
  ArrowUp: -0.1,
  End: 1e6,
  Home: -1e6,
};

function pressed(event: KeyboardEvent) {
  const { key, shiftKey, repeat } = event;
  const target = event.target as HTMLElement;
  if (key === 'Enter' && !repeat && target.matches('[role=link]')) return target.click();
  const body = keys[key] && inSight();
  // The browser scrolls a body by itself while something in it has the focus.
  if (!body || body.contains(target)) return;
  // A field needs all of these keys, and a button the space bar.
  if (target.matches('input, textarea') || (key === ' ' && target !== document.body)) return;
  event.preventDefault();
  body.scrollBy(0, keys[key]! * body.clientHeight * (shiftKey ? -1 : 1));
}

/** A frame round a whole page says that the keys scroll it. */
function focused({ target }: FocusEvent) {
  const view = target as HTMLElement;
  if (isBody(view)) view.style.outlineStyle = hasMore(view) ? '' : 'none';
}

export const takeUpPageHabits: typeof native = () => {
  window.addEventListener('wheel', turned, { passive: true });
  // Before what lies around a link takes the key.
  window.addEventListener('keydown', pressed, true);
  window.addEventListener('focusin', focused);
};
