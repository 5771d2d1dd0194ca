import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Icon } from '#/components/Icon';
import { spaceKey } from '#/platform/spaceKey';
import { theme } from '#/utils/theme';

type Props = {
  checked: boolean;
  onPress: () => void;
  readonly?: boolean;
  /** Its words, and whatever stands beside them. */
  children: ReactNode;
};

/** One of several. `RadioGroup` makes them of a list of words. */
export function Radio({ checked, onPress, readonly, children }: Props) {
  return (
    <Pressable
      role="radio"
      aria-checked={checked}
      aria-disabled={readonly}
      disabled={readonly}
      onPress={onPress}
      {...(!readonly && spaceKey(onPress))}
      style={({ pressed }) => [styles.option, pressed && styles.pressed]}
    >
      <Icon
        name={checked ? 'circle-dot' : 'circle'}
        size={30}
        color={readonly ? theme.colors.muted : theme.colors.ink}
      />
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.gap,
    minHeight: theme.touch,
    paddingVertical: theme.space.xs,
  },
  pressed: { opacity: 0.6 },
});
