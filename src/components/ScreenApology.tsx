/*
 * Draws a message in place of a screen, with two ways out, and keeps no state of its own. Both
 * actions come from the caller: `retry` sits on the button inside the notice, `goHome` on the
 * plain button below it.
 */
import { StyleSheet, View } from 'react-native';
import { Notice } from '#/components/Notice';
import { TolvButton } from '#/components/TolvButton';
import { useNothingStored } from '#/contexts/keptWork';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

type Props = { retry: () => void; goHome: () => void };

/** In the place of a screen that could not be loaded or drawn. */
export function ScreenApology({ retry, goHome }: Props) {
  // Called for its effect alone: nothing it may return is used in the drawing.
  useNothingStored();
  return (
    <View role="main" style={styles.screen}>
      <Notice
        icon="circle-alert"
        title="Não conseguimos abrir esta tela"
        text="Seus dados estão guardados. Confira a sua conexão e tente de novo."
        action={{ title: 'Tentar novamente', onPress: retry }}
      />
      <TolvButton look="plain" title="Ir para o início" onPress={goHome} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white, paddingBottom: theme.space.xl },
});
