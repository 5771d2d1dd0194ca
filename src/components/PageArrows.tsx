import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { IconName } from '#/components/Icon';
import { IconButton } from '#/components/IconButton';
import { theme } from '#/utils/theme';

type Props = {
  count: number;
  selected: number;
  onSelect: (page: number) => void;
  /** What the arrows are called. */
  names: [before: string, next: string];
  /** Tells which page is shown. */
  children: ReactNode;
};

/** The ways to the page before and to the next one. A single page needs none. */
export function PageArrows({ count, selected, onSelect, names, children }: Props) {
  if (count < 2) return null;
  const arrow = (icon: IconName, label: string, to: number) => (
    <View style={styles.side}>
      {to >= 0 && to < count && (
        <IconButton icon={icon} size={40} label={label} onPress={() => onSelect(to)} />
      )}
    </View>
  );
  return (
    <View style={styles.row}>
      {arrow('chevron-left', names[0], selected - 1)}
      <View style={styles.place}>{children}</View>
      {arrow('chevron-right', names[1], selected + 1)}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  place: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: theme.space.s,
  },
  side: { width: theme.touch },
});
