import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';

/** Where the ways to features lead that this version does not have yet. */
export default function Soon() {
  return (
    <Screen title="Em breve">
      <TolvText>Estamos preparando esta parte do aplicativo. Ela chega em breve!</TolvText>
    </Screen>
  );
}
