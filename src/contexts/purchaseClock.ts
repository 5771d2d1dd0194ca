import { useEffect } from 'react';
import { sessionClock } from '#/contexts/sessionClock';
import { useBuyingTime } from '#/contexts/ticketSettings';
import { turnTime } from '#/contexts/turnTime';
import { keyValue } from '#/platform/keyValue';
import { type Code, isSame } from '#/services/ticketRecords';
import { on } from '#/utils/events';
import { keyStorage } from '#/utils/keyStorage';

const { timeStarted, addTimeExtraShoppingCartCount } = keyStorage;

/** The order that is being bought, once there is one. */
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

async function store(key: string, value: number) {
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
  /** When the queue lets somebody in; a purchase that is under way goes on. */
  begin: async () => {
    await store(timeStarted, (await stored(timeStarted)) ?? Date.now());
    await store(addTimeExtraShoppingCartCount, (await stored(addTimeExtraShoppingCartCount)) ?? 0);
  },
  extend: async () => {
    clock.extend();
    const count = (await stored(addTimeExtraShoppingCartCount)) ?? 0;
    await store(addTimeExtraShoppingCartCount, count + 1);
  },
  /** Tickets that can be paid until then are not given back before. */
  lastUntil: async (endsAt: number) => {
    const deadline = clock.store.getState();
    if (!deadline || deadline.endsAt >= endsAt) return;
    clock.start({ ...deadline, endsAt });
    const begun = (await stored(timeStarted)) ?? Date.now();
    await store(timeStarted, begun + endsAt - deadline.endsAt);
  },
  isOver: () => (clock.store.getState()?.endsAt ?? Number.POSITIVE_INFINITY) <= Date.now(),
  /** The purchase is done, or given up. */
  stop: async () => {
    clock.stop();
    await keyValue.remove(...names(timeStarted), ...names(addTimeExtraShoppingCartCount));
    order = undefined;
  },
};

/** Sets the clock as it was stored. An open order without a beginning begins now; without a limit nothing runs. */
export function usePurchaseDeadline(open: Code | undefined) {
  const minutes = useBuyingTime();
  useEffect(() => {
    let current = true;
    const set = async () => {
      // The time of an order that was paid elsewhere is not that of the next one.
      if (open && order && !isSame(open, order)) await purchaseClock.stop();
      order = open ?? order;
      if (open) await purchaseClock.begin();
      const begun = await stored(timeStarted);
      const given = (await stored(addTimeExtraShoppingCartCount)) ?? 0;
      const deadline = begun && turnTime(minutes, begun);
      if (!current || !deadline) return;
      const { endsAt, extension, extensionsLeft } = deadline;
      clock.start({
        ...deadline,
        endsAt: endsAt + extension * given,
        extensionsLeft: extensionsLeft - given,
      });
    };
    set();
    return () => {
      current = false;
    };
  }, [open, minutes]);
}
