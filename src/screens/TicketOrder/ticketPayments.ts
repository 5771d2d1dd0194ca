import { type PaymentOutcome, payOnce } from '#/screens/Paying/payOnce';
import { pixOrder } from '#/screens/TicketOrder/knownOrder';
import { readPix, standingOf, type TicketPayment } from '#/screens/TicketOrder/orderStanding';
import { readPayableOrder, rereadTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { saysYes } from '#/services/call';
import type { TypedCard } from '#/services/payments';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type TicketOrder } from '#/services/ticketRecords';

const prefix = 'COD_BILHETERIA_PAGAMENTO_';
const REFUSED = 'COD_BILHETERIA_ERRO_PAGAMENTO';

/** What is checked before a card is sent; the first fault is told. The bank checks the rest. */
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

const cardPayments = payOnce<{ order: Code }, TicketPayment>({
  kind: 'tickets',
  judge: (answer) => {
    if (answer.kind === 'accepted') {
      const { cod, situacaoPagamento, codigoPedido } = answer.data.order;
      // An answer without any of these leaves open whether the card was charged.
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

/** Without a code it was not the bank that refused: the payment never arrived, or the server failed. */
const asNotSent = (outcome: PaymentOutcome<TicketPayment>): PaymentOutcome<TicketPayment> =>
  outcome.step === 'refused' && !outcome.cod ? { step: 'notSent' } : outcome;

/** Card payments to the ticket office. */
export const ticketPayments = {
  ...cardPayments,
  settle: async () => asNotSent(await cardPayments.settle()),
};

/** What became of a card payment that got no answer, if there is one. */
export async function cardOutcome(): Promise<TicketPayment | 'unknown' | undefined> {
  const outcome = await ticketPayments.settle();
  if (outcome.step === 'paid') return outcome.paid;
  return (await ticketPayments.open()) ? 'unknown' : undefined;
}

/** The server charges whatever the open order holds at that moment. Two orders with the same contents cost the same. */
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

/** Whether the open order is still what the person sees. If it was changed on another page or is over, the screens read it. */
async function compare(seen: TicketOrder): Promise<'same' | 'gone' | PaymentOutcome<TicketPayment>> {
  const now = await readPayableOrder();
  if (now.kind !== 'accepted') return { step: 'notSent', answer: now };
  if (now.data && contentsOf(now.data) === contentsOf(seen)) return 'same';
  await rereadTicketOrder();
  return now.data ? { step: 'notSent', why: changed } : 'gone';
}

/** Whether the order has a Pix code that can still be paid. If the server can't say, it has one only if it was shown here. */
const hasPix = async (order: Code, state: 'waiting' | 'broken' | 'expired' | 'failed') =>
  state === 'waiting' || (state !== 'expired' && isSame(await pixOrder.find(), order));

/**
 * Pays the open order with a typed card. If its Pix code can still be paid too, `agrees` asks the person first. Returns
 * nothing after a no, and when the order is gone: the screens tell that.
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
  const outcome = asNotSent(
    await cardPayments.pay({ order: codigoPedido }, async () => {
      const answer = await TicketService.doPayment({ body: { cartao } });
      // The server may refuse a card without a code.
      if (answer.kind === 'refused' && answer.status < 500) return { ...answer, cod: answer.cod ?? REFUSED };
      if (answer.kind !== 'accepted') return answer;
      return { ...answer, data: { order: answer.data, cartao: shown, isPaid: true } };
    }),
  );
  // The answer may name another order number.
  if (outcome.step === 'paid') {
    return { ...outcome, paid: { ...outcome.paid, order: { ...outcome.paid.order, codigoPedido } } };
  }
  const isOther = outcome.step === 'refused' && !isCardFault(outcome.cod);
  return isOther && (await compare(order)) === 'gone' ? undefined : outcome;
}
