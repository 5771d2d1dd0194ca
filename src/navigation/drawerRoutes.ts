import { featureFlags } from '#/config';
import { type Route, screen, soon } from '#/navigation/route';
import { routesName as names } from '#/utils/routesName';

const editFlow = [
  'EditOrInclude',
  'EmploymentRelationshipV2',
  'PersonalDataV2',
  'ContactV2',
  'PhotoV2',
  'DependentsV2',
  'TermV2',
  'RevisionV2',
  'ContinueAfter',
  'DeleteDependent',
  'ValidationDocuments',
  'SocialName',
  'DependentStep1',
  'DependentStep2',
  'DependentStep3',
  'ConfirmSendOrder',
  'RequestList',
  'RequestDetails',
].map((name): Route => [name, soon]);

/** The first to show, and so on its way as soon as the drawer is. */
const homePage = screen(() => import('#/screens/Home/HomePage'));
homePage.load();

const holderViewDependents = screen(() => import('#/screens/HolderData/HolderViewDependents'));

/** The screens of a logged-in person. */
export const drawerRoutes: Route[] = [
  [names.exhibition, screen(() => import('#/screens/Credential/Exhibition'))],
  [names.visitorExhibition, screen(() => import('#/screens/Credential/VisitorExhibition'))],
  [names.dermatologicalExamination, soon],
  [names.scheduling, soon],
  [names.doScheduleActivities, soon],
  [names.doScheduleDates, soon],
  [names.doScheduleProtocol, soon],
  [names.doScheduleConfirmation, soon],
  [names.mySchedules, soon],
  [names.myScheduleDetails, soon],
  [names.selectDependents, soon],
  [names.myScheduleEditDependents, soon],
  ...(featureFlags.ATIVAR_FLUXO_EDICAO ? editFlow : []),
  [names.credentialList, holderViewDependents],
  [names.doScheduleUnits, soon],
  [names.availableTimes, soon],
  [names.queueFoods, soon],
  [names.foodsConfirmSchedule, soon],
  [names.scheduleAttendanceAvailableUnits, soon],
  [names.scheduleAttendanceAvailableDates, soon],
  [names.scheduleAttendanceConfirmSchedule, soon],
  [names.scheduleExamAvailableUnits, soon],
  [names.scheduleExamAvailableDates, soon],
  [names.scheduleExamConfirmSchedule, soon],
  [names.scheduleExamProtocol, soon],
  [names.visitorData, screen(() => import('#/screens/HolderData/VisitorDataScreen'))],
  [names.setup, screen(() => import('#/screens/Home/SubMenu'))],
  [names.notification, screen(() => import('#/screens/Notifications/NotificationList'))],
  [names.termsAndPolicies, screen(() => import('#/screens/Account/TermsAndPolicies'))],
  [names.homePage, homePage],
  [names.notificationFilter, screen(() => import('#/screens/Notifications/NotificationFilter'))],
  [names.paymentNavigator.navigatorName, soon],
  [names.schedulesNavigator.navigatorName, soon],
  [names.renovateCredential, soon],
  [names.extendCredential, soon],
  [names.activityInscriptionNavigator.navigatorName, soon],
  [names.selfAccreditationNavigator.navigatorName, soon],
  [names.renewCredentialNavigator.navigatorName, soon],
  [names.exposureNavigator.navigatorName, soon],
  [names.poolNavigator.navigatorName, soon],
  [names.poolNavigator.navigatorNameEdit, soon],
  [names.odontologyNavigator.navigatorName, soon],
  [names.ticketsNavigator.navigatorName, soon],
  [names.holderView.holderViewDependents, holderViewDependents],
  [names.ordersNavigator.navigatorName, soon],
];
