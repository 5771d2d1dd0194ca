import { operation } from '#/services/call';
import type { OpenOrder } from '#/utils/orderStatus';

/** A request that names this person, who must accept its term; the codes say why there is none. */
export type ScienceTerm = {
  id?: number;
  nomeTitular?: string;
  tsEnvioPedido?: string;
  tsAceitePedido?: string;
  cod?: string;
};

/** Requests for a new, renewed or changed credential. */
export const credentialRequest = {
  openOrder: operation<OpenOrder | ''>('request', 'GET api/credenciamento/pedido-em-aberto'),
  canRenew: operation('request', 'GET api/renovacao'),
  scienceTerm: operation<ScienceTerm>('request', 'GET api/credenciamento/termo-de-ciencia'),
  acceptScienceTerm: operation('request', 'PUT api/credenciamento/termo-de-ciencia/{id}'),
};
