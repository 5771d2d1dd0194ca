import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { BackLock } from '#/components/BackLock';
import { usePress } from '#/components/usePress';
import { useDialogs } from '#/contexts/dialogs';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

export type TolvButtonProps = {
  title: string;
  /** A promise locks the button and shows that it is busy until it settles. */
  onPress?: () => unknown;
  /** Filled, outlined, or words alone; yellow says yes to a class or an exam. */
  look?: 'primary' | 'secondary' | 'plain' | 'yellow';
  disabled?: boolean;
  /** Something that this button did not start is going on. */
  loading?: boolean;
  /** What it says while it is busy. */
  wait?: string;
  style?: StyleProp<ViewStyle>;
};

/** The app's action button. */
export function TolvButton(props: TolvButtonProps) {
  const { title, onPress, look = 'primary', disabled, loading, wait = 'Aguarde...', style } = props;
  const { busy, press } = usePress(onPress);
  // While a dialog asks something, it is the app that waits.
  const isAsking = useDialogs((dialogs) => dialogs.length > 0);
  const waits = (busy && !isAsking) || loading;
  const color = disabled ? colors.darkGrey : look === 'primary' ? colors.white : colors.black;
  return (
    <Pressable
      role="button"
      aria-disabled={disabled || busy}
      aria-busy={waits}
      aria-label={waits ? `${wait} ${title}` : undefined}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        styles[look],
        disabled && look !== 'plain' && styles.disabled,
        pressed && styles.pressed,
        style,
      ]}
    >
      {waits && <ActivityIndicator aria-hidden color={color} />}
      {waits && <BackLock />}
      <Text style={[styles.label, { color }]}>{waits ? wait : title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 60,
    paddingHorizontal: theme.space.l,
    paddingVertical: theme.space.s,
    borderRadius: theme.radius.button,
    borderWidth: 3,
    flexDirection: 'row',
    gap: theme.space.s,
    alignItems: 'center',
    justifyContent: 'center',
  },
  primary: { backgroundColor: colors.black, borderColor: colors.black },
  secondary: { backgroundColor: colors.white, borderColor: colors.black },
  yellow: { backgroundColor: colors.fullCredentialColor, borderColor: colors.fullCredentialColor },
  plain: { borderColor: colors.transparent },
  disabled: { backgroundColor: colors.backgroundbutton, borderColor: colors.backgroundbutton },
  pressed: { opacity: 0.8 },
  label: {
    ...theme.text.heading,
    textAlign: 'center',
    textTransform: 'uppercase',
    flexShrink: 1,
  },
});
