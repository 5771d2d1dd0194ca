/**
 * What the ticket office and the app send each other. Codes come as numbers or as text, times without a zone,
 * money in reais.
 */
export type Code = number | string;

/** The same code is a number in one answer and a text in another. */
export const isSame = (one: Code | undefined, other: Code | undefined) => String(one) === String(other);

export type EventCategory = { id: Code; nome: string };

export type TicketEvent = {
  id: Code;
  nome: string;
  unidade: { id: Code; nome: string; local?: string };
  /** The venue; its `id` selects its seat maps. */
  local?: { id: Code; nome?: string };
  /** With seats from a map, or as a number of tickets for each category. */
  tipoEvento: 'NUMERADO' | 'SEQUENCIAL';
  status: string;
  dataEvento: { menorData: string; maiorData: string };
  duracaoEvento?: string;
  valorIngresso?: { precoInteira?: number; precoMeia?: number; precoCredencial?: number };
  classificacao?: string;
  categoria?: EventCategory;
  detalhamento?: string;
};

export type TicketListPage<T> = { quantidadeTotal?: number; dados: T[] };

const PAGE = 10;

/** Whether more follows a page of a list. Where nobody tells how many there are, it does after a full one. */
export const hasNext = (page: number, items: unknown[], total: number | undefined) =>
  total === undefined ? items.length === PAGE : items.length > 0 && (page + 1) * PAGE < total;

type Places = {
  /** The most that one person may hold; absent: no cap. */
  quantidadeMaximaDisponivelSessao?: number;
  quantidadeIngressosRestantes?: number;
};

export type TicketSession = Places & {
  codSessao: Code;
  dataEvento: string;
  /** "DISPONIVEL_WEB" is on sale. */
  status: string;
  dataInicioVenda?: string;
};

export type TicketSessionList = { sessoesAtivas?: TicketSession[]; sessoesFuturas?: TicketSession[] };

export type TicketQueueStatus = {
  status:
    | 'FILA_VIRTUAL'
    | 'LIBERADO'
    | 'ESGOTADO'
    | 'BLOQUEADO'
    | 'BLOQUEADO_LIMITE_INGRESSO_USUARIO'
    | 'BLOQUEADO_SESSAO_CPF';
  posicaoAtual?: number;
};

export type TicketPriceCategory = {
  codigoCategoria: Code;
  nomeCategoria: string;
  valor: number;
  descricao?: string;
};

/** The free seats; nothing when none is free. The server spells the map's element "Sgv" here and "Svg" elsewhere. */
export type FreeSeatList = { ingressosMarcadosSessao?: { codigoCadeiraSgv: string }[] };

/** The drawings of each venue's seats. The server's word for "Svg" is "sgv" here too. */
export type SeatMapIndex = { local?: { id: Code; mapas?: { descricao?: string; sgvMapa?: string }[] }[] };

/** A seat that the person holds; category 0 until one is chosen. */
export type TicketSeat = {
  codigoCadeira: string;
  codigoCadeiraSvg: string;
  codigoIngresso: Code;
  codigoCategoria: Code;
};

export type OrderTicket = Partial<Pick<TicketSeat, 'codigoCadeira' | 'codigoCadeiraSvg'>> & {
  codigoIngresso: Code;
  codigoCategoria: Code;
  nomeCategoria?: string;
  valorIngresso?: number;
  descricao?: string;
};

export type OrderSession = Omit<TicketEvent, 'dataEvento'> &
  Places & { codigoSessao?: Code; dataEvento: string; ingressos: OrderTicket[] };

/** The person's open order. There is one at a time. */
export type TicketOrder = {
  codigoPedido: Code;
  valorTotalPedido: number;
  qtdIngressosPedido: number;
  tempoPedidoAtivo?: number;
  eventoSessao: OrderSession[];
};

export type TicketPaymentResult = { cod?: string; situacaoPagamento?: string; codigoPedido?: Code };

type PixCode = { codigo?: string; tempoExpiracaoPix?: number };
export type PixCharge = { codigoPix?: string; tempoExpiracaoPix?: number; pix?: PixCode; cod?: string };
export type PixSituation = { cod?: string; situacaoPagamento?: string; situacao?: string };

export type TicketOrderDetail = {
  eventoSessao: (Omit<TicketEvent, 'dataEvento'> & {
    /** When the session is, or the event's first and last day. */
    dataEvento: string | TicketEvent['dataEvento'];
    ingressosCategoria: {
      nomeCategoria: string;
      valorIngresso: number;
      quantidade?: number;
      codigoCadeira?: string;
      codigoCadeiraSvg?: string;
    }[];
  })[];
};

export type PurchasedTicket = {
  /** Also names the ticket when it is printed or refunded. */
  qrCodeIngresso?: string;
  /** Valid, waiting for the payment, or returned. */
  status: 'VENDIDO' | 'MARCADO' | 'CANCELADO';
  categoriaPreco?: string;
  categoriaDescricao?: string;
  descricaoCategoria?: string;
  cadeiraCodigo?: string;
  valor: number;
  dataCancelamentoIngresso?: string;
  dataLimiteDevolucao?: string | null;
};

type PurchasedEvent = {
  nome?: string;
  unidade?: { nome?: string };
  local?: { nome?: string };
  classificacao?: string;
  categoria?: { nome?: string };
};

export type PurchasedSession = {
  dataHora: string;
  codigoSessao: Code;
  ingressos: PurchasedTicket[];
  /** Its own: the server names one event for the whole purchase. */
  evento?: PurchasedEvent;
};

export type TicketPurchase = {
  codigoPedido: Code;
  statusPedido: string;
  tipo?: string;
  dataCriacaoPedido: string;
  evento: PurchasedEvent;
  categoria?: { nome?: string };
  canalAquisicao?: string;
  meioPagamento?: string;
  codigoPix?: string;
  tempoExpiracaoPix?: number;
  valorTotalPedido: number;
  itensPedido: PurchasedSession[];
};

export type TicketPurchaseDetail = {
  codigoPedido: Code;
  itensPedido: {
    codigoSessao?: Code;
    ingressos: Pick<PurchasedTicket, 'categoriaPreco' | 'valor' | 'categoriaDescricao'>[];
  }[];
  dataConfirmacaoPedido?: string;
  canalAquisicao?: string;
  statusPedido?: string;
};

/** How many tickets of a session one person may hold. */
export const purchaseLimit = ({
  quantidadeMaximaDisponivelSessao: most = Number.POSITIVE_INFINITY,
  quantidadeIngressosRestantes: left = Number.POSITIVE_INFINITY,
}: Places) => Math.min(most, left);

/** The tickets of each session of an order, as they are given back. */
export const returnRequests = ({ codigoPedido, eventoSessao }: TicketOrder) =>
  eventoSessao
    .filter(({ codigoSessao }) => codigoSessao)
    .map(({ codigoSessao, ingressos }) => ({
      order: codigoPedido,
      session: codigoSessao!,
      tickets: ingressos.map(({ codigoIngresso }) => codigoIngresso).join(';'),
    }));

/** The code to copy, if the charge has one, and the seconds that it lasts. */
export const pixCode = ({ codigoPix, tempoExpiracaoPix, pix }: PixCharge) => ({
  code: codigoPix ?? pix?.codigo,
  seconds: tempoExpiracaoPix ?? pix?.tempoExpiracaoPix,
});

const pixStates: Record<string, 'paid' | 'waiting' | 'expired'> = {
  COD_BILHETERIA_PAGAMENTO_APROVADO: 'paid',
  COD_BILHETERIA_PAGAMENTO_PIX_APROVADO: 'paid',
  COD_BILHETERIA_PAGAMENTO_AGUARDANDO_CONFIRMACAO: 'waiting',
  COD_BILHETERIA_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO: 'waiting',
  COD_BILHETERIA_PAGAMENTO_PIX_EXPIRADO: 'expired',
};

/** The first of its names that is there counts. The office may use the codes of courses: they say the same. */
export const situationCode = ({ cod, situacaoPagamento, situacao }: PixSituation) =>
  (cod ?? situacaoPagamento ?? situacao ?? '').replace('_INSCRICOES_ONLINE_', '_BILHETERIA_');

export const pixState = (situation: PixSituation) => pixStates[situationCode(situation)] ?? 'failed';

/** The code of the text that tells how a card payment went. */
export const paymentCode = ({ cod, situacaoPagamento }: TicketPaymentResult) =>
  cod ?? situacaoPagamento ?? 'COD_BILHETERIA_PAGAMENTO_AGUARDANDO_CONFIRMACAO';

/** The server has two names for it. */
export const categoryDescription = ({ descricaoCategoria, categoriaDescricao }: PurchasedTicket) =>
  descricaoCategoria || categoriaDescricao || '';
