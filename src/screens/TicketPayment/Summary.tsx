/*
 * Shows the result of a purchase once payment is settled, for paid and free orders alike. The
 * route's params carry the payment; the order's details are fetched by its number and passed to
 * `Bought`, which lists the sessions and adds up the tickets. The result at the top doesn't wait
 * for that fetch, so it is there even when the details fail to load. On arrival the screen also
 * ends the open order, and it mentions another one if that is still waiting to be paid.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Badge } from '#/components/Badge';
import { Result } from '#/components/Result';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { Section } from '#/components/Section';
import { Sum } from '#/components/Sum';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { endTicketOrder, useTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { ticketsStack, toMyTickets } from '#/screens/TicketPayment/ticketsStack';
import { usePaymentText } from '#/screens/TicketPayment/usePaymentText';
import { EventCard } from '#/screens/Tickets/EventCard';
import { withOwnTimes } from '#/screens/Tickets/ownEvents';
import { usePurchase } from '#/screens/Tickets/purchases';
import { seatName } from '#/screens/Tickets/seatName';
import { TicketRow } from '#/screens/Tickets/TicketRow';
import { useMyTickets } from '#/screens/Tickets/useMyTickets';
import { useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { isSame, paymentCode, type TicketOrderDetail } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { badgeOf } from '#/utils/cardBrand';
import { money, sumOf } from '#/utils/money';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/**
 * Becomes the second paragraph of the result, and only when `hasOther` holds.
 */
const OTHER = 'Há outro pedido aberto, que ainda não foi pago. Ele está em "Ingressos selecionados".';

/** What was bought, and what became of its payment. */
export default function Summary() {
  const navigation = ticketsStack.useNavigation();
  const payment = ticketsStack.useParams('summaryTicketPayment');
  const { order, isPaid } = payment;
  const open = useTicketOrder();
  const number = order.codigoPedido;
  // Without `isPaid` the text for a free order is used, and `paymentCode` isn't consulted at all.
  const status = usePaymentText(isPaid ? paymentCode(order) : 'COD_BILHETERIA_PEDIDO_GRATUITO_APROVADO');
  const { title, button } = useScreenText('TELA_BILHETERIA_VENDA_CONFIRMACAO_PAGAMENTO', 'ticketScreens');
  // Without an order number the query stays off. The part that shows it is then left out too, as
  // it would otherwise wait for an answer that never comes.
  const details = useAnswer(
    TicketService.getOrderDetails,
    { path: { order: number } },
    { enabled: !!number },
  );

  // Both are read now, as there may be no connection at the door.
  const { data: purchase } = usePurchase(number);
  useMyTickets();
  // `void` drops the return value, because React would take whatever an effect returns for its
  // cleanup function. The effect runs again only if the number changes.
  useEffect(() => void endTicketOrder(number, { isBought: true }), [number]);
  // The order just bought may still be in `open.data` until it has been ended. Comparing the
  // numbers keeps it from being announced as another, unpaid one.
  const hasOther = !!open.data && !isSame(open.data.codigoPedido, number);

  // Going back pops to the first screen of the stack, so the payment form of a finished order
  // doesn't come up again. If the first load of the details fails, their section is left out and
  // the result and buttons remain.
  return (
    <Screen
      left="none"
      title={title}
      onBack={() => navigation.dispatch(StackActions.popToTop())}
      foot={
        <>
          <TolvButton look="secondary" title={button('meusIngressos').trim()} onPress={toMyTickets} />
          <TolvButton
            look="plain"
            title={button('listagemAtividades').trim()}
            onPress={() => showOnly(routesName.ticketsNavigator)}
          />
        </>
      }
    >
      <Result feature="tickets" icon="ticket" title={status.title}>
        {[fill(status.text('texto1'), { $NUMERO_PEDIDO: number }, true), hasOther ? OTHER : undefined]}
      </Result>
      {!!number && !details.isLoadingError && (
        <Answered query={details}>
          {({ eventoSessao }) => <Bought sessions={withOwnTimes(eventoSessao, purchase?.itensPedido)} />}
        </Answered>
      )}
    </Screen>
  );
}

/** How many tickets a line stands for. */
const countOf = ({ quantidade }: { quantidade?: number }) => quantidade || 1;

/** How it was paid, each session with its tickets, and the sum. */
function Bought({ sessions }: { sessions: TicketOrderDetail['eventoSessao'] }) {
  // Read from the same params as in `Summary`, so card and total needn't be passed down as props.
  const payment = ticketsStack.useParams('summaryTicketPayment');
  const { order, cartao: card } = payment;
  const { text } = useScreenText('TELA_BILHETERIA_VENDA_CONFIRMACAO_PAGAMENTO', 'ticketScreens');
  // A session may come without `ingressosCategoria`; it then adds no tickets, but its event card
  // is still shown.
  const tickets = sessions.flatMap(({ ingressosCategoria }) => ingressosCategoria ?? []);
  // Counts tickets, not lines: a line with `quantidade` 3 and one without any make 4.
  const count = sumOf(tickets.map(countOf));
  // The total sent along with the payment wins. Only when it is undefined, as `OrderPayment` has
  // it when an earlier order turns out to be paid, is it worked out here: two tickets at 30 and a
  // line without a quantity at 50 give 2 × 30 + 1 × 50 = 110. A sum that isn't a finite number is
  // not shown as an amount.
  const { total = sumOf(tickets.map((ticket) => countOf(ticket) * ticket.valorIngresso)) } = payment;
  // Undefined without a card. When `badgeOf` finds nothing for the brand, the badge is left out
  // and the card's digits stand alone.
  const brand = card && badgeOf(card.bandeira);
  return (
    <>
      {(card || order.cod?.includes('_PIX_')) && (
        <Section title={text('texto1')}>
          {card ? (
            <>
              <View style={styles.card}>
                <TolvText>{`${text('texto7')} ***${card.numero}`}</TolvText>
                {brand && <Badge name={brand} label={card.bandeira} />}
              </View>
              <TolvText>{`${text('texto8')}: ${card.nome_portador}`}</TolvText>
              {!!text('texto2') && <TolvText style={theme.text.strong}>{text('texto2')}</TolvText>}
            </>
          ) : (
            <TolvText>Pix</TolvText>
          )}
        </Section>
      )}
      {sessions.map((session, i) => (
        <View key={i} style={styles.session}>
          <EventCard event={{ ...session, status: undefined }} flat />
          <Rows>
            {(session.ingressosCategoria ?? []).map((ticket, j) => (
              <TicketRow
                key={j}
                seat={session.tipoEvento === 'NUMERADO' ? seatName(ticket) : undefined}
                count={countOf(ticket)}
                category={StringUtils.capitalize(ticket.nomeCategoria)}
                cost={ticket.valorIngresso}
              />
            ))}
          </Rows>
        </View>
      ))}
      {tickets.length > 0 && (
        <Sum
          label={text('texto3')}
          amount={Number.isFinite(total) && money(total)}
          count={fill(text('texto4'), { $QTDE_INGRESSO: count })}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: theme.space.s },
  session: {
    gap: theme.space.s,
    paddingTop: theme.space.m,
    borderTopWidth: 1,
    borderColor: theme.colors.line,
  },
});
