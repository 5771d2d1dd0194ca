import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

type Props = { label: string; amount: string; count?: string };

/** What it comes to: `<Sum label="Total" amount="R$ 52,00" count="2 ingressos" />`. */
export function Sum({ label, amount, count }: Props) {
  return (
    <View accessible>
      <TolvText style={[theme.text.title, styles.right]}>{`${label}: ${amount}`}</TolvText>
      {!!count && <TolvText style={styles.right}>{count}</TolvText>}
    </View>
  );
}

const styles = StyleSheet.create({ right: { textAlign: 'right' } });
