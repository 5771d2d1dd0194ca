import { Switch as Lever, StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = { label: string; checked: boolean; onChange: (checked: boolean) => void; disabled?: boolean };

/** There the knob has a second colour while it is on. */
const inBrowsers: object = { activeThumbColor: colors.white };

/** Something that is on or off at once, without a button that sends it. */
export function Switch({ label, checked, onChange, disabled }: Props) {
  return (
    <View style={styles.row}>
      <TolvText style={styles.label}>{label}</TolvText>
      <Lever
        aria-label={label}
        value={checked}
        disabled={disabled}
        onValueChange={onChange}
        trackColor={{ true: theme.colors.success, false: colors.placeholder }}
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
  label: { flex: 1 },
});
