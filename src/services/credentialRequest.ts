import { operation, record } from '#/services/call';
import type { Company, CredentialRequest, PastRequest, StoredFile } from '#/services/requestRecords';
import type { RequestSummary } from '#/utils/orderStatus';

/** The term of a request that names this person, who must accept it; `cod` says why there is none. */
export type ScienceTerm = {
  id?: number;
  nomeTitular?: string;
  tsEnvioPedido?: string;
  tsAceitePedido?: string;
  cod?: string;
};

/** A large file on a poor line takes its time. */
const upload = { list: true, timeout: 60_000 };

/** Requests for a new, renewed or changed credential. */
export const credentialRequest = {
  /** The person's latest request, in short. */
  latest: operation<RequestSummary | ''>('request', 'GET api/credenciamento/pedido-em-aberto'),
  /** `rascunho` in the query: it is a draft, not yet complete. */
  createOrder: operation<RequestSummary>('request', 'POST api/credenciamento/pedidos', record),
  readOrder: operation<CredentialRequest>('request', 'GET api/credenciamento/pedidos/{id}', record),
  saveOrder: operation('request', 'PUT api/credenciamento/pedidos/{id}'),
  /** Send a document or a photo. The answer lists what was stored. */
  attach: operation<StoredFile[]>('request', 'POST api/credenciamento/pedidos/{id}/anexos', upload),
  attachPhoto: operation<StoredFile[]>('request', 'POST api/credenciamento/pedidos/{id}/anexos/foto', upload),
  /** Every attempt to send a file, for whoever looks into failures. */
  logUpload: operation('request', 'POST api/credenciamento/pedidos/log/{id}'),
  /** Requests that were sent between two days, `dtInicio` and `dtTermino`. */
  history: operation<{ pedidos?: PastRequest[] }>(
    'request',
    'GET api/credenciamento/historicoPedidos',
    record,
  ),
  deleteOrder: operation('request', 'DELETE api/credenciamento/pedidos/{id}'),
  /** Whether an employer's workers may have a credential: `tipo`, `cnpj`. */
  verifyCompany: operation<{ cod?: string; empresa?: Company }>(
    'request',
    'POST api/credenciamento/verificar',
    record,
  ),
  dependents: operation<{ nome: string; credencial: number; cpf: string }[]>(
    'request',
    'GET api/credenciamento/dependentes',
  ),
  /** Takes a dependent out of the open order. */
  removeDependent: operation('request', 'DELETE api/credenciamento/dependentes/{credencial}'),

  canRenew: operation('request', 'GET api/renovacao'),
  /** Prolongs the validity of the logged-in member's credential. */
  prolong: operation('request', 'PUT api/renovacao'),
  scienceTerm: operation<ScienceTerm>('request', 'GET api/credenciamento/termo-de-ciencia'),
  acceptScienceTerm: operation('request', 'PUT api/credenciamento/termo-de-ciencia/{id}'),
};
