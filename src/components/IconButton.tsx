import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { colors } from '#/utils/colors';
import { fonts } from '#/utils/fonts';
import { theme } from '#/utils/theme';

export type IconButtonProps = {
  icon: IconName;
  /** What it does, in words. */
  label: string;
  onPress: () => unknown;
  color?: string;
  size?: number;
  /** A small count on the icon. */
  badge?: number | string;
};

export function IconButton({ icon, label, onPress, color, size = 28, badge }: IconButtonProps) {
  const { busy, press } = usePress(onPress, { repeats: true });
  return (
    <Pressable
      role="button"
      aria-label={label}
      aria-busy={busy}
      onPress={press}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon name={icon} size={size} color={color} />
      {!!badge && (
        <View style={styles.badge}>
          <TolvText style={styles.count}>{badge}</TolvText>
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
    top: 2,
    right: 2,
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.black,
  },
  count: { color: colors.white, fontFamily: fonts.MuliBold, fontSize: 12, lineHeight: 16 },
});
