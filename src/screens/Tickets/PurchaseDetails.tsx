/*
 * Shows the receipt of a purchase from two sources. PurchaseScreen finds the purchase, Details
 * uses its order and session numbers to ask for the detail, and Receipt draws both together. The
 * detail gives the rows, prices and payment facts; the purchase gives the session heads and tells
 * which tickets were returned. Receipt therefore has to match the sessions, and then the tickets,
 * of one source with those of the other.
 */
import { View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Rows } from '#/components/Rows';
import { Sum } from '#/components/Sum';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { PurchaseScreen } from '#/screens/Tickets/PurchaseScreen';
import { purchaseStack } from '#/screens/Tickets/purchaseStack';
import type { Purchase } from '#/screens/Tickets/purchases';
import { SessionHead } from '#/screens/Tickets/SessionHead';
import { TicketRow } from '#/screens/Tickets/TicketRow';
import { isReturned, returnedLast, ticketsOf } from '#/screens/Tickets/ticketsOf';
import { useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { type Code, isSame, type TicketPurchaseDetail } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { price, sumOf } from '#/utils/money';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

const TEXT = 'TELA_BILHETERIA_MEUS_INGRESSOS_DETALHES_COMPRA';

/** The receipt of a purchase. */
export default function PurchaseDetails() {
  const navigation = purchaseStack.useNavigation();
  const { order } = purchaseStack.useParams('PurchaseDetailsScreen');
  const { title, button } = useScreenText(TEXT, 'ticketScreens');
  return (
    <PurchaseScreen
      order={order}
      title={title}
      foot={() => (
        <>
          <TolvButton look="secondary" title={button('fechar').trim()} onPress={navigation.goBack} />
          <TolvButton
            look="plain"
            title={button('pagamento').trim()}
            onPress={() => showOnly(routesName.paymentNavigator)}
          />
        </>
      )}
    >
      {(purchase) => <Details purchase={purchase} />}
    </PurchaseScreen>
  );
}

function Details({ purchase }: { purchase: Purchase }) {
  // Joined with commas, in the purchase's order: sessions 12 and 34 become "12,34". Receipt falls
  // back on this order when it has to match a session by place, so sorting here would break that.
  const sessions = purchase.itensPedido.map(({ codigoSessao }) => codigoSessao).join();
  const details = useAnswer(TicketService.getTicketDetailing, {
    path: { order: purchase.codigoPedido, sessions },
  });
  return <Answered query={details}>{(detail) => <Receipt purchase={purchase} detail={detail} />}</Answered>;
}

function Receipt({ purchase, detail }: { purchase: Purchase; detail: TicketPurchaseDetail }) {
  const { text } = useScreenText(TEXT, 'ticketScreens');
  // The purchase's own sessions stand in when the detail has no itensPedido. The default covers
  // undefined, not null.
  const {
    codigoPedido,
    itensPedido = purchase.itensPedido,
    dataConfirmacaoPedido,
    canalAquisicao,
    statusPedido,
  } = detail;
  // Prices of all sessions in one flat list: one session with 20 and another with 10 and 10 give
  // [20, 10, 10], a total of 40. With no tickets the list is empty and Sum gets false instead of
  // an amount.
  const prices = itensPedido.flatMap(({ ingressos = [] }) => ingressos.map(({ valor }) => valor));
  // Gives back the purchase's own session object and not the detail's. The tickets are filtered by
  // identity (`===`) further down, so an equal copy would match none.
  const sessionOf = (code: Code | undefined) =>
    purchase.itensPedido.find(({ codigoSessao }) => isSame(codigoSessao, code));
  return (
    <>
      <TolvText heading style={theme.text.heading}>
        {fill(text('texto1'), { $NUMERO_PEDIDO: codigoPedido })}
      </TolvText>
      {itensPedido.map(({ codigoSessao, ingressos = [] }, i) => {
        // A session without a number is known by its place: they come as they were asked for.
        const session = sessionOf(codigoSessao) ?? purchase.itensPedido[i];
        // Only these tell which were returned. Tickets of one category are alike.
        const listed = returnedLast(ticketsOf(purchase).filter((one) => one.session === session));
        return (
          <View key={i}>
            <SessionHead session={session ?? {}} />
            <Rows>
              {ingressos.map(({ categoriaPreco, categoriaDescricao, valor }, j) => {
                // Each row takes the first ticket of its category still in `listed`, and the
                // splice removes it so that no later row takes it again. With two A tickets, the
                // second one returned, the first A row takes the valid one and the second row gets
                // 'Devolvido'. The splice is harmless to the purchase, since `listed` is built
                // from a fresh filter on each render.
                const at = listed.findIndex(({ ticket }) => ticket.categoriaPreco === categoriaPreco);
                // The test for -1 is needed: splice(-1, 1) would take the last ticket, which
                // belongs to another row.
                const [own] = at < 0 ? [] : listed.splice(at, 1);
                return (
                  <TicketRow
                    key={j}
                    count={1}
                    category={categoriaPreco}
                    description={[categoriaDescricao, own && isReturned(own.ticket) && 'Devolvido']
                      .filter(Boolean)
                      .join('\n')}
                    cost={valor}
                  />
                );
              })}
            </Rows>
          </View>
        );
      })}
      <Sum label="Total" amount={prices.length > 0 && price(sumOf(prices))} />
      {!!dataConfirmacaoPedido && (
        <TolvText>
          {`Compra em ${dateUtils.getDateStringFormatted(dataConfirmacaoPedido)} - ${StringUtils.capitalize(canalAquisicao)}`}
        </TolvText>
      )}
      <TolvText style={theme.text.strong}>{statusPedido}</TolvText>
    </>
  );
}
