import { against, changeOnce } from '#/contexts/changeOnce';
import { showDialog } from '#/contexts/dialogs';
import { knownOrder, pixOrder } from '#/screens/TicketOrder/knownOrder';
import { readPix } from '#/screens/TicketOrder/orderStanding';
import {
  endTicketOrder,
  readTicketOrder,
  rereadChangedOrder,
  ticketsFor,
} from '#/screens/TicketOrder/ticketOrder';
import { cardOutcome } from '#/screens/TicketOrder/ticketPayments';
import { goesOnChoosing } from '#/screens/TicketPayment/boughtTickets';
import { type Answer, isUnanswered, readAs } from '#/services/call';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type TicketOrder } from '#/services/ticketRecords';

type Change = {
  /** What is changed, and into what. */
  of: string;
  to: unknown;
  /** Whether the order shows the change. For a change that `adds`: the numbers of the tickets that it has added. */
  isMade: (order: TicketOrder | null) => boolean | unknown[];
  /** The first tickets of a session: the order had none of it before. */
  adds?: true;
  send: () => Promise<Answer>;
};

/** The person has been told already: `tell` says nothing more for this one. */
const told: Answer = { kind: 'noAnswer', reason: 'cancelled' };

const earlierChoice = {
  title: 'Confira os ingressos',
  messageDescription:
    'O pedido já tem ingressos desta sessão, de uma escolha anterior que estava sem resposta. Veja a quantidade antes de continuar.',
};

const isPaying = {
  title: 'Ainda não sabemos se o pagamento foi feito',
  messageDescription: 'O pedido fica como está até sabermos. Espere um minuto e tente de novo.',
};

const oldPix = {
  title: 'O código Pix não vale mais',
  messageDescription:
    'O pedido mudou. Não pague com o código que você gerou antes: gere outro na hora de pagar.',
};

/**
 * Called before each change: while nobody knows whether a card has paid the order, it must stay as it is, and the person
 * is told so. If the card has paid, they are asked whether they want to buy more.
 */
async function isBeingPaid() {
  const byCard = await cardOutcome();
  if (typeof byCard === 'object') {
    await endTicketOrder(byCard.order.codigoPedido, { isBought: true });
    return !(await goesOnChoosing(byCard));
  }
  if (byCard) await showDialog(isPaying);
  return !!byCard;
}

/** Called after each change: it makes the order's Pix code void, and the person may still have it in the bank's app. */
async function tellOldPix() {
  const order = await pixOrder.find();
  if (!order || !isSame(order, knownOrder.current) || (await readPix(order)) !== 'expired') return;
  await pixOrder.keep();
  await showDialog(oldPix);
}

/** Changes the tickets of the open order. Returns nothing once that is done, else the answer that says why not. */
export async function changeOrder({ of, to, isMade, adds, send }: Change): Promise<Answer | undefined> {
  if (await isBeingPaid()) return told;
  const outcome = await changeOnce({
    kind: `tickets ${of}`,
    wish: to,
    send,
    adds: adds && { before: [] },
    look: () => readAs(readTicketOrder(), isMade),
    reread: rereadChangedOrder,
  });
  tellOldPix();
  if (!adds || outcome.step !== 'held') return against(outcome);
  await rereadChangedOrder();
  await showDialog(earlierChoice);
  return told;
}

/** Gives a seat back that the open order holds. */
export const releaseSeat = (session: Code, seat: string | undefined) =>
  changeOrder({
    of: `seat ${session} ${seat}`,
    to: 'free',
    isMade: (order) => ticketsFor(order, session).every(({ codigoCadeiraSvg }) => codigoCadeiraSvg !== seat),
    send: () => TicketService.doRemoveNumberedTickets({ path: { session, seat } }),
  });

/** Confirms an open order that costs nothing. Only a confirmed order has details, so they show whether it was done. */
export const confirmFreeOrder = async (order: Code) =>
  against(
    await changeOnce({
      kind: `free order ${order}`,
      wish: order,
      send: () => TicketService.doStartFreeOrderConfirm({ body: {} }),
      look: async () => {
        const details = await TicketService.getOrderDetails({ path: { order } });
        const isThere = details.kind === 'accepted';
        return isThere || !isUnanswered(details) ? { kind: 'accepted', status: 200, data: isThere } : details;
      },
    }),
  );
