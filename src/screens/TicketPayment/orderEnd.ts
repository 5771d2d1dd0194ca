import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { dismissDialogs, showDialog } from '#/components/dialogs';
import { showWords } from '#/components/payment/askInWords';
import type { Words } from '#/contexts/paymentMethods';
import { purchaseClock } from '#/contexts/purchaseClock';
import {
  isEmptiedHere,
  rereadTicketOrder,
  returnTickets,
  useCategorizedOrder,
  useTicketOrder,
} from '#/contexts/ticketOrder';
import { pixPayments, standingOf, type TicketPayment, ticketPayments } from '#/contexts/ticketPayments';
import { onForeground } from '#/platform/appState';
import { type Code, isSame, type TicketOrder } from '#/services/ticketRecords';
import { on } from '#/utils/events';
import { global } from '#/utils/global';
import { openScreen, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const { navigatorName } = routesName.ticketsNavigator;

const timeIsUp: Words = ['ticketScreens', 'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO_ESGOTADO'];

const gone = {
  title: 'O pedido não está mais aberto',
  messageDescription:
    'Os ingressos que você tinha escolhido não estão mais reservados. Você pode escolher de novo.',
};

const unknown = {
  title: 'Confira o seu pedido',
  messageDescription:
    'Ainda não sabemos se ele foi pago. Antes de comprar de novo, veja como ele está em "Meus pedidos".',
};

const notReturned = {
  title: 'O tempo acabou',
  messageDescription:
    'O tempo para a compra acabou, e nada foi pago. Não conseguimos devolver os ingressos agora: eles voltam para a venda sozinhos.',
};

const oldPix = {
  title: 'O código Pix não vale mais',
  messageDescription:
    'O pedido mudou. Não pague com o código que você gerou antes: gere outro na hora de pagar.',
};

/** The open order that the screens show, until its end is told. */
let shown: Code | undefined;
/** The one whose summary was opened last: the server may go on listing it for a while. */
let bought: Code | undefined;
on('sessionEnded', () => {
  shown = undefined;
  bought = undefined;
});

/** For the summary: nothing more is to be told of its order. */
export async function orderIsBought(order: Code | undefined) {
  bought = order;
  if (isSame(shown, order)) shown = undefined;
  const pix = await pixPayments.open();
  if (pix && isSame(pix.facts.order, order)) await pixPayments.forget(pix);
}

const openSummary = (payment: TicketPayment) => {
  // What was asked meanwhile is over too.
  dismissDialogs();
  openScreen(navigatorName, { screen: 'summaryTicketPayment', params: payment, initial: false });
};

/** Leads to where a new purchase begins, once the end of this one was read. */
async function leave(reading?: Promise<unknown>) {
  await Promise.all([reading, rereadTicketOrder()]);
  await purchaseClock.stop();
  showOnly(navigatorName);
}

async function follow() {
  const order = shown;
  if (!order || ending) return false;
  const { isOpen, payment, mayBePaid } = await standingOf(order);
  // Its summary may have been opened meanwhile.
  if (shown !== order || ending || (isOpen !== false && !payment)) return false;
  shown = undefined;
  if (payment) {
    openSummary(payment);
    return true;
  }
  if (!mayBePaid && isEmptiedHere()) return false;
  await leave(showDialog(mayBePaid ? unknown : gone));
  return true;
}

let following: Promise<boolean> | undefined;

/**
 * Asks what became of the order that the screens show. Once it was paid, or is gone, that is told: gives whether it
 * was, and the person has been led on.
 */
export function followOrder() {
  following ??= follow().finally(() => {
    following = undefined;
  });
  return following;
}

/** What became of the payment that nobody has heard of, if there is one. */
async function outcomeOf({ open, settle }: typeof ticketPayments) {
  if (!(await open())) return;
  const outcome = await settle();
  return outcome.step === 'paid' ? outcome.paid : outcome.step;
}

/**
 * Whether an order was paid while nobody listened, or may be paid at this moment. Then no ticket is sold or given back,
 * and the person is told so.
 */
export async function isBeingPaid() {
  const byCard = await outcomeOf(ticketPayments);
  if (byCard === 'unknown') {
    await showDialog({
      title: 'Ainda não sabemos se o pagamento foi feito',
      messageDescription: 'O pedido fica como está até sabermos. Espere um minuto e tente de novo.',
    });
    return true;
  }
  const paid = typeof byCard === 'object' ? byCard : await outcomeOf(pixPayments);
  if (typeof paid !== 'object') return false;
  openSummary(paid);
  return true;
}

/** Whoever has changed an order may still have its Pix code, and pay that in the bank's app. */
export async function tellOldPix() {
  const outcome = await outcomeOf(pixPayments);
  if (typeof outcome === 'object') openSummary(outcome);
  if (outcome === 'refused') await showDialog(oldPix);
}

/** Follows the open order while the screen is in front: it may be paid in another app, or on another phone. */
export function useFollowedOrder() {
  const inFront = useIsFocused();
  const order = useTicketOrder();
  const payable = useCategorizedOrder();
  // Whichever comes first is on the screen already.
  const { data, dataUpdatedAt } = order.data === undefined ? payable : order;
  // As soon as it is drawn: the app may come back to the front at that very moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer's time stands for all of it
  useLayoutEffect(() => {
    if (inFront && data !== undefined) see(data);
  }, [inFront, dataUpdatedAt]);
  useLayoutEffect(() => (inFront ? onForeground(followOrder) : undefined), [inFront]);
}

function see(order: TicketOrder | null) {
  const open = order?.codigoPedido;
  if (shown && !isSame(shown, open)) followOrder();
  else if (open && !isSame(open, bought)) shown = open;
}

/** Gives the tickets back, unless they are paid or may still be. `held`: nobody has paid them, and they are not back. */
async function giveUpPurchase(): Promise<TicketPayment | 'returned' | 'held' | 'unknown'> {
  const byCard = await outcomeOf(ticketPayments);
  if (byCard === 'unknown' || typeof byCard === 'object') return byCard;
  const { payment, mayBePaid } = await standingOf(shown);
  if (payment) return payment;
  if (mayBePaid === false && (await returnTickets()).returned) return 'returned';
  return (mayBePaid ?? (await pixPayments.open())) ? 'unknown' : 'held';
}

/** Gives back what was left of an earlier purchase, or leads to it where it was paid. */
export async function clearAway() {
  const outcome = await giveUpPurchase();
  await purchaseClock.stop();
  if (typeof outcome === 'object' && !isSame(outcome.order.codigoPedido, bought)) openSummary(outcome);
}

async function end(isRead: boolean) {
  // On a phone that wakes up late, the order's end may be being told already.
  if (await following) return;
  dismissDialogs();
  global.setVisibleGlobalLoading?.(true);
  // Whatever fails below it, the cover goes.
  const outcome = await giveUpPurchase().catch(() => 'unknown' as const);
  global.setVisibleGlobalLoading?.(false);
  shown = undefined;
  if (typeof outcome === 'object') {
    await purchaseClock.stop();
    return openSummary(outcome);
  }
  if (isRead) return leave();
  if (outcome === 'returned') return leave(showWords(timeIsUp));
  await leave(showDialog(outcome === 'held' ? notReturned : unknown));
}

let ending: Promise<void> | undefined;

/**
 * The time for the purchase is up: tells what became of the order, unless the person has read of the end already, and
 * leads to where a new purchase begins.
 */
export function endPurchase(isRead = false) {
  ending ??= end(isRead).finally(() => {
    ending = undefined;
  });
  return ending;
}
