/*
 * Lets somebody photograph a card instead of typing it. A press asks the camera for lines of text,
 * cardInText looks for a number and an expiry in them, and onRead hands both to the caller.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '#/components/Icon';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { cardCamera } from '#/platform/cardCamera';
import { toast } from '#/platform/toast';
import { cardInText } from '#/screens/Paying/cardInText';
import { theme } from '#/utils/theme';

/** Reads a card from a photo. It stands beside the label of the card's number, and only on phones. */
export function ScanButton({ onRead }: { onRead: (read: ReturnType<typeof cardInText>) => void }) {
  const { press } = usePress(async () => {
    // A failed reading becomes one empty line and so leads to the message below, while an empty
    // list ends the press silently. The ! holds because no button is drawn without read.
    const lines = await cardCamera.read!().catch(() => ['']);
    if (!lines.length) return;
    const read = cardInText(lines);
    if (!read.numero) toast('Não conseguimos ler o cartão. Tente de novo com mais luz ou digite os dados.');
    // Called without a number too, since the expiry alone may have been found.
    onRead(read);
  });
  if (!cardCamera.read) return null;
  return (
    <Touch onPress={press} style={styles.button}>
      <Icon name="camera" />
      <TolvText style={styles.text}>Escanear</TolvText>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 0,
    top: -theme.gap,
    minHeight: theme.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.s,
  },
  text: { ...theme.text.strong, textDecorationLine: 'underline' },
});
