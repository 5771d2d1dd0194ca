import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Radio } from '#/components/form/Radio';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showDialog, useDialogs } from '#/contexts/dialogs';
import { useHoldLinks } from '#/contexts/pendingLink';
import { tell } from '#/contexts/tell';
import { CardFields } from '#/screens/Paying/CardFields';
import { CvvDialog } from '#/screens/Paying/CvvDialog';
import { OpenPayment, type WhenUnknown } from '#/screens/Paying/OpenPayment';
import { PaymentSummary } from '#/screens/Paying/PaymentSummary';
import { methodsFor, paymentMethods, type UseName } from '#/screens/Paying/paymentMethods';
import { usePaymentOptions } from '#/screens/Paying/paymentOptions';
import { type PaymentOutcome, type Payments, useOpenPayment } from '#/screens/Paying/payOnce';
import { SavedCardRow } from '#/screens/Paying/SavedCardRow';
import { tellRefusal } from '#/screens/Paying/tellRefusal';
import { NEW_CARD, usePaymentChoice } from '#/screens/Paying/usePaymentChoice';
import { uses } from '#/screens/Paying/uses';
import type { Method, PaymentChoice } from '#/services/payments';
import { global } from '#/utils/global';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const words = strings.paymentChoice;

const unsent = { kind: 'noAnswer', reason: 'connection' } as const;
const notSent = { title: 'Nada foi pago', messageDescription: strings.requestError.noAnswer };

type Props<Paid extends object> = {
  for: UseName;
  count: number;
  /** In reais. */
  total: number;
  /** Where the server's list does not count. */
  methods?: Method[];
  /** Whether everything may be paid in this way. */
  allows?: (method: Method) => boolean;
  button?: string;
  payments: Payments<Paid>;
  /** Gives nothing when the payment goes on somewhere else. */
  send: (choice: PaymentChoice) => Promise<PaymentOutcome<Paid> | undefined>;
  /** `isEarlier`: nothing was sent here; a payment from before turned out to be made. */
  onPaid: (paid: Paid, isEarlier?: boolean) => unknown;
  /** After the refusal was read; without it the form stays as it was. */
  onRefused?: () => unknown;
  whenUnknown: WhenUnknown;
  /** Stands above the form. */
  children?: ReactNode;
};

/**
 * Takes a payment: what it comes to, the ways to pay, saved cards, a typed one. It pays once, and says what became of
 * it; while nobody knows that, it offers no other payment.
 */
export function PaymentMethodForm<Paid extends object>(props: Props<Paid>) {
  const { count, total, allows = () => true, button = words.button } = props;
  const { payments, send, onPaid, onRefused, whenUnknown } = props;
  useHoldLinks();
  const use = uses[props.for];
  const options = usePaymentOptions();
  const methods = props.methods ?? methodsFor(props.for, options);
  const choice = usePaymentChoice(props.for, methods, allows);
  const { method, saved, card, typed } = choice;
  const isOpen = useOpenPayment(payments);
  const [sending, setSending] = useState(false);
  const [hasPaid, setHasPaid] = useState(false);
  const isAsking = useDialogs((dialogs) => dialogs.length > 0);
  const isCovered = sending && !isAsking;
  // The time bar, too, leads to what is being paid.
  useEffect(() => {
    if (!isCovered) return;
    global.setVisibleGlobalLoading?.(true);
    return () => global.setVisibleGlobalLoading?.(false);
  }, [isCovered]);

  const tellOutcome = async (outcome: PaymentOutcome<Paid> | undefined) => {
    if (outcome?.step === 'paid') return onPaid(outcome.paid);
    if (outcome?.step === 'notSent') {
      await tell(outcome.answer ?? unsent, { fallback: outcome.why ?? notSent });
    }
    if (outcome?.step === 'unconfirmed') {
      await showDialog({
        title: 'O pagamento não foi confirmado',
        messageDescription: `Até agora não recebemos nenhuma confirmação. Antes de tentar de novo, veja em "${whenUnknown.list.title}" se ele aparece.`,
      });
    }
    if (outcome?.step !== 'refused') return;
    await tellRefusal(outcome.cod, method, use.refused);
    onRefused?.();
  };
  const pay = async () => {
    const complete = await choice.complete();
    if (!complete) return;
    // One that is open from elsewhere is asked about first.
    const isFree = !(await payments.open());
    setHasPaid(isFree);
    if (!isFree) return;
    setSending(true);
    await send(complete)
      .then(tellOutcome)
      .finally(() => setSending(false));
  };

  if (isOpen && !sending) {
    return (
      <OpenPayment
        {...whenUnknown}
        payments={payments}
        isNew={hasPaid}
        staysHere={use.waitsForOutcome}
        onOutcome={(outcome) => {
          if (outcome.step === 'paid' && !hasPaid) return onPaid(outcome.paid, true);
          // An earlier payment that was not made stands in nobody's way.
          if (hasPaid || outcome.step === 'unconfirmed') return tellOutcome(outcome);
        }}
      />
    );
  }
  const isChoice = methods.length > 1;
  return (
    <>
      {props.children}
      <PaymentSummary count={use.count(count)} total={total} />
      {isChoice && (
        <TolvText heading style={[theme.text.name, styles.heading]}>
          {words.paymentForm.toUpperCase()}
        </TolvText>
      )}
      <View>
        {methods.map((one, i) => (
          <View key={one} style={[styles.method, i > 0 && styles.line]}>
            {isChoice && (
              <Radio checked={one === method} onPress={() => choice.chooseMethod(one)}>
                <TolvText style={styles.name}>{paymentMethods[one].name.toUpperCase()}</TolvText>
              </Radio>
            )}
            {one === method && (
              <>
                <View style={styles.cards}>
                  {saved.map((one) => (
                    <Radio key={one.id} checked={one.id === card} onPress={() => choice.chooseCard(one.id)}>
                      <SavedCardRow card={one} />
                    </Radio>
                  ))}
                  {choice.hasRow && (
                    <Radio checked={card === NEW_CARD} onPress={() => choice.chooseCard(NEW_CARD)}>
                      <TolvText style={styles.name}>Adicionar novo cartão de débito</TolvText>
                    </Radio>
                  )}
                </View>
                {choice.hasFields && <CardFields form={typed.form} canSave={!!use.savedCards} />}
              </>
            )}
          </View>
        ))}
      </View>
      <TolvButton
        title={button}
        wait={sending ? 'Efetuando pagamento, aguarde...' : undefined}
        onPress={pay}
      />
      {choice.cvvDialog && <CvvDialog onAnswer={choice.cvvDialog.answer} />}
    </>
  );
}

const styles = StyleSheet.create({
  heading: { paddingTop: theme.space.m, borderTopWidth: 1, borderColor: theme.colors.line },
  method: { gap: theme.space.s, paddingVertical: theme.space.s },
  line: { borderTopWidth: 1, borderColor: theme.colors.line },
  name: { flexShrink: 1 },
  cards: { gap: theme.space.s, paddingLeft: 42 },
});
