import { readTicketOrder } from '#/contexts/ticketOrder';
import { type Answer, mayBeDone } from '#/services/call';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type OrderTicket, type TicketOrder } from '#/services/ticketRecords';

/** Something was sent that got no answer, and nobody could say since whether it was done. */
let isOpen = false;

/**
 * Sends a change of the order once. One that got no answer may have been made, and one that was refused may be the
 * second half of a request that the phone has repeated: `isMade` asks the server, and gives its answer where that
 * leaves it open. Until the server has said so, nothing else is sent. Gives the answer that speaks against the change,
 * or nothing once it is made.
 */
async function sendOnce(isMade: () => Promise<boolean | Answer>, send: () => Promise<Answer>) {
  const look = async () => {
    const made = await isMade();
    isOpen = typeof made !== 'boolean';
    return made;
  };
  if (isOpen) {
    const made = await look();
    if (typeof made !== 'boolean') return made;
    if (made) return;
  }
  const answer = await send();
  if (answer.kind === 'accepted' || (await look()) === true) return;
  return answer;
}

/** Changes the tickets of the open order; `isMade` looks for the change in it. */
export const changeOrder = (isMade: (order: TicketOrder | null) => boolean, send: () => Promise<Answer>) =>
  sendOnce(async () => {
    const order = await readTicketOrder();
    return order.kind === 'accepted' ? isMade(order.data) : order;
  }, send);

/** Confirms the open order, which costs nothing. Once it is confirmed, it has details. */
export const confirmFreeOrder = (order: Code) =>
  sendOnce(
    async () => {
      const details = await TicketService.getOrderDetails({ path: { order } });
      return mayBeDone(details) ? details : details.kind === 'accepted';
    },
    () => TicketService.doStartFreeOrderConfirm({ body: {} }),
  );

/** The tickets that an order holds for a session. */
export const ticketsFor = (order: TicketOrder | null | undefined, session: Code | undefined): OrderTicket[] =>
  order?.eventoSessao?.find(({ codigoSessao }) => isSame(codigoSessao, session))?.ingressos ?? [];
