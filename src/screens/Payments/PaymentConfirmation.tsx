import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { toast } from '#/platform/toast';
import { totalOf } from '#/screens/Paying/memberPayments';
import { itemCount, PaymentSummary } from '#/screens/Paying/PaymentSummary';
import { FeesByMember, FeeWords } from '#/screens/Payments/FeesByMember';
import { chosenOf, usePendingFees } from '#/screens/Payments/familyFees';
import { paymentStack } from '#/screens/Payments/paymentStack';
import type { Id } from '#/services/payments';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** The chosen fees once more, each with a button to leave it out. */
export default function PaymentConfirmation() {
  const navigation = paymentStack.useNavigation();
  const [chosen, setChosen] = useState(paymentStack.useParams('paymentConfirmation').fees);
  const answer = usePendingFees();
  const fees = chosenOf(answer.data ?? [], chosen);
  const remove = (id: Id) =>
    fees.length > 1
      ? setChosen(chosen.filter((one) => one !== id))
      : toast(strings.paymentConfirmation.messageCountItems);

  return (
    <Screen
      ground
      title="Confirmação"
      foot={
        fees.length > 0 && (
          <>
            <PaymentSummary count={itemCount(fees.length)} total={totalOf(fees)} />
            <TolvButton
              title="Escolher forma de pagamento"
              onPress={() => navigation.navigate('paymentChoice', { fees: chosen })}
            />
          </>
        )
      }
    >
      <Answered query={answer}>
        {() => (
          <FeesByMember fees={fees}>
            {(fee) => (
              <View style={styles.fee}>
                <FeeWords fee={fee} />
                <TolvTextButton text="REMOVER" onPress={() => remove(fee.id)} />
              </View>
            )}
          </FeesByMember>
        )}
      </Answered>
    </Screen>
  );
}

const styles = StyleSheet.create({
  fee: { paddingTop: theme.gap },
});
