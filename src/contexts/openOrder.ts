import { credentialRequest } from '#/services/credentialRequest';
import { useAnswer } from '#/services/query';

/** The person's open credential request; without an `id` there is none. Shared by every screen that asks. */
export const useOpenOrder = () =>
  useAnswer(['fetchOpenOrders'], (signal) => credentialRequest.openOrder({ signal }));

/** Whether the person may renew the credential; a refusal names its reason in `error.cod`. */
export const useCanRenew = () => useAnswer(['canRenew'], (signal) => credentialRequest.canRenew({ signal }));
