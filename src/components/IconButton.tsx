/*
 * Shows an icon in a touch area of fixed size, with an optional count in its corner. Presses run
 * through usePress, whose busy flag is told to screen readers but does not disable the button
 * here.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Count } from '#/components/Count';
import { Icon, type IconName } from '#/components/Icon';
import { usePress } from '#/components/usePress';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

export type IconButtonProps = {
  icon: IconName;
  /** What it does, in words. */
  label: string;
  onPress: () => unknown;
  disabled?: boolean;
  color?: string;
  /**
   * Of the drawing alone; the area that takes the touch stays theme.touch.
   */
  size?: number;
  /** A small count on the icon. */
  badge?: number | string;
};

/**
 * A badge of 0 or an empty string is neither drawn nor read out; with 3, the label is read as
 * "label, 3".
 */
export function IconButton({ icon, label, onPress, disabled, color, size = 28, badge }: IconButtonProps) {
  const { busy, press } = usePress(onPress, { repeats: true });
  return (
    <Pressable
      role="button"
      aria-label={badge ? `${label}, ${badge}` : label}
      aria-busy={busy}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name={icon} size={size} color={disabled ? colors.placeholder : color} />
      {!!badge && (
        <View style={styles.badge}>
          <Count count={badge} />
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: theme.touch,
    height: theme.touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
  },
  pressed: { backgroundColor: theme.colors.pressed },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
  },
});
