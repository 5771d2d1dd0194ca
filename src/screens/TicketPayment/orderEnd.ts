import type { Words } from '#/contexts/askInWords';
import { showWords } from '#/contexts/askInWords';
import { showDialog } from '#/contexts/dialogs';
import type { NamesOf } from '#/contexts/useParams';
import { pixOrder } from '#/screens/TicketOrder/pixOrder';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import {
  endTicketOrder,
  heldTicketOrder,
  isEmptiedHere,
  returnTickets,
} from '#/screens/TicketOrder/ticketOrder';
import {
  cardOutcome,
  standingOf,
  type TicketPayment,
  ticketPayments,
} from '#/screens/TicketOrder/ticketPayments';
import { goesOnBeside, openSummary } from '#/screens/TicketPayment/boughtTickets';
import { type ticketsStack, toEvents } from '#/screens/TicketPayment/ticketsStack';
import { isSame } from '#/services/ticketRecords';
import { setVisibleGlobalLoading } from '#/utils/covered';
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

/** The end that is being looked for, or told: one at a time. */
let telling: Promise<boolean> | undefined;
function once(tell: () => Promise<boolean>) {
  telling ??= tell().finally(() => {
    telling = undefined;
  });
  return telling;
}

/**
 * When the order may have ended elsewhere: it is listed no more, its payment can't begin, or the app comes back to the
 * front (`isBack`), perhaps from the bank's. Gives whether its end was told.
 */
export const followOrder = (isBack = false) =>
  once(async () => {
    const order = purchaseClock.order();
    if (!order) return false;
    const { isOpen, payment, mayBePaid } = await standingOf(order);
    // Its summary may have been opened meanwhile.
    if (!isSame(order, purchaseClock.order())) return false;
    if (payment) return tellPaid(payment, isBack);
    if (isOpen !== false) return false;
    if (!mayBePaid && isEmptiedHere()) {
      await purchaseClock.forgetOrder();
      if (isLeftBehind()) toEvents();
      return false;
    }
    await endTicketOrder(order);
    await showDialog(mayBePaid === false ? gone : unknown);
    if (isLeftBehind()) showOnly(navigatorName);
    return true;
  });

/**
 * When the time for the purchase is up: gives the tickets back and says so, unless the person has read of the end already
 * (`isRead`), and leads to where a new purchase begins.
 */
export async function endPurchase(isRead = false) {
  // On a phone that wakes up late, the order's end may be being told already: then its time has stopped.
  await telling;
  if (!purchaseClock.isOver()) return;
  await once(async () => {
    setVisibleGlobalLoading(true);
    // Whatever fails below it, the cover goes.
    const outcome = await giveUpPurchase().catch(() => 'unknown' as const);
    setVisibleGlobalLoading(false);
    await purchaseClock.stop();
    if (typeof outcome === 'object') return tellPaid(outcome, true);
    if (outcome === 'returned' && !isRead) await showWords(timeIsUp);
    else if (!isRead) await showDialog(outcome === 'held' ? notReturned : unknown);
    showOnly(navigatorName);
    return true;
  });
}

/** When somebody comes to where a purchase begins: gives back what an earlier one has left, unless a card may have paid it. */
export async function clearAway() {
  if (!(await ticketPayments.held())) await giveUpPurchase();
  await purchaseClock.stop();
}

/** Gives the tickets back, unless they are paid or may still be. `held`: nobody has paid them, and they are not back. */
async function giveUpPurchase(): Promise<TicketPayment | 'returned' | 'held' | 'unknown'> {
  const byCard = await cardOutcome();
  if (byCard) return byCard;
  const order = purchaseClock.order();
  const { payment, mayBePaid } = await standingOf(order);
  if (payment) return payment;
  if (mayBePaid === false && (await returnTickets())) return 'returned';
  return (mayBePaid ?? isSame(await pixOrder.find(), order)) ? 'unknown' : 'held';
}

/**
 * When an order turns out to be paid: leads to it. Whoever is choosing other tickets has paid on purpose and goes on;
 * they read of it where that `needsWord`, or they have taken more meanwhile.
 */
async function tellPaid(payment: TicketPayment, needsWord: boolean) {
  await endTicketOrder(payment.order.codigoPedido, { isBought: true });
  if (isLeftBehind()) {
    openSummary(payment);
    return true;
  }
  return (needsWord || !!heldTicketOrder()) && !(await goesOnBeside(payment));
}

/** The screens of an open order. Whoever stands elsewhere may be choosing other tickets. */
const ownScreens: NamesOf<typeof ticketsStack>[] = [
  'selectedTickets',
  'ticketPayment',
  'ticketPaymentForm',
  'waitingPix',
];

/** After the end of an order: whether its screen is still in front, and has no other one to show. */
function isLeftBehind() {
  const screen = flowInFront()?.params.state.routes.at(-1)?.name;
  return !heldTicketOrder() && ownScreens.some((own) => own === screen);
}
