import { featureFlags } from '#/config';
import DrawerNavigation from '#/navigation/DrawerNavigation';
import { type Route, screen } from '#/navigation/route';
import Welcome from '#/screens/Login/Welcome';
import { routesName as names, type TopRoute } from '#/utils/routesName';

/** Loaded as one: whoever has begun to log in or to sign up gets on, however the connection is. */
const wayIn = () => import('#/navigation/wayIn');

/** The screens outside the drawer, and the drawer itself. What a start can lead to is there with the table. */
export const rootRoutes: Route<TopRoute>[] = [
  [names.welcome, Welcome],
  [names.pdf, screen(() => import('#/screens/Pdf/PDF'))],
  [names.login, screen(wayIn, featureFlags.ATIVAR_LOGIN_NOVO ? 'Login' : 'UserIdentification')],
  [names.loginUserPassword, screen(wayIn, 'Password')],
  [names.newUserRegistration, screen(wayIn, 'NewUserRegistration')],
  [names.changeDataUser, screen(wayIn, 'ChangeContacts')],
  [names.forgotCurrentPassword, screen(wayIn, 'ForgotCurrentPassword')],
  [names.termsAndPoliciesLoginAccept, screen(wayIn, 'TermsAcceptance')],
  [names.myContactsChanged, screen(wayIn, 'MyContactsChanged')],
  [names.identify, screen(wayIn, 'Identify')],
  [names.registerVisitor, screen(wayIn, 'RegisterVisitor')],
  [names.identityVerificationDynamicForm, screen(wayIn, 'SecurityQuestions')],
  [names.smsVerification, screen(wayIn, 'SmsVerification')],
  [names.smsCodeConfirmation, screen(wayIn, 'SmsCodeConfirmation')],
  [names.emailCodeConfirmation, screen(wayIn, 'EmailCodeConfirmation')],
  [names.notMyNumber, screen(wayIn, 'NotMyNumber')],
  [names.createNewPassword, screen(wayIn, 'CreateNewPassword')],
  [names.firstAccess, screen(wayIn, 'FirstAccess')],
  [names.terms, screen(wayIn, 'Terms')],
  [names.dontAcceptTerms, screen(wayIn, 'DontAcceptTerms')],
  [names.acceptTerms, screen(wayIn, 'AcceptTerms')],
  [names.drawerNavigation, DrawerNavigation],
  [names.credentialDetails, screen(() => import('#/screens/HolderData/CredentialDetails'))],
  [names.examMoreInfo, screen(() => import('#/screens/Exams/ExamMoreInfo'))],
  [names.viewingPermission, screen(() => import('#/screens/Credential/ViewingPermission'))],
  [names.notificationSetup, screen(() => import('#/screens/Notifications/NotificationSetup'))],
  [names.changePassword, screen(() => import('#/screens/Account/ChangePassword'))],
  [names.showVideo, screen(() => import('#/screens/Exams/ShowVideo'))],
  [names.holderView.holderViewDetail, screen(() => import('#/screens/HolderData/HolderViewDetails'))],
  [names.historic.historicRequest, screen(() => import('#/screens/Requests/past/HistoricRequest'))],
  [
    names.historic.historicRequestDetail,
    screen(() => import('#/screens/Requests/past/HistoricRequestDetail')),
  ],
  [names.historic.historicRequestFilter, screen(() => import('#/screens/Requests/past/HistoricFilter'))],
];
