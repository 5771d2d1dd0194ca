import { Answered } from '#/components/Answered';
import { Rows } from '#/components/Rows';
import { Sum } from '#/components/Sum';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { ordersStack } from '#/screens/Orders/ordersStack';
import { PurchaseScreen } from '#/screens/Tickets/PurchaseScreen';
import type { Purchase } from '#/screens/Tickets/purchases';
import { TicketRow } from '#/screens/Tickets/TicketRow';
import { useAnswer } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import type { TicketPurchaseDetail } from '#/services/ticketRecords';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { price } from '#/utils/money';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

const TEXT = 'TELA_BILHETERIA_MEUS_INGRESSOS_DETALHES_COMPRA';

/** The receipt of a purchase. */
export default function PurchaseDetails() {
  const navigation = ordersStack.useNavigation();
  const { order } = ordersStack.useParams('PurchaseDetailsScreen');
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
            onPress={() => showOnly(routesName.paymentNavigator.navigatorName)}
          />
        </>
      )}
    >
      {(purchase) => <Details purchase={purchase} />}
    </PurchaseScreen>
  );
}

function Details({ purchase: { codigoPedido, itensPedido } }: { purchase: Purchase }) {
  const sessions = itensPedido.map(({ codigoSessao }) => codigoSessao).join();
  const details = useAnswer(TicketService.getTicketDetailing, { path: { order: codigoPedido, sessions } });
  return <Answered query={details}>{(detail) => <Receipt detail={detail} />}</Answered>;
}

function Receipt({ detail }: { detail: TicketPurchaseDetail }) {
  const { text } = useScreenText(TEXT, 'ticketScreens');
  const { codigoPedido, itensPedido = [], dataConfirmacaoPedido, canalAquisicao, statusPedido } = detail;
  const tickets = itensPedido.flatMap(({ ingressos }) => ingressos ?? []);
  const total = tickets.reduce((sum, { valor }) => sum + valor, 0);
  return (
    <>
      <TolvText heading style={theme.text.heading}>
        {fill(text('texto1'), { $NUMERO_PEDIDO: codigoPedido })}
      </TolvText>
      <Rows>
        {tickets.map(({ categoriaPreco, categoriaDescricao, valor }, i) => (
          <TicketRow
            key={i}
            count={1}
            category={categoriaPreco}
            description={categoriaDescricao}
            cost={valor}
          />
        ))}
      </Rows>
      <Sum label="Total" amount={price(total)} />
      {!!dataConfirmacaoPedido && (
        <TolvText>
          {`Compra em ${dateUtils.getDateStringFormatted(dataConfirmacaoPedido)} - ${StringUtils.capitalize(canalAquisicao)}`}
        </TolvText>
      )}
      <TolvText style={theme.text.strong}>{statusPedido}</TolvText>
    </>
  );
}
