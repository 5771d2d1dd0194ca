import { featureFlags } from '#/config';
import DrawerNavigation from '#/navigation/DrawerNavigation';
import { type Routes, screen } from '#/navigation/route';
import Welcome from '#/screens/Login/Welcome';
import type { RootRoute } from '#/utils/routesName';

/** Loaded in one piece, so that nobody gets stuck halfway through the log-in on a poor connection. */
const wayIn = () => import('#/navigation/wayIn');

/** The screens outside the drawer, and the drawer itself. The two that a start can lead to are imported directly. */
export const rootRoutes: Routes<RootRoute> = {
  welcome: Welcome,
  pdf: screen(() => import('#/screens/Pdf/PDF')),
  login: screen(wayIn, featureFlags.ATIVAR_LOGIN_NOVO ? 'Login' : 'UserIdentification'),
  loginUserPassword: screen(wayIn, 'Password'),
  newUserRegistration: screen(wayIn, 'NewUserRegistration'),
  changeDataUser: screen(wayIn, 'ChangeContacts'),
  forgotCurrentPassword: screen(wayIn, 'ForgotCurrentPassword'),
  termsAndPoliciesLoginAccept: screen(wayIn, 'TermsAcceptance'),
  myContactsChanged: screen(wayIn, 'MyContactsChanged'),
  identify: screen(wayIn, 'Identify'),
  registerVisitor: screen(wayIn, 'RegisterVisitor'),
  identityVerificationDynamicForm: screen(wayIn, 'SecurityQuestions'),
  smsVerification: screen(wayIn, 'SmsVerification'),
  smsCodeConfirmation: screen(wayIn, 'SmsCodeConfirmation'),
  emailCodeConfirmation: screen(wayIn, 'EmailCodeConfirmation'),
  notMyNumber: screen(wayIn, 'NotMyNumber'),
  createNewPassword: screen(wayIn, 'CreateNewPassword'),
  firstAccess: screen(wayIn, 'FirstAccess'),
  terms: screen(wayIn, 'Terms'),
  dontAcceptTerms: screen(wayIn, 'DontAcceptTerms'),
  acceptTerms: screen(wayIn, 'AcceptTerms'),
  drawerNavigation: DrawerNavigation,
  credentialDetails: screen(() => import('#/screens/HolderData/CredentialDetails')),
  examMoreInfo: screen(() => import('#/screens/Exams/ExamMoreInfo')),
  viewingPermission: screen(() => import('#/screens/Credential/ViewingPermission')),
  notificationSetup: screen(() => import('#/screens/Notifications/NotificationSetup')),
  changePassword: screen(() => import('#/screens/Account/ChangePassword')),
  showVideo: screen(() => import('#/screens/Exams/ShowVideo')),
  holderViewDetail: screen(() => import('#/screens/HolderData/HolderViewDetails')),
  historicRequest: screen(() => import('#/screens/Requests/tracking/HistoricRequest')),
  historicRequestDetail: screen(() => import('#/screens/Requests/tracking/HistoricRequestDetail')),
  historicRequestFilter: screen(() => import('#/screens/Requests/tracking/HistoricFilter')),
};
