import type { IconName } from '#/components/Icon';
import type { Person } from '#/database/schemas';
import { credentialType } from '#/utils/credentialType';
import { routesName } from '#/utils/routesName';
import type { strings } from '#/utils/strings';

type User = Person | null;

export type DrawerEntry = {
  id: keyof typeof strings.drawerMenu;
  /** Absent: that of the feature it leads to. */
  icon?: IconName;
  /** Who sees it. */
  shown: (user: User) => boolean;
  /** What the drawer shows afterwards, as its only screen. */
  route?: string;
  params?: object;
};

/** Until the person is known, and for kinds that this version does not know, a member's entries show. */
const visitor = (user: User) => user?.tipoDaCredencial === credentialType.visitorCredential;
const member = (user: User) => !visitor(user);
const anybody = () => true;
/** Everybody without a full credential of their own. */
const mayAskForCredential = (user: User) =>
  !!user && !(user.tipoDaCredencial === credentialType.fullCredential && user.ehTitular);

/** In three groups, with a line between them. */
export const drawerEntries: DrawerEntry[][] = [
  [
    {
      id: 'homeScreen',
      icon: 'house',
      shown: anybody,
      route: routesName.homePage,
      params: { fromMenu: true, showMyTickets: false },
    },
    { id: 'memberCredential', shown: member, route: routesName.exhibition },
    { id: 'visitorCredential', shown: visitor, route: routesName.visitorExhibition },
    { id: 'myOrders', shown: anybody, route: routesName.ordersNavigator.navigatorName },
    {
      id: 'dermatologicalExam',
      shown: member,
      route: routesName.dermatologicalExamination,
      params: { fromMenu: true },
    },
  ],
  [
    { id: 'scheduling', shown: anybody, route: routesName.scheduling },
    {
      id: 'inscription',
      shown: anybody,
      route: routesName.activityInscriptionNavigator.navigatorName,
    },
    {
      id: 'tickets',
      shown: anybody,
      route: routesName.ticketsNavigator.navigatorName,
      params: { showMyTickets: false },
    },
    { id: 'odontology', shown: anybody, route: routesName.odontologyNavigator.navigatorName },
    { id: 'payment', shown: anybody, route: routesName.paymentNavigator.navigatorName },
    {
      id: 'selfAccreditation',
      shown: mayAskForCredential,
      route: routesName.selfAccreditationNavigator.navigatorName,
    },
  ],
  [
    { id: 'credentialData', shown: member, route: routesName.credentialList },
    { id: 'visitorData', icon: 'circle-user-round', shown: visitor },
    { id: 'setup', icon: 'settings', shown: anybody },
    { id: 'terms', icon: 'file-text', shown: anybody, route: routesName.termsAndPolicies },
    { id: 'notification', icon: 'bell', shown: member, route: routesName.notification },
    { id: 'logout', icon: 'log-out', shown: anybody },
  ],
];

/** The entries of the settings page. */
export const settingsEntries = (user: User) =>
  (
    [
      { icon: 'eye', label: 'Permissão de visualização', route: routesName.viewingPermission, shown: member },
      { icon: 'bell', label: 'Notificações', route: routesName.notificationSetup, shown: member },
      { icon: 'lock', label: 'Alterar senha', route: routesName.changePassword, shown: anybody },
    ] as const
  )
    .filter(({ shown }) => shown(user))
    .map(({ icon, label, route }) => ({ icon, label, route }));
