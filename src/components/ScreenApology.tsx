import { StyleSheet, View } from 'react-native';
import { Notice } from '#/components/Notice';
import { colors } from '#/utils/colors';

/** In the place of a screen that could not be drawn. */
export function ScreenApology({ goHome }: { goHome: () => void }) {
  return (
    <View style={styles.screen}>
      <Notice
        icon="circle-alert"
        title="Desculpe, algo deu errado"
        text="Não conseguimos mostrar esta tela. Seus dados estão guardados."
        action={{ title: 'Ir para o início', onPress: goHome }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.white } });
