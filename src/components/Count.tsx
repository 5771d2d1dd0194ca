/*
 * Draws a number or a short text in a round badge that widens with what it holds.
 */
import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

/** How many wait to be seen. */
export function Count({ count }: { count: number | string }) {
  return (
    <View style={styles.disc}>
      <TolvText style={styles.number}>{count}</TolvText>
    </View>
  );
}

/**
 * The radius is half the least height: one digit sits in a circle, and a longer text such as "128"
 * stretches it sideways with round ends.
 */
const styles = StyleSheet.create({
  disc: {
    minWidth: 24,
    minHeight: 24,
    paddingHorizontal: theme.space.xs,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.badge,
  },
  number: { ...theme.text.strong, fontSize: 14, lineHeight: 20, color: theme.colors.white },
});
