/** Gives every name its own text, so that a route can never be misspelt. */
const same = <K extends string>(...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [N in K]: N };

/** The root stack's screens: the way in, and what lies over the drawer. */
const root = same(
  'welcome',
  'login',
  'loginUserPassword',
  'forgotCurrentPassword',
  'changeDataUser',
  'myContactsChanged',
  'newUserRegistration',
  'identityVerificationDynamicForm',
  'identify',
  'smsVerification',
  'smsCodeConfirmation',
  'emailCodeConfirmation',
  'notMyNumber',
  'createNewPassword',
  'firstAccess',
  'terms',
  'dontAcceptTerms',
  'acceptTerms',
  'termsAndPoliciesLoginAccept',
  'registerVisitor',
  'drawerNavigation',
  'pdf',
  'credentialDetails',
  'examMoreInfo',
  'viewingPermission',
  'notificationSetup',
  'changePassword',
  'showVideo',
  'holderViewDetail',
  'historicRequest',
  'historicRequestDetail',
  'historicRequestFilter',
);

/** The drawer's screens, and its flows of several. The names within a flow are its own (`stackOf`). */
const drawer = {
  exhibition: 'exhibitionPager',
  extendCredential: 'ExtendCredential',
  ...same(
    'homePage',
    'visitorExhibition',
    'visitorData',
    'credentialList',
    'holderViewDependents',
    'dermatologicalExamination',
    'scheduling',
    'doScheduleActivities',
    'scheduleExamAvailableUnits',
    'scheduleAttendanceAvailableUnits',
    'schedulesNavigator',
    'exposureNavigator',
    'poolNavigator',
    'poolEditNavigator',
    'mealsNavigator',
    'mySchedules',
    'myScheduleDetails',
    'myScheduleEditDependents',
    'ordersNavigator',
    'ticketsNavigator',
    'activityInscriptionNavigator',
    'paymentNavigator',
    'odontologyNavigator',
    'selfAccreditationNavigator',
    'renewCredentialNavigator',
    'editNavigator',
    'renovateCredential',
    'setup',
    'notification',
    'notificationFilter',
    'termsAndPolicies',
  ),
} as const;

/** The names of all screens that can be opened from anywhere. */
export const routesName = { ...root, ...drawer };

export type RootRoute = (typeof root)[keyof typeof root];
export type DrawerRoute = (typeof drawer)[keyof typeof drawer];
export type TopRoute = RootRoute | DrawerRoute;

/**
 * What a screen is opened with. A screen that takes parameters declares them where it stands, in the same
 * way: `interface RootParamList { myScreen: { id: number } }`.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList extends Record<TopRoute, object | undefined> {}
  }
}

/** The screens that need no parameters. */
export type FreeRoute = {
  [Name in TopRoute]: undefined extends ReactNavigation.RootParamList[Name] ? Name : never;
}[TopRoute];
