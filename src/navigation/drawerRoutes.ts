/*
 * Maps the name of each drawer route to the component that draws it. Most screens go through
 * `screen` with a dynamic import, while HomePage is imported directly and so comes with this
 * module. A route that stands for a whole flow points to a module of ./flows, whose navigator
 * receives the route's parameters and hands them to its first screen. The global block at the end
 * tells the type checker which parameters those flow routes take. It has to agree with the table
 * and with the flows, since nothing of it exists at run time.
 */
import { featureFlags } from '#/config';
import type { Opens } from '#/contexts/useParams';
import { type Routes, screen } from '#/navigation/route';
import type { bookingStack } from '#/screens/Booking/bookingStack';
import type { coursesStack } from '#/screens/Courses/coursesStack';
import type { dentalStack } from '#/screens/Dental/dentalStack';
import HomePage from '#/screens/Home/HomePage';
import type { mealStack } from '#/screens/Meals/mealStack';
import type { ordersStack } from '#/screens/Orders/ordersStack';
import type { paymentStack } from '#/screens/Payments/paymentStack';
import type { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { type DrawerRoute, routesName as names } from '#/utils/routesName';

/**
 * One component for two routes, credentialList and holderViewDependents. The table takes the
 * second by shorthand, so renaming this constant would rename the route as well.
 */
const holderViewDependents = screen(() => import('#/screens/HolderData/HolderViewDependents'));

/**
 * Shared by the three request routes. The module has no default export, so each route passes the
 * name of the export it wants: 'Editing', 'Accreditation' or 'Renewal'. Those strings must follow
 * a renaming there. With ATIVAR_FLUXO_EDICAO off, editNavigator stays in the table as a key whose
 * value is undefined.
 */
const requests = () => import('#/navigation/flows/requests');

/** The menu opens it under several names. */
const booking = screen(() => import('#/navigation/flows/booking'));

/** The screens of a logged-in person. A flow of several is one row: a module of ./flows, loaded as one piece. */
export const drawerRoutes: Routes<DrawerRoute> = {
  [names.exhibition]: screen(() => import('#/screens/Credential/Exhibition')),
  visitorExhibition: screen(() => import('#/screens/Credential/VisitorExhibition')),
  dermatologicalExamination: screen(() => import('#/screens/Exams/DermatologicalExamination')),
  scheduling: screen(() => import('#/screens/Booking/SchedulingList')),
  doScheduleActivities: booking,
  mySchedules: screen(() => import('#/screens/Booking/mine/MySchedules')),
  myScheduleDetails: screen(() => import('#/screens/Booking/mine/MyScheduleDetails')),
  mealsNavigator: screen(() => import('#/navigation/flows/meals')),
  myScheduleEditDependents: screen(() => import('#/screens/Meals/MyScheduleEditDependents')),
  editNavigator: featureFlags.ATIVAR_FLUXO_EDICAO ? screen(requests, 'Editing') : undefined,
  credentialList: holderViewDependents,
  scheduleAttendanceAvailableUnits: booking,
  scheduleExamAvailableUnits: booking,
  visitorData: screen(() => import('#/screens/HolderData/VisitorDataScreen')),
  setup: screen(() => import('#/screens/Home/SubMenu')),
  notification: screen(() => import('#/screens/Notifications/NotificationList')),
  termsAndPolicies: screen(() => import('#/screens/Account/TermsAndPolicies')),
  homePage: HomePage,
  notificationFilter: screen(() => import('#/screens/Notifications/NotificationFilter')),
  paymentNavigator: screen(() => import('#/navigation/flows/payments')),
  schedulesNavigator: booking,
  renovateCredential: screen(() => import('#/screens/Requests/start/RenovateCredential')),
  [names.extendCredential]: screen(() => import('#/screens/Requests/Extend')),
  activityInscriptionNavigator: screen(() => import('#/navigation/flows/courses')),
  selfAccreditationNavigator: screen(requests, 'Accreditation'),
  renewCredentialNavigator: screen(requests, 'Renewal'),
  exposureNavigator: booking,
  poolNavigator: booking,
  poolEditNavigator: booking,
  odontologyNavigator: screen(() => import('#/navigation/flows/dental')),
  ticketsNavigator: screen(() => import('#/navigation/flows/tickets')),
  holderViewDependents,
  ordersNavigator: screen(() => import('#/navigation/flows/orders')),
};

/**
 * Merged into React Navigation's own RootParamList, which its hooks and links use as the default
 * list of routes.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /**
       * The seven booking names share one component, and so one set of parameters. The second
       * argument repeats the first key of the flow's module, because nestedStack opens with that
       * key when it is given no `first`. Putting another screen on top in flows/booking would
       * change what opens, and this name would have to change with it.
       */
      doScheduleActivities: Opens<typeof bookingStack, 'bookingStart'>;
      scheduleAttendanceAvailableUnits: Opens<typeof bookingStack, 'bookingStart'>;
      scheduleExamAvailableUnits: Opens<typeof bookingStack, 'bookingStart'>;
      schedulesNavigator: Opens<typeof bookingStack, 'bookingStart'>;
      exposureNavigator: Opens<typeof bookingStack, 'bookingStart'>;
      poolNavigator: Opens<typeof bookingStack, 'bookingStart'>;
      poolEditNavigator: Opens<typeof bookingStack, 'bookingStart'>;
      /**
       * The same pairing holds for the flows below: listActivities is the first key in
       * flows/courses, as myOrders is in flows/orders.
       */
      activityInscriptionNavigator: Opens<typeof coursesStack, 'listActivities'>;
      odontologyNavigator: Opens<typeof dentalStack, 'odontologyInitial'>;
      mealsNavigator: Opens<typeof mealStack, 'selectDependents'>;
      ordersNavigator: Opens<typeof ordersStack, 'myOrders'>;
      paymentNavigator: Opens<typeof paymentStack, 'paymentList'>;
      ticketsNavigator: Opens<typeof ticketsStack, 'tickets'>;
    }
  }
}
