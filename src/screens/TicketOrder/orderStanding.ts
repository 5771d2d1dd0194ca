import { readTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { isUnanswered } from '#/services/call';
import type { TypedCard } from '#/services/payments';
import { TicketService } from '#/services/ticketOffice';
import {
  type Code,
  isSame,
  pixState,
  situationCode,
  type TicketPaymentResult,
} from '#/services/ticketRecords';

/** A payment as the summary shows it. */
export type TicketPayment = {
  order: TicketPaymentResult;
  /** What is shown of the card. Unknown when the server told of the payment later. */
  cartao?: Pick<TypedCard, 'numero' | 'bandeira' | 'nome_portador'>;
  /** A free order has only been confirmed. */
  isPaid: boolean;
};

/** `cod` is the server's code for how it was paid, if it told one. */
const paidOrder = (codigoPedido: Code, cod?: string) => ({ order: { codigoPedido, cod }, isPaid: true });

/** The code that the payment's own answer would have had, made from the list of purchases. */
async function codeOf(order: Code) {
  const answer = await TicketService.getMyTickets({ query: { pagina: 0 } });
  const purchases = answer.kind === 'accepted' ? answer.data.dados : [];
  const found = purchases?.find(({ codigoPedido }) => isSame(codigoPedido, order));
  if (!/Confirmado/.test(found?.statusPedido ?? '')) return;
  return `COD_BILHETERIA_PAGAMENTO_${found?.meioPagamento === 'PIX' ? 'PIX_' : ''}APROVADO`;
}

/** The payment of an order that was bought: only such an order has details. False: it was not. Undefined: nobody could say. */
async function bought(order: Code) {
  const details = await TicketService.getOrderDetails({ path: { order } });
  if (details.kind === 'accepted') {
    const tickets = (details.data.eventoSessao ?? []).flatMap(
      ({ ingressosCategoria = [] }) => ingressosCategoria,
    );
    const isFree = tickets.length > 0 && tickets.every(({ valorIngresso }) => !valorIngresso);
    return isFree ? { order: { codigoPedido: order }, isPaid: false } : paidOrder(order, await codeOf(order));
  }
  return isUnanswered(details) ? undefined : false;
}

/** How the Pix of an order stands, or the order's payment once it is paid. `broken`: the server could not say. */
export async function readPix(order: Code) {
  const answer = await TicketService.getPixSituation({ query: { idPedido: order } });
  if (answer.kind === 'noAnswer') return 'noAnswer';
  if (isUnanswered(answer)) return 'broken';
  const state = pixState(answer.data ?? {});
  return state === 'paid' ? paidOrder(order, situationCode(answer.data)) : state;
}

type Standing = {
  /** Whether it is the open order. Undefined: nobody could say. */
  isOpen?: boolean;
  payment?: TicketPayment;
  /** Whether it is paid, or may still be. Undefined: nobody could say. */
  mayBePaid?: boolean;
};

/** Asks the server how an order stands; without a number, the one that is open now. */
export async function standingOf(order?: Code): Promise<Standing> {
  const answer = await readTicketOrder();
  const open = answer.kind === 'accepted' ? answer.data : undefined;
  const asked = order ?? open?.codigoPedido;
  const isOpen = answer.kind === 'accepted' ? !!open && isSame(open.codigoPedido, asked) : undefined;
  if (asked === undefined) return { isOpen, mayBePaid: false };
  const pix = await readPix(asked);
  if (typeof pix === 'object') return { isOpen, payment: pix, mayBePaid: true };
  const payment = isOpen === false && (await bought(asked));
  if (payment) return { isOpen, payment, mayBePaid: true };
  const isUnread = payment === undefined || pix === 'noAnswer' || pix === 'broken';
  return { isOpen, mayBePaid: pix === 'waiting' || (isUnread ? undefined : false) };
}
