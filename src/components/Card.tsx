import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StateStrip, type StateStripProps } from '#/components/StateStrip';
import { type Tag, TagList } from '#/components/TagChips';
import { TolvTextButton } from '#/components/TolvTextButton';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { theme } from '#/utils/theme';

type Props = {
  /** Where it leads. */
  onPress?: () => unknown;
  /** Alone on a white screen, without a card around it. */
  flat?: boolean;
  state?: StateStripProps;
  /** Beside the state: the order's number. */
  number?: string;
  title?: string;
  /** Below the title: the unit, the place, how long it takes. */
  lines?: (string | undefined | false)[];
  /** Leaves and plates with their words, or whatever else it holds. */
  children?: ReactNode;
  /** In one line, with a `Badge` before them. */
  tags?: Tag[];
  badge?: ReactNode;
  /** Below a line, at the foot. */
  buttons?: { text: string; onPress: () => unknown }[];
};

/** One thing of many: an order, a course, a person. It lies on a screen's `ground`. */
export function Card({
  onPress,
  flat,
  state,
  number,
  title,
  lines = [],
  children,
  tags,
  badge,
  buttons = [],
}: Props) {
  const { press } = usePress(onPress);
  const content = (
    <>
      {(state || !!number) && (
        <View style={styles.state}>
          {state && <StateStrip {...state} />}
          {!!number && <TolvText style={styles.number}>{number}</TolvText>}
        </View>
      )}
      {!!title && (
        <View>
          <TolvText heading style={theme.text.heading}>
            {title}
          </TolvText>
          {lines.map((line, i) => !!line && <TolvText key={i}>{line}</TolvText>)}
        </View>
      )}
      {children}
    </>
  );
  return (
    <View style={flat ? styles.flat : styles.card}>
      {onPress ? (
        <Touch onPress={press} style={styles.content}>
          {content}
        </Touch>
      ) : (
        <View style={[styles.content, flat && styles.flat]}>{content}</View>
      )}
      {(!!tags?.length || badge) && (
        <View style={[styles.tags, flat && styles.flat]}>
          {badge}
          <View style={styles.tagList}>
            <TagList tagList={tags} isRetractable />
          </View>
        </View>
      )}
      {buttons.length > 0 && (
        <View style={styles.buttons}>
          {buttons.map((button) => (
            <TolvTextButton key={button.text} {...button} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: theme.radius.card, backgroundColor: theme.colors.white, boxShadow: theme.shadow },
  flat: { gap: theme.gap, marginTop: 0, padding: 0, paddingHorizontal: 0, paddingBottom: 0 },
  content: { gap: theme.gap, padding: theme.space.m },
  state: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: theme.space.s,
    marginHorizontal: -theme.space.m,
  },
  number: { color: theme.colors.muted, marginLeft: 'auto', paddingHorizontal: theme.space.m },
  tags: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
    marginTop: -theme.space.xs,
    paddingHorizontal: theme.space.m,
    paddingBottom: theme.space.m,
  },
  tagList: { flex: 1 },
  buttons: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: theme.space.l,
    paddingHorizontal: theme.space.m,
    paddingVertical: theme.space.xs,
    borderTopWidth: 1,
    borderColor: theme.colors.line,
  },
});
