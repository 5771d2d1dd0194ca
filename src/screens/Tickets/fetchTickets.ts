import { tell } from '#/components/tell';
import type { GivenFile } from '#/platform/giveFile';
import { TicketService } from '#/services/ticketOffice';
import type { TicketPurchase } from '#/services/ticketRecords';
import { pdfName } from '#/utils/pdfName';

/** Gets one PDF of the tickets with these codes, and hands it on. */
export async function fetchTickets(
  order: TicketPurchase,
  codes: (string | undefined)[],
  give: (file: GivenFile) => Promise<void>,
) {
  const answer = await TicketService.getPrintTickets({ query: { idIngressos: codes.join(';') } });
  if (answer.kind === 'accepted') {
    await give({ name: pdfName(order.evento.nome, 'ingresso'), content: answer.data });
  } else {
    await tell(answer, { fallback: { messageDescription: 'Erro ao baixar os ingressos.' } });
  }
}
