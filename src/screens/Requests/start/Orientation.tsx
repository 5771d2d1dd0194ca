/*
 * Lists what to prepare, one card for each text, and then opens the first step of the current
 * flow. The texts come from the store, and until they arrive a loading sign stands in their place
 * and the button is missing, so nobody goes on before the advice is there.
 */
import { StyleSheet, View } from 'react-native';
import { Loading } from '#/components/Loading';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvText } from '#/components/tolvText';
import { useFlow } from '#/screens/Requests/flows';
import { requestStack, screenOf } from '#/screens/Requests/requestStack';
import { useScreenText } from '#/store/texts';
import { theme } from '#/utils/theme';

/** Says what to have at hand before the first step. */
export default function Orientation() {
  // The first entry is looked up in `screenOf` for the button, so a flow that shows this screen
  // needs at least one step.
  const { steps } = useFlow();
  const navigation = requestStack.useNavigation();
  const { record } = useScreenText('TELA_CREDENCIAMENTO_REMOTO_ORIENTACOES');
  // May be one text or a list: "A" becomes a list of one card, and a missing or empty text leaves
  // no card.
  const advice: unknown = record?.conteudo;
  return (
    <Screen
      title="Credenciamento online"
      foot={
        record && (
          <TolvButton
            title={String(record.textoBotao1 || 'Continuar')}
            onPress={() => navigation.navigate(screenOf[steps[0]!])}
          />
        )
      }
    >
      {record ? (
        <>
          <TolvText heading style={theme.text.title}>
            {record.titulo}
          </TolvText>
          {(Array.isArray(advice) ? advice : [advice]).filter(Boolean).map((text) => (
            <View key={String(text)} style={styles.card}>
              <RichText style={theme.text.large}>{String(text)}</RichText>
            </View>
          ))}
        </>
      ) : (
        <Loading />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: {
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: theme.colors.ground,
  },
});
