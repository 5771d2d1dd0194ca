import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { theme } from '#/utils/theme';

type Props = {
  children: ReactNode;
  /** On a card of their own, with lines from edge to edge. */
  card?: boolean;
};

/** Rows below each other, with a line between two. */
export function Rows({ children, card }: Props) {
  return (
    <View style={card && styles.card}>
      {Children.toArray(children).map((row, i) => (
        <View key={isValidElement(row) ? row.key : i} style={[card && styles.onCard, i > 0 && styles.line]}>
          {row}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: theme.radius.card, backgroundColor: theme.colors.white, boxShadow: theme.shadow },
  onCard: { paddingHorizontal: theme.space.m },
  line: { borderTopWidth: 1, borderColor: theme.colors.line },
});
