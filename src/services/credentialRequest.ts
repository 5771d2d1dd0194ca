import { operation } from '#/services/call';

export type OpenOrder = { id?: number; situacao?: string; tipoPedido?: string } | '';

/** Requests for a new, renewed or changed credential. */
export const credentialRequest = {
  openOrder: operation<OpenOrder>('request', 'GET api/credenciamento/pedido-em-aberto'),
  canRenew: operation('request', 'GET api/renovacao'),
};
