import { StyleSheet, View } from 'react-native';
import { Icon } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

/** What is said about the most tickets that one person may take. */
export function LimitLine({ children }: { children: string }) {
  if (!children) return null;
  return (
    <View style={styles.line}>
      <Icon name="circle-alert" />
      <TolvText style={styles.words}>{children}</TolvText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space.s },
  words: { flex: 1 },
});
