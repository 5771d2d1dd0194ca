/*
 * Shows the family's credentials as pages, with the menu above and today's tickets below. The
 * cards come from `credentialList`, while `useFamilySync` reports on the reading of newer ones, so
 * a failed reading still leaves the stored cards usable. The selected page also decides whose
 * colours move in the background. The latest request and the science term are read once here and
 * handed to each card.
 */
import { DrawerActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { tolvLogo } from '#/assets/tolvLogo';
import { Failed } from '#/components/Answered';
import { BackKey } from '#/components/BackKey';
import { BottomSheet } from '#/components/BottomSheet';
import { Boundary } from '#/components/Boundary';
import { IconButton } from '#/components/IconButton';
import { Loading } from '#/components/Loading';
import { Notice } from '#/components/Notice';
import { Outdated } from '#/components/Outdated';
import { useLeaveDrawerScreen } from '#/components/Screen';
import { TolvButton } from '#/components/TolvButton';
import { TolvTextButton } from '#/components/TolvTextButton';
import { useSettled } from '#/components/useSettled';
import { ViewPager } from '#/components/ViewPager';
import { useFamilySync } from '#/contexts/familySync';
import { useLatestRequest } from '#/contexts/latestRequest';
import { useRealm } from '#/contexts/RealmContext';
import { useScienceTerm } from '#/contexts/scienceTerm';
import { useParams } from '#/contexts/useParams';
import type { Person } from '#/database/person';
import { onAppState } from '#/platform/appState';
import { Svg } from '#/platform/svg';
import { systemAlert } from '#/platform/systemAlert';
import { CredentialCard } from '#/screens/Credential/CredentialCard';
import { FamilyPhotos } from '#/screens/Credential/FamilyPhotos';
import { InvalidCredentialDialog } from '#/screens/Credential/InvalidCredentialDialog';
import { MovingGround } from '#/screens/Credential/MovingGround';
import { useScannerBrightness } from '#/screens/Credential/useScannerBrightness';
import { TicketsOfDay } from '#/screens/Tickets/TicketsOfDay';
import { logRecord } from '#/services/crashReporter';
import { rereadFailed } from '#/services/query';
import { plainText } from '#/store/markup';
import { getBlobScreens } from '#/store/texts';
import { openScreen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { theme } from '#/utils/theme';

/**
 * Merged into React Navigation's own `RootParamList`, so that the route's params are type-checked.
 * `undefined` allows opening the screen without any.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** `renovate`: a renewal request was just sent. */
      exhibitionPager: { origin?: 'renovate' } | undefined;
    }
  }
}

/** The family's credentials. The stored ones show at once, also without a connection, while newer ones are read. */
export default function Exhibition() {
  const navigation = useNavigation();
  const leave = useLeaveDrawerScreen();
  const { origin } = useParams(routesName.exhibition);
  const { credentialList } = useRealm();
  const family = useFamilySync();
  const { order } = useLatestRequest();
  const scienceTerm = useScienceTerm();
  const { top, bottom } = useSafeAreaInsets();
  // Set by the pager and used here only to find the person whose colours are shown. It can point
  // past the end of a list that has become shorter.
  const [page, setPage] = useState(0);
  /** The cards are hidden while the app is in the background, where its picture can be seen. */
  const [inFront, setInFront] = useState(true);
  // What `onAppState` returns is given to React as the effect's cleanup.
  useEffect(() => onAppState(setInFront), []);
  const settled = useSettled();
  const [ticketsOpen, setTicketsOpen] = useState(false);
  useScannerBrightness();

  // The sheet is closed first, so that it does not lie open when the user comes back from the
  // orders.
  const openOrders = () => {
    setTicketsOpen(false);
    openScreen(routesName.ordersNavigator, { showMyTickets: true });
  };

  // `useCallback` keeps the function the same between renders. With a new one each time, the
  // effect would run on every render and the message would appear again and again.
  useFocusEffect(
    useCallback(() => {
      if (origin === 'renovate') tellRequestWasSent();
    }, [origin]),
  );

  // Members marked `oculto` get no card. The pager and `FamilyPhotos` both receive this filtered
  // list, so a position means the same person in both.
  const cards = credentialList?.filter(({ user }) => !user.oculto) ?? [];
  // A newer answer may have fewer cards.
  const shown = (cards[page] ?? cards.at(-1))?.user;
  // The log describes the first card, whichever page is open.
  const first = cards[0]?.user;
  // This one refusal is not treated as a failed connection: it opens `InvalidCredentialDialog`,
  // and neither `Outdated` nor `Failed` is shown for it, because reading again is not what the
  // member is asked to do.
  const problem =
    family.error?.kind === 'refused' && family.error.cod === 'COD_CREDENCIAL_COM_ALGUM_PROBLEMA';

  // Runs again only when the first person's record is another object, not on each change of page.
  useEffect(() => logRecord(withoutNames(first)), [first]);

  // With cards, an error only adds the `Outdated` notice to them. Without cards, an error fills
  // the screen with `Failed`, and the notice about an empty family waits until a reading has
  // succeeded and none is under way. Anything else shows `Loading`. In the background the cards
  // are made transparent and not removed, so the pager stays mounted and keeps its page.
  return (
    <View role="main" style={styles.screen}>
      <BackKey onBack={leave} />
      {shown && <MovingGround user={shown} />}
      <View style={[styles.head, { paddingTop: top }]}>
        <IconButton
          icon="menu"
          label="Abrir menu"
          onPress={() => navigation.dispatch(DrawerActions.toggleDrawer())}
        />
        <Svg xml={tolvLogo} width={64} height={32} label="Tolv" />
        <View style={styles.side} />
      </View>
      {cards.length > 0 && (
        <View style={[styles.cards, !inFront && styles.covered]}>
          <ViewPager
            onPageSelected={setPage}
            marks={(at, select) => <FamilyPhotos family={cards} shown={at} onSelect={select} />}
          >
            {cards.map((member) => (
              <Boundary
                key={member.user.credencial}
                instead={() => <Notice text="Não conseguimos mostrar esta credencial." />}
              >
                <CredentialCard member={member} order={order} scienceTerm={scienceTerm}>
                  {family.error && !problem && <Outdated retry={rereadFailed} />}
                </CredentialCard>
              </Boundary>
            ))}
          </ViewPager>
        </View>
      )}
      {!cards.length &&
        (family.error && !problem ? (
          <Failed error={family.error} retry={rereadFailed} />
        ) : family.isSuccess && !family.isFetching ? (
          <Notice text="Nenhuma credencial para mostrar." />
        ) : (
          <Loading />
        ))}
      <View style={[styles.foot, { paddingBottom: bottom + theme.space.m }]}>
        <TolvButton title="Ingressos de hoje" onPress={() => setTicketsOpen(true)} />
      </View>
      {settled && (
        <BottomSheet visible={ticketsOpen} title="Hoje" onClose={() => setTicketsOpen(false)}>
          <TicketsOfDay />
          <TolvTextButton text="Acessar Meus Pedidos" onPress={openOrders} />
        </BottomSheet>
      )}
      {problem && <InvalidCredentialDialog />}
    </View>
  );
}

/** For the crash reporter: what kind of credential is shown, but not whose. */
function withoutNames(user: Person | undefined) {
  // `||` also turns false, 0 and '' into null, so a person with no dependents is logged as null
  // and not as 0.
  const kind = (name: keyof Person) => [name, user?.[name] || null];
  // Only tells whether there is a value. Fields that identify the person must go through here and
  // not through `kind`. Without a user, each of them gives 'NO DATA'.
  const hidden = (name: keyof Person) => [name, user?.[name] ? 'EXPUNGED' : 'NO DATA'];
  return {
    userFiltered: Object.fromEntries([
      kind('tipoDaCredencial'),
      kind('categoria'),
      kind('dataDeValidade'),
      kind('ehTitular'),
      kind('ehPrincipal'),
      kind('validadeExpirada'),
      kind('oculto'),
      kind('numeroDeDependentes'),
      hidden('credencial'),
      hidden('credenciadoEmail'),
      hidden('nomeDoCredenciado'),
    ]),
  };
}

async function tellRequestWasSent() {
  const text = await getBlobScreens('TELA_CREDENCIAL_TOLV_SOLICITACAO_RENOVACAO');
  // There is a single button, so the answer does not matter and is not used.
  await systemAlert(text.titulo ?? '', plainText(text.messageDescription), [
    text.actionButtonText ?? 'Continuar',
  ]);
}

/**
 * `side` is an empty box opposite the menu button. With `space-between` it keeps the logo near the
 * middle.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: theme.colors.white },
  cards: { flex: 1 },
  covered: { opacity: 0 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: theme.space.xs,
  },
  side: { width: theme.touch },
  foot: { padding: theme.space.m, paddingTop: theme.gap },
});
