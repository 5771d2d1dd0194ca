import { showWords } from '#/contexts/askInWords';
import { showDialog } from '#/contexts/dialogs';
import type { Purchase } from '#/screens/Tickets/purchases';
import { validCodes } from '#/screens/Tickets/TicketPicker';
import { ticketsOf } from '#/screens/Tickets/ticketsOf';

const say = (cod: string) => showWords(['ticketMessages', `COD_BILHETERIA_${cod}`]);

/** If no ticket is ticked: asks for one, with the text `missing`, or says why there is none to tick. */
export function tellNoneChosen(purchase: Purchase, chosen: string[], missing: string) {
  const tickets = ticketsOf(purchase).map(({ ticket }) => ticket);
  if (tickets.every(({ status }) => status === 'CANCELADO'))
    return say('DEVOLUCAO_TODOS_INGRESSOS_ESTAO_DEVOLVIDOS');
  const codes = validCodes(tickets);
  if (!codes.length)
    return showDialog({
      title: 'Atenção',
      messageDescription: 'O pagamento destes ingressos ainda não foi confirmado.',
    });
  if (!codes.some((code) => chosen.includes(code))) return say(missing);
}
