/*
 * Asks the server for one PDF with all the given codes, names it and passes it to `give`; a failed
 * answer is told to the person instead.
 */
import { tell } from '#/contexts/tell';
import type { GivenFile } from '#/platform/giveFile';
import { pdfName } from '#/screens/Tickets/pdfName';
import { ticketsOf } from '#/screens/Tickets/ticketsOf';
import { TicketService } from '#/services/ticketOffice';
import type { TicketPurchase } from '#/services/ticketRecords';

/** Gets one PDF of the tickets with these codes, and hands it on. */
export async function fetchTickets(
  order: TicketPurchase,
  codes: (string | undefined)[],
  give: (file: GivenFile) => Promise<void>,
) {
  const answer = await TicketService.getPrintTickets({ query: { idIngressos: codes.join(';') } });
  if (answer.kind === 'accepted') {
    // The first matching ticket of the order names the file, even if the codes belong to several
    // events.
    const first = ticketsOf(order).find(({ ticket }) => codes.includes(ticket.qrCodeIngresso));
    await give({ name: pdfName(first?.session.evento?.nome, 'ingresso'), content: answer.data });
  } else {
    await tell(answer, { fallback: { messageDescription: 'Erro ao baixar os ingressos.' } });
  }
}
