import { type PaymentOutcome, payOnce } from '#/screens/Paying/payOnce';
import { pixOrder } from '#/screens/TicketOrder/pixOrder';
import { readPayableOrder, readTicketOrder, rereadTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { isUnanswered, saysYes } from '#/services/call';
import type { TypedCard } from '#/services/payments';
import { TicketService } from '#/services/ticketOffice';
import {
  type Code,
  isSame,
  pixState,
  situationCode,
  type TicketOrder,
  type TicketPaymentResult,
} from '#/services/ticketRecords';

/** What the summary of a purchase is opened with. */
export type TicketPayment = {
  order: TicketPaymentResult;
  /** Only what is shown of it; after a payment that was found again, not even that. */
  cartao?: Pick<TypedCard, 'numero' | 'bandeira' | 'nome_portador'>;
  /** A free order has only been confirmed. */
  isPaid: boolean;
};

const prefix = 'COD_BILHETERIA_PAGAMENTO_';
const REFUSED = 'COD_BILHETERIA_ERRO_PAGAMENTO';

/** What can't be right about a card, in the order in which it is told. The bank checks the rest. */
const checks: [code: string, isGood: (card: TypedCard) => boolean][] = [
  ['CARTAO_INVALIDO', ({ bandeira }) => bandeira !== 'UNKNOWN'],
  [
    'VALIDADE_INVALIDA',
    ({ validade: { mes, ano } }) =>
      Number(mes) >= 1 && Number(mes) <= 12 && Number(ano) >= new Date().getFullYear(),
  ],
  ['CVV_INVALIDO', ({ cvv }) => cvv.length > 2],
  ['NOME_INVALIDO', ({ nome_portador }) => nome_portador.length > 2],
];

const isCardFault = (cod: unknown) => checks.some(([code]) => cod === `${prefix}${code}`);

/** An order that is paid. Its code names the means of payment, or none. */
const paidOrder = (codigoPedido: Code, cod?: string) => ({ order: { codigoPedido, cod }, isPaid: true });

/** What the payment's own answer would have said, as far as the list of purchases tells. */
async function codeOf(order: Code) {
  const answer = await TicketService.getMyTickets({ query: { pagina: 0 } });
  const purchases = answer.kind === 'accepted' ? answer.data.dados : [];
  const found = purchases?.find(({ codigoPedido }) => isSame(codigoPedido, order));
  if (!/Confirmado/.test(found?.statusPedido ?? '')) return;
  return `${prefix}${found?.meioPagamento === 'PIX' ? 'PIX_' : ''}APROVADO`;
}

/** An order that has been bought has details. Gives false when there are none, nothing when that was not answered. */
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

/** How the Pix of an order stands; once the order is paid, its payment. `broken`: the server could not say. */
export async function readPix(order: Code) {
  const answer = await TicketService.getPixSituation({ query: { idPedido: order } });
  if (answer.kind === 'noAnswer') return 'noAnswer';
  if (isUnanswered(answer)) return 'broken';
  const state = pixState(answer.data ?? {});
  return state === 'paid' ? paidOrder(order, situationCode(answer.data)) : state;
}

type Standing = {
  /** Whether its tickets are held; nothing when that was not answered. */
  isOpen?: boolean;
  payment?: TicketPayment;
  /** Whether money may be on its way; nothing when nobody could say. */
  mayBePaid?: boolean;
};

/** How an order stands that was open before, or else the one that is open now. */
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

const cardPayments = payOnce<{ order: Code }, TicketPayment>({
  kind: 'tickets',
  judge: (answer) => {
    if (answer.kind === 'accepted') {
      const { cod, situacaoPagamento, codigoPedido } = answer.data.order;
      // One that says nothing of a payment leaves it open.
      return saysYes(answer) && (cod || situacaoPagamento || codigoPedido) ? 'paid' : undefined;
    }
    return answer.kind === 'refused' && isCardFault(answer.cod) ? 'refused' : undefined;
  },
  find: async ({ order }) => {
    const { isOpen, payment, mayBePaid } = await standingOf(order);
    if (payment) return { kind: 'accepted', status: 200, data: payment };
    return isOpen || (isOpen === false && mayBePaid === false) ? 'notPaid' : undefined;
  },
});

/** Without a code nobody has refused the card: the payment never arrived, or the server failed. */
const named = (outcome: PaymentOutcome<TicketPayment>): PaymentOutcome<TicketPayment> =>
  outcome.step === 'refused' && !outcome.cod ? { step: 'notSent' } : outcome;

/** Card payments to the ticket office. */
export const ticketPayments = {
  ...cardPayments,
  settle: async () => named(await cardPayments.settle()),
};

/** What became of the card payment that nobody has heard of, if there is one. */
export async function cardOutcome(): Promise<TicketPayment | 'unknown' | undefined> {
  const outcome = await ticketPayments.settle();
  if (outcome.step === 'paid') return outcome.paid;
  return (await ticketPayments.open()) ? 'unknown' : undefined;
}

/** What the ticket office charges a card for: whatever the open order holds by then. */
const contentsOf = ({ codigoPedido, valorTotalPedido, eventoSessao }: TicketOrder) => {
  const tickets = eventoSessao.flatMap(({ ingressos }) =>
    ingressos.map(({ codigoIngresso }) => codigoIngresso),
  );
  return [codigoPedido, valorTotalPedido, ...tickets.sort()].join();
};

const changed = {
  title: 'O pedido mudou',
  messageDescription: 'Nada foi cobrado. Confira os ingressos e o total antes de pagar.',
};

/**
 * Whether the open order is still as the person sees it; it may have been changed on another page, or be over. Where it
 * is not, the screens read it again.
 */
async function compare(seen: TicketOrder): Promise<'same' | 'gone' | PaymentOutcome<TicketPayment>> {
  const now = await readPayableOrder();
  if (now.kind !== 'accepted') return { step: 'notSent', answer: now };
  if (now.data && contentsOf(now.data) === contentsOf(seen)) return 'same';
  await rereadTicketOrder();
  return now.data ? { step: 'notSent', why: changed } : 'gone';
}

/** Whether somebody may still pay the Pix code of an order. Where the server can't say, whoever never had one has none. */
const hasPix = async (order: Code, state: 'waiting' | 'broken' | 'expired' | 'failed') =>
  state === 'waiting' || (state !== 'expired' && isSame(await pixOrder.find(), order));

/**
 * Pays the open order with a typed card. While its Pix code may be paid too, `agrees` is asked first. Gives nothing
 * after a no, and when the order is gone: the screens tell that.
 */
export async function payTicketByCard(
  order: TicketOrder,
  { gravar_cartao, ...cartao }: TypedCard & { gravar_cartao: boolean },
  agrees: () => Promise<boolean>,
): Promise<PaymentOutcome<TicketPayment> | undefined> {
  const fault = checks.find(([, isGood]) => !isGood(cartao))?.[0];
  if (fault) return { step: 'refused', cod: `${prefix}${fault}` };
  const { codigoPedido } = order;
  const pix = await readPix(codigoPedido);
  if (typeof pix === 'object') return { step: 'paid', paid: pix };
  if (pix === 'noAnswer') return { step: 'notSent' };
  if ((await hasPix(codigoPedido, pix)) && !(await agrees())) return;
  const standing = await compare(order);
  if (standing !== 'same') return standing === 'gone' ? undefined : standing;

  const { numero, bandeira, nome_portador } = cartao;
  const shown = { numero: numero.slice(-4), bandeira, nome_portador };
  const outcome = named(
    await cardPayments.pay({ order: codigoPedido }, async () => {
      const answer = await TicketService.doPayment({ body: { cartao } });
      // A refusal without a code is one of the card as well, if the order is still there.
      if (answer.kind === 'refused' && answer.status < 500) return { ...answer, cod: answer.cod ?? REFUSED };
      if (answer.kind !== 'accepted') return answer;
      return { ...answer, data: { order: answer.data, cartao: shown, isPaid: true } };
    }),
  );
  // The answer may name another number.
  if (outcome.step === 'paid') {
    return { ...outcome, paid: { ...outcome.paid, order: { ...outcome.paid.order, codigoPedido } } };
  }
  const isOther = outcome.step === 'refused' && !isCardFault(outcome.cod);
  return isOther && (await compare(order)) === 'gone' ? undefined : outcome;
}
