/*
 * Sets an icon and a text side by side, centred on each other's height.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

/** Some words after an icon: where something is, or when. */
export const IconLine = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.line}>
    <Icon name={icon} />
    <TolvText style={styles.words}>{children}</TolvText>
  </View>
);

/**
 * Without flexShrink a long text would run out of the row instead of breaking into lines.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.space.s },
  words: { flexShrink: 1 },
});
