import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { type Answer, saysYes } from '#/services/call';
import { forget, heldAnswer, question, reread, useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, returnRequests, type TicketOrder } from '#/services/ticketRecords';
import { on } from '#/utils/events';

/** The person has changed the order here since it was last seen open. */
let isChanged = false;

/** The order that was bought last: the server may go on listing it for a while. */
let bought: Code | undefined;
on('sessionEnded', () => {
  bought = undefined;
});

/** The open order, or null where there is none. One without tickets is none, and neither is one that was bought. */
const activeOrder = question('ticketOrder', async (request): Promise<Answer<TicketOrder | null>> => {
  const answer = await TicketService.getActiveOrder(request);
  if (answer.kind === 'accepted') {
    const eventoSessao = (answer.data.eventoSessao ?? []).filter(({ ingressos }) => ingressos?.length);
    const isBought = !!bought && isSame(answer.data.codigoPedido, bought);
    if (isBought || !eventoSessao.length) return { ...answer, data: null };
    isChanged = false;
    return { ...answer, data: { ...answer.data, eventoSessao } };
  }
  const isNone =
    answer.kind === 'refused' &&
    [403, 404].includes(answer.status) &&
    answer.cod !== 'COD_BILHETERIA_ERRO_RECUPERAR_INGRESSOS';
  return isNone ? { kind: 'accepted', status: 200, data: null } : answer;
});

const plain = { query: { categorizados: false } };
const categorized = { query: { categorizados: true } };

/**
 * The person's open order of tickets: `data` is undefined until it was read, null when there is none. After a
 * failure the held order stays beside the `error`: a lost connection gives no tickets back.
 */
export const useTicketOrder = ({ enabled = true } = {}) => useAnswer(activeOrder, plain, { enabled });

/** The same with the price categories, as the cart and the payment show it. */
export const useCategorizedOrder = () => useAnswer(activeOrder, categorized);

/** The order as it was read last. */
export const heldTicketOrder = () => heldAnswer(activeOrder, plain);

/** How the order stands at this moment. */
export const readTicketOrder = () => activeOrder(plain);

/** The same with the price categories. */
export const readPayableOrder = () => activeOrder(categorized);

/** Reads both views of the order again. */
export const rereadTicketOrder = () => reread(activeOrder);

/**
 * When it is known that an order has ended, wherever the person stands: its time stops, no screen shows it any more, and
 * the one that is open now is read.
 */
export async function endTicketOrder(order: Code | undefined, { isBought = false } = {}) {
  if (isBought) bought = order;
  if (isSame(order, purchaseClock.order())) await purchaseClock.stop();
  const isShown = isSame(heldTicketOrder()?.codigoPedido, order);
  await (isShown ? forget(activeOrder) : rereadTicketOrder());
}

/** Reads it again after the person has changed it. */
export const refreshTicketOrder = () => {
  isChanged = true;
  return rereadTicketOrder();
};

/** Whoever has given the last ticket back needs no word about an order that is gone. */
export const isEmptiedHere = () => isChanged;

const ATTEMPTS = 3;

/** Gives all tickets of the open order back and leaves the queues of its sessions. Gives whether none is held any more. */
export async function returnTickets() {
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
  await refreshTicketOrder();
  if (isDone) return true;
  // A return whose answer got lost may have been done all the same: the server knows.
  const now = await readTicketOrder();
  return now.kind === 'accepted' && !now.data;
}
