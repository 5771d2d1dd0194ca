import { knownOrder } from '#/screens/TicketOrder/knownOrder';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { type Answer, saysYes } from '#/services/call';
import { forget, heldAnswer, question, reread, useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import {
  type Code,
  isSame,
  type OrderTicket,
  returnRequests,
  type TicketOrder,
} from '#/services/ticketRecords';

/** The open order, or null. One without tickets does not count, nor does one that was just bought. */
const activeOrder = question('ticketOrder', async (request): Promise<Answer<TicketOrder | null>> => {
  const answer = await TicketService.getActiveOrder(request);
  if (answer.kind === 'accepted') {
    const eventoSessao = (answer.data.eventoSessao ?? []).filter(({ ingressos }) => ingressos?.length);
    const { bought } = knownOrder;
    const isBought = !!bought && isSame(answer.data.codigoPedido, bought);
    if (isBought || !eventoSessao.length) return { ...answer, data: null };
    knownOrder.isChanged = false;
    return { ...answer, data: { ...answer.data, eventoSessao } };
  }
  const isNone =
    answer.kind === 'refused' &&
    [403, 404].includes(answer.status) &&
    answer.cod !== 'COD_BILHETERIA_ERRO_RECUPERAR_INGRESSOS';
  return isNone ? { kind: 'accepted', status: 200, data: null } : answer;
});

/** Every ticket that is held. */
const whole = { query: { categorizados: false } };
/** As it is paid: without the seats whose price category nobody has chosen yet. */
const payable = { query: { categorizados: true } };

/** The person's open order: `data` is undefined until it was read, and null when there is none. */
export const useTicketOrder = ({ enabled = true } = {}) => useAnswer(activeOrder, whole, { enabled });

export const usePayableOrder = () => useAnswer(activeOrder, payable);

/** The order as it was read last, without asking the server. */
export const heldTicketOrder = () => heldAnswer(activeOrder, whole);

/** Asks the server for the order now. */
export const readTicketOrder = () => activeOrder(whole);

export const readPayableOrder = () => activeOrder(payable);

/** The tickets that an order holds for a session. */
export const ticketsFor = (order: TicketOrder | null | undefined, session: Code | undefined): OrderTicket[] =>
  order?.eventoSessao.find(({ codigoSessao }) => isSame(codigoSessao, session))?.ingressos ?? [];

/** Every screen that shows the order reads it again. */
export const rereadTicketOrder = () => reread(activeOrder);

/** The same after the person has changed the order here. */
export const rereadChangedOrder = () => {
  knownOrder.isChanged = true;
  return rereadTicketOrder();
};

/**
 * When it is known that an order has ended, on whatever screen the person is: its time stops, no screen shows it any
 * more, and the order that is open now is read.
 */
export async function endTicketOrder(order: Code | undefined, { isBought = false } = {}) {
  if (isBought) knownOrder.bought = order;
  if (isSame(order, knownOrder.current)) await purchaseClock.stop();
  const isShown = isSame(heldTicketOrder()?.codigoPedido, order);
  await (isShown ? forget(activeOrder) : rereadTicketOrder());
}

const ATTEMPTS = 3;

/** Gives all tickets of the open order back and leaves the queues of its sessions. Returns whether none is left. */
export async function releaseTickets() {
  const answer = await readTicketOrder();
  if (answer.kind !== 'accepted') return false;
  const requests = answer.data ? returnRequests(answer.data) : [];
  let isDone = true;
  for (const { order, session, tickets } of requests) {
    const path = { order, session };
    const query = { CODE_INGRESSO: tickets };
    let isBack = false;
    for (let attempt = 0; attempt < ATTEMPTS && !isBack; attempt++) {
      isBack = saysYes(await TicketService.deleteReturnTicket({ path, query }));
    }
    isDone &&= isBack;
  }
  await Promise.all(requests.map(({ session }) => TicketService.exitQueueApi({ path: { session } })));
  await rereadChangedOrder();
  if (isDone) return true;
  // A return that got no answer may have been done.
  const now = await readTicketOrder();
  return now.kind === 'accepted' && !now.data;
}
