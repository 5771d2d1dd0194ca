/*
 * Lets the user tick tickets of one purchase and hands the ticked ones to the share function. The
 * ticked codes live in one list for the whole purchase, which AllTickets and the picker of each
 * session all read and replace. The button in the foot passes that list to fetchTickets together
 * with shareFile, which decides that the result is shared and not saved.
 */
import { useState } from 'react';
import { RichText } from '#/components/RichText';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { shareFile } from '#/platform/giveFile';
import { fetchTickets } from '#/screens/Tickets/fetchTickets';
import { PurchaseScreen } from '#/screens/Tickets/PurchaseScreen';
import { purchaseStack } from '#/screens/Tickets/purchaseStack';
import type { Purchase } from '#/screens/Tickets/purchases';
import { SessionHead } from '#/screens/Tickets/SessionHead';
import { AllTickets, TicketPicker } from '#/screens/Tickets/TicketPicker';
import { tellNoneChosen } from '#/screens/Tickets/tellNoneChosen';
import { ticketsOf } from '#/screens/Tickets/ticketsOf';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';

/** Some of a purchase's tickets, as one PDF for other apps. */
export default function DownloadTickets() {
  const { order } = purchaseStack.useParams('DownloadTicketsScreen');
  const { title, text, button } = useScreenText(
    'TELA_BILHETERIA_MEUS_INGRESSOS_BAIXAR_INGRESSO',
    'ticketScreens',
  );
  // One list across sessions: ticks made under one session stay when another session's picker
  // changes.
  const [chosen, setChosen] = useState<string[]>([]);

  // tellNoneChosen goes first. Only when it gives null or undefined does `??` go on to
  // fetchTickets; any other result ends the press there.
  const share = (purchase: Purchase) =>
    tellNoneChosen(purchase, chosen, 'BAIXAR_SELECIONAR_INGRESSOS') ??
    fetchTickets(purchase, chosen, shareFile);
  return (
    <PurchaseScreen
      order={order}
      title={title}
      foot={(purchase) => <TolvButton title={button('baixar').trim()} onPress={() => share(purchase)} />}
    >
      {(purchase) => (
        <>
          <RichText>{fill(text('texto1'), { $NUMERO_PEDIDO: order })}</RichText>
          <AllTickets
            label="Todos os ingressos"
            tickets={ticketsOf(purchase).map(({ ticket }) => ticket)}
            chosen={chosen}
            onChange={setChosen}
          />
          {purchase.itensPedido.map((session, i) => (
            <Section key={i}>
              <SessionHead session={session} />
              <TicketPicker tickets={session.ingressos} chosen={chosen} onChange={setChosen} />
            </Section>
          ))}
        </>
      )}
    </PurchaseScreen>
  );
}
