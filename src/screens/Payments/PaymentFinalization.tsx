/*
 * Shows how the payment from the route stands. Its code and method choose the texts, and its code
 * alone chooses the icon. useBankApproval may add a sentence and a payment whose bank page can be
 * opened, and a slip with an address gets its own button.
 */
import type { IconName } from '#/components/Icon';
import { Result } from '#/components/Result';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { openAddress } from '#/platform/openAddress';
import { textCodeOf } from '#/screens/Paying/paymentMethods';
import { useBankApproval } from '#/screens/Paying/useBankApproval';
import { paymentStack, useOverMenu } from '#/screens/Payments/paymentStack';
import { useScreenText } from '#/store/texts';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/**
 * The first match wins; a missing code or one that fits neither gets 'circle-alert'. The $ ties
 * APROVADO to the end, so a code that goes on after that word gets no check mark.
 */
const icons: [RegExp, IconName][] = [
  [/APROVADO$/, 'circle-check'],
  [/AGUARDANDO/, 'hourglass'],
];

/** Tells what became of a payment. */
export default function PaymentFinalization() {
  // useOverMenu puts only paymentList below this screen, so after it both uses of goBack lead to
  // the menu and not to the form.
  const navigation = paymentStack.useNavigation();
  const showOverMenu = useOverMenu();
  const { payment } = paymentStack.useParams('paymentFinalization');
  const { text: bankText, payment: atBank } = useBankApproval(payment);
  // Slips take their message from conteudo2 and their button's label from conteudo1, with a fixed
  // label if that is empty. Other methods take their message from texto1.
  const isSlip = payment.paymentType === 'BOLETO';
  const { title, text } = useScreenText(textCodeOf(payment.cod, payment.paymentType), 'general');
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
          {isSlip && !!slip && (
            <TolvButton
              title={text('conteudo1') || 'Clique aqui para ver o boleto'}
              onPress={() => openAddress(slip)}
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
      <TolvText style={theme.text.name}>{`N° do pedido ${payment.pedido_id ?? ''}`}</TolvText>
      <Result
        feature="payments"
        icon={icons.find(([code]) => code.test(payment.cod ?? ''))?.[1] ?? 'circle-alert'}
        title={title.toUpperCase()}
      >
        {[bankText, text(isSlip ? 'conteudo2' : 'texto1')]}
      </Result>
    </Screen>
  );
}
