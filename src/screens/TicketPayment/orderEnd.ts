import { showWords, type Words } from '#/contexts/askInWords';
import { showDialog } from '#/contexts/dialogs';
import type { NamesOf } from '#/contexts/useParams';
import { knownOrder, pixOrder } from '#/screens/TicketOrder/knownOrder';
import { standingOf, type TicketPayment } from '#/screens/TicketOrder/orderStanding';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import {
  endTicketOrder,
  heldTicketOrder,
  releaseTickets,
  rereadTicketOrder,
} from '#/screens/TicketOrder/ticketOrder';
import { cardOutcome, ticketPayments } from '#/screens/TicketOrder/ticketPayments';
import { goesOnChoosing, openSummary } from '#/screens/TicketPayment/boughtTickets';
import { type ticketsStack, toEvents } from '#/screens/TicketPayment/ticketsStack';
import { isSame } from '#/services/ticketRecords';
import { covered } from '#/utils/covered';
import { flowInFront, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const navigatorName = routesName.ticketsNavigator;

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

/** One end is looked for and told at a time. Whoever asks meanwhile gets the same answer. */
let telling: Promise<boolean> | undefined;
function once(tell: () => Promise<boolean>) {
  telling ??= tell().finally(() => {
    telling = undefined;
  });
  return telling;
}

/**
 * Called when the order may have ended elsewhere: it is not listed any more, its payment can't begin, or the app comes
 * back to the front (`isBack`), perhaps from the bank's. If it has ended, the person is told how. Returns whether.
 */
export const tellIfEnded = (isBack = false) =>
  once(async () => {
    const order = knownOrder.current;
    if (!order) return false;
    // A new order may be open by the time the server has said what became of this one.
    const wasChanged = knownOrder.isChanged;
    const { isOpen, payment, mayBePaid } = await standingOf(order);
    // Meanwhile another screen may have ended it, such as the summary.
    if (!isSame(order, knownOrder.current)) return false;
    if (payment) return tellPaid(payment, isBack);
    if (isOpen !== false) return false;
    // The person has given the last ticket back, and knows it.
    if (!mayBePaid && (wasChanged || knownOrder.isChanged)) {
      await purchaseClock.forgetOrder();
      if (isScreenEmpty()) toEvents();
      // Then the screen in front starts the clock anew, or stops it.
      rereadTicketOrder();
      return false;
    }
    await endTicketOrder(order);
    await showDialog(mayBePaid === false ? gone : unknown);
    if (isScreenEmpty()) showOnly(navigatorName);
    return true;
  });

/**
 * Called when the time for the purchase is up. Gives the tickets back, says so unless the person has just read it
 * (`isRead`), and leads to the events.
 */
export async function endPurchase(isRead = false) {
  // If the order's end is being told already, that stops the clock.
  await telling;
  if (!purchaseClock.isOver()) return;
  await once(async () => {
    const outcome = await covered(returnIfUnpaid()).catch(() => 'unknown' as const);
    await purchaseClock.stop();
    if (typeof outcome === 'object') return tellPaid(outcome, true);
    if (outcome === 'returned' && !isRead) await showWords(timeIsUp);
    else if (!isRead) await showDialog(outcome === 'held' ? notReturned : unknown);
    showOnly(navigatorName);
    return true;
  });
}

/** Called where a purchase begins: gives back what is left of an earlier one, unless a card may have paid it. */
export async function clearEarlierPurchase() {
  if (!(await ticketPayments.held())) await returnIfUnpaid();
  await purchaseClock.stop();
}

/**
 * Gives the tickets of the order back, unless they are paid or may still be. Returns the payment, or `returned`, or
 * `held`: nobody has paid them, but they could not be given back. `unknown`: they may be paid.
 */
async function returnIfUnpaid(): Promise<TicketPayment | 'returned' | 'held' | 'unknown'> {
  const byCard = await cardOutcome();
  if (byCard) return byCard;
  const order = knownOrder.current;
  const { payment, mayBePaid } = await standingOf(order);
  if (payment) return payment;
  if (mayBePaid === false && (await releaseTickets())) return 'returned';
  // If the server can't say, only an order whose Pix code was shown may be paid.
  return (mayBePaid ?? isSame(await pixOrder.find(), order)) ? 'unknown' : 'held';
}

/**
 * Called when an order turns out to be paid. Opens its summary; but somebody who is choosing other tickets stays there,
 * and is told in a dialog if they may not know of the payment (`needsWord`) or hold new tickets already.
 */
async function tellPaid(payment: TicketPayment, needsWord: boolean) {
  await endTicketOrder(payment.order.codigoPedido, { isBought: true });
  if (isScreenEmpty()) {
    openSummary(payment);
    return true;
  }
  return (needsWord || !!heldTicketOrder()) && !(await goesOnChoosing(payment));
}

/** These show the open order. On any other screen the person may be choosing new tickets. */
const orderScreens: NamesOf<typeof ticketsStack>[] = [
  'selectedTickets',
  'ticketPayment',
  'ticketPaymentForm',
  'waitingPix',
];

/** After an order has ended: whether the screen in front showed it, and has no new order to show. */
function isScreenEmpty() {
  const screen = flowInFront()?.params.state?.routes.at(-1)?.name;
  return !heldTicketOrder() && orderScreens.some((own) => own === screen);
}
