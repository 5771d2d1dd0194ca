import { StyleSheet, View } from 'react-native';
import { splash } from '#/assets/splash';
import { Svg } from '#/platform/svg';

export function Opening() {
  return (
    <View style={styles.fill}>
      <Svg xml={splash} width="100%" height="100%" label="Quorvane" />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
