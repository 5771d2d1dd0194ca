import { useNavigation } from '@react-navigation/native';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';

/** Where the ways to features lead that this version does not have yet. */
export default function Soon() {
  const navigation = useNavigation();
  return (
    <Screen left={navigation.canGoBack() ? 'back' : 'drawer'} title="Em breve">
      <TolvText>Estamos preparando esta parte do aplicativo. Ela chega em breve!</TolvText>
    </Screen>
  );
}
