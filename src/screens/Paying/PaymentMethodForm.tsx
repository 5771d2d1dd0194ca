import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Radio } from '#/components/form/Radio';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { showDialog, useDialogs } from '#/contexts/dialogs';
import { useHoldLinks } from '#/contexts/pendingLink';
import { tell } from '#/contexts/tell';
import { arrowKeys } from '#/platform/arrowKeys';
import { CardFields } from '#/screens/Paying/CardFields';
import { CvvDialog } from '#/screens/Paying/CvvDialog';
import { OpenPayment, type WhenUnknown } from '#/screens/Paying/OpenPayment';
import { PaymentSummary } from '#/screens/Paying/PaymentSummary';
import { methodsFor, type Purpose, paymentMethods } from '#/screens/Paying/paymentMethods';
import { usePaymentOptions } from '#/screens/Paying/paymentOptions';
import { type PaymentOutcome, type Payments, useOpenPayment } from '#/screens/Paying/payOnce';
import { purposes } from '#/screens/Paying/purposes';
import { SavedCardRow } from '#/screens/Paying/SavedCardRow';
import { tellRefusal } from '#/screens/Paying/tellRefusal';
import { NEW_CARD, usePaymentChoice } from '#/screens/Paying/usePaymentChoice';
import type { Method, PaymentChoice } from '#/services/payments';
import { setVisibleGlobalLoading } from '#/utils/covered';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const words = strings.paymentChoice;

const unsent = { kind: 'noAnswer', reason: 'connection' } as const;
const notSent = { title: 'Nada foi pago', messageDescription: strings.requestError.noAnswer };

type Props<Paid extends object> = {
  for: Purpose;
  count: number;
  /** In reais. */
  total: number;
  /** The ways to pay, if it is not the server's list that says. */
  methods?: Method[];
  /** Whether all that is chosen can be paid in this way. */
  allows?: (method: Method) => boolean;
  button?: string;
  payments: Payments<Paid>;
  /** Pays. Gives nothing if the caller has told the outcome itself. */
  send: (choice: PaymentChoice) => Promise<PaymentOutcome<Paid> | undefined>;
  /** `isEarlier`: nothing was sent from this form; an earlier payment was found to be made. */
  onPaid: (paid: Paid, isEarlier?: boolean) => unknown;
  /** Called after the refusal was read. Without it the form just stays. */
  onRefused?: () => unknown;
  whenUnknown: WhenUnknown;
  children?: ReactNode;
};

/**
 * Shows the sum, the ways to pay, saved cards and the fields of a new one, sends the payment once, and tells what
 * became of it. While that is not known, it offers no other payment.
 */
export function PaymentMethodForm<Paid extends object>(props: Props<Paid>) {
  const { count, total, allows = () => true, button = words.button } = props;
  const { payments, send, onPaid, onRefused, whenUnknown } = props;
  useHoldLinks();
  const purpose = purposes[props.for];
  const options = usePaymentOptions();
  const methods = props.methods ?? methodsFor(props.for, options);
  const choice = usePaymentChoice(props.for, methods, allows);
  const { method, saved, card, typed } = choice;
  const isOpen = useOpenPayment(payments);
  const [sending, setSending] = useState(false);
  const [hasPaid, setHasPaid] = useState(false);
  const isAsking = useDialogs((dialogs) => dialogs.length > 0);
  const isCovered = sending && !isAsking;
  // Also covers the header and the time bar.
  useEffect(() => {
    if (!isCovered) return;
    setVisibleGlobalLoading(true);
    return () => setVisibleGlobalLoading(false);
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
    await tellRefusal(outcome.cod, method, purpose.refused);
    onRefused?.();
  };
  const pay = async () => {
    const complete = await choice.complete();
    if (!complete) return;
    // Another page of the browser may have sent a payment whose outcome is not known.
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
        staysHere={purpose.waitsForOutcome}
        onOutcome={(outcome) => {
          if (outcome.step === 'paid' && !hasPaid) return onPaid(outcome.paid, true);
          // That an earlier payment was refused need not be told.
          if (hasPaid || outcome.step === 'unconfirmed') return tellOutcome(outcome);
        }}
      />
    );
  }
  const isChoice = methods.length > 1;
  return (
    <>
      {props.children}
      <PaymentSummary count={purpose.count(count)} total={total} />
      {isChoice && (
        <TolvText heading style={[theme.text.name, styles.heading]}>
          {words.paymentForm.toUpperCase()}
        </TolvText>
      )}
      <View {...arrowKeys}>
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
                {choice.hasFields && <CardFields form={typed.form} canSave={!!purpose.savedCards} />}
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
