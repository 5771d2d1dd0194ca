import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { BackLock } from '#/components/BackLock';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

/** Lies over its parent and takes every touch while something is being sent. */
export function LoadingCover() {
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover]}>
      <BackLock />
      <ActivityIndicator size="large" color={colors.white} aria-label="Aguarde" />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { zIndex: 100, alignItems: 'center', justifyContent: 'center', backgroundColor: theme.colors.cover },
});
