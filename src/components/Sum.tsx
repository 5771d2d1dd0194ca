import { StyleSheet, View } from 'react-native';
import { TolvText } from '#/components/tolvText';
import { theme } from '#/utils/theme';

type Props = {
  label: string;
  /** Without one only the count shows. */
  amount: string | false;
  count?: string;
};

/** What it comes to: `<Sum label="Total" amount="R$ 52,00" count="2 ingressos" />`. A label may bring its colon. */
export function Sum({ label, amount, count }: Props) {
  return (
    <View accessible>
      {!!amount && (
        <TolvText style={[theme.text.title, styles.right]}>
          {`${label.replace(/:\s*$/, '')}: ${amount}`}
        </TolvText>
      )}
      {!!count && <TolvText style={styles.right}>{count}</TolvText>}
    </View>
  );
}

const styles = StyleSheet.create({ right: { textAlign: 'right' } });
