/*
 * Shows a dialog on how to use the seat map, with other words and no picture where there is a
 * mouse. Whether it appears is read from keyValue on mounting and written back on closing.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { seatMapZoom } from '#/assets/seatMapZoom';
import { Dialog } from '#/components/Dialog';
import { CheckBox } from '#/components/form/CheckBox';
import { TolvText } from '#/components/tolvText';
import { keyValue } from '#/platform/keyValue';
import { hasMouse } from '#/platform/mouse';
import { Svg } from '#/platform/svg';
import { useScreenText } from '#/store/texts';
import { keyStorage } from '#/utils/keyStorage';
import { theme } from '#/utils/theme';

/** The organisation's text speaks of two fingers. */
const withMouse =
  'Clique no lugar que quiser. Para aproximar o mapa, gire a roda do mouse com a tecla Ctrl apertada; para movê-lo, arraste.';

/** Explains the map each time it opens, until the person asks not to see this again. */
export function MapGuide() {
  const { title, text, button } = useScreenText(
    'COD_BILHETERIA_ASSENTO_NUMERADO_ORIENTACOES_MAPA',
    'ticketMessages',
  );
  // Starts hidden, so that someone who has opted out doesn't see the dialog flash up while the
  // stored value is being read.
  const [visible, setVisible] = useState(false);
  const [isEnough, setIsEnough] = useState(false);
  useEffect(() => {
    // Only the stored text 'false' keeps the dialog away; a first visit, with nothing stored,
    // shows it.
    keyValue.get(keyStorage.mapInstruction).then((stored) => setVisible(stored !== 'false'));
  }, []);
  // The button and a dismissal both end here, so the tick counts either way. A ticked box stores
  // 'false', an unticked one 'true'.
  const close = () => {
    keyValue.set(keyStorage.mapInstruction, String(!isEnough));
    setVisible(false);
  };
  return (
    <Dialog
      visible={visible}
      title={title}
      onDismiss={close}
      buttons={[{ title: button('okEntendi') || 'Ok, entendi', onPress: close }]}
    >
      {!hasMouse && (
        <View style={styles.picture}>
          <Svg xml={seatMapZoom} width={125} height={125} />
        </View>
      )}
      <TolvText style={theme.text.large}>{hasMouse ? withMouse : text('texto1')}</TolvText>
      <CheckBox label={text('texto2')} checked={isEnough} onChange={setIsEnough} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: theme.colors.ink,
  },
});
