/*
 * Draws a saved card as a row: a sign for its brand, its name and, if month and year are both
 * there, its expiry. Brand tries the app's own badge first, then the picture from the payment
 * options, and falls back to a plain card icon.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Badge } from '#/components/Badge';
import { Icon } from '#/components/Icon';
import { TolvText } from '#/components/tolvText';
import { usePaymentOptions } from '#/screens/Paying/paymentOptions';
import type { SavedCard } from '#/services/payments';
import { badgeOf } from '#/utils/cardBrand';
import { theme } from '#/utils/theme';

export const cardName = ({ bandeira, ultimos_digitos }: SavedCard) => `${bandeira} - ${ultimos_digitos}`;

export function SavedCardRow({ card }: { card: SavedCard }) {
  // Without validade both parts are undefined, and the line with the expiry is left out.
  const { mes, ano } = card.validade ?? {};
  return (
    <View style={styles.row}>
      <Brand code={card.bandeira} />
      <View style={styles.words}>
        <TolvText style={theme.text.strong}>{cardName(card)}</TolvText>
        {!!mes && !!ano && <TolvText style={theme.text.small}>{`Val. ${mes}/${ano}`}</TolvText>}
      </View>
    </View>
  );
}

/** The app has badges of its own for the known brands; for others the server has a picture. */
function Brand({ code }: { code: string }) {
  const [failed, setFailed] = useState(false);
  const badge = badgeOf(code);
  // The hook has to run before the returns below, also for a card with a badge: React needs the
  // same hooks on each render.
  const address = usePaymentOptions().find(
    ({ codigo }) => codigo.toUpperCase() === code.toUpperCase(),
  )?.imagem_url;
  if (badge) return <Badge name={badge} />;
  if (!address || failed) return <Icon name="credit-card" size={40} />;
  return <Image source={{ uri: address }} style={styles.picture} onError={() => setFailed(true)} />;
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: theme.gap },
  words: { flex: 1 },
  picture: { width: 40, height: 40, resizeMode: 'contain' },
});
