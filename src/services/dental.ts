/*
 * Declares the requests for enrolling people in the dental programme and booking their
 * evaluations, with the shapes of the answers. The types are claims for the compiler alone and
 * check nothing when an answer arrives. No state is kept here, so a caller carries the ids of one
 * answer into the paths and bodies of the next request.
 */
import { list, operation, record } from '#/services/call';

/**
 * As `1` and `'1'` are both allowed, bring two ids to one type before comparing them with `===`.
 */
type Id = number | string;

/**
 * A flag may be missing as well as false, so test for `true` where something is to be opened.
 */
export type DentalAccess = {
  cod?: string;
  numeroInscricao?: Id;
  possuiInscricaoAtiva?: boolean;
  permiteAgendamento?: boolean;
  exibeAgendamento?: boolean;
  permiteAlterarInscricao?: boolean;
  permiteReconfirmacaoInteresse?: boolean;
  /** "yyyy-MM-dd" */
  prazoReconfirmacaoInteresse?: string;
};

export type UnitChoice = { cod_uo: number; uo: string };

type Hours = { tipo: string; dias: number[]; horarioInicial?: string; horarioFinal?: string };

type AnswerOption = {
  RES_CODIGO: string;
  RES_DESCRICAO?: string;
  /** "1" is one of several, "2" a number to be typed. */
  RES_TIPO: string;
  RES_EXPLICACAO?: string;
};

export type DentalQuestion = { QUEST_CODIGO: string; QUEST_PERGUNTA: string; RESPOSTAS: AnswerOption[] };

export type DentalProgramme = {
  codigoPrograma: number;
  identificacaoPrograma: string;
  aberto: boolean;
  /**
   * Each of these also passes as a `UnitChoice`; put into a patient's `unidades` as it is, it
   * takes `funcionamento` along.
   */
  unidades: (UnitChoice & { funcionamento: Hours[] })[];
  questionario: DentalQuestion[];
};

/** Somebody who is enrolled, or is being enrolled. */
export type Patient = {
  codigoInscrito?: Id;
  credencial: number;
  name?: string;
  email: string;
  telefones: { tipo: string; numero?: string }[];
  aceitaSms?: boolean;
  periodos: string[];
  unidades: UnitChoice[];
  situacao?: string;
  tsCancelamento?: string;
};

/**
 * The prefix is `RESP_` here but `RES_` in a question's options, so an option can't simply be
 * spread into an answer.
 */
export type QuestionAnswer = { QUEST_CODIGO: string; RESP_CODIGO: string; RESP_TEXTO?: string };

/**
 * One number covers a list of people: `change` has only an `{id}` in its path, while `cancel` adds
 * a `{person}`.
 */
export type Inscription = {
  codigoPrograma: number;
  numeroInscricao: Id;
  editavel?: boolean;
  dtValidade?: string;
  tsReconfirmacao?: string;
  inscritos: Patient[];
  questionarioRespostas?: QuestionAnswer[];
};

export type DentalResult = { cod?: string; numeroInscricao?: Id };

/** Somebody who is called for an evaluation. */
export type Called = {
  id: Id;
  nome: string;
  numeroCredencial: number;
  prazoAgendamento?: string;
  nomeUnidade: string;
  codigoUnidade: Id;
  codigoPrograma: number;
  dataHoraAgendamento?: string;
  /** "Chamado" or "Agendado" */
  situacao: string;
};

/**
 * Check `grupos` with `Array.isArray`: calling `map` on the 0 of a closed unit throws, and `?.`
 * doesn't help, as 0 is not null.
 */
export type VacancyDay = {
  data: string;
  totalVagas: number;
  /** Of a closed unit it is the number 0. */
  grupos: { codigoGrupo: Id; horarioInicial: string }[] | number;
};

/**
 * Has no slash at either end; the templates add one before a further segment.
 */
const inscriptions = 'api/inscricoes-odonto';

/** The dental programme: enrolment, interest and evaluations. */
export const dentalService = {
  access: operation<DentalAccess>('member', `GET ${inscriptions}/validar-acesso`, record),
  programmes: operation<{ programas?: DentalProgramme[] }>('member', `GET ${inscriptions}/programas`, record),
  inscription: operation<Inscription>('member', `GET ${inscriptions}`, record),
  eligible: operation<{ credencial: number; permiteInscricao: boolean; motivo?: string }[]>(
    'member',
    `GET ${inscriptions}/clientes-elegiveis`,
    list,
  ),
  enrol: operation<DentalResult>('member', `POST ${inscriptions}`, record),
  change: operation<DentalResult>('member', `PUT ${inscriptions}/{id}`, record),
  changeContacts: operation<DentalResult>('member', `PUT ${inscriptions}/{id}/dados-cadastrais`, record),
  cancel: operation<DentalResult>('member', `DELETE ${inscriptions}/{id}/inscritos/{person}`, record),
  units: operation<UnitChoice[]>('member', 'GET api/unidades-programa-inscricao/{id}', list),
  reconfirm: operation('member', 'POST api/reconfirmacao-interesse'),

  called: operation<Called[]>('member', `GET ${inscriptions}/selecionados-agendamento/{id}`, list),
  vacancies: operation<VacancyDay[]>('member', `POST ${inscriptions}/vagas-disponiveis`, list),
  book: operation<DentalResult>('member', `POST ${inscriptions}/grava-agendamento`, record),
  move: operation<DentalResult>('member', `PUT ${inscriptions}/grava-agendamento`, record),
  /** People stand in the body. */
  cancelBooking: operation<DentalResult>('member', `DELETE ${inscriptions}/cancela-agendamento`),
};
