import { against, changeOnce } from '#/contexts/changeOnce';
import { showDialog } from '#/contexts/dialogs';
import { pixOrder } from '#/screens/TicketOrder/pixOrder';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { endTicketOrder, readTicketOrder, refreshTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { cardOutcome, readPix } from '#/screens/TicketOrder/ticketPayments';
import { goesOnBeside } from '#/screens/TicketPayment/boughtTickets';
import { type Answer, isUnanswered, readAs } from '#/services/call';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type OrderTicket, type TicketOrder } from '#/services/ticketRecords';

type Change = {
  /** What is changed, and into what. */
  of: string;
  to: unknown;
  /** Looks for the change in the order, or for the tickets that it `adds`: before, it held none of the kind. */
  isMade: (order: TicketOrder | null) => boolean | unknown[];
  adds?: true;
  send: () => Promise<Answer>;
};

/** That is told already. */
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
 * Before each change: whether an order is being paid at this moment. Then no ticket is sold or given back, and the person
 * is told so. What a card has paid while nobody listened is told, too, before more is bought.
 */
async function isBeingPaid() {
  const byCard = await cardOutcome();
  if (typeof byCard === 'object') {
    await endTicketOrder(byCard.order.codigoPedido, { isBought: true });
    return !(await goesOnBeside(byCard));
  }
  if (byCard) await showDialog(isPaying);
  return !!byCard;
}

/** After each change: whoever still has the order's Pix code may pay that in the bank's app. */
async function tellOldPix() {
  const order = await pixOrder.find();
  if (!order || !isSame(order, purchaseClock.order()) || (await readPix(order)) !== 'expired') return;
  await pixOrder.keep();
  await showDialog(oldPix);
}

/**
 * Changes the tickets of the open order, unless they are being paid. Gives the answer that speaks against it, or nothing
 * once it is made.
 */
export async function changeOrder({ of, to, isMade, adds, send }: Change): Promise<Answer | undefined> {
  if (await isBeingPaid()) return told;
  const outcome = await changeOnce({
    kind: `tickets ${of}`,
    wish: to,
    send,
    adds: adds && { before: [] },
    look: () => readAs(readTicketOrder(), isMade),
    reread: refreshTicketOrder,
  });
  tellOldPix();
  if (!adds || outcome.step !== 'held') return against(outcome);
  await refreshTicketOrder();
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

/** Confirms the open order, which costs nothing. Once it is confirmed, it has details. */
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

/** The tickets that an order holds for a session. */
export const ticketsFor = (order: TicketOrder | null | undefined, session: Code | undefined): OrderTicket[] =>
  order?.eventoSessao.find(({ codigoSessao }) => isSame(codigoSessao, session))?.ingressos ?? [];
