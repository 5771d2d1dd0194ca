import { featureFlags } from '#/config';
import DrawerNavigation from '#/navigation/DrawerNavigation';
import { type Route, screen, soon } from '#/navigation/route';
import Welcome from '#/screens/Login/Welcome';
import { routesName as names } from '#/utils/routesName';

/** The screens outside the drawer, and the drawer itself. What a start can lead to is there with the table. */
export const rootRoutes: Route[] = [
  [names.welcome, Welcome],
  [names.pdf, screen(() => import('#/screens/Pdf/PDF'))],
  [
    names.login,
    featureFlags.ATIVAR_LOGIN_NOVO
      ? screen(() => import('#/screens/Login/Login'))
      : screen(() => import('#/screens/Login/UserIdentification')),
  ],
  [names.loginUserPassword, screen(() => import('#/screens/Login/Password'))],
  [names.newUserRegistration, screen(() => import('#/screens/FirstAccess/NewUserRegistration'))],
  [names.changeDataUser, screen(() => import('#/screens/Login/ChangeContacts'))],
  [names.forgotCurrentPassword, screen(() => import('#/screens/FirstAccess/ForgotCurrentPassword'))],
  [names.termsAndPoliciesLoginAccept, screen(() => import('#/screens/Login/TermsAcceptance'))],
  [names.myContactsChanged, screen(() => import('#/screens/FirstAccess/MyContactsChanged'))],
  [names.identify, screen(() => import('#/screens/FirstAccess/Identify'))],
  [names.registerVisitor, screen(() => import('#/screens/FirstAccess/RegisterVisitor'))],
  [names.identityVerificationDynamicForm, screen(() => import('#/screens/Login/SecurityQuestions'))],
  [names.smsVerification, screen(() => import('#/screens/FirstAccess/SmsVerification'))],
  [names.smsCodeConfirmation, screen(() => import('#/screens/Login/SmsCodeConfirmation'))],
  [names.emailCodeConfirmation, screen(() => import('#/screens/Login/EmailCodeConfirmation'))],
  [names.notMyNumber, screen(() => import('#/screens/FirstAccess/NotMyNumber'))],
  [names.createNewPassword, screen(() => import('#/screens/FirstAccess/CreateNewPassword'))],
  [names.firstAccess, screen(() => import('#/screens/FirstAccess/FirstAccess'))],
  [names.terms, screen(() => import('#/screens/FirstAccess/Terms'))],
  [names.dontAcceptTerms, screen(() => import('#/screens/FirstAccess/DontAcceptTerms'))],
  [names.acceptTerms, screen(() => import('#/screens/FirstAccess/AcceptTerms'))],
  [names.drawerNavigation, DrawerNavigation],
  [names.credentialDetails, screen(() => import('#/screens/HolderData/CredentialDetails'))],
  [names.examMoreInfo, screen(() => import('#/screens/Exams/ExamMoreInfo'))],
  [names.viewingPermission, screen(() => import('#/screens/Credential/ViewingPermission'))],
  [names.notificationSetup, screen(() => import('#/screens/Notifications/NotificationSetup'))],
  [names.changePassword, screen(() => import('#/screens/Account/ChangePassword'))],
  [names.ticketsNavigator.qrcodeTickets, screen(() => import('#/screens/Tickets/QrcodeTicketsScreen'))],
  [names.showVideo, screen(() => import('#/screens/Exams/ShowVideo'))],
  [names.holderView.holderViewDetail, screen(() => import('#/screens/HolderData/HolderViewDetails'))],
  [names.historic.historicRequest, soon],
  [names.historic.historicRequestDetail, soon],
  [names.historic.historicRequestFilter, soon],
];
