/*
 * Shows a large spinner in the middle of the room it gets.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { theme } from '#/utils/theme';

/** Stands in the place of what is being read. */
export function Loading() {
  return (
    <View style={styles.box}>
      <ActivityIndicator size="large" color={theme.colors.muted} aria-label="Carregando" />
    </View>
  );
}

/**
 * The least height keeps room around the spinner where the parent has none to fill.
 */
const styles = StyleSheet.create({
  box: {
    flexGrow: 1,
    minHeight: 120,
    alignItems: 'center',
    justifyContent: 'center',
    padding: theme.space.l,
  },
});
