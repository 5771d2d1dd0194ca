import type { MemberPayment } from '#/screens/Paying/memberPayments';
import { openScreen, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const payments = routesName.paymentNavigator;

/** Leads to what the family has to pay, and back again. */
export const showFees = () => openScreen(payments, { screen: 'nextPayment' });

/** Leads out of an enrolment, to what the family has paid. */
export const showPaymentsMade = () => showOnly(payments, { screen: 'allPayments', initial: false });

/** Leads to the page on which a debit card's holder agrees. */
export const showBankPage = (payment: MemberPayment) =>
  openScreen(payments, { screen: 'debitPaymentAuth', params: { payment } });
