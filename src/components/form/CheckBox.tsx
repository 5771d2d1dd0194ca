import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { spaceKey } from '#/platform/spaceKey';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = {
  label: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  disabled?: boolean;
  /** Stands behind the label, with touches of its own: a link to what is agreed to. */
  children?: ReactNode;
};

export function CheckBox({ label, checked, onChange, disabled, children }: Props) {
  const toggle = () => onChange(!checked);
  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-checked={checked}
        aria-disabled={disabled}
        aria-label={label}
        disabled={disabled}
        onPress={toggle}
        {...(!disabled && spaceKey(toggle))}
        style={({ pressed }) => [styles.box, !children && styles.whole, pressed && styles.pressed]}
      >
        <Icon
          name={checked ? 'square-check' : 'square'}
          size={28}
          color={disabled ? theme.colors.muted : colors.black}
        />
        <TolvText style={styles.label}>{label}</TolvText>
      </Pressable>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: theme.space.xs },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
    minHeight: theme.touch,
    flexShrink: 1,
  },
  whole: { flex: 1 },
  pressed: { opacity: 0.6 },
  label: { flexShrink: 1, minWidth: 0 },
});
