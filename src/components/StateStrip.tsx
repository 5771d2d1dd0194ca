import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

const { done, open, ink, bad, white } = theme.colors;

const states = {
  done: { icon: 'circle-check', ground: done, words: white },
  open: { icon: 'hourglass', ground: open, words: ink },
  off: { icon: 'x', ground: ink, words: white },
  soldOut: { icon: 'x', ground: bad, words: white },
} satisfies Record<string, { icon: IconName; ground: string; words: string }>;

export type StateStripProps = {
  /** `done`: it holds. `open`: it waits for somebody. `off`: it is over. `soldOut` comes from the right edge. */
  state: keyof typeof states;
  text: string;
  /** Black whatever the state, as on courses. */
  plain?: boolean;
};

/** How things stand, on a strip that comes from the card's edge. */
export function StateStrip({ state, text, plain }: StateStripProps) {
  const { icon, ...look } = states[state];
  const { ground, words } = plain ? { ground: ink, words: white } : look;
  return (
    <View
      style={[styles.strip, state === 'soldOut' ? styles.right : styles.left, { backgroundColor: ground }]}
    >
      <Icon name={icon} size={20} color={words} />
      <TolvText style={[styles.text, { color: words }]}>{text}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
    minHeight: 32,
    maxWidth: '100%',
    paddingHorizontal: theme.space.m,
    paddingVertical: theme.space.xs,
  },
  left: { marginRight: 'auto', borderTopRightRadius: 16, borderBottomRightRadius: 16 },
  right: { marginLeft: 'auto', borderTopLeftRadius: 16, borderBottomLeftRadius: 16 },
  text: { ...theme.text.strong, flexShrink: 1 },
});
