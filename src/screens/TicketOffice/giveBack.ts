import { showDialog } from '#/contexts/dialogs';
import { toast } from '#/platform/toast';
import { releaseSeat } from '#/screens/TicketOffice/changeOrder';
import { hasCategory } from '#/screens/TicketOffice/seats/seats';
import { heldTicketOrder, rereadChangedOrder } from '#/screens/TicketOrder/ticketOrder';
import { seatName } from '#/screens/Tickets/seatName';
import { TicketService } from '#/services/ticketOffice';
import type { Code, OrderSession } from '#/services/ticketRecords';

/** After a ticket was given back: an empty order needs no place in the session's queue. */
export async function leaveQueueIfEmpty(session: Code) {
  if (heldTicketOrder() === null) await TicketService.exitQueueApi({ path: { session } });
}

/** Gives a seat of the cart back, or says that it could not. Returns whether that worked. */
export async function giveSeatBack(session: Code, seat: string | undefined) {
  const refusal = await releaseSeat(session, seat);
  if (refusal) toast('Não foi possível remover o assento, tente novamente mais tarde.');
  else await rereadChangedOrder().then(() => leaveQueueIfEmpty(session));
  return !refusal;
}

/** The seats that can't be paid, because the person has not chosen their price category. */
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

/** Returns whether that worked for all. */
export async function giveUntypedBack(seats: Untyped) {
  for (const { codigoSessao, codigoCadeiraSvg } of seats) {
    if (!(await giveSeatBack(codigoSessao, codigoCadeiraSvg))) return false;
  }
  return true;
}
