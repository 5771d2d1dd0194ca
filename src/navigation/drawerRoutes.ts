import { featureFlags } from '#/config';
import type { Opens } from '#/contexts/useParams';
import { type Route, screen } from '#/navigation/route';
import type { bookingStack } from '#/screens/Booking/bookingStack';
import type { coursesStack } from '#/screens/Courses/coursesStack';
import type { dentalStack } from '#/screens/Dental/dentalStack';
import HomePage from '#/screens/Home/HomePage';
import type { mealStack } from '#/screens/Meals/mealStack';
import type { ordersStack } from '#/screens/Orders/ordersStack';
import type { paymentStack } from '#/screens/Payments/paymentStack';
import type { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { routesName as names, type TopRoute } from '#/utils/routesName';

const holderViewDependents = screen(() => import('#/screens/HolderData/HolderViewDependents'));

/** The menu opens it under several names. */
const booking = screen(() => import('#/navigation/flows/booking'));

const edit: Route<TopRoute> = [
  names.editNavigator.navigatorName,
  screen(() => import('#/navigation/flows/edit')),
];

/** The screens of a logged-in person. A flow of several is one row: a module of ./flows, loaded as one piece. */
export const drawerRoutes: Route<TopRoute>[] = [
  [names.exhibition, screen(() => import('#/screens/Credential/Exhibition'))],
  [names.visitorExhibition, screen(() => import('#/screens/Credential/VisitorExhibition'))],
  [names.dermatologicalExamination, screen(() => import('#/screens/Exams/DermatologicalExamination'))],
  [names.scheduling, screen(() => import('#/screens/Booking/SchedulingList'))],
  [names.doScheduleActivities, booking],
  [names.mySchedules, screen(() => import('#/screens/Orders/MySchedules'))],
  [names.myScheduleDetails, screen(() => import('#/screens/Orders/MyScheduleDetails'))],
  [names.mealsNavigator.navigatorName, screen(() => import('#/navigation/flows/meals'))],
  [names.myScheduleEditDependents, screen(() => import('#/screens/Meals/MyScheduleEditDependents'))],
  ...(featureFlags.ATIVAR_FLUXO_EDICAO ? [edit] : []),
  [names.credentialList, holderViewDependents],
  [names.scheduleAttendanceAvailableUnits, booking],
  [names.scheduleExamAvailableUnits, booking],
  [names.visitorData, screen(() => import('#/screens/HolderData/VisitorDataScreen'))],
  [names.setup, screen(() => import('#/screens/Home/SubMenu'))],
  [names.notification, screen(() => import('#/screens/Notifications/NotificationList'))],
  [names.termsAndPolicies, screen(() => import('#/screens/Account/TermsAndPolicies'))],
  [names.homePage, HomePage],
  [names.notificationFilter, screen(() => import('#/screens/Notifications/NotificationFilter'))],
  [names.paymentNavigator.navigatorName, screen(() => import('#/navigation/flows/payments'))],
  [names.schedulesNavigator.navigatorName, booking],
  [names.renovateCredential, screen(() => import('#/screens/Requests/RenovateCredential'))],
  [names.extendCredential, screen(() => import('#/screens/Requests/Extend'))],
  [names.activityInscriptionNavigator.navigatorName, screen(() => import('#/navigation/flows/courses'))],
  [names.selfAccreditationNavigator.navigatorName, screen(() => import('#/navigation/flows/accreditation'))],
  [names.renewCredentialNavigator.navigatorName, screen(() => import('#/navigation/flows/renewal'))],
  [names.exposureNavigator.navigatorName, booking],
  [names.poolNavigator.navigatorName, booking],
  [names.poolNavigator.navigatorNameEdit, screen(() => import('#/navigation/flows/pool'))],
  [names.odontologyNavigator.navigatorName, screen(() => import('#/navigation/flows/dental'))],
  [names.ticketsNavigator.navigatorName, screen(() => import('#/navigation/flows/tickets'))],
  [names.holderView.holderViewDependents, holderViewDependents],
  [names.ordersNavigator.navigatorName, screen(() => import('#/navigation/flows/orders'))],
];

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      doScheduleActivities: Opens<typeof bookingStack, 'bookingStart'>;
      scheduleAttendanceAvailableUnits: Opens<typeof bookingStack, 'bookingStart'>;
      scheduleExamAvailableUnits: Opens<typeof bookingStack, 'bookingStart'>;
      schedulesNavigator: Opens<typeof bookingStack, 'bookingStart'>;
      exposureNavigator: Opens<typeof bookingStack, 'bookingStart'>;
      poolNavigator: Opens<typeof bookingStack, 'bookingStart'>;
      poolEditNavigator: Opens<typeof bookingStack, 'appointmentDetails'>;
      activityInscriptionNavigator: Opens<typeof coursesStack, 'listActivities'>;
      odontologyNavigator: Opens<typeof dentalStack, 'odontologyInitial'>;
      mealsNavigator: Opens<typeof mealStack, 'selectDependents'>;
      ordersNavigator: Opens<typeof ordersStack, 'myOrders'>;
      paymentNavigator: Opens<typeof paymentStack, 'paymentList'>;
      ticketsNavigator: Opens<typeof ticketsStack, 'tickets'>;
    }
  }
}
