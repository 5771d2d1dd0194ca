import { Switch as Lever, Pressable, StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = { label: string; checked: boolean; onChange: (checked: boolean) => void };

/** There the knob has a second colour while it is on. */
const inBrowsers: object = { activeThumbColor: colors.white };

/** Something that is on or off at once, without a button that sends it. */
export function Switch({ label, checked, onChange }: Props) {
  return (
    <View style={styles.row}>
      {/* The lever is small: its words take the touch too. For those who listen, it is the lever that speaks. */}
      <Pressable accessible={false} tabIndex={-1} onPress={() => onChange(!checked)} style={styles.label}>
        <TolvText>{label}</TolvText>
      </Pressable>
      <Lever
        aria-label={label}
        value={checked}
        onValueChange={onChange}
        trackColor={{ true: theme.colors.done, false: colors.placeholder }}
        thumbColor={colors.white}
        {...inBrowsers}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.m,
    minHeight: theme.touch,
  },
  label: { flex: 1, minHeight: theme.touch, justifyContent: 'center' },
});
