import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/components/Icon';
import { Plate } from '#/components/Plate';
import { useBankWay } from '#/components/payment/useBankWay';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { TolvText } from '#/components/tolvText';
import { textCodeOf } from '#/contexts/paymentMethods';
import { openAddress } from '#/platform/openAddress';
import { paymentStack, useOverMenu } from '#/screens/Payments/paymentStack';
import { useScreenText } from '#/store/texts';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const icons: [RegExp, IconName][] = [
  [/APROVADO$/, 'circle-check'],
  [/AGUARDANDO/, 'hourglass'],
];

/** What became of a payment. */
export default function PaymentFinalization() {
  const navigation = paymentStack.useNavigation();
  const showOverMenu = useOverMenu();
  const { payment } = paymentStack.useParams('paymentFinalization');
  const { text: bankText, payment: atBank } = useBankWay(payment);
  const isSlip = payment.paymentType === 'BOLETO';
  const { title, text } = useScreenText(textCodeOf(payment.cod, payment.paymentType), 'general');
  const body = text(isSlip ? 'conteudo2' : 'texto1');
  const slip = payment.boleto?.url;
  return (
    <Screen
      left="none"
      title={strings.drawerMenu.payment}
      onBack={navigation.goBack}
      foot={
        <>
          {atBank && (
            <TolvButton
              title="Abrir a página do banco"
              onPress={() => showOverMenu('debitPaymentAuth', { payment: atBank })}
            />
          )}
          <TolvButton
            look="secondary"
            title="Todos os pagamentos"
            onPress={() => showOverMenu('allPayments')}
          />
          <TolvButton look="plain" title="Ok, entendi" onPress={navigation.goBack} />
        </>
      }
    >
      <View style={styles.middle}>
        <Plate
          feature="payments"
          size={112}
          icon={icons.find(([code]) => code.test(payment.cod ?? ''))?.[1] ?? 'circle-alert'}
        />
        <TolvText style={styles.name}>{`N° do pedido ${payment.pedido_id ?? ''}`}</TolvText>
        <TolvText heading live style={styles.title}>
          {title.toUpperCase()}
        </TolvText>
        {!!bankText && <TolvText style={styles.text}>{bankText}</TolvText>}
        <RichText style={styles.text}>{body}</RichText>
        {isSlip && !!slip && (
          <TolvTextButton
            text={text('conteudo1') || 'Clique aqui para ver o boleto'}
            onPress={() => openAddress(slip)}
          />
        )}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: theme.space.m },
  name: { ...theme.text.name, textAlign: 'center' },
  title: { ...theme.text.title, textAlign: 'center' },
  text: { ...theme.text.large, textAlign: 'center' },
});
