import { useEffect } from 'react';
import { sessionClock } from '#/contexts/sessionClock';
import { readTicketOrder, returnTickets } from '#/contexts/ticketOrder';
import { ticketPayments } from '#/contexts/ticketPayments';
import { useBuyingTime } from '#/contexts/ticketSettings';
import { keyValue } from '#/platform/keyValue';
import { mayBeDone } from '#/services/call';
import { TicketService } from '#/services/ticketOffice';
import { type Code, pixState } from '#/services/ticketRecords';
import { on } from '#/utils/events';
import { keyStorage } from '#/utils/keyStorage';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const { timeStarted, addTimeExtraShoppingCartCount } = keyStorage;
const MINUTE = 60_000;

/** A stored number; one that nobody can read counts as absent. */
async function stored(key: string) {
  const text = await keyValue.get(key);
  return /^\d+$/.test(text ?? '') ? Number(text) : undefined;
}

const clock = sessionClock();
on('sessionEnded', clock.stop);

/** The time for one purchase of tickets. It is stored, and goes on while the app is closed. */
export const purchaseClock = {
  ...clock,
  /** When the queue lets somebody in; a purchase that is under way goes on. */
  begin: async () => {
    if (!(await stored(timeStarted))) await keyValue.set(timeStarted, String(Date.now()));
  },
  extend: async () => {
    clock.extend();
    const count = (await stored(addTimeExtraShoppingCartCount)) ?? 0;
    await keyValue.set(addTimeExtraShoppingCartCount, String(count + 1));
  },
  /** Tickets that can be paid until then are not given back before. */
  lastUntil: async (endsAt: number) => {
    const deadline = clock.store.getState();
    if (!deadline || deadline.endsAt >= endsAt) return;
    clock.start({ ...deadline, endsAt });
    const begun = (await stored(timeStarted)) ?? Date.now();
    await keyValue.set(timeStarted, String(begun + endsAt - deadline.endsAt));
  },
  isOver: () => (clock.store.getState()?.endsAt ?? 0) <= Date.now(),
  /** The purchase is done, or given up. */
  stop: async () => {
    clock.stop();
    await keyValue.remove(timeStarted, addTimeExtraShoppingCartCount);
  },
};

/** Sets the clock as it was stored. An open order without a beginning begins now; without a limit nothing runs. */
export function usePurchaseDeadline(hasOrder: boolean) {
  const {
    tempoInicioSessao: limit,
    tempoAdicionar: more = 0,
    quantidadeVezesSolicitarMaisTempo: most = 0,
    tempoAvisoAdicionarMaisTempo: warning = 0,
  } = useBuyingTime();
  useEffect(() => {
    let current = true;
    const set = async () => {
      if (!limit) return;
      if (hasOrder) await purchaseClock.begin();
      const begun = await stored(timeStarted);
      const given = (await stored(addTimeExtraShoppingCartCount)) ?? 0;
      if (!current || !begun) return;
      clock.start({
        endsAt: begun + (Number(limit) + Number(more) * given) * MINUTE,
        extension: Number(more) * MINUTE,
        extensionsLeft: Number(most) - given,
        warning: Number(warning) * MINUTE,
      });
    };
    set();
    return () => {
      current = false;
    };
  }, [hasOrder, limit, more, most, warning]);
}

/** Whether the money for an order has come, or may still do so. */
async function mayBePaid(idPedido: Code) {
  if ((await ticketPayments.open()) && (await ticketPayments.settle()).step !== 'refused') return true;
  const situation = await TicketService.getPixSituation({ query: { idPedido } });
  return (
    mayBeDone(situation) ||
    (situation.kind === 'accepted' && ['paid', 'waiting'].includes(pixState(situation.data)))
  );
}

/** Gives the tickets back, unless they are paid or may still be, and ends the purchase. */
export async function giveUpPurchase() {
  const open = await readTicketOrder();
  const order = open.kind === 'accepted' && open.data?.codigoPedido;
  if (order && !(await mayBePaid(order))) await returnTickets();
  await purchaseClock.stop();
}

/** Once the time is up: to where a new purchase begins. */
export async function leavePurchase() {
  await giveUpPurchase();
  showOnly(routesName.ticketsNavigator.navigatorName);
}
