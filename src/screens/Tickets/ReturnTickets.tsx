/*
 * Returns ticked tickets of a purchase, session by session. A press on the button first checks
 * that something is ticked, then asks for consent, then sends the requests under the cover and
 * reads the purchases again. Each outcome is told in its own dialog before the screen closes. One
 * list of ticked codes serves all sessions and is split up again when the requests are made.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RichText } from '#/components/RichText';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Section } from '#/components/Section';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { askInWords } from '#/contexts/askInWords';
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { useCover } from '#/screens/TicketOrder/useCover';
import { PurchaseScreen } from '#/screens/Tickets/PurchaseScreen';
import { purchaseStack } from '#/screens/Tickets/purchaseStack';
import { type Purchase, purchaseList } from '#/screens/Tickets/purchases';
import { lastDayOf, outcomeInWords, refundTickets } from '#/screens/Tickets/returns';
import { SessionHead } from '#/screens/Tickets/SessionHead';
import { sessionTime } from '#/screens/Tickets/sessionTime';
import { AllTickets, TicketPicker, validCodes } from '#/screens/Tickets/TicketPicker';
import { tellNoneChosen } from '#/screens/Tickets/tellNoneChosen';
import { isExpired } from '#/services/call';
import { reread } from '#/services/query';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { theme } from '#/utils/theme';

const TEXT = 'TELA_BILHETERIA_MEUS_INGRESSOS_DEVOLUCAO_ORIENTACAO_MOBILE';

/** Gives tickets of a purchase back. */
export default function ReturnTickets() {
  const navigation = purchaseStack.useNavigation();
  const { order } = purchaseStack.useParams('ReturnOfTicketsScreen');
  const { title, text, button } = useScreenText(TEXT, 'ticketScreens');
  const [chosen, setChosen] = useState<string[]>([]);
  const [busy, cover] = useCover();

  /** Each session has a request, a deadline and an outcome of its own. */
  const refund = async ({ itensPedido }: Purchase) => {
    // Filled in the purchase's order. The requests run one after another, as each is awaited in
    // the loop. With a, b and c ticked, where a and b belong to the first session and c to the
    // second, there are two requests: [a, b] and [c]. A session with nothing ticked sends none and
    // has no outcome.
    const outcomes = [];
    for (const session of itensPedido) {
      const codes = validCodes(session.ingressos).filter((code) => chosen.includes(code));
      if (codes.length) outcomes.push({ session, outcome: await refundTickets(order, session, codes) });
    }
    // Awaited before the outcomes go back, so the list has been asked for again by the time the
    // dialogs open.
    await reread(purchaseList);
    return outcomes;
  };
  const giveBack = async (purchase: Purchase) => {
    const told = tellNoneChosen(purchase, chosen, 'DEVOLUCAO_SELECIONAR_INGRESSO');
    if (told) return told;
    // Anything but a yes ends here, before a request is sent, and the ticks stay as they are.
    if (!(await askInWords(['ticketScreens', 'TELA_BILHETERIA_MEUS_INGRESSOS_DEVOLUCAO_CONFIRMACAO'])))
      return;

    const outcomes = (await cover(refund(purchase))) ?? [];
    // An outcome need not be an object, so the type is tested before isExpired sees it.
    const expired = outcomes
      .map(({ outcome }) => outcome)
      .find((one) => typeof one === 'object' && isExpired(one));
    // Nothing was done. What is ticked stays, and can be sent after a new log-in.
    if (typeof expired === 'object') return tell(expired);
    for (const { session, outcome } of outcomes) {
      // The session's time heads the dialog only when there are several outcomes to tell apart.
      const messageTitle = outcomes.length > 1 ? sessionTime(session.dataHora) : undefined;
      // The dialogs come one by one, since each is awaited. messageTitle stands after the spread
      // and so replaces any title from outcomeInWords, even when it is undefined.
      await showDialog({ ...(await outcomeInWords(outcome)), messageTitle });
    }
    navigation.goBack();
  };

  return (
    <PurchaseScreen
      order={order}
      title={title}
      busy={busy}
      foot={(purchase) => <TolvButton title={button('devolver').trim()} onPress={() => giveBack(purchase)} />}
    >
      {(purchase) => (
        <>
          <Rules />
          <TolvText style={theme.text.strong}>
            {text('texto6') || 'Selecione os ingressos que pretende devolver:'}
          </TolvText>
          {purchase.itensPedido.map((session, i) => {
            // Without a last day the sentence with the deadline is left out, as it is when no
            // ticket is left to return.
            const day = lastDayOf(session);
            // Cancelled tickets are not offered again. If that leaves none of a session's tickets,
            // the screen says so; a session that had no tickets to begin with gets no such line.
            const tickets = session.ingressos.filter(({ status }) => status !== 'CANCELADO');
            // Both pickers see this session's tickets but the ticks of all sessions. What they
            // hand to setChosen becomes the whole list, so it has to keep the codes of the other
            // sessions.
            return (
              <Section key={i}>
                <SessionHead session={session} />
                {day && tickets.length > 0 && (
                  <RichText>
                    {fill(text('texto1'), { $DATA_FIM_DEVOLUCAO: dateUtils.getDate(day, 'dd/MM/yyyy') })}
                  </RichText>
                )}
                {!tickets.length && session.ingressos.length > 0 && <TolvText>Já devolvidos.</TolvText>}
                <AllTickets label={text('texto7')} tickets={tickets} chosen={chosen} onChange={setChosen} />
                <TicketPicker tickets={tickets} chosen={chosen} onChange={setChosen} />
              </Section>
            );
          })}
        </>
      )}
    </PurchaseScreen>
  );
}

/** Until when tickets can be given back, and how the money is returned; one text is open at a time. */
function Rules() {
  const { text } = useScreenText(TEXT, 'ticketScreens');
  // The key of the open heading, such as 'texto2', whose body is 'texto3'. Pressing the open
  // heading sets it to undefined and closes it; pressing the other one moves it there.
  const [open, setOpen] = useState<string>();
  return (
    <Rows>
      {[['texto2', 'texto3'] as const, ['texto4', 'texto5'] as const].map(([heading, body]) => (
        <View key={heading}>
          <Row
            text={text(heading)}
            expanded={open === heading}
            onPress={() => setOpen(open === heading ? undefined : heading)}
          />
          {open === heading && (
            <View style={styles.body}>
              <RichText>{text(body)}</RichText>
            </View>
          )}
        </View>
      ))}
    </Rows>
  );
}

const styles = StyleSheet.create({ body: { paddingBottom: theme.space.m } });
