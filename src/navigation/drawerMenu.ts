import type { IconName } from '#/components/Icon';
import type { Person } from '#/database/person';
import { credentialType } from '#/utils/credentialType';
import { type FreeRoute, routesName } from '#/utils/routesName';
import type { strings } from '#/utils/strings';

type User = Person | null;

/** What these do is in `actions` of `DrawerContent`. */
export type Acting =
  'selfAccreditation' | 'credentialData' | 'visitorData' | 'setup' | 'notification' | 'logout';

export type DrawerEntry = {
  /** Absent: that of the feature it leads to. */
  icon?: IconName;
  /** Who sees it. Absent: everybody. */
  shown?: (user: User) => boolean;
  params?: object;
} & (
  | { id: Acting; route?: FreeRoute }
  /** `route` is what the drawer shows afterwards, as its only screen. */
  | { id: Exclude<keyof typeof strings.drawerMenu, Acting>; route: FreeRoute }
);

/** Whoever is not known to be a visitor sees a member's entries. */
const visitor = (user: User) => user?.tipoDaCredencial === credentialType.visitorCredential;
const member = (user: User) => !visitor(user);
/** Everybody without a full credential of their own. */
const mayAskForCredential = (user: User) =>
  !!user && !(user.tipoDaCredencial === credentialType.fullCredential && user.ehTitular);

/** In three groups, with a line between them. */
export const drawerEntries: DrawerEntry[][] = [
  [
    {
      id: 'homeScreen',
      icon: 'house',
      route: routesName.homePage,
      params: { fromMenu: true, showMyTickets: false },
    },
    { id: 'memberCredential', shown: member, route: routesName.exhibition },
    { id: 'visitorCredential', shown: visitor, route: routesName.visitorExhibition },
    { id: 'myOrders', route: routesName.ordersNavigator },
    {
      id: 'dermatologicalExam',
      shown: member,
      route: routesName.dermatologicalExamination,
      params: { fromMenu: true },
    },
  ],
  [
    { id: 'scheduling', route: routesName.scheduling },
    { id: 'inscription', route: routesName.activityInscriptionNavigator },
    {
      id: 'tickets',
      route: routesName.ticketsNavigator,
      params: { showMyTickets: false },
    },
    { id: 'odontology', route: routesName.odontologyNavigator },
    { id: 'payment', route: routesName.paymentNavigator },
    {
      id: 'selfAccreditation',
      shown: mayAskForCredential,
      route: routesName.selfAccreditationNavigator,
    },
  ],
  [
    { id: 'credentialData', shown: member, route: routesName.credentialList },
    { id: 'visitorData', icon: 'circle-user-round', shown: visitor },
    { id: 'setup', icon: 'settings' },
    { id: 'terms', icon: 'file-text', route: routesName.termsAndPolicies },
    { id: 'notification', icon: 'bell', shown: member, route: routesName.notification },
    { id: 'logout', icon: 'log-out' },
  ],
];

const settings: ReactNavigation.RootParamList['setup']['subMenuList'] = [
  { icon: 'eye', label: 'Permissão de visualização', route: routesName.viewingPermission },
  { icon: 'bell', label: 'Notificações', route: routesName.notificationSetup },
  { icon: 'lock', label: 'Alterar senha', route: routesName.changePassword },
];

/** The entries of the settings page: a visitor has only the last. */
export const settingsEntries = (user: User) => (member(user) ? settings : settings.slice(-1));
