import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/Icon';
import { Tick } from '#/components/Tick';
import { Touch } from '#/components/Touch';
import { usePress } from '#/components/usePress';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = {
  checked: boolean;
  /** It can't be ticked: a sign stands for it, and a touch tells why. */
  barred?: boolean;
  onPress: () => unknown;
  children: ReactNode;
};

/** One of several that are ticked: somebody who comes along, a fee to pay, a card to delete. */
export function CheckRow({ checked, barred, onPress, children }: Props) {
  const { press } = usePress(onPress, { repeats: !barred });
  return (
    <Touch
      role={barred ? 'button' : 'checkbox'}
      aria-checked={barred ? undefined : checked}
      onPress={press}
      style={styles.row}
    >
      {children}
      <View style={styles.sign}>
        {barred ? (
          <Icon name="triangle-alert" size={42} color={colors.kumeraBrown} />
        ) : (
          <Tick checked={checked} size={34} color={colors.kumeraBrown} />
        )}
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: theme.space.m, paddingVertical: theme.gap },
  sign: { width: 42, alignItems: 'center' },
});
