/*
 * Lists the member's recent orders, each as a card that leads to its details. The answer of
 * `fetchPaymentsDone` is filtered by age before it reaches `OrderList`, which gets the rest of the
 * query unchanged. `OrderCard` draws one order and navigates with just the fields that identify
 * it, not the whole order.
 */
import { StyleSheet } from 'react-native';
import { Card } from '#/components/Card';
import { Leaf } from '#/components/Leaf';
import { ListHead } from '#/components/ListHead';
import { Notice } from '#/components/Notice';
import { OrderList } from '#/components/OrderList';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { methodOf, situationOf } from '#/screens/Payments/orderLabels';
import { paymentStack } from '#/screens/Payments/paymentStack';
import { type PaymentOrder, paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';
import { dateUtils } from '#/utils/dateUtils';
import { money } from '#/utils/money';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/**
 * Day 30 itself still counts. Where no difference can be worked out, `DAYS + 1` takes its place,
 * and 31 <= 30 is false, so the order drops out.
 */
const DAYS = 30;

/** An order without a readable date is left out. */
const isRecent = ({ data }: PaymentOrder) =>
  (dateUtils.calculateDifferenceBetweenInDays(data, new Date()) ?? DAYS + 1) <= DAYS;

/** The orders of the last 30 days, paid or not. */
export default function AllPayments() {
  // While there is no data, `orders.data?.filter` stays undefined instead of turning into an empty
  // list.
  const orders = useAnswer(paymentService.fetchPaymentsDone);
  return (
    <Screen
      ground
      fixed
      title={strings.drawerMenu.payment}
      top={
        <ListHead>
          <TolvText style={styles.head}>Abaixo, os pagamentos dos últimos 30 dias.</TolvText>
        </ListHead>
      }
    >
      <OrderList
        query={{ ...orders, data: orders.data?.filter(isRecent) }}
        keyOf={({ id }) => String(id)}
        empty={<Notice feature="payments" text="Nenhum pagamento encontrado" />}
      >
        {(order) => <OrderCard order={order} />}
      </OrderList>
    </Screen>
  );
}

function OrderCard({ order }: { order: PaymentOrder }) {
  const navigation = paymentStack.useNavigation();
  const { id, pedidoId, data, qtd_itens, valor_total, situacao, observacao } = order;
  // Only 'PAGO' gives "Data do Pagamento"; in any other state the same date is labelled "Data do
  // pedido".
  const made = situacao === 'PAGO' ? 'Pagamento' : 'pedido';
  // A missing `qtd_itens` hides the line with the count, but 0 does not: it reads "0 Item", 1
  // reads "1 Item" and 3 reads "3 Itens".
  return (
    <Card
      state={situationOf(order)}
      number={`Nº do pedido ${pedidoId}`}
      onPress={() => navigation.navigate('paymentDetails', { issue: { id, pedidoId, data } })}
    >
      <Leaf feature="payments" date={data}>
        <TolvText style={theme.text.name}>{`Total ${money(valor_total)}`}</TolvText>
        {qtd_itens !== undefined && <TolvText>{`${qtd_itens} ${qtd_itens > 1 ? 'Itens' : 'Item'}`}</TolvText>}
        <TolvText>{methodOf(order)}</TolvText>
      </Leaf>
      {!!observacao && <TolvText style={theme.text.strong}>{observacao}</TolvText>}
      <TolvText style={styles.made}>{`Data do ${made} ${dateUtils.getDate(data)}`}</TolvText>
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { padding: theme.space.m },
  made: { ...theme.text.small, color: theme.colors.muted },
});
