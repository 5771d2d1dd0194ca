import type { MemberPayment } from '#/screens/Paying/memberPayments';
import { openScreen, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const payments = routesName.paymentNavigator;

/** Opens what the family has to pay; "back" leads here again. */
export const showFees = () => openScreen(payments, { screen: 'nextPayment' });

/** Leaves the enrolment, and opens what the family has paid. */
export const showPaymentsMade = () => showOnly(payments, { screen: 'allPayments', initial: false });

/** Opens the bank's page, on which a debit card's holder approves the payment. */
export const showBankPage = (payment: MemberPayment) =>
  openScreen(payments, { screen: 'debitPaymentAuth', params: { payment } });
