/*
 * Draws one option as a circle, filled or empty, with its content beside it, all in one touch
 * area. Whether it is checked is up to the parent.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '#/components/Icon';
import { Touch } from '#/components/Touch';
import { theme } from '#/utils/theme';

type Props = {
  checked: boolean;
  /**
   * Also called when the option is already checked. `readonly` turns off touch and space bar
   * alike, and mutes the circle but not the children.
   */
  onPress: () => void;
  readonly?: boolean;
  /** Its words, and whatever stands beside them. */
  children: ReactNode;
};

/** One of several. `RadioGroup` makes them of a list of words. */
export function Radio({ checked, onPress, readonly, children }: Props) {
  return (
    <Touch role="radio" aria-checked={checked} disabled={readonly} onPress={onPress} style={styles.option}>
      <Icon
        name={checked ? 'circle-dot' : 'circle'}
        size={30}
        color={readonly ? theme.colors.muted : theme.colors.ink}
      />
      {children}
    </Touch>
  );
}

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.gap,
    minHeight: theme.touch,
    paddingVertical: theme.space.xs,
  },
});
