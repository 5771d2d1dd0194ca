import { dateUtils } from '#/utils/dateUtils';

/** The person's latest credential request in short: how it stands, not what it holds. */
export type RequestSummary = {
  /** Also the protocol number. Without it there is no request. */
  id?: number;
  situacao?: string;
  tipoPedido?: string;
  tsAtualizacao?: string;
  tsAceiteTermo?: string;
  tsEnviadoAnalise?: string;
  tsDevolvido?: string;
  parecer?: { detalhe?: string; tsResposta?: string };
  /** What the person may ask for now, also when there is no request. */
  permiteEdicao?: boolean;
  permiteRenovacao?: boolean;
};

type Status = {
  label: string;
  /** The end of the code of the text that explains it. */
  text?: string;
  /** What the person can do now: fill in the request, only wait, or ask for a renewal. */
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

/** What the state of a request means to the person. Without a request, or when it has expired, they can renew. */
export const orderStatus = (situacao?: string): Status =>
  statuses[situacao?.toLowerCase() ?? ''] ?? { label: 'Renovar', next: 'renew' };

/** The person fills it in or corrects it, or the organisation looks at it. */
export const isOpenRequest = ({ situacao = '' }: RequestSummary) =>
  ['novo', 'em_revisao', 'em_analise'].includes(situacao.toLowerCase());

/** Whether it is of another kind and was never sent, or has expired. Then it does not matter for one of this `kind`. */
export const isUnsentOther = ({ tipoPedido = 'RENOVACAO', situacao = '' }: RequestSummary, kind: string) =>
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

/** What was asked for. */
export const orderName = ({ tipoPedido }: RequestSummary) => kinds[tipoPedido ?? ''] ?? 'Pedido';

export const orderTime = (time: string | undefined) =>
  time ? dateUtils.getDateStringFormatted(time, "dd/MM/yyyy 'às' HH:mm") : '';

/** When a request was sent, or else when it was saved last. */
export const sentOrSaved = ({ tsEnviadoAnalise, tsAtualizacao, tsAceiteTermo }: RequestSummary) =>
  orderTime(tsEnviadoAnalise ?? tsAtualizacao ?? tsAceiteTermo);

/** What the organisation's texts about a request put in for their `$` words. */
export const orderValues = (order: RequestSummary | undefined) => ({
  $PROTOCOLO: order?.id,
  $DATA_ENVIO: order && sentOrSaved(order),
  $DATA_ANALISE: orderTime(order?.parecer?.tsResposta),
  $PARECER: order?.parecer?.detalhe,
});
