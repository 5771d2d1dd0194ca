import { ActivityIndicator, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { BackLock } from '#/components/BackLock';
import { usePress } from '#/components/usePress';
import { colors } from '#/utils/colors';
import { fonts } from '#/utils/fonts';
import { BORDER_WIDTH_BUTTON, HEIGHT_BUTTON } from '#/utils/metrics';
import { theme } from '#/utils/theme';

type Props = {
  title: string;
  /** A promise locks the button and shows that it is busy until it settles. */
  onPress?: () => unknown;
  /** Filled, outlined, or words alone. */
  look?: 'primary' | 'secondary' | 'plain';
  disabled?: boolean;
  /** Something that this button did not start is going on. */
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The app's action button. */
export function TolvButton({ title, onPress, look = 'primary', disabled, loading, style }: Props) {
  const { busy, press } = usePress(onPress);
  const color = disabled ? colors.darkGrey : look === 'primary' ? colors.white : colors.black;
  return (
    <Pressable
      role="button"
      aria-disabled={disabled || busy}
      aria-busy={busy || loading}
      disabled={disabled}
      onPress={press}
      style={({ pressed }) => [
        styles.button,
        styles[look],
        disabled && styles[look === 'plain' ? 'plain' : 'disabled'],
        pressed && styles.pressed,
        style,
      ]}
    >
      {(busy || loading) && <ActivityIndicator aria-label="Aguarde" color={color} />}
      {(busy || loading) && <BackLock />}
      <Text style={[styles.label, { color }]}>{title}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: HEIGHT_BUTTON,
    paddingHorizontal: theme.space.l,
    paddingVertical: theme.space.s,
    borderRadius: theme.radius.pill,
    borderWidth: BORDER_WIDTH_BUTTON,
    flexDirection: 'row',
    gap: theme.space.s,
    alignItems: 'center',
    justifyContent: 'center',
  },
  primary: { backgroundColor: colors.black, borderColor: colors.black },
  secondary: { backgroundColor: colors.white, borderColor: colors.black },
  plain: { borderColor: colors.transparent },
  disabled: { backgroundColor: colors.backgroundbutton, borderColor: colors.backgroundbutton },
  pressed: { opacity: 0.8 },
  label: {
    fontFamily: fonts.MuliBold,
    fontSize: 18,
    textAlign: 'center',
    textTransform: 'uppercase',
    flexShrink: 1,
  },
});
