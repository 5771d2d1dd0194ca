/*
 * Draws one ticket price with its name and cost, and a stepper through which the count is changed.
 * It holds no state itself: `count` comes in through the props, a change goes out through
 * `onChange`, and the caller must pass the new count back for the row to follow.
 */
import { StyleSheet, View } from 'react-native';
import { Stepper } from '#/components/form/Stepper';
import { TolvText } from '#/components/tolvText';
import { TicketRow } from '#/screens/Tickets/TicketRow';
import { price } from '#/utils/money';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

type Props = {
  name: string | undefined;
  /** Of one ticket, in reais. */
  cost: number | undefined;
  description?: string;
  count: number;
  /**
   * Without it the count has no upper limit, since the default is infinity.
   */
  most?: number;
  onChange: (count: number) => unknown;
};

/** A price category, and how many of its tickets are taken. */
export function PriceRow({
  name,
  cost,
  description,
  count,
  most = Number.POSITIVE_INFINITY,
  onChange,
}: Props) {
  const label = StringUtils.capitalize(name);
  return (
    <TicketRow description={description}>
      <View style={styles.line}>
        <View style={styles.words}>
          <TolvText style={theme.text.name}>{label}</TolvText>
          <TolvText style={theme.text.strong}>{price(cost)}</TolvText>
        </View>
        <Stepper label={label} value={count} most={most} onChange={onChange} />
      </View>
    </TicketRow>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.gap },
  words: { flex: 1 },
});
