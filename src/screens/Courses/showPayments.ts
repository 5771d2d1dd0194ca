import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const { navigatorName, nextPayment, allPayments } = routesName.paymentNavigator;

/** Leads to what the family has to pay, or has paid. */
export const showPayments = (screen: typeof nextPayment | typeof allPayments) =>
  showOnly(navigatorName, { screen, initial: false });
