import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { fonts } from '#/utils/fonts';
import { theme } from '#/utils/theme';

export type LabelValue = [label: string, value: string | number | null | undefined];

/** What is registered, line by line: a bold label over its value, which may be missing. */
export function LabelValues({ rows }: { rows: LabelValue[] }) {
  return (
    <View style={styles.rows}>
      {rows.map(([label, value], i) => (
        <View key={`${i}${label}`} accessible>
          <TolvText style={styles.label}>{label}</TolvText>
          <TolvText>{String(value ?? '').trim() || '–'}</TolvText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: theme.space.m },
  label: { fontFamily: fonts.MuliBold },
});
