/*
 * Shows an order in the list, with the buttons that its state allows. Help is there in every
 * state, while access to the tickets, the Pix code and the selected tickets depend on the order's
 * status, on usePixTime and on the order that is still open. The first session goes into the
 * card's own head, and each further one gets a flat EventCard below.
 */
import { madeAt, OrderCard } from '#/components/OrderCard';
import { orderState } from '#/components/orderState';
import { Plate } from '#/components/Plate';
import { TolvText } from '#/components/tolvText';
import { useTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { EventCard } from '#/screens/Tickets/EventCard';
import { purchaseStack } from '#/screens/Tickets/purchaseStack';
import type { Purchase } from '#/screens/Tickets/purchases';
import { ticketsOf } from '#/screens/Tickets/ticketsOf';
import { usePixTime } from '#/screens/Tickets/usePixTime';
import { isSame } from '#/services/ticketRecords';
import { money, sumOf } from '#/utils/money';
import { openScreen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

/** Bought tickets, or those that still wait for their payment. */
export function TicketOrderCard({ order }: { order: Purchase }) {
  const navigation = purchaseStack.useNavigation();
  const pix = usePixTime(order);
  // There is Pix news but no button to pay with. An order without any Pix news does not count as
  // over.
  const isOver = !!pix && !pix.button;
  // Asked for only in that case, so the other cards in a list do not ask on their own account.
  const open = useTicketOrder({ enabled: isOver });
  const { codigoPedido, statusPedido, evento, categoria, itensPedido, dataCriacaoPedido } = order;
  // The tickets count as held when the open order is this very one. isOver is tested again, so a
  // matching number alone is not enough.
  const isHeld = isOver && isSame(open.data?.codigoPedido, codigoPedido);
  // `first` is undefined for an order without sessions, and the card then has no start.
  const [first, ...others] = itensPedido;
  const tickets = ticketsOf(order);
  // May come out as no finite number, for example NaN. The total is then left out, and the count
  // of tickets is still shown.
  const total = sumOf(tickets.map(({ ticket }) => ticket.valor));
  return (
    <OrderCard
      feature="tickets"
      status={statusPedido}
      number={codigoPedido}
      title={StringUtils.capitalizeAllWords(evento.nome)}
      unit={evento.unidade?.nome}
      start={first?.dataHora}
      time="HH'h'mm"
      tags={categoria?.nome ? [categoria.nome] : undefined}
      made={!!dataCriacaoPedido && `Compra em ${madeAt(dataCriacaoPedido)}`}
      buttons={[
        { text: 'Ajuda', onPress: () => navigation.navigate('help', { order: codigoPedido }) },
        ...(orderState(statusPedido).state === 'open'
          ? []
          : [
              {
                text: 'ACESSAR INGRESSOS',
                // Offered unless the order's state is 'open'.
                onPress: () => navigation.navigate('QrcodeTicketsScreen', { order: codigoPedido }),
              },
            ]),
        ...(isHeld
          ? [
              {
                text: 'Ingressos selecionados',
                // `initial: false` keeps the navigator's first screen beneath this one, so that
                // going back has somewhere to lead.
                onPress: () =>
                  openScreen(routesName.ticketsNavigator, { screen: 'selectedTickets', initial: false }),
              },
            ]
          : []),
        ...(pix?.button
          ? [
              {
                text: pix.button,
                // endsAt goes along, so the Pix screen works with the same end as this card.
                onPress: () => navigation.navigate('waitingPix', { order: codigoPedido, endsAt: pix.endsAt }),
              },
            ]
          : []),
      ]}
    >
      {others.map(({ evento: { nome, unidade } = {}, dataHora }, i) => (
        <EventCard key={i} event={{ nome, unidade, dataEvento: dataHora }} flat />
      ))}
      {tickets.length > 0 && (
        <Plate feature="tickets">
          <TolvText>{`${tickets.length} INGRESSO(S)`}</TolvText>
          {Number.isFinite(total) && (
            <TolvText style={theme.text.strong}>{`VALOR TOTAL ${money(total)}`}</TolvText>
          )}
        </Plate>
      )}
      {!!pix && <TolvText>{pix.text}</TolvText>}
      {isHeld && <TolvText>Os ingressos continuam reservados. Para pagar, gere outro código Pix.</TolvText>}
    </OrderCard>
  );
}
