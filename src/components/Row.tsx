/*
 * Draws a pressable line with an optional plate, a text, an optional count and a sign at the end.
 * A press goes through `usePress`, whose `busy` swaps the sign for a spinner. Whether the row is
 * open is up to the caller.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Count } from '#/components/Count';
import { Icon, type IconName } from '#/components/Icon';
import { Plate } from '#/components/Plate';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import type { FeatureName } from '#/utils/features';
import { theme } from '#/utils/theme';

type Props = {
  text: string;
  onPress: () => unknown;
  /** On a plate before the text. */
  icon?: IconName;
  /**
   * Without an `icon` the plate shows the feature's own; an `icon` alone stands on a grey plate.
   * With neither there is no plate.
   */
  feature?: FeatureName;
  /**
   * 0 is left out, like an absent count.
   */
  count?: number;
  /** The row opens and closes what stands below it, and leads nowhere. */
  expanded?: boolean;
};

/** A line that leads somewhere. Several stand in `Rows`. */
export function Row({ text, onPress, icon, feature, count, expanded }: Props) {
  const { busy, press } = usePress(onPress);
  // Undefined and false differ: undefined is a row that leads on, false one that is closed and can
  // be opened.
  const sign = expanded === undefined ? 'chevron-right' : expanded ? 'chevron-up' : 'chevron-down';
  return (
    <Touch aria-expanded={expanded} aria-busy={busy} onPress={press} style={styles.row}>
      {(icon || feature) && <Plate size={40} icon={icon} feature={feature} />}
      <TolvText style={[styles.text, expanded !== undefined && theme.text.name]}>{text}</TolvText>
      {!!count && <Count count={count} />}
      <View style={styles.sign}>
        {busy ? <ActivityIndicator aria-label="Aguarde" color={theme.colors.ink} /> : <Icon name={sign} />}
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.gap,
    minHeight: 60,
    paddingVertical: theme.space.s,
  },
  text: { flexShrink: 1 },
  sign: { marginLeft: 'auto' },
});
