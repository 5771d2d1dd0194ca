/*
 * Draws a pressable row of underlined words, with a spinner beside them while the press is at
 * work. The state comes from `usePress`, which wraps the caller's handler.
 */
import { ActivityIndicator, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { Touch } from '#/components/Touch';
import { usePress } from '#/components/usePress';
import { theme } from '#/utils/theme';

/**
 * `style` goes to the words, not to the touch area around them. It is applied last, so its colour
 * also wins over the muted one of a disabled button.
 */
type Props = { text: string; onPress: () => unknown; disabled?: boolean; style?: StyleProp<TextStyle> };

/** Underlined words for a lesser action. */
export function TolvTextButton({ text, onPress, disabled, style }: Props) {
  // `busy` only changes what is announced and shows the spinner. `disabled` alone turns the touch
  // off, so presses made meanwhile still reach `press`.
  const { busy, press } = usePress(onPress);
  return (
    <Touch
      aria-disabled={disabled || busy}
      aria-busy={busy}
      disabled={disabled}
      onPress={press}
      style={styles.button}
    >
      <Text style={[styles.label, disabled && styles.disabled, style]}>{text}</Text>
      {busy && <ActivityIndicator aria-label="Aguarde" color={theme.colors.muted} />}
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    maxWidth: '100%',
    minHeight: theme.touch,
    paddingVertical: theme.space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
  },
  label: { ...theme.text.name, textDecorationLine: 'underline', flexShrink: 1 },
  disabled: { color: theme.colors.muted, textDecorationLine: 'none' },
});
