import { sessionClock } from '#/contexts/sessionClock';
import { turnTime } from '#/contexts/turnTime';
import { keyValue } from '#/platform/keyValue';
import { knownOrder } from '#/screens/TicketOrder/knownOrder';
import type { Code } from '#/services/ticketRecords';
import { on } from '#/utils/events';
import { keyStorage } from '#/utils/keyStorage';

/** What is stored: when the purchase began, and how often more time was added. */
const { timeStarted, addTimeExtraShoppingCartCount } = keyStorage;

/** Each number is stored twice. A log-out removes the first; the one with the order's number stays, as the order does. */
const names = (key: string) => (knownOrder.current ? [key, `${key}/${knownOrder.current}`] : [key]);

async function stored(key: string) {
  for (const name of names(key)) {
    const text = await keyValue.get(name);
    if (/^\d+$/.test(text ?? '')) return Number(text);
  }
}

/** Adds to a stored number, which is `first` as long as there is none. */
async function add(key: string, first: number, more = 0) {
  const value = ((await stored(key)) ?? first) + more;
  for (const name of names(key)) await keyValue.set(name, String(value));
}

const clock = sessionClock();
on('sessionEnded', clock.stop);

/** The time for one purchase of tickets. It goes on while the app is closed. */
export const purchaseClock = {
  ...clock,
  /** When the queue lets somebody in. A purchase that has begun already keeps its beginning. */
  begin: async () => {
    await add(timeStarted, Date.now());
    await add(addTimeExtraShoppingCartCount, 0);
  },
  /**
   * Whenever the server has said which order is open: the clock shows its time. Before the first ticket there is no
   * order yet, and the time runs since the queue. `minutes` are the ticket office's settings.
   */
  runFor: async (open: Code | undefined, minutes: Parameters<typeof turnTime>[0]) => {
    knownOrder.current = open;
    if (open) await purchaseClock.begin();
    const begun = await stored(timeStarted);
    const given = (await stored(addTimeExtraShoppingCartCount)) ?? 0;
    const deadline = begun && turnTime(minutes, begun);
    if (!deadline || knownOrder.current !== open) return;
    const { endsAt, extension, extensionsLeft } = deadline;
    clock.start({
      ...deadline,
      endsAt: endsAt + extension * given,
      extensionsLeft: extensionsLeft - given,
    });
  },
  /** When the person asks for more time. */
  extend: () => {
    clock.extend();
    return add(addTimeExtraShoppingCartCount, 0, 1);
  },
  /** When a Pix code is shown: the time lasts at least as long as the code can be paid. */
  lastUntil: async (endsAt: number) => {
    const deadline = clock.store.getState();
    if (!deadline || deadline.endsAt >= endsAt) return;
    clock.start({ ...deadline, endsAt });
    await add(timeStarted, Date.now(), endsAt - deadline.endsAt);
  },
  isOver: () => (clock.store.getState()?.endsAt ?? Number.POSITIVE_INFINITY) <= Date.now(),
  /** When the last ticket was given back: the person goes on choosing, and the next order has the whole time. */
  forgetOrder: async () => {
    const entries = [timeStarted, addTimeExtraShoppingCartCount].flatMap(names);
    knownOrder.current = undefined;
    await keyValue.remove(...entries);
  },
  /** When the purchase is done, or given up. */
  stop: () => {
    clock.stop();
    return purchaseClock.forgetOrder();
  },
};
