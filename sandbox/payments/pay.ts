import { chargeCard, faultOf } from '../cards.ts';
import { type Call, Refusal } from '../frame.ts';
import { hindranceOf, paymentOf } from './charges.ts';
import { methodOf } from './methods.ts';
import { makeOrder, numberOf, slipAddress } from './orders.ts';
import type { Method, PaymentOrder } from './records.ts';
import { askedCharges, checkPayment } from './request.ts';
import { myCards, saveCard } from './savedCards.ts';

/** How often a debit card's order has to be read until it shows the bank's decision. */
const LOOKS = 3;

/** The charges that the request names, if all of them can be paid now and in this way. */
function payable(call: Call, meio: Method) {
  const charges = askedCharges(call);
  if (charges.some(({ isCancelled }) => isCancelled)) throw new Refusal(400, 'COD_DADOS_INVALIDOS');
  for (const one of charges) {
    if (paymentOf(call.state, one.id)) throw new Refusal(409, 'COD_PAGAMENTO_CARTAO_ERRO');
    const hindrance = hindranceOf(call, one);
    if (hindrance) throw new Refusal(409, hindrance);
    if (!one.meios.includes(meio)) throw new Refusal(409, `COD_PAGAMENTO_${meio}_NAO_PERMITIDO`);
  }
  return charges;
}

function answerOf(call: Call, order: PaymentOrder) {
  const kind = order.meio === 'BOLETO' ? 'BOLETO' : 'CARTAO';
  const outcome = order.situacao === 'PAGO' ? 'APROVADO' : 'AGUARDANDO_CONFIRMACAO';
  return {
    cod: `COD_PAGAMENTO_${kind}_${outcome}`,
    // As text here, as a number in the lists.
    pedido_id: String(numberOf(order)),
    boleto: order.meio === 'BOLETO' ? { url: slipAddress(call, order) } : null,
    debito: order.bank ? { url: `${call.origin}/banco/${order.token}` } : null,
  };
}

const bySlip = (call: Call) =>
  answerOf(call, makeOrder(call, payable(call, 'BOLETO'), { meio: 'BOLETO', situacao: 'EM_ABERTO' }));

/** The last digits and the kind of the card, unless the bank refuses it. */
function cardOf(call: Call) {
  const { cartao } = call.body;
  const saved = myCards(call).find(({ id }) => String(id) === String(cartao?.id));
  const isRefused = cartao?.id
    ? !saved || !/^(?!000)\d{3}$/.test(cartao.cvv) || saved.ultimos_digitos === '0000'
    : faultOf(cartao, call.now);
  if (isRefused) throw new Refusal(422, 'COD_PAGAMENTO_CARTAO_NEGADO');
  return saved
    ? { digits: saved.ultimos_digitos, meio: saved.tipo }
    : { digits: cartao.numero as string, meio: methodOf(cartao.bandeira) };
}

function byCard(call: Call) {
  const { digits, meio } = cardOf(call);
  return chargeCard(digits, (waits) => {
    const charges = payable(call, meio);
    if (call.body.cartao.gravar_cartao) saveCard(call, meio, call.body.cartao);
    const order = makeOrder(
      call,
      charges,
      meio === 'DEBITO'
        ? { meio, situacao: 'EM_ABERTO', bank: { agreed: false, looks: waits ? 0 : LOOKS } }
        : { meio, situacao: waits ? 'EM_ABERTO' : 'PAGO' },
    );
    return answerOf(call, order);
  });
}

export function pay(call: Call) {
  checkPayment(call);
  return call.body.boleto ? bySlip(call) : byCard(call);
}
