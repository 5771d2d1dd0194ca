import { dateUtils } from '#/utils/dateUtils';

/** An open request for a credential, as the server tells it. */
export type OpenOrder = {
  /** Also the protocol number; without one there is no request. */
  id?: number;
  situacao?: string;
  tipoPedido?: string;
  tsAtualizacao?: string;
  tsAceiteTermo?: string;
  parecer?: { detalhe?: string; tsResposta?: string };
};

type Status = {
  label: string;
  /** How the code of the text ends that explains it. */
  text?: string;
  /** What the member can do: fill in the request, nothing but wait, or begin anew. */
  next: 'fill' | 'wait' | 'renew';
};

const statuses: Record<string, Status> = {
  novo: {
    label: 'Em preenchimento',
    text: 'CONTINUAR_PREENCHIMENTO',
    next: 'fill',
  },
  em_analise: {
    label: 'Em análise',
    text: 'EM_ANALISE',
    next: 'wait',
  },
  aceito: { label: 'Aprovado', next: 'fill' },
  rejeitado: {
    label: 'Negado',
    text: 'NEGADO',
    next: 'wait',
  },
  expirado: { label: 'Expirado', next: 'renew' },
  em_revisao: {
    label: 'Em revisão',
    text: 'REVISAO_CONTINUAR_PREENCHIMENTO',
    next: 'fill',
  },
};

/** What the state of a request means to the person; without one, the credential can be renewed. */
export const orderStatus = (situacao?: string): Status =>
  statuses[situacao?.toLowerCase() ?? ''] ?? { label: 'Renovar', next: 'renew' };

/** Somebody fills it in, corrects it or looks at it. Of any other a new one, or the rest of it, is for the person to begin. */
export const isOpen = ({ situacao = '' }: OpenOrder) =>
  ['novo', 'em_revisao', 'em_analise'].includes(situacao.toLowerCase());

const kinds: Record<string, string> = {
  CREDENCIAMENTO: 'Pedido de credencial',
  RENOVACAO: 'Pedido de renovação',
  EDICAO: 'Pedido de alteração dos dados',
};

/** What was asked for: a state alone does not say what was denied. */
export const orderName = ({ tipoPedido }: OpenOrder) => kinds[tipoPedido ?? ''] ?? 'Pedido';

export const orderTime = (time: string | undefined) =>
  time ? dateUtils.getDateStringFormatted(time, "dd/MM/yyyy 'às' HH:mm") : '';

/** What the texts about a request say of it. */
export const orderValues = (order: OpenOrder | undefined) => ({
  $PROTOCOLO: order?.id,
  $DATA_ENVIO: orderTime(order?.tsAtualizacao ?? order?.tsAceiteTermo),
  $DATA_ANALISE: orderTime(order?.parecer?.tsResposta),
  $PARECER: order?.parecer?.detalhe,
});
