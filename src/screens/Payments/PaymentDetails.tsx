/*
 * Shows one order from two sources: the details fetched by its id, and the same order looked up in
 * the list of payments. The list feeds the remark, the status line and the question to
 * useBankApproval; the details feed the place, the items and the slip. Number and date come from
 * the route, so they show before either answer is there. The foot holds one button at most, with
 * the slip going before the bank's page.
 */
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { paymentOf } from '#/screens/Paying/memberPayments';
import { useBankApproval } from '#/screens/Paying/useBankApproval';
import { placeOf, situationOf, waitsForMoney } from '#/screens/Payments/orderLabels';
import { paymentStack, useOverMenu } from '#/screens/Payments/paymentStack';
import { itemFacts, openSlip } from '#/screens/Payments/slip';
import { type PaymentOrderDetails, paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';
import { dateUtils } from '#/utils/dateUtils';
import { money } from '#/utils/money';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** One order. If it still has to be paid, its bank slip or the bank's page can be opened again. */
export default function PaymentDetails() {
  const { issue } = paymentStack.useParams('paymentDetails');
  const details = useAnswer(paymentService.fetchPaymentDetails, { path: { id: issue.id } });
  // Undefined while the list loads or if it lacks this id; the remark and the status line are then
  // left out.
  const order = useAnswer(paymentService.fetchPaymentsDone).data?.find(({ id }) => id === issue.id);
  const { data } = details;
  const showOverMenu = useOverMenu();
  const { text: bankText, payment: atBank } = useBankApproval(order && paymentOf(order));
  // The details win over the list if both have a situacao. This only picks the word before the
  // date: "pagamento" for PAGO, and "pedido" for anything else, also while nothing has loaded.
  const isPaid = (data?.situacao ?? order?.situacao) === 'PAGO';
  // Comparing meio_pagamento first also rules out missing data, which waitsForMoney and openSlip
  // need. A BOLETO order with an unknown situacao keeps its button, since waitsForMoney counts it
  // as open.
  const isOpenSlip = data?.pagamento?.meio_pagamento === 'BOLETO' && waitsForMoney(data);
  return (
    <Screen
      title={strings.drawerMenu.payment}
      foot={
        isOpenSlip ? (
          <TolvButton look="secondary" title="2º via  do boleto" onPress={() => openSlip(data)} />
        ) : (
          atBank && (
            <TolvButton
              title="Abrir a página do banco"
              onPress={() => showOverMenu('debitPaymentAuth', { payment: atBank })}
            />
          )
        )
      }
    >
      <View>
        <TolvText heading style={theme.text.heading}>{`Nº do pedido ${issue.pedidoId}`}</TolvText>
        {!!order?.observacao && <TolvText style={theme.text.strong}>{order.observacao}</TolvText>}
        {order && situationOf(order) && (
          <TolvText style={theme.text.strong}>{`Situação: ${situationOf(order)!.text}`}</TolvText>
        )}
        <TolvText>{`Local de pagamento: ${placeOf(data?.pagamento?.origem_baixa)}`}</TolvText>
        <TolvText>{`Data do ${isPaid ? 'pagamento' : 'pedido'}: ${dateUtils.getDate(issue.data)}`}</TolvText>
      </View>
      {!!bankText && <TolvText>{bankText}</TolvText>}
      <Answered query={details} empty={<Notice feature="payments" text="Nenhum pagamento encontrado" />}>
        {({ itens }) => !!itens?.length && itens.map((item) => <Item key={item.id} item={item} />)}
      </Answered>
    </Screen>
  );
}

/**
 * Unit, name, value and due date show only if metadados has entries. A missing unit or name leaves
 * its label with nothing behind it.
 */
function Item({ item }: { item: NonNullable<PaymentOrderDetails['itens']>[number] }) {
  const { nome, descricao, valor, metadados } = item;
  const { uo_nome, nome_aluno, dt_vencimento } = itemFacts(item);
  // An object gives two lines, anything else gives one. Empty lines are skipped when drawn.
  const words = typeof descricao === 'object' ? [descricao.tipo, descricao.nome_aluno] : [descricao];
  return (
    <View style={styles.item}>
      <View>
        <TolvText style={theme.text.name}>{nome}</TolvText>
        {words.map((line) => !!line && <TolvText key={line}>{line}</TolvText>)}
      </View>
      {!!metadados?.length && (
        <View>
          <TolvText>{`Unidade: ${uo_nome ?? ''}`}</TolvText>
          <TolvText>{`Nome do frequentador: ${nome_aluno ?? ''}`}</TolvText>
          <TolvText>{`Valor: ${money(valor)}`}</TolvText>
          <TolvText>{`Vencimento: ${dateUtils.getDateStringFormatted(dt_vencimento, 'dd/MM/yyyy')}`}</TolvText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: {
    gap: theme.gap,
    paddingTop: theme.space.m,
    borderTopWidth: 1,
    borderColor: theme.colors.line,
  },
});
