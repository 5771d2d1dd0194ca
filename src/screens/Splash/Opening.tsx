/*
 * Draws the opening picture over the whole height, centred and no wider than `MAX_WIDTH`. It holds
 * no state and decides nothing.
 */
import { StyleSheet, View } from 'react-native';
import { splash } from '#/assets/splash';
import { Svg } from '#/platform/svg';
import { MAX_WIDTH } from '#/utils/metrics';

export function Opening() {
  return (
    <View style={styles.fill}>
      <Svg xml={splash} width="100%" height="100%" cover label="Quorvane" />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center' },
});
