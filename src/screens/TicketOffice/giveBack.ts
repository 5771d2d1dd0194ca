import { showDialog } from '#/contexts/dialogs';
import { toast } from '#/platform/toast';
import { releaseSeat } from '#/screens/TicketOffice/changeOrder';
import { hasCategory } from '#/screens/TicketOffice/seats/seats';
import { heldTicketOrder, refreshTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { seatName } from '#/screens/Tickets/seatName';
import { TicketService } from '#/services/ticketOffice';
import type { Code, OrderSession } from '#/services/ticketRecords';

/** After what may have been the last ticket of the order: without any, its place in the queue is of no use. */
export async function leaveQueueIfEmpty(session: Code) {
  if (heldTicketOrder() === null) await TicketService.exitQueueApi({ path: { session } });
}

/** Gives a seat of the cart back, or tells that it is still there. Gives whether that worked. */
export async function giveSeatBack(session: Code, seat: string | undefined) {
  const refusal = await releaseSeat(session, seat);
  if (refusal) toast('Não foi possível remover o assento, tente novamente mais tarde.');
  else await refreshTicketOrder().then(() => leaveQueueIfEmpty(session));
  return !refusal;
}

/** The seats that can't be paid, because nobody has chosen their type. */
export const untypedSeats = (sessions: OrderSession[]) =>
  sessions.flatMap(({ codigoSessao = '', ingressos }) =>
    ingressos.filter((ticket) => !hasCategory(ticket)).map((ticket) => ({ ...ticket, codigoSessao })),
  );
type Untyped = ReturnType<typeof untypedSeats>;

/** Asks somebody who wants to pay whether to go on without them. */
export async function goesOnWithout(seats: Untyped) {
  const answer = await showDialog({
    title: 'Falta escolher o tipo do ingresso',
    messageDescription: [...seats.map(seatName), 'Quer devolver e continuar?'].join('\n'),
    actionButtonText: 'Devolver e continuar',
    closeButton: 'Voltar',
  });
  return answer === 'action';
}

/** Gives them all back. Gives whether that worked. */
export async function giveUntypedBack(seats: Untyped) {
  for (const { codigoSessao, codigoCadeiraSvg } of seats) {
    if (!(await giveSeatBack(codigoSessao, codigoCadeiraSvg))) return false;
  }
  return true;
}
