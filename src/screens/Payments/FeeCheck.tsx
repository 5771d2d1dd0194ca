/*
 * Draws one fee as a row that is pressed as a whole, either to tick it or, if barred, to hear why
 * it can't be paid. It keeps no state: the caller holds the tick and changes it in `onPress`.
 */
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '#/components/Icon';
import { Tick } from '#/components/Tick';
import { usePress } from '#/components/usePress';
import { spaceKey } from '#/platform/spaceKey';
import { FeeWords } from '#/screens/Payments/MaturityGroup';
import type { PendingCourse } from '#/services/payments';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = {
  fee: PendingCourse;
  /**
   * `barred` wins over this: a barred row shows the warning triangle even if `checked` is true.
   */
  checked: boolean;
  /** It can't be paid here: a touch tells why. */
  barred: boolean;
  onPress: () => unknown;
};

export function FeeCheck({ fee, checked, barred, onPress }: Props) {
  const { press } = usePress(onPress, { repeats: !barred });
  // A barred row has nothing to tick, so it is a button without a checked state and gets no space
  // key handler; spreading `false` adds no props.
  return (
    <Pressable
      role={barred ? 'button' : 'checkbox'}
      aria-checked={barred ? undefined : checked}
      onPress={press}
      {...(!barred && spaceKey(press))}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <FeeWords fee={fee} />
      {barred ? (
        <Icon name="triangle-alert" size={42} color={colors.kumeraBrown} />
      ) : (
        <Tick checked={checked} size={34} color={colors.kumeraBrown} />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.gap, paddingVertical: theme.gap },
  pressed: { opacity: 0.6 },
});
