/*
 * Shows the home page from the logged-in user and the state of the family's records, and decides
 * which dialogs an arrival brings. An effect waits for the records and, for an expired credential,
 * for the latest request. It then tells of the expiry if needed, and only afterwards sets
 * `greeted`, which lets VaccineDialog appear. A pressed card replaces the navigation state with
 * the screen of its route.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Outdated } from '#/components/Outdated';
import { Plate } from '#/components/Plate';
import { Screen } from '#/components/Screen';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { showDialog } from '#/contexts/dialogs';
import { useFamilySync } from '#/contexts/familySync';
import { usePendingLink } from '#/contexts/pendingLink';
import { useRealm } from '#/contexts/RealmContext';
import { InvalidCredentialDialog } from '#/screens/Credential/InvalidCredentialDialog';
import { VaccineDialog } from '#/screens/Home/VaccineDialog';
import { credentialRequest } from '#/services/credentialRequest';
import { useAnswer } from '#/services/query';
import { getBlobGeneral } from '#/store/texts';
import { credentialType } from '#/utils/credentialType';
import { featureOf } from '#/utils/features';
import { showOnly } from '#/utils/navigation';
import { orderStatus } from '#/utils/orderStatus';
import { type FreeRoute, routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

const { drawerMenu: words } = strings;

/**
 * The route opens the screen, picks the plate and serves as the React key, so no two entries may
 * share one.
 */
const initialMenu = [
  { title: 'Credencial', route: routesName.exhibition },
  { title: words.myOrders, route: routesName.ordersNavigator },
  { title: words.scheduling, route: routesName.scheduling },
  { title: words.inscription, route: routesName.activityInscriptionNavigator },
  { title: words.dermatologicalExam, route: routesName.dermatologicalExamination },
  { title: words.tickets, route: routesName.ticketsNavigator },
  { title: words.odontology, route: routesName.odontologyNavigator },
  { title: words.payment, route: routesName.paymentNavigator },
];

/** The first screen after the log-in: a greeting, and a card for each feature. */
export default function HomePage() {
  const navigation = useNavigation();
  const { mainUserLogged: user } = useRealm();
  const family = useFamilySync();
  const link = usePendingLink();
  // Stays false until the notice about the expiry is over, so that two dialogs never compete.
  const [greeted, setGreeted] = useState(false);
  // Larger text needs more room: a width of 390 counts as 390 at scale 1, but as 300 at scale 1.3,
  // which puts each card on a line of its own.
  const { width, fontScale } = useWindowDimensions();
  // Then there is no room for two cards side by side.
  const narrow = width / fontScale < 350;

  // This refusal gets a dialog of its own. Other errors show `Outdated` with a retry instead, so
  // the two never appear together.
  const problem =
    family.error?.kind === 'refused' && family.error.cod === 'COD_CREDENCIAL_COM_ALGUM_PROBLEMA';
  const isVisitor = user?.tipoDaCredencial === credentialType.visitorCredential;
  // 'MARIA SILVA' becomes 'MARIA'. Without a name the page has no title.
  const firstName = (user?.nomeDoCredenciado ?? user?.nome)?.split(' ')[0];

  // The dialogs at an arrival come one after the other, once the records are up to date.
  const isExpired = user?.tipoDaCredencial === credentialType.fullCredential && user?.validadeExpirada;
  // The request matters only for an expired credential, so it is not asked for otherwise. The
  // effect below waits while this is loading.
  const { data: request, isLoading } = useAnswer(credentialRequest.latest, {}, { enabled: !!isExpired });
  // A ref, because the mark must outlast renders without causing one. It limits the telling to
  // once for each time the page is mounted.
  const telling = useRef(false);
  useEffect(() => {
    // With a link pending nothing is marked as told, so the effect gets its turn when the link is
    // gone.
    if (!family.isSuccess || isLoading || telling.current || link) return;
    // Set before the first wait: the dependencies can change while the text loads or the dialog is
    // open, and a second run must stop at the line above.
    telling.current = true;
    const tell = async () => {
      // Somebody whose request is under analysis is not told to renew.
      if (isExpired && !(request && orderStatus(request.situacao).text === 'EM_ANALISE')) {
        const { titulo = '', messageDescription = '' } = await getBlobGeneral('COD_CREDENCIAL_EXPIROU');
        const choice = await showDialog({
          title: titulo,
          messageDescription,
          actionButtonText: 'Ver credencial',
          closeButton: 'Ok',
        });
        // Going to the credential leaves `greeted` false, so the question about the vaccination
        // does not come up on the way out.
        if (choice === 'action') return showOnly(routesName.exhibition);
      }
      setGreeted(true);
    };
    // Called without waiting, since an effect may return only a clean-up function and not a
    // promise.
    tell();
  }, [family.isSuccess, isLoading, link, isExpired, request]);

  const open = (route: FreeRoute) => {
    const name = route === routesName.exhibition && isVisitor ? routesName.visitorExhibition : route;
    // The new state holds a single screen, so the back button does not lead from there to this
    // page.
    navigation.reset({ index: 0, routes: [{ name }] });
  };

  return (
    <Screen ground left="drawer" title={firstName ? `Olá, ${firstName}` : undefined}>
      {family.error && !problem && <Outdated retry={family.refetch} />}
      <View style={styles.grid}>
        {initialMenu.map(({ title, route }) => (
          <Touch key={route} onPress={() => open(route)} style={[styles.card, narrow && styles.line]}>
            <Plate feature={featureOf(route)} size={64} />
            <TolvText style={styles.name}>{title}</TolvText>
          </Touch>
        ))}
      </View>
      {problem && <InvalidCredentialDialog />}
      {greeted && <VaccineDialog />}
    </Screen>
  );
}

/**
 * Two cards of 42% fit in a row and grow to fill it, while a third wraps. `line` stands after
 * `card` in the list of styles, so its 100% wins on a narrow screen.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: theme.space.m },
  card: {
    flexGrow: 1,
    flexBasis: '42%',
    minHeight: 160,
    justifyContent: 'space-between',
    gap: theme.space.m,
    padding: theme.space.m,
    borderRadius: theme.radius.card,
    backgroundColor: theme.colors.white,
    boxShadow: theme.shadow,
  },
  line: {
    flexBasis: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    minHeight: 96,
  },
  name: { ...theme.text.name, flexShrink: 1 },
});
