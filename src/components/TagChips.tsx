/*
 * Draws tags as chips, either wrapped over several lines or held to one. In one line all chips are
 * laid out first; each then reports its place, and the first that runs too far right sets how many
 * stay. The rest are counted on a last chip, and pressing that shows them all.
 */
import { useState } from 'react';
import { type LayoutChangeEvent, Pressable, StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

export type Tag =
  string | { id?: string | number; descricao?: string; corDoFundo?: string; corDoTexto?: string };

type Props = {
  tagList: Tag[] | undefined;
  /** One line; a last chip tells how many more there are and shows them. */
  isRetractable?: boolean;
  /** Labels or ids. */
  selectedTags?: (string | number)[];
  onTagPress?: (label: string, id: string | number) => void;
};

/** Small labels: what a course is like, what a list is filtered by. */
export function TagList({ tagList, isRetractable, selectedTags = [], onTagPress }: Props) {
  const [open, setOpen] = useState(false);
  // Infinity lets `slice` keep the whole list until a chip has been measured.
  const [fitting, setFitting] = useState(Number.POSITIVE_INFINITY);
  const [width, setWidth] = useState(0);
  // Stands after the hooks, which must run in the same order on every render, even with an empty
  // list.
  if (!tagList?.length) return null;

  // A label that does nothing is not read out as a button that is off.
  const Chip = onTagPress ? Pressable : View;
  const retracted = isRetractable && !open;
  const shown = retracted ? tagList.slice(0, fitting) : tagList;
  const measure = (position: number) => (event: LayoutChangeEvent) => {
    const { x, width: chip } = event.nativeEvent.layout;
    // With a row of 300 the limit is 300 - 52 = 248: a chip at position 3 with x 200 and width 60
    // ends at 260, so three stay. The minimum holds whichever chip reports first, and position 0
    // is passed over, so one is always left.
    if (position > 0 && width > 0 && x + chip > width - MORE)
      setFitting((count) => Math.min(count, position));
  };

  return (
    <View
      style={[styles.row, !retracted && styles.wrapped]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
    >
      {shown.map((tag, i) => {
        const {
          id = '',
          descricao = '',
          corDoFundo,
          corDoTexto,
        } = typeof tag === 'string' ? { descricao: tag } : tag;
        const selected = selectedTags.includes(descricao) || selectedTags.includes(id);
        // The first one always shows, if need be with its end cut.
        const first = retracted && i === 0 && width > 0 && { maxWidth: width - MORE - theme.space.s };
        // A tag's own colour wins over the one for selected, so there the tick still tells them
        // apart.
        const color = corDoFundo ?? (selected ? colors.fullCredentialColor : GREY);
        // The row's width is part of the key: when it becomes known or changes, the chips mount
        // anew and report their layout against it.
        return (
          <Chip
            key={`${id}${descricao}${width}`}
            {...(onTagPress && {
              role: 'button',
              'aria-pressed': selected,
              accessibilityState: { selected },
              hitSlop: 10,
              onPress: () => onTagPress(descricao, id),
            })}
            onLayout={retracted ? measure(i) : undefined}
            style={[styles.chip, { backgroundColor: color }, first]}
          >
            <TolvText
              numberOfLines={retracted ? 1 : undefined}
              style={[styles.text, selected && styles.selected, !!corDoTexto && { color: corDoTexto }]}
            >
              {selected ? '✓ ' : ''}
              {descricao}
            </TolvText>
          </Chip>
        );
      })}
      {shown.length < tagList.length && (
        <Pressable
          role="button"
          aria-label={`+ ${tagList.length - shown.length}, mostrar todos`}
          hitSlop={10}
          onPress={() => setOpen(true)}
          style={styles.chip}
        >
          <TolvText style={styles.text}>{`+ ${tagList.length - shown.length}`}</TolvText>
        </Pressable>
      )}
    </View>
  );
}

const GREY = '#D3D3D3';

/** Room for the last chip. */
const MORE = 52;

/**
 * `flexShrink: 0` keeps chips at their natural width, so that in one line they run past the edge,
 * as the measuring needs.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: theme.space.s },
  wrapped: { flexWrap: 'wrap' },
  chip: {
    borderRadius: 100,
    paddingHorizontal: 12,
    paddingVertical: 5,
    backgroundColor: GREY,
    flexShrink: 0,
  },
  text: { ...theme.text.small, color: '#4A4A4A' },
  selected: { color: theme.colors.ink },
});
