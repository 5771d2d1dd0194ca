/*
 * Stands in for a feature that has no screen here. The name of the current route decides which
 * feature the notice shows, so several routes can share this screen. With nothing to go back to,
 * the header offers the drawer instead.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { featureOf } from '#/utils/features';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** Where the ways to features lead that this version does not have yet. */
export default function Soon() {
  const navigation = useNavigation();
  const { name } = useRoute();
  return (
    <Screen left={navigation.canGoBack() ? 'back' : 'drawer'} title="Em breve">
      <Notice
        feature={featureOf(name)}
        icon={featureOf(name) === 'other' ? 'hourglass' : undefined}
        text="Estamos preparando esta parte do aplicativo. Ela chega em breve!"
        action={{ title: 'Ir para o início', onPress: () => showOnly(routesName.homePage) }}
      />
    </Screen>
  );
}
