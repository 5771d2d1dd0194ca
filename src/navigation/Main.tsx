import { NavigationContainer, useNavigationContainerRef } from '@react-navigation/native';
import { QueryClientProvider } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DialogHost } from '#/components/DialogHost';
import { LoadingCover } from '#/components/LoadingCover';
import { PickerFileDialog } from '#/components/PickerFileDialog';
import { keepWork, resumeWork, workChanged } from '#/contexts/keptWork';
import { forgetOldPayments } from '#/contexts/openPayments';
import { listenForLinks } from '#/contexts/pendingLink';
import { RealmContextProvider } from '#/contexts/RealmContext';
import { checkRouteToValidateVisitor } from '#/contexts/visitorManager';
import { RealmHelper } from '#/database/RealmHelper';
import { connectSession } from '#/navigation/connectSession';
import { drawerRoutes } from '#/navigation/drawerRoutes';
import { GlobalSnackbar } from '#/navigation/GlobalSnackbar';
import { RootNavigation } from '#/navigation/RootNavigation';
import { rootRoutes } from '#/navigation/rootRoutes';
import { rowsOf } from '#/navigation/route';
import { onForeground } from '#/platform/appState';
import { useBackKey } from '#/platform/backKey';
import { takeUpPageHabits } from '#/platform/pageHabits';
import { TapGuard } from '#/platform/TapGuard';
import { whenIdle } from '#/platform/whenIdle';
import { logScreen } from '#/services/crashReporter';
import { queryClient } from '#/services/query';
import { remoteFiles } from '#/store/remoteFiles';
import { useStore } from '#/store/store';
import { colors } from '#/utils/colors';
import { tapAnswered } from '#/utils/doubleTap';
import { on } from '#/utils/events';
import { MAX_WIDTH } from '#/utils/metrics';
import { connectNavigation, flowInFront, type NavigationRoot, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

/** Everything behind the opening picture. `start` is where this start of the app leads. */
export default function Main({ start }: { start: string }) {
  const [busy, setBusy] = useState(false);
  useEffect(() => on('covered', setBusy), []);

  return (
    <QueryClientProvider client={queryClient}>
      <RealmContextProvider>
        <TapGuard style={styles.fill}>
          <View style={styles.screens}>
            <Screens start={start} />
          </View>
          <GlobalSnackbar />
          <DialogHost />
          <PickerFileDialog />
          {busy && <LoadingCover />}
        </TapGuard>
      </RealmContextProvider>
    </QueryClientProvider>
  );
}

/** Drawn once the stored texts are back, so that no screen starts with words it has to change. */
function Screens({ start }: { start: string }) {
  const ready = useStore(({ restored }) => restored);
  const container = useNavigationContainerRef();
  const screen = useRef('splash');

  useEffect(
    () => onForeground(() => checkRouteToValidateVisitor(container.getCurrentRoute()?.name)),
    [container],
  );
  const remember = () => {
    tapAnswered();
    workChanged();
    const name = container.getCurrentRoute()?.name;
    // The drawer counts as the open screen only until its first screen is there.
    if (!name || name === routesName.drawerNavigation || name === screen.current) return;
    logScreen(name, screen.current);
    screen.current = name;
  };

  useEffect(() => connectNavigation(container as NavigationRoot), [container]);
  useEffect(connectSession, []);
  useEffect(takeUpPageHabits, []);
  useEffect(() => {
    // Another page may have logged out while the opening picture stood.
    RealmHelper.getSession().then((session) => {
      if (!session && start === routesName.drawerNavigation) showOnly(routesName.welcome);
    });
    loadAllScreens(start);
  }, [start]);
  useEffect(listenForLinks, []);
  useEffect(keepWork, []);
  useEffect(() => void forgetOldPayments(), []);

  if (!ready) return null;
  return (
    <>
      <LastBackKey container={container} />
      <NavigationContainer
        ref={container}
        onReady={() => {
          remember();
          resumeWork();
        }}
        onStateChange={remember}
        onUnhandledAction={({ type, source }) => {
          // A screen that has gone may still want to close itself: that leads nowhere.
          const isInFront = !source || source === container.getCurrentRoute()?.key;
          if (type === 'GO_BACK' && isInFront && isAwayFromHome()) showOnly(routesName.homePage);
        }}
        documentTitle={{ enabled: false }}
      >
        <RootNavigation start={start} />
      </NavigationContainer>
    </>
  );
}

/** Back leads home where nothing lies behind, as in what opens again after the phone has ended the app. */
const isAwayFromHome = () => (flowInFront()?.name ?? routesName.homePage) !== routesName.homePage;

type Container = { isReady(): boolean; canGoBack(): boolean; goBack(): void };

/** Mounted before the screens, so their own back handlers, which are newer, are asked first. */
function LastBackKey({ container }: { container: Container }) {
  useBackKey(() => {
    const leads = container.isReady() && (container.canGoBack() || isAwayFromHome());
    if (leads) container.goBack();
    return leads;
  });
  return null;
}

/** Several at once, as on a poor connection most of the time is spent waiting for an answer to begin. */
const AT_ONCE = 4;

/**
 * A few at a time, the likely ones first: a screen that is there already opens at once, in a browser also when the
 * connection has gone.
 */
async function loadAllScreens(start: string) {
  const routes = start === routesName.welcome ? [rootRoutes, drawerRoutes] : [drawerRoutes, rootRoutes];
  const screens = routes.flatMap(rowsOf).flatMap(({ component }) => component.load ?? []);
  const texts = Object.values(remoteFiles).map(({ builtIn }) => builtIn);
  const left = [...screens, ...texts].values();
  const loadWhatIsLeft = async () => {
    for (const load of left) {
      await whenIdle();
      await load().catch(() => {});
    }
  };
  await Promise.all(Array.from({ length: AT_ONCE }, loadWhatIsLeft));
}

const styles = StyleSheet.create({
  screens: { flex: 1 },
  fill: { flex: 1, width: '100%', maxWidth: MAX_WIDTH, alignSelf: 'center', backgroundColor: colors.white },
});
