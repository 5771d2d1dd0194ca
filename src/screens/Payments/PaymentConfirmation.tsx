/*
 * Shows the fees from the route grouped by member, with their number and sum, and passes those
 * that remain on to paymentChoice. Removing a fee changes only this screen's state, from which the
 * list, the number and the sum are worked out again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { toast } from '#/platform/toast';
import { totalOf } from '#/screens/Paying/memberPayments';
import { itemCount, PaymentSummary } from '#/screens/Paying/PaymentSummary';
import { FeesByMember, FeeWords } from '#/screens/Payments/FeesByMember';
import { paymentStack } from '#/screens/Payments/paymentStack';
import type { PendingCourse } from '#/services/payments';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** The chosen fees once more, each with a button to leave it out. */
export default function PaymentConfirmation() {
  const navigation = paymentStack.useNavigation();
  // The route's fees are only the starting value, so the ticks on the screen before stay as they
  // were.
  const [fees, setFees] = useState(paymentStack.useParams('paymentConfirmation').fees);
  // Compares by identity, so fees with equal contents stay apart. With two fees the first tap
  // leaves one, and the next only shows the toast.
  const remove = (fee: PendingCourse) =>
    fees.length > 1
      ? setFees(fees.filter((one) => one !== fee))
      : toast(strings.paymentConfirmation.messageCountItems);

  return (
    <Screen
      ground
      title="Confirmação"
      foot={
        <>
          <PaymentSummary count={itemCount(fees.length)} total={totalOf(fees)} />
          <TolvButton
            title="Escolher forma de pagamento"
            onPress={() => navigation.navigate('paymentChoice', { fees })}
          />
        </>
      }
    >
      <FeesByMember fees={fees}>
        {(fee) => (
          <View style={styles.fee}>
            <FeeWords fee={fee} />
            <TolvTextButton text="REMOVER" onPress={() => remove(fee)} />
          </View>
        )}
      </FeesByMember>
    </Screen>
  );
}

const styles = StyleSheet.create({
  fee: { paddingTop: theme.gap },
});
