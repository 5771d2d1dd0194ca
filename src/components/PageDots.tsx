/*
 * Draws a row of dots for a set of pages, the selected one filled, and reports a press through
 * `onSelect`. It keeps no state, so a dot fills only once the caller passes the new `selected`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

/**
 * `selected` and the page given to `onSelect` count from 0, while the spoken label counts from 1:
 * with 3 pages, 0 is read as "Página 1 de 3".
 */
type Props = { count: number; selected: number; onSelect: (page: number) => void };

/** Which page of several is shown; a press leads to another. One page needs no dots. */
export function PageDots({ count, selected, onSelect }: Props) {
  if (count < 2) return null;
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, i) => (
        <Pressable
          key={i}
          role="button"
          aria-label={`Página ${i + 1} de ${count}`}
          aria-current={i === selected ? 'page' : undefined}
          accessibilityState={{ selected: i === selected }}
          onPress={() => onSelect(i)}
          style={styles.touch}
        >
          <View style={[styles.dot, i === selected && styles.selected]} />
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The pressable area is at least 28 wide around a dot of 12, so that a finger can hit one.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', flexWrap: 'wrap' },
  touch: { minWidth: 28, height: theme.touch, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 12, height: 12, borderRadius: 6, borderWidth: 1.5, borderColor: colors.black },
  selected: { backgroundColor: colors.black },
});
