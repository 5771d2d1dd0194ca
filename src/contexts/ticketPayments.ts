import { type Outcome, payOnce } from '#/contexts/payOnce';
import { readTicketOrder, rereadTicketOrder } from '#/contexts/ticketOrder';
import { type Answer, isUnanswered } from '#/services/call';
import type { PaymentRequest, TypedCard } from '#/services/payments';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, pixState, type TicketPaymentResult } from '#/services/ticketRecords';

/** What the summary of a purchase is opened with. */
export type TicketPayment = {
  order: TicketPaymentResult;
  /** Of a card only what is shown; after a payment that was found again, not even that. */
  paymentInfo?: { cartao: Pick<TypedCard, 'numero' | 'bandeira' | 'nome_portador'> } | { paymentType: 'PIX' };
  /** A free order has only been confirmed. */
  isPaid: boolean;
};

const prefix = 'COD_BILHETERIA_PAGAMENTO_';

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

const paid = (order: TicketPaymentResult, paymentInfo?: TicketPayment['paymentInfo']) => ({
  kind: 'accepted' as const,
  status: 200,
  data: { order, paymentInfo, isPaid: true },
});

/** What the payment's own answer would have said, as far as the list of purchases tells. */
async function codeOf(order: Code) {
  const answer = await TicketService.getMyTickets({ query: { pagina: 0 } });
  const purchases = answer.kind === 'accepted' ? answer.data.dados : [];
  const found = purchases?.find(({ codigoPedido }) => isSame(codigoPedido, order));
  return /Confirmado/.test(found?.statusPedido ?? '') ? `${prefix}APROVADO` : undefined;
}

/** An order that has been bought has details. */
async function bought(order: Code): Promise<Answer<TicketPayment> | 'notPaid' | undefined> {
  const details = await TicketService.getOrderDetails({ path: { order } });
  if (details.kind === 'accepted') return paid({ codigoPedido: order, cod: await codeOf(order) });
  return isUnanswered(details) ? undefined : 'notPaid';
}

/** How the Pix of an order stands. `broken`: the server could not say. */
export async function readPix(order: Code) {
  const answer = await TicketService.getPixSituation({ query: { idPedido: order } });
  if (answer.kind === 'noAnswer') return 'noAnswer';
  return isUnanswered(answer) ? 'broken' : pixState(answer.data ?? {});
}

const stillOpen = ['waiting', 'noAnswer', 'broken'];

/** An order whose Pix has come. */
export const paidByPix = (order: Code): TicketPayment => ({
  order: { codigoPedido: order, cod: `${prefix}PIX_APROVADO` },
  paymentInfo: { paymentType: 'PIX' },
  isPaid: true,
});

type Standing = {
  /** Whether its tickets are held; nothing when that was not answered. */
  isOpen?: boolean;
  payment?: TicketPayment;
  /** Money may be on its way, or nobody could say. */
  mayBePaid: boolean;
};

/** How an order stands that was open before, or else the one that is open now. */
export async function standingOf(order?: Code): Promise<Standing> {
  const answer = await readTicketOrder();
  const open = answer.kind === 'accepted' && answer.data?.eventoSessao?.length ? answer.data : undefined;
  const asked = order ?? open?.codigoPedido;
  const isOpen = answer.kind === 'accepted' ? !!open && isSame(open.codigoPedido, asked) : undefined;
  if (asked === undefined) return { isOpen, mayBePaid: false };
  const pix = await readPix(asked);
  if (pix === 'paid') return { isOpen, payment: paidByPix(asked), mayBePaid: true };
  const found = isOpen === false ? await bought(asked) : 'notPaid';
  if (found !== 'notPaid' && found?.kind === 'accepted') {
    return { isOpen, payment: found.data, mayBePaid: true };
  }
  return { isOpen, mayBePaid: !found || stillOpen.includes(pix) };
}

const cardPayments = payOnce<{ order: Code }, TicketPayment>({
  kind: 'tickets',
  judge: (answer) => {
    if (answer.kind === 'accepted') {
      const { cod, situacaoPagamento, codigoPedido } = answer.data.order;
      // One that says nothing of a payment leaves it open.
      return cod || situacaoPagamento || codigoPedido ? 'paid' : undefined;
    }
    return answer.kind === 'refused' && isCardFault(answer.cod) ? 'refused' : undefined;
  },
  find: async ({ order }) => {
    const found = await bought(order);
    if (found !== 'notPaid') return found;
    const open = await readTicketOrder();
    if (open.kind !== 'accepted') return;
    // One that is not open any more may have been bought between the two questions.
    return String(open.data?.codigoPedido) === String(order) ? 'notPaid' : bought(order);
  },
});

/** Without a code nobody has refused the card: the payment never arrived, or the server failed. */
const named = (outcome: Outcome<TicketPayment>): Outcome<TicketPayment> =>
  outcome.step === 'refused' && !outcome.cod ? { step: 'notSent' } : outcome;

/** Card payments to the ticket office. */
export const ticketPayments = {
  ...cardPayments,
  settle: async () => named(await cardPayments.settle()),
};

/**
 * Pays the open order with a typed card. While its Pix code can be paid too, `agrees` is asked first; a no gives
 * nothing.
 */
export async function payTicketByCard(
  order: Code,
  card: PaymentRequest['cartao'],
  agrees: () => Promise<boolean>,
): Promise<Outcome<TicketPayment> | undefined> {
  const { gravar_cartao, ...cartao } = card as TypedCard & { gravar_cartao: boolean };
  const fault = checks.find(([, isGood]) => !isGood(cartao))?.[0];
  if (fault) return { step: 'refused', cod: `${prefix}${fault}` };
  const pix = await readPix(order);
  if (pix === 'noAnswer') return { step: 'notSent' };
  if (pix === 'paid') return { step: 'paid', paid: paidByPix(order) };
  if (pix === 'waiting' && !(await agrees())) return;
  const { numero, bandeira, nome_portador } = cartao;
  const outcome = await cardPayments.pay({ order }, async () => {
    const answer = await TicketService.doPayment({ body: { cartao } });
    const shown = { cartao: { numero: numero.slice(-4), bandeira, nome_portador } };
    return answer.kind === 'accepted' ? paid(answer.data, shown) : answer;
  });
  if (outcome.step === 'paid') rereadTicketOrder();
  return named(outcome);
}
