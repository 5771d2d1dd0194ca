import { useFewTickets } from '#/contexts/ticketSettings';
import { purchaseLimit, type TicketSession } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';

/** How many tickets of a session one person may take, and what is said about it on a screen. */
export function useLimit(session: TicketSession, screen: string) {
  const { text } = useScreenText(screen, 'ticketScreens');
  const few = useFewTickets();
  const limit = purchaseLimit(session);
  const { quantidadeMaximaDisponivelSessao: most, quantidadeIngressosRestantes: left } = session;
  const values = { $LIMITE_SESSAO: limit, $INGRESSOS_RESTANTE_SESSAO: limit };
  const isCapped = (most ?? left) < left;
  // Where nobody tells how many there are, nothing can be said.
  const isPlenty = ((most ?? null) === null && left > few) || Number.isNaN(limit);
  return { limit, words: isPlenty ? '' : fill(text(isCapped ? 'texto7' : 'texto8'), values) };
}
