import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/components/IconButton';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

type Props = {
  /** What is counted, in words. */
  label: string;
  value: number;
  least?: number;
  most: number;
  /** A promise locks both buttons until it settles. */
  onChange: (value: number) => unknown;
};

/** A small number, one more or one less at a time. */
export function Stepper({ label, value, least = 0, most, onChange }: Props) {
  return (
    <View style={styles.row} role="group" aria-label={label}>
      <IconButton
        icon="minus"
        label={`Menos: ${label}`}
        disabled={value <= least}
        onPress={() => onChange(value - 1)}
      />
      <TolvText live style={styles.value}>
        {value}
      </TolvText>
      <IconButton
        icon="plus"
        label={`Mais: ${label}`}
        disabled={value >= most}
        onPress={() => onChange(value + 1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  value: { ...theme.text.title, minWidth: 40, textAlign: 'center' },
});
