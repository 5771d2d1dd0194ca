import type { IconName } from '#/components/Icon';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const { drawerMenu: words } = strings;

/** The tiles of the home page, for everybody. */
export const initialMenu: { title: string; icon: IconName; route: string }[] = [
  { title: 'Credencial', icon: 'id-card', route: routesName.exhibition },
  { title: words.myOrders, icon: 'receipt-text', route: routesName.ordersNavigator.navigatorName },
  { title: words.scheduling, icon: 'calendar-days', route: routesName.scheduling },
  {
    title: words.inscription,
    icon: 'graduation-cap',
    route: routesName.activityInscriptionNavigator.navigatorName,
  },
  { title: words.dermatologicalExam, icon: 'stethoscope', route: routesName.dermatologicalExamination },
  { title: words.tickets, icon: 'ticket', route: routesName.ticketsNavigator.navigatorName },
  { title: words.odontology, icon: 'tooth', route: routesName.odontologyNavigator.navigatorName },
  { title: words.payment, icon: 'credit-card', route: routesName.paymentNavigator.navigatorName },
];
