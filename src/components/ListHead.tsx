import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/Icon';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { type Region, unitsInWords } from '#/components/UnitPicker';
import type { Id } from '#/contexts/listQuery';
import { theme } from '#/utils/theme';

type Props = {
  /** The units that the list is narrowed to, and the way to others. */
  choice?: { regions: Region[]; units: Id[]; onPress: () => unknown };
  /** `Tabs`. */
  children?: ReactNode;
  /** How many there are, and of what. */
  count?: [number: number, of: string];
  /** A button at the end of that line. */
  action?: ReactNode;
};

/** The white block above a list, for a screen's `top`: it stays while the list scrolls. */
export function ListHead({ choice, children, count, action }: Props) {
  return (
    <View style={styles.head}>
      {choice && (
        <Touch onPress={choice.onPress} style={styles.choice}>
          <TolvText style={styles.text}>{unitsInWords(choice.regions, choice.units)}</TolvText>
          <Icon name="pencil" />
        </Touch>
      )}
      {children}
      {(count || action) && (
        <View style={styles.line}>
          {count && (
            <View style={styles.count} accessible>
              <TolvText style={theme.text.heading}>{count[0]}</TolvText>
              <TolvText style={styles.of}>{count[1]}</TolvText>
            </View>
          )}
          {action && <View style={styles.action}>{action}</View>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { backgroundColor: theme.colors.white, borderBottomWidth: 1, borderColor: theme.colors.line },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    marginHorizontal: theme.space.m,
    marginTop: theme.gap,
    padding: theme.gap,
    borderRadius: theme.radius.field,
    backgroundColor: theme.colors.grey,
  },
  text: { flex: 1, textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  count: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: theme.space.xs,
    paddingHorizontal: theme.space.m,
    paddingVertical: theme.space.s,
  },
  of: { flexShrink: 1 },
  action: { marginLeft: 'auto', paddingRight: theme.space.xs },
});
