/*
 * Shows the text on renewals from the store, with a button that opens the renewal flow. It uses
 * the general navigation, not the `requestStack`, because it stands outside that flow.
 */
import { useNavigation } from '@react-navigation/native';
import { RichText } from '#/components/RichText';
import { Screen, useLeaveDrawerScreen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { useScreenText } from '#/store/texts';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

/** Explains what a renewal is. It stands before the flow. */
export default function RenovateCredential() {
  const navigation = useNavigation();
  const leave = useLeaveDrawerScreen();
  // The button has its own wording to fall back on, so it can be used before `record` is there.
  const { title, text, record } = useScreenText('TELA_RENOVACAO_CREDENCIAL_ONLINE');
  const begin = () => navigation.navigate(routesName.renewCredentialNavigator);
  return (
    <Screen
      title={title}
      onBack={leave}
      foot={<TolvButton title={String(record?.textoBotao2 ?? 'Renovar agora')} onPress={begin} />}
    >
      <RichText style={theme.text.large}>{text('texto1')}</RichText>
    </Screen>
  );
}
