/*
 * Tells how many tickets of a session may be taken, choosing its wording by whether the session's
 * maximum or the number left is smaller.
 */
import { IconLine } from '#/components/IconLine';
import { useFewTickets } from '#/screens/TicketOrder/ticketSettings';
import { purchaseLimit, type TicketSession } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';

type Props = {
  session: TicketSession;
  /** The code of the screen's texts. */
  screen: string;
};

/** How many tickets of a session one person may take. */
export function LimitLine({ session, screen }: Props) {
  const { text } = useScreenText(screen, 'ticketScreens');
  const few = useFewTickets();
  const limit = purchaseLimit(session);
  const {
    quantidadeMaximaDisponivelSessao: most,
    quantidadeIngressosRestantes: left = Number.POSITIVE_INFINITY,
  } = session;
  // A maximum of 4 with 10 left takes `texto7`; with 4 left, or no maximum, it is `texto8`.
  const words = text(most !== undefined && most < left ? 'texto7' : 'texto8');
  // Without a maximum, the line appears only when few tickets are left; an unknown number left
  // counts as endless.
  if (!words || (most === undefined && left > few)) return null;
  return (
    <IconLine icon="circle-alert">
      {fill(words, { $LIMITE_SESSAO: limit, $INGRESSOS_RESTANTE_SESSAO: limit })}
    </IconLine>
  );
}
