import { list, operation, record } from '#/services/call';
import type { Id } from '#/services/payments';

type Classification = { classificacao?: string };
type ClassTag = { id?: Id; descricao?: string; corDoFundo?: string; corDoTexto?: string };

/** A class in the catalogue. */
export type ActivityItem = {
  turmaId: Id;
  cursoTitulo: string;
  unidadeNome?: string;
  descricao?: string;
  /** Days and times, as HTML. */
  turmaDias?: string;
  turmaTags?: ClassTag[];
  turmaClassificacao?: Classification;
  vagasDisponiveis?: number;
  /** Places that will still be opened. */
  vagasALiberar?: number;
  finalizarFila?: boolean;
};

/** What a class costs a kind of visitor, as a text. `tooltip` is HTML. */
export type PriceClass = { tipo: string; preco: string; tooltip?: string };

/** What one may choose to pay, in reais. */
export type Price = { VALOR_ID: Id; VALOR: number; DESCRICAO: string };

export type CourseDetails = {
  turmaId: Id;
  curso?: string;
  cursoTitulo?: string;
  unidade?: string;
  turmaPeriodo?: string;
  informativo?: string;
  cabecalho?: string;
  turmaTags?: ClassTag[];
  turmaClassificacao?: Classification;
  turmaPrecos?: PriceClass[];
  /** A single price comes without its list. */
  tabelaDePrecos?: { TABELA_PRECO?: { VALORES?: Price[] | Price } };
  /** A question that is answered in one's own words. */
  campoObservacao?: { titulo?: string; quantidadeCaracteres?: number };
  /** The address of the adhesion term. */
  termoAdesao?: string;
};

/** Something that a class asks for: a questionnaire ("json"), a text to read ("html"), or its term. */
export type CoursePreRequisite = {
  id: Id;
  codigo?: string;
  tipo?: string;
  conteudo?: string;
  textoAceite?: string;
};

export type CoursePreRequisites = {
  preRequisitos?: CoursePreRequisite[];
  possuiPreRequisitos?: boolean;
  possuiTermoAdesao?: boolean;
  possuiPagamento?: boolean;
  permiteCompletarPreRequisitosOnline?: boolean;
};

/** Whether somebody of the family may be subscribed. */
export type DependentEligibility = {
  mat_codigo: Id;
  permiteInscricao?: boolean;
  /** Why not: the code of a text, the text itself, or its words alone. */
  mensagem?: string | { titulo?: string; conteudo?: string; botao?: string };
};

export type SubscriptionQueueStatus = {
  status?: 'ESPERA' | 'LIBERADO' | 'ESGOTADO';
  posicao?: number;
  /** Of a refusal. */
  cod?: string;
  mensagem?: string;
  /** The place itself; its `id` goes along with what is asked at it. */
  filaDeInscricao?: { id?: Id; liberado?: boolean };
};

export type SubscriptionPayload = {
  canal: 'APP';
  credencial?: Id;
  cpf?: string;
  /** Of visitors only. */
  filaId?: Id;
  dataNascimento?: string;
  observacao?: string;
  endereco: Record<string, string>;
  email: string;
  valorId: Id | null;
  preco?: number;
};

export type SubscriptionConfirmation = {
  cod?: string;
  mensagem?: string;
  inscricao_id: Id;
  /** What is to be paid for it. */
  cobranca_id?: Id;
  valor?: number;
  nome?: string;
};

/** What is known of an event in a subscription's history. */
export type Metadata = {
  Unidade?: string;
  Canal?: string;
  /** "0.0" is free. */
  Valor?: string;
  FormaPagamento?: string;
  IdPedido?: Id;
};

export type SubscriptionItem = {
  id?: Id;
  credencial?: Id;
  turmaId: Id;
  cursoTitulo?: string;
  unidadeNome?: string;
  turmaPeriodo?: string;
  turmaDias?: string;
  /** When it was made. */
  data?: string;
  valor?: number;
  observacoes?: string;
  permiteCancelamento?: boolean;
  situacao?: string;
  subSituacao?: string;
  /** The data are a record, a list of records, or an escaped text of one or more, with commas between them. */
  historico?: { tipo: string; data?: string; metadados?: unknown }[];
};

type SubscriptionFilterParameters = {
  refinamentos?: ClassTag[];
  'unidades-grupos'?: { id: Id; nome: string; unidades?: { id: Id; nome: string }[] }[];
  'categorias-subcategorias'?: { id: Id; descricao: string }[];
};

export type VisitorRegistration = { email?: string; enderecos?: Record<string, string | undefined>[] };

const area = 'inscricoes-online';
const course = `${area}/cursos/{turmaId}`;

/** Courses and workshops: their catalogue, and the way from a queue to a subscription. */
export const onlineSubscriptionsService = {
  /** Lists of ids are joined by commas. 404 is an empty catalogue. */
  getActivities: operation<ActivityItem[]>('member', `GET ${area}/cursos`, list),
  getParamsFilter: operation<SubscriptionFilterParameters>(
    'member',
    `GET ${area}/parametros-filtros`,
    record,
  ),
  getCourseDetails: operation<CourseDetails>('member', `GET ${course}`, record),

  // The class's virtual queue
  getQueue: operation<SubscriptionQueueStatus>(
    'member',
    `POST ${course}/participar-inscricao-online`,
    record,
  ),
  getQueueOrder: operation<SubscriptionQueueStatus>('member', `GET ${course}/fila`, record),
  deleteQueueOrder: operation<string>('member', `DELETE ${course}/fila`),

  // For whoever's turn it is
  getDependentsList: operation<DependentEligibility[]>('member', `GET ${area}/listar-dependentes`, list),
  getCourseDetailsPreReq: operation<CoursePreRequisites>('member', `GET ${course}/pre-requisitos`, record),
  submitResponsePreReq: operation('member', `POST ${course}/pre-requisitos/{id}`),
  /** Takes a file, as `formData`, that answers the question `pergunta`. */
  submitSubscriptionData: operation('member', `POST ${course}/pre-requisitos/{id}`, { timeout: 60_000 }),
  confirmSubscription: operation<SubscriptionConfirmation>('member', `POST ${course}/inscricao`, record),

  // What the family is subscribed to. Days are "yyyy-MM-dd".
  getMySubscriptions: operation<SubscriptionItem[]>('member', `GET ${area}/inscricoes`, list),
  /** A list of one. */
  getSubscriptionsById: operation<SubscriptionItem[]>('member', `GET ${area}/inscricoes/{id}`, list),
  cancelSubscriptions: operation<{ cod?: string; mensagem?: string }>(
    'member',
    `DELETE ${area}/inscricoes/{id}`,
  ),

  getVisitorDetails: operation<VisitorRegistration>('member', 'GET visitantes/{visitante}/cadastro'),
};
