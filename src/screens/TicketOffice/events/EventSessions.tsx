/*
 * Reads an event with its sessions and leads the person from a touched session into its queue.
 * `Sale` draws the sessions and hands the touched one to `choose`, which corrects its ticket
 * count, enters the queue and acts on the step that comes back: in to the tickets, on to the
 * waiting screen, or a message. The count must be corrected first, because the queue is entered
 * with the corrected session.
 */
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { Row } from '#/components/Row';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import { type EventSale, eventSale } from '#/screens/TicketOffice/events/eventSale';
import { SessionButton } from '#/screens/TicketOffice/events/SessionButton';
import { enterQueue, tellQueueEnd, useLetIn } from '#/screens/TicketOffice/queue';
import { ticketsFor, useTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { useQueueInterval } from '#/screens/TicketOrder/ticketSettings';
import { useCover } from '#/screens/TicketOrder/useCover';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { EventCard } from '#/screens/Tickets/EventCard';
import { useAnswer } from '#/services/query';
import type { TicketEvent, TicketSession } from '#/services/ticketRecords';
import { explainCode } from '#/store/explain';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { StringUtils } from '#/utils/StringUtils';

/** An event and its sessions. A touch on one that is on sale takes a place in its queue. */
export default function EventSessions() {
  const navigation = ticketsStack.useNavigation();
  // The event as the previous screen passed it: its ids ask for the sale, and its name serves as
  // the title until the sale has been read.
  const { event } = ticketsStack.useParams('eventSessions');
  const sale = useAnswer(eventSale, { path: { unit: event.unidade.id, event: event.id } });
  const order = useTicketOrder();
  const seconds = useQueueInterval();
  const letIn = useLetIn();
  const [busy, cover] = useCover();
  useReadOnFocus(sale);

  const choose = async (chosen: TicketEvent, session: TicketSession) => {
    // The server leaves out the tickets that the person holds already, but they count as available to them.
    const { quantidadeIngressosRestantes: left } = session;
    const held = ticketsFor(order.data, session.codSessao).length;
    // With 4 left and 2 held, the person can have 6. An undefined count stays undefined, since
    // adding to it would give NaN.
    const places = { ...session, quantidadeIngressosRestantes: left === undefined ? left : left + held };
    const heard = await cover(enterQueue(chosen, places, seconds));
    // Released at once: there is nothing to wait for, so the queue screen is skipped.
    if (heard?.step === 'released') return letIn();
    if (heard?.step === 'waiting') return navigation.navigate('sessionQueue');
    // Neither released, waiting nor refused: the answer itself is told, with the text for queue
    // errors as the fallback. If `heard` is undefined, nothing is said.
    if (heard?.step !== 'refused')
      return heard && tell(heard.answer, { fallback: await explainCode('COD_BILHETERIA_ERRO_FILA_VIRTUAL') });
    await tellQueueEnd();
    // After a refusal the sale is read again, so that the list shows the sessions as they stand
    // now.
    sale.refetch();
  };
  return (
    <Screen
      title={StringUtils.capitalizeAllWords(sale.data?.event.nome ?? event.nome)}
      top={<PurchaseTime begins />}
      busy={busy}
    >
      <Answered query={sale}>
        {(data) => <Sale {...data} onChoose={(session) => choose(data.event, session)} />}
      </Answered>
    </Screen>
  );
}

function Sale({
  event,
  onSale,
  toCome,
  onChoose,
}: EventSale & { onChoose: (session: TicketSession) => unknown }) {
  const { text } = useScreenText('COD_BILHETERIA_SITUACAO_SESSAO', 'ticketMessages');
  const [hasMore, setHasMore] = useState(false);
  // Must give words in every case, because `SessionButton` takes an empty reason for an open
  // session.
  const stateOf = ({ status }: TicketSession) => text(status) || 'Esgotado.';
  const beginOf = (session: TicketSession) => {
    // A session to come shows the day its sale begins; if no day can be formatted, the words for
    // its status take that place.
    const day = dateUtils.getDateStringFormatted(session.dataInicioVenda, 'dd/MM/yy');
    return day ? `início das vendas online ${day}` : stateOf(session);
  };
  const describe = () => {
    showDialog({
      title: 'Descrição completa',
      messageDescription: event.detalhamento ?? '',
      actionButtonText: 'Fechar',
    });
  };
  return (
    <>
      <EventCard event={event} priced flat />
      <TolvTextButton text="Ler descrição" onPress={describe} />
      <Section title="Sessões a venda">
        {onSale.map((session) => (
          <SessionButton
            key={session.codSessao}
            session={session}
            closed={session.status === 'DISPONIVEL_WEB' ? undefined : stateOf(session)}
            onPress={() => onChoose(session)}
          />
        ))}
        {!onSale.length && <TolvText>Nenhuma sessão à venda no momento.</TolvText>}
      </Section>
      <Rows>
        <Row text="Mais sessões" expanded={hasMore} onPress={() => setHasMore(!hasMore)} />
      </Rows>
      {hasMore &&
        toCome.map((session) => (
          <SessionButton key={session.codSessao} session={session} closed={beginOf(session)} />
        ))}
      {hasMore && !toCome.length && <TolvText>Nenhuma outra sessão por enquanto.</TolvText>}
    </>
  );
}
