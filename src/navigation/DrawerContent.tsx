/*
 * Draws the contents of the side drawer and carries out a tap on an entry. The entries come from
 * `drawerEntries`, less those whose `shown` turns this person away. A tap goes through `open`,
 * which runs the entry's function in `actions` if it has one and otherwise makes its route the
 * drawer's only screen with `showOnly`. All moves are dispatched on the `drawer` handle that the
 * navigator passes in.
 */
import { CommonActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Plate } from '#/components/Plate';
import { Touch } from '#/components/Touch';
import { TolvText } from '#/components/tolvText';
import { usePress } from '#/components/usePress';
import { readLastUpdate, useLastUpdate } from '#/contexts/lastUpdate';
import { useLatestRequest } from '#/contexts/latestRequest';
import { useRealm } from '#/contexts/RealmContext';
import { confirmLogout } from '#/navigation/confirmLogout';
import type { DrawerHandle } from '#/navigation/createDrawerNavigator';
import { type Acting, type DrawerEntry, drawerEntries, settingsEntries } from '#/navigation/drawerMenu';
import { brightness } from '#/platform/brightness';
import { appVersion } from '#/platform/device';
import { clearNotificationFilter } from '#/screens/Notifications/subjects';
import { featureOf } from '#/utils/features';
import type { Needs } from '#/utils/navigation';
import { isOpenRequest } from '#/utils/orderStatus';
import { routesName, type TopRoute } from '#/utils/routesName';
import { strings } from '#/utils/strings';
import { theme } from '#/utils/theme';

/** The side menu: what this person may open, and when the data last came. */
export function DrawerContent({ drawer }: { drawer: DrawerHandle }) {
  // With a null `user` the checks in `drawerMenu` show a member's entries, but not
  // `selfAccreditation`.
  const { mainUserLogged: user } = useRealm();
  const lastUpdate = useLastUpdate();
  const latest = useLatestRequest();
  const { top, bottom } = useSafeAreaInsets();
  const logout = usePress(confirmLogout);
  // Runs once: the drawer mounts this panel at its first opening and keeps it, so later openings
  // don't read again.
  useEffect(() => {
    readLastUpdate();
  }, []);

  // The new state brings no history. The drawer counts as open only while its history holds a
  // 'drawer' entry, so this also closes the panel, and back finds no earlier drawer screen. As the
  // route gets no key, even the screen already in front starts afresh.
  const showOnly = <Name extends TopRoute>(name: Name, ...[params]: Needs<Name>) =>
    drawer.dispatch(CommonActions.reset({ index: 0, routes: [{ name, params }] }));

  /** What the entries do that are more than a way to a screen. */
  const actions: Record<Acting, () => void> = {
    selfAccreditation: () => {
      // An open request leads to the visitor's credential; a closed one, or no order at all, leads
      // to the accreditation screens.
      const { order } = latest;
      showOnly(
        order && isOpenRequest(order) ? routesName.visitorExhibition : routesName.selfAccreditationNavigator,
      );
    },
    credentialData: () => {
      // Not awaited: the list opens at once, while the answer is still on its way.
      latest.refetch();
      showOnly(routesName.credentialList);
    },
    // `navigate` instead of a reset, so the screen in front stays and back returns to it.
    visitorData: () => drawer.dispatch(CommonActions.navigate(routesName.visitorData)),
    // The list is fixed at the moment of the tap and travels as a param: three rows for a member,
    // just the password row for a visitor.
    setup: () =>
      showOnly(routesName.setup, {
        titleScreen: strings.drawerMenu.setup,
        subMenuList: settingsEntries(user),
      }),
    notification: () => {
      // Must come before the screen opens, so that it doesn't start with the filter of an earlier
      // visit.
      clearNotificationFilter();
      showOnly(routesName.notification);
    },
    logout: logout.press,
  };

  const open = ({ id, route, params }: DrawerEntry) => {
    brightness.restore();
    // An id in `actions` wins over the entry's own `route`, which then serves only to pick the
    // plate. So 'notification' runs its function, while 'homeScreen' goes to `homePage` with its
    // params. `route!` holds because the type demands a route for ids outside `Acting`.
    if (id in actions) actions[id as Acting]();
    else showOnly(route!, params);
  };

  // The key of a group is the id of its first entry before filtering, so a group must not be
  // empty, and its key stays the same whoever is logged in.
  return (
    <ScrollView
      contentContainerStyle={{
        paddingHorizontal: theme.space.m,
        paddingTop: top + theme.space.m,
        paddingBottom: bottom + theme.space.m,
      }}
    >
      <View style={styles.header}>
        <TolvText heading style={theme.text.title}>
          {strings.drawerMenu.title}
        </TolvText>
        <TolvText style={styles.small}>última atualização: {lastUpdate}</TolvText>
      </View>
      {drawerEntries.map((group, i) => (
        <View key={group[0]!.id} style={i > 0 && styles.group}>
          {group
            .filter(({ shown }) => !shown || shown(user))
            .map((entry) => (
              <Touch key={entry.id} onPress={() => open(entry)} style={styles.entry}>
                <Plate feature={featureOf(entry.route)} icon={entry.icon} size={40} />
                <TolvText style={styles.label}>{strings.drawerMenu[entry.id]}</TolvText>
              </Touch>
            ))}
        </View>
      ))}
      <TolvText style={[styles.small, styles.version]}>Versão: {appVersion}</TolvText>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: theme.space.s },
  small: { ...theme.text.small, color: '#6F5A4F' },
  group: {
    marginTop: theme.space.s,
    paddingTop: theme.space.s,
    borderTopWidth: 2,
    borderColor: theme.colors.line,
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.space.l,
    minHeight: theme.touch,
  },
  label: { flex: 1 },
  version: { paddingTop: theme.space.s },
});
