import type { IconName } from '#/components/Icon';
import type { Person } from '#/database/schemas';
import { credentialType } from '#/utils/credentialType';
import { routesName } from '#/utils/routesName';
import type { strings } from '#/utils/strings';

type User = Person | null;

export type DrawerEntry = {
  id: keyof typeof strings.drawerMenu;
  icon: IconName;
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
    { id: 'memberCredential', icon: 'id-card', shown: member, route: routesName.exhibition },
    { id: 'visitorCredential', icon: 'id-card', shown: visitor, route: routesName.visitorExhibition },
    { id: 'myOrders', icon: 'receipt-text', shown: anybody, route: routesName.ordersNavigator.navigatorName },
    {
      id: 'dermatologicalExam',
      icon: 'stethoscope',
      shown: member,
      route: routesName.dermatologicalExamination,
      params: { fromMenu: true },
    },
  ],
  [
    { id: 'scheduling', icon: 'calendar-days', shown: anybody, route: routesName.scheduling },
    {
      id: 'inscription',
      icon: 'graduation-cap',
      shown: anybody,
      route: routesName.activityInscriptionNavigator.navigatorName,
    },
    {
      id: 'tickets',
      icon: 'ticket',
      shown: anybody,
      route: routesName.ticketsNavigator.navigatorName,
      params: { showMyTickets: false },
    },
    { id: 'odontology', icon: 'tooth', shown: anybody, route: routesName.odontologyNavigator.navigatorName },
    { id: 'payment', icon: 'credit-card', shown: anybody, route: routesName.paymentNavigator.navigatorName },
    { id: 'selfAccreditation', icon: 'id-card', shown: mayAskForCredential },
  ],
  [
    { id: 'credentialData', icon: 'contact-round', shown: member, route: routesName.credentialList },
    { id: 'visitorData', icon: 'circle-user-round', shown: visitor },
    { id: 'setup', icon: 'settings', shown: anybody },
    { id: 'terms', icon: 'file-text', shown: anybody, route: routesName.termsAndPolicies },
    { id: 'notification', icon: 'bell', shown: member, route: routesName.notification },
    { id: 'logout', icon: 'log-out', shown: anybody },
  ],
];

/** The entries of the settings page. */
export const settingsEntries = (user: User) =>
  [
    { label: 'Permissão de visualização', route: routesName.viewingPermission, shown: member },
    { label: 'Notificações', route: routesName.notificationSetup, shown: member },
    { label: 'Alterar senha', route: routesName.changePassword, shown: anybody },
  ]
    .filter(({ shown }) => shown(user))
    .map(({ label, route }) => ({ label, route }));
