import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/components/IconButton';
import { TolvText } from '#/components/tolvText';
import { price } from '#/utils/money';
import { theme } from '#/utils/theme';

type Props = {
  /** "Fila A - assento 12". */
  seat?: string;
  /** How many of them; one if it is not told. */
  count?: number;
  category?: string;
  description?: string;
  /** Of one ticket, in reais. */
  cost?: number;
  /** Gives it back. */
  onRemove?: () => unknown;
  /** In the place of its category and price. */
  children?: ReactNode;
};

/** A ticket, or several alike. They stand in `Rows`. */
export function TicketRow({ seat, count, category = '', description, cost, onRemove, children }: Props) {
  return (
    <View style={styles.row}>
      {!!seat && (
        <View style={styles.line}>
          <TolvText style={[theme.text.name, styles.words]}>{seat}</TolvText>
          {onRemove && <IconButton icon="trash-2" label={`Devolver: ${seat}`} onPress={onRemove} />}
        </View>
      )}
      {children || (
        <View style={styles.line}>
          <TolvText style={styles.words}>{count ? `${count} x ${category}` : category}</TolvText>
          <TolvText style={theme.text.strong}>{price(cost)}</TolvText>
        </View>
      )}
      {!!description && <TolvText style={styles.description}>{description}</TolvText>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: theme.gap },
  line: { flexDirection: 'row', alignItems: 'center', gap: theme.gap },
  words: { flex: 1 },
  description: { ...theme.text.small, color: theme.colors.muted },
});
