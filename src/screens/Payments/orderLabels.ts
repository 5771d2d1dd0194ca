import type { StateStripProps } from '#/components/StateStrip';
import { paymentMethods } from '#/screens/Paying/paymentMethods';
import type { Method, PaymentOrder } from '#/services/payments';

const situations: Record<string, StateStripProps> = {
  EM_ABERTO: { state: 'open', text: 'Em aberto' },
  PAGO: { state: 'done', text: 'Aprovado' },
  CANCELADO: { state: 'off', text: 'Cancelado' },
  REJEITADO: { state: 'off', text: 'Rejeitado' },
  ESTORNADO: { state: 'off', text: 'Estornado' },
};

const places: Record<string, string> = { CRD: 'Online', PDV: 'Unidade' };

const NOT_TOLD = 'Não informada';

/** How an order stands; nothing for a `situacao` that the app does not know. */
export const situationOf = ({ situacao }: Pick<PaymentOrder, 'situacao'>) => situations[situacao ?? ''];
/** Whether an order still has to be paid. One with an unknown `situacao` counts as such. */
export const waitsForMoney = (order: Pick<PaymentOrder, 'situacao'>) =>
  (situationOf(order)?.state ?? 'open') === 'open';
export const methodOf = ({ meio_pagamento }: PaymentOrder) =>
  paymentMethods[meio_pagamento as Method]?.listed ?? NOT_TOLD;
export const placeOf = (origem: string | undefined) => places[origem ?? ''] ?? NOT_TOLD;
