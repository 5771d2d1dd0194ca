import { dateUtils } from '#/utils/dateUtils';

/** An open request for a credential, as the server tells it. */
export type OpenOrder = {
  /** Also the protocol number; without one there is no request. */
  id?: number;
  situacao?: string;
  tipoPedido?: string;
  tsAtualizacao?: string;
  tsAceiteTermo?: string;
  tsEnviadoAnalise?: string;
  tsDevolvido?: string;
  parecer?: { detalhe?: string; tsResposta?: string };
  /** What a holder may ask for now, also without a request. */
  permiteEdicao?: boolean;
  permiteRenovacao?: boolean;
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
  em_revisao: {
    label: 'Em revisão',
    text: 'REVISAO_CONTINUAR_PREENCHIMENTO',
    next: 'fill',
  },
};

/** What the state of a request means to the person; without one, or once it has lapsed, the way leads to a renewal. */
export const orderStatus = (situacao?: string): Status =>
  statuses[situacao?.toLowerCase() ?? ''] ?? { label: 'Renovar', next: 'renew' };

/** Somebody fills it in, corrects it or looks at it. Of any other a new one, or the rest of it, is for the person to begin. */
export const isOpen = ({ situacao = '' }: OpenOrder) =>
  ['novo', 'em_revisao', 'em_analise'].includes(situacao.toLowerCase());

/** A request of another kind that was never sent, or has lapsed. It says nothing of one of this kind. */
export const isUnsentOther = ({ tipoPedido = 'RENOVACAO', situacao = '' }: OpenOrder, kind: string) =>
  tipoPedido !== kind && ['novo', 'expirado'].includes(situacao.toLowerCase());

type Strip = { state: 'done' | 'open' | 'off'; text: string };

const strips: Record<string, Strip> = {
  novo: { state: 'open', text: 'Em preenchimento' },
  em_analise: { state: 'open', text: 'Em análise' },
  em_revisao: { state: 'open', text: 'Para revisão' },
  aceito: { state: 'done', text: 'Aprovado' },
  aprovado: { state: 'done', text: 'Aprovado' },
  rejeitado: { state: 'off', text: 'Reprovado' },
  reprovado: { state: 'off', text: 'Reprovado' },
  expirado: { state: 'off', text: 'Expirado' },
};

/** How the lists of requests call a state. */
export const orderStrip = (situacao = ''): Strip =>
  strips[situacao.toLowerCase()] ?? { state: 'off', text: situacao };

const kinds: Record<string, string> = {
  CREDENCIAMENTO: 'Pedido de credencial',
  RENOVACAO: 'Pedido de renovação',
  EDICAO: 'Pedido de alteração dos dados',
};

/** What was asked for: a state alone does not say what was denied. */
export const orderName = ({ tipoPedido }: OpenOrder) => kinds[tipoPedido ?? ''] ?? 'Pedido';

export const orderTime = (time: string | undefined) =>
  time ? dateUtils.getDateStringFormatted(time, "dd/MM/yyyy 'às' HH:mm") : '';

/** When a request was sent; of one that never was, when it was saved last. */
export const sentOrSaved = ({ tsEnviadoAnalise, tsAtualizacao, tsAceiteTermo }: OpenOrder) =>
  orderTime(tsEnviadoAnalise ?? tsAtualizacao ?? tsAceiteTermo);

/** What the texts about a request say of it. */
export const orderValues = (order: OpenOrder | undefined) => ({
  $PROTOCOLO: order?.id,
  $DATA_ENVIO: order && sentOrSaved(order),
  $DATA_ANALISE: orderTime(order?.parecer?.tsResposta),
  $PARECER: order?.parecer?.detalhe,
});
