/*
 * Pairs the title of each card with the route it opens, using `navigatorName` where the route is a
 * whole navigator.
 */
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

/**
 * All titles but 'Credencial' are taken from the drawer's texts, so a change of wording there
 * changes the cards as well.
 */
const { drawerMenu: words } = strings;

/** The cards of the home page, for everybody. */
export const initialMenu = [
  { title: 'Credencial', route: routesName.exhibition },
  { title: words.myOrders, route: routesName.ordersNavigator.navigatorName },
  { title: words.scheduling, route: routesName.scheduling },
  { title: words.inscription, route: routesName.activityInscriptionNavigator.navigatorName },
  { title: words.dermatologicalExam, route: routesName.dermatologicalExamination },
  { title: words.tickets, route: routesName.ticketsNavigator.navigatorName },
  { title: words.odontology, route: routesName.odontologyNavigator.navigatorName },
  { title: words.payment, route: routesName.paymentNavigator.navigatorName },
];
