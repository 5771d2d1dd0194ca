import { useIsFocused } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { dismissDialogs, showDialog } from '#/components/dialogs';
import { showWords } from '#/components/payment/askInWords';
import type { Words } from '#/contexts/paymentMethods';
import { pixOrder } from '#/contexts/pixOrder';
import { purchaseClock } from '#/contexts/purchaseClock';
import {
  heldTicketOrder,
  isEmptiedHere,
  rereadTicketOrder,
  returnTickets,
  type useTicketOrder,
} from '#/contexts/ticketOrder';
import { readPix, standingOf, type TicketPayment, ticketPayments } from '#/contexts/ticketPayments';
import { onForeground } from '#/platform/appState';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type TicketOrder } from '#/services/ticketRecords';
import { on } from '#/utils/events';
import { global } from '#/utils/global';
import { flowInFront, openScreen, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';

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
  if (isSame(await pixOrder.find(), order)) await pixOrder.keep();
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

/** The screens of an open order. Whoever stands elsewhere may be choosing other tickets. */
const ownScreens = ['selectedTickets', 'ticketPayment', 'ticketPaymentForm', 'waitingPix'];
const isElsewhere = () => !ownScreens.includes(flowInFront()?.params.state.routes.at(-1)?.name ?? '');

async function follow(isBack: boolean) {
  const order = shown;
  if (!order || ending) return false;
  const { isOpen, payment, mayBePaid } = await standingOf(order);
  // Its summary may have been opened meanwhile.
  if (shown !== order || ending || (isOpen !== false && !payment)) return false;
  shown = undefined;
  if (payment) {
    const hasOther = !isSame(heldTicketOrder()?.codigoPedido ?? order, order);
    // Whoever has paid on purpose is not stopped in a choice of other tickets.
    if (isElsewhere() && !isBack) return false;
    if (isElsewhere() || hasOther) return !(await goesOnBeside(payment));
    openSummary(payment);
    return true;
  }
  if (!mayBePaid && isEmptiedHere()) return false;
  const reading = showDialog(mayBePaid === false ? gone : unknown);
  await (isElsewhere() ? reading : leave(reading));
  return true;
}

let following: Promise<boolean> | undefined;

/**
 * Asks what became of the order that the screens show. Once it was paid, or is gone, that is told: gives whether it
 * was, and the person has been led on.
 */
export function followOrder(isBack = false) {
  following ??= follow(isBack).finally(() => {
    following = undefined;
  });
  return following;
}

/** What became of the card payment that nobody has heard of, if there is one. */
async function cardOutcome(): Promise<TicketPayment | 'unknown' | undefined> {
  if (!(await ticketPayments.held())) return;
  const outcome = await ticketPayments.settle();
  if (outcome.step === 'paid') return outcome.paid;
  return (await ticketPayments.open()) ? 'unknown' : undefined;
}

/** For whoever chooses more tickets: says which ones are bought already. Gives whether they go on with their choice. */
async function goesOnBeside(payment: TicketPayment) {
  const { codigoPedido: order } = payment.order;
  await orderIsBought(order);
  const details = await TicketService.getOrderDetails({ path: { order } });
  const events = details.kind === 'accepted' ? (details.data.eventoSessao ?? []) : [];
  const names = events.map(({ nome }) => `\n${StringUtils.capitalizeAllWords(nome)}`);
  const choice = await showDialog({
    title: 'Você já comprou ingressos',
    messageDescription: `O pedido nº ${order} está pago.\n${names.join('')}`,
    actionButtonText: 'Continuar a compra',
    closeButton: 'Ver os ingressos',
  });
  if (choice === 'close') openSummary(payment);
  return choice === 'action';
}

/**
 * Whether an order is being paid at this moment: then no ticket is sold or given back, and the person is told so. What
 * a card has paid while nobody listened is told, too, before more is bought.
 */
export async function isBeingPaid() {
  const byCard = await cardOutcome();
  if (typeof byCard === 'object') return !(await goesOnBeside(byCard));
  if (!byCard) return false;
  await showDialog({
    title: 'Ainda não sabemos se o pagamento foi feito',
    messageDescription: 'O pedido fica como está até sabermos. Espere um minuto e tente de novo.',
  });
  return true;
}

/** Whoever has changed the open order may still have its Pix code, and pay that in the bank's app. */
export async function tellOldPix() {
  const order = await pixOrder.find();
  if (!order || !isSame(order, shown) || (await readPix(order)) !== 'expired') return;
  await pixOrder.keep();
  await showDialog(oldPix);
}

/** Follows the open order while the screen is in front: it may be paid in another app, or on another phone. */
export function useFollowedOrder({ data, dataUpdatedAt }: ReturnType<typeof useTicketOrder>) {
  const inFront = useIsFocused();
  // As soon as it is drawn: the app may come back to the front at that very moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer's time stands for all of it
  useLayoutEffect(() => {
    if (inFront && data !== undefined) see(data);
  }, [inFront, dataUpdatedAt]);
  useLayoutEffect(() => (inFront ? onForeground(() => followOrder(true)) : undefined), [inFront]);
}

function see(order: TicketOrder | null) {
  const open = order?.codigoPedido;
  if (shown && !isSame(shown, open)) followOrder();
  else if (open && !isSame(open, bought)) shown = open;
}

/** Gives the tickets back, unless they are paid or may still be. `held`: nobody has paid them, and they are not back. */
async function giveUpPurchase(): Promise<TicketPayment | 'returned' | 'held' | 'unknown'> {
  const byCard = await cardOutcome();
  if (byCard) return byCard;
  const { payment, mayBePaid } = await standingOf(shown);
  if (payment) return payment;
  if (mayBePaid === false && (await returnTickets())) return 'returned';
  return (mayBePaid ?? (await pixOrder.find())) ? 'unknown' : 'held';
}

/** Gives back what was left of an earlier purchase. What a card may have paid is looked for before more is bought. */
export async function clearAway() {
  if (!(await ticketPayments.held())) await giveUpPurchase();
  await purchaseClock.stop();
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
