/*
 * Shows the 'texto1' of whichever text the caller names by its code. The help screen opens it for
 * two such texts, so another guide needs a code and not another screen.
 */
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { purchaseStack } from '#/screens/Tickets/purchaseStack';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

/** One of the ticket office's texts, to be read. */
export default function TicketGuide() {
  const { cod } = purchaseStack.useParams('ticketGuide');
  const { title, text } = useScreenText(cod, 'ticketScreens');
  return (
    <Screen title={title}>
      <RichText style={theme.text.large}>{text('texto1')}</RichText>
    </Screen>
  );
}
