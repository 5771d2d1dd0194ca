/*
 * Shows what is to be paid: a heading, the count and the total. The count comes in as finished
 * text, so the caller chooses its words, while the total stays a number until Total writes it as
 * money.
 */
import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { money } from '#/utils/money';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/**
 * Only a count above 1 takes the plural, so 0 gives "0 item".
 */
export const itemCount = (count: number) => `${count} ${count > 1 ? 'itens' : 'item'}`;

export function PaymentSummary({ count, total }: { count: string; total: number }) {
  return (
    <View>
      <TolvText heading style={theme.text.name}>
        {strings.paymentConfirmation.resume.toUpperCase()}
      </TolvText>
      <TolvText>{count}</TolvText>
      <Total label="Total" amount={total} />
    </View>
  );
}

/**
 * With accessible, a screen reader takes label and amount as one element.
 */
export function Total({ label, amount }: { label: string; amount: number }) {
  return (
    <View style={styles.total} accessible>
      <TolvText style={theme.text.large}>{label}</TolvText>
      <TolvText style={theme.text.title}>{money(amount)}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  total: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
});
