/** Gives every name its own text, so that a route can never be misspelt. */
const same = <K extends string>(...names: K[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { [N in K]: N };

/** The names under which the navigators register their screens. */
export const routesName = {
  // Root stack
  ...same(
    'splash',
    'pdf',
    'welcome',
    'credentialDetails',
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
    'drawerNavigation',
    'examMoreInfo',
    'viewingPermission',
    'notificationSetup',
    'termsAndPoliciesLoginAccept',
    'changePassword',
    'registerVisitor',
    'showVideo',
  ),
  // Drawer
  ...same(
    'visitorExhibition',
    'visitorData',
    'credentialList',
    'dermatologicalExamination',
    'scheduleExamAvailableUnits',
    'scheduleAttendanceAvailableUnits',
    'scheduling',
    'mySchedules',
    'myScheduleDetails',
    'doScheduleActivities',
    'setup',
    'notification',
    'termsAndPolicies',
    'myScheduleEditDependents',
    'homePage',
    'notificationFilter',
    'renovateCredential',
  ),
  exhibition: 'exhibitionPager',
  extendCredential: 'ExtendCredential',
  // Nested stacks of the drawer
  mealsNavigator: {
    navigatorName: 'mealsNavigator',
    ...same('selectDependents', 'doScheduleUnits', 'queueFoods', 'availableTimes', 'foodsConfirmSchedule'),
  },
  schedulesNavigator: { navigatorName: 'schedulesNavigator' },
  paymentNavigator: {
    navigatorName: 'paymentNavigator',
    ...same(
      'paymentList',
      'nextPayment',
      'paymentConfirmation',
      'paymentChoice',
      'paymentFinalization',
      'allPayments',
      'paymentDetails',
      'debitPaymentAuth',
      'paymentMethods',
    ),
  },
  activityInscriptionNavigator: {
    navigatorName: 'activityInscriptionNavigator',
    ...same(
      'listActivities',
      'activityDetail',
      'dependentsActivityInscription',
      'dataInscription',
      'dataInscriptionObservation',
      'myInscriptions',
      'queue',
      'filter',
      'dataMedicalInscription',
      'myInscriptionDetail',
      'GenericFilterUnits',
      'ConfirmationSubscriptionPage',
      'inscriptionQueue',
    ),
  },
  selfAccreditationNavigator: {
    navigatorName: 'selfAccreditationNavigator',
    ...same(
      'makeCredential',
      'checkCompany',
      'orientation',
      'personalData',
      'contact',
      'addPhoto',
      'dependents',
      'dependentsPersonalData',
      'dependentsAddress',
      'dependentsPhoto',
      'revision',
      'employmentRelationship',
      'changeLink',
      'submissionDone',
    ),
    term: 'termSelfAccreditation',
  },
  editNavigator: {
    navigatorName: 'editNavigator',
    ...same(
      'EditOrInclude',
      'EmploymentRelationshipV2',
      'PersonalDataV2',
      'ContactV2',
      'PhotoV2',
      'DependentsV2',
      'RevisionV2',
      'TermV2',
      'DependentStep1',
      'DependentStep2',
      'DependentStep3',
      'ConfirmSendOrder',
      'RequestList',
      'RequestDetails',
    ),
  },
  renewCredentialNavigator: {
    navigatorName: 'renewCredentialNavigator',
    ...same(
      'personalData',
      'employmentRelationship',
      'contact',
      'addPhoto',
      'dependents',
      'dependentsPersonalData',
      'dependentsAddress',
      'dependentsPhoto',
      'term',
      'companyConfirmation',
      'makeCredential',
      'checkCompany',
      'changeLink',
      'revision',
      'submissionDone',
    ),
  },
  exposureNavigator: { navigatorName: 'exposureNavigator' },
  odontologyNavigator: {
    navigatorName: 'odontologyNavigator',
    ...same(
      'odontology',
      'odontologyInitial',
      'odontologyHomeAgendamento',
      'odontologyUserSelectionAgendamento',
      'odontologySelectionDataAgendamento',
      'odontologyUnits',
    ),
  },
  ticketsNavigator: {
    navigatorName: 'ticketsNavigator',
    ...same(
      'tickets',
      'eventFilter',
      'eventSessions',
      'sessionQueue',
      'chooseTickets',
      'selectedTickets',
      'ticketPayment',
      'ticketPaymentForm',
      'summaryTicketPayment',
      'myTickets',
      'help',
      'chooseTicketsMap',
      'ticketValue',
      'GenericFilterUnits',
      'periodFilterScreen',
      'waitingPix',
    ),
    purchasedetails: 'PurchaseDetailsScreen',
    downloadtickets: 'DownloadTicketsScreen',
    returntickets: 'ReturnOfTicketsScreen',
    qrcodeTickets: 'QrcodeTicketsScreen',
    ticketGuide: 'ticketGuide',
  },
  poolNavigator: { navigatorName: 'poolNavigator', navigatorNameEdit: 'poolEditNavigator' },
  ordersNavigator: { navigatorName: 'ordersNavigator', ...same('myOrders') },
  holderView: same('holderViewDependents', 'holderViewDetail'),
  historic: same('historicRequest', 'historicRequestDetail', 'historicRequestFilter'),
} as const;

type Table = typeof routesName;
type Texts<T> = Extract<T[keyof T], string>;
type Navigators = Extract<Table[keyof Table], { navigatorName: string }>;

/**
 * Every name that the root stack or the drawer registers. The names of a nested stack are its own: two stacks may
 * share one, so each has a list of parameters to itself (`stackOf`).
 */
export type TopRoute =
  | Texts<Table>
  | Texts<Pick<Navigators, 'navigatorName'>>
  | Table['poolNavigator']['navigatorNameEdit']
  | Texts<Table['holderView']>
  | Texts<Table['historic']>;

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
