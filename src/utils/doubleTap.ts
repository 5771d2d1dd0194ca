/** How long after a tap, and how near to it, a second one belongs to the same double tap. */
const MILLISECONDS = 500;
const POINTS = 40;

const none = { x: 0, y: 0, time: Number.NEGATIVE_INFINITY };
let last = none;
let answered = false;
/** The time of the last tap by `performance.now()`. Events have another clock. */
let tappedAt = none.time;

/** The last tap has had its effect: another screen, a dialog, a button that did its work. */
export const tapAnswered = () => {
  answered = true;
};

/**
 * Whether a tap is the second half of a double tap whose first half was answered already. Many people press twice;
 * the second press would hit whatever has come under the finger meanwhile.
 */
export function isEcho(x: number, y: number, time: number) {
  const near = Math.hypot(x - last.x, y - last.y) < POINTS;
  if (answered && near && time - last.time < MILLISECONDS) return true;
  last = { x, y, time };
  tappedAt = performance.now();
  answered = false;
  touched = undefined;
  return false;
}

/** What was touched last in an embedded page, such as the seat map. */
let touched: string | undefined;

/**
 * The same for a tap in an embedded page, such as the seat map. The page tells what was touched, not where, so only a tap
 * on something else in it counts at once.
 */
export function isEchoInPage(what: string) {
  const now = performance.now();
  const isOther = touched !== undefined && touched !== what;
  if (answered && !isOther && now - tappedAt < MILLISECONDS) return true;
  tappedAt = now;
  answered = true;
  touched = what;
  return false;
}

/** Called after typing: the next tap is meant, and no second half of a double tap. */
export const forgetTap = () => {
  last = none;
  tappedAt = none.time;
};
