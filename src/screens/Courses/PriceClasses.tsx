/*
 * Shows a row of prices, one for each kind of visitor, with a badge and a label where the kind is
 * known. A touch on a price opens a dialog with its tooltip.
 */
import { StyleSheet, View } from 'react-native';
import type { BadgeName } from '#/assets/badges';
import { Badge } from '#/components/Badge';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { showDialog } from '#/contexts/dialogs';
import type { PriceClass } from '#/services/onlineSubscriptions';
import { theme } from '#/utils/theme';

const kinds: Record<string, { label: string; badge: BadgeName }> = {
  PLENA: { label: 'CREDENCIAL TOLV', badge: 'inscriptionPlena' },
  INTEIRA: { label: 'INTEIRA', badge: 'inscriptionInteira' },
  MEIA: { label: 'MEIA', badge: 'inscriptionMeia' },
};

/** What a class costs each kind of visitor. If a kind has several prices, the first one is shown. */
export function PriceClasses({ prices }: { prices: PriceClass[] }) {
  // Keeps an entry only if it is the first with its tipo: PLENA 10, PLENA 12, INTEIRA 30 becomes
  // PLENA 10 and INTEIRA 30. This also keeps tipo unique as the key of the badges.
  const first = prices.filter(({ tipo }, i) => prices.findIndex((one) => one.tipo === tipo) === i);
  return (
    <View style={styles.row}>
      {first.map((price) => (
        <PriceBadge key={price.tipo} price={price} />
      ))}
    </View>
  );
}

/** Touch it to read who pays this price. */
function PriceBadge({ price: { tipo, preco, tooltip = '' } }: { price: PriceClass }) {
  // A tipo missing from kinds still shows its price, without badge, label or strong type, and its
  // dialog has an empty title.
  const { label = '', badge } = kinds[tipo] ?? {};
  const { press } = usePress(() => showDialog({ title: label, messageDescription: tooltip }));
  return (
    <Touch onPress={press} style={styles.price}>
      {badge && <Badge name={badge} />}
      <View style={styles.words}>
        <TolvText style={!!label && theme.text.strong}>{preco}</TolvText>
        {!!label && <TolvText style={theme.text.small}>{label}</TolvText>}
      </View>
    </Touch>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: theme.space.l, rowGap: theme.space.s },
  price: { flexDirection: 'row', alignItems: 'center', gap: theme.space.s, minHeight: theme.touch },
  words: { flexShrink: 1 },
});
