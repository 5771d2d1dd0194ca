import { sessionClock } from '#/contexts/sessionClock';
import { turnTime } from '#/contexts/turnTime';
import { keyValue } from '#/platform/keyValue';
import type { Code } from '#/services/ticketRecords';
import { on } from '#/utils/events';
import { keyStorage } from '#/utils/keyStorage';

const { timeStarted, addTimeExtraShoppingCartCount } = keyStorage;

/** The order that is being bought: from when it is first seen open until it is known what became of it. */
let order: Code | undefined;

/** Beside the person's own entry, one with the order's number outlasts a log-out: the server's time does too. */
const names = (key: string) => (order ? [key, `${key}/${order}`] : [key]);

/** A stored number; one that nobody can read counts as absent. */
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
on('sessionEnded', () => {
  clock.stop();
  order = undefined;
});

/** The time for one purchase of tickets. It is stored, and goes on while the app is closed. */
export const purchaseClock = {
  ...clock,
  /** The order that is being bought, if there is one. */
  order: () => order,
  /** When the queue lets somebody in; a purchase that is under way goes on. */
  begin: async () => {
    await add(timeStarted, Date.now());
    await add(addTimeExtraShoppingCartCount, 0);
  },
  /**
   * For each answer about the open order, and without one for whoever the queue has let in: sets the clock as it was
   * stored. An order without a beginning begins now; without a limit nothing runs.
   */
  runFor: async (open: Code | undefined, minutes: Parameters<typeof turnTime>[0]) => {
    order = open;
    if (open) await purchaseClock.begin();
    const begun = await stored(timeStarted);
    const given = (await stored(addTimeExtraShoppingCartCount)) ?? 0;
    const deadline = begun && turnTime(minutes, begun);
    if (!deadline || order !== open) return;
    const { endsAt, extension, extensionsLeft } = deadline;
    clock.start({
      ...deadline,
      endsAt: endsAt + extension * given,
      extensionsLeft: extensionsLeft - given,
    });
  },
  extend: () => {
    clock.extend();
    return add(addTimeExtraShoppingCartCount, 0, 1);
  },
  /** Tickets that can be paid until then are not given back before. */
  lastUntil: async (endsAt: number) => {
    const deadline = clock.store.getState();
    if (!deadline || deadline.endsAt >= endsAt) return;
    clock.start({ ...deadline, endsAt });
    await add(timeStarted, Date.now(), endsAt - deadline.endsAt);
  },
  isOver: () => (clock.store.getState()?.endsAt ?? Number.POSITIVE_INFINITY) <= Date.now(),
  /** When its last ticket was given back: the purchase goes on, and the next order has the whole time. */
  forgetOrder: async () => {
    const entries = [timeStarted, addTimeExtraShoppingCartCount].flatMap(names);
    order = undefined;
    await keyValue.remove(...entries);
  },
  /** When the purchase is done, or given up. */
  stop: () => {
    clock.stop();
    return purchaseClock.forgetOrder();
  },
};
