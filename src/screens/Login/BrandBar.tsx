/*
 * Draws the centred logo on a coloured bar. The top padding equals the safe-area inset, so the
 * bar's colour reaches up behind the status bar while the logo stays clear of it.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tolvLogo } from '#/assets/tolvLogo';
import { Svg } from '#/platform/svg';
import { colors } from '#/utils/colors';

/** The top of the screens before the log-in. */
export function BrandBar() {
  const { top } = useSafeAreaInsets();
  return (
    <View role="banner" style={[styles.bar, { paddingTop: top }]}>
      <View style={styles.logo}>
        <Svg xml={tolvLogo} width={72} height={36} label="Tolv" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', backgroundColor: colors.fullCredentialColor },
  logo: { minHeight: 56, justifyContent: 'center' },
});
