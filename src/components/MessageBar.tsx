import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { fonts } from '#/utils/fonts';
import { theme } from '#/utils/theme';

type Props = {
  visible: boolean;
  text: string;
  icon?: IconName;
  /** The word that hides it at once. */
  action?: string;
  onHide: () => void;
  /** Milliseconds; null: it stays until it is closed. */
  duration?: number | null;
};

/** A short notice that goes by itself. It stands in a screen's foot, above the buttons. */
export function MessageBar({ visible, text, icon, action, onHide, duration = 7000 }: Props) {
  const hide = useEffectEvent(onHide);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another text has its own time
  useEffect(() => {
    if (!visible || duration === null) return;
    const timer = setTimeout(() => hide(), duration);
    return () => clearTimeout(timer);
  }, [visible, text, duration]);

  if (!visible) return null;
  return (
    <View style={styles.bar} role="alert">
      {icon && <Icon name={icon} color={colors.white} />}
      <TolvText live style={styles.text}>
        {text}
      </TolvText>
      {action && (
        <Pressable role="button" onPress={onHide} style={styles.action}>
          <TolvText style={styles.actionText}>{action}</TolvText>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
    paddingLeft: theme.space.m,
    paddingRight: theme.space.s,
    minHeight: 56,
    borderRadius: theme.radius.field,
    backgroundColor: '#323232',
  },
  text: { flex: 1, color: colors.white, paddingVertical: theme.space.s },
  action: { minWidth: theme.touch, minHeight: theme.touch, alignItems: 'center', justifyContent: 'center' },
  actionText: { color: colors.fullCredentialColor, fontFamily: fonts.MuliBold },
});
