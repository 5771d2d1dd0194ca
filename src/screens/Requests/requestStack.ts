import { stackOf } from '#/contexts/useParams';
import type { Step } from '#/services/requestRecords';

/** `isEntered`: the person was already led to the request that they had. */
type First = { isEntered?: boolean } | undefined;
/** Without an `id`, somebody new is being included. */
type OfDependent = { id?: number };

type Screens = {
  /** The first screen of each flow. */
  companyConfirmation: First;
  startMenu: First;
  EditOrInclude: First;

  makeCredential: undefined;
  changeLink: undefined;
  /** The kind of employment: its code, and what it is called. */
  checkCompany: { kind?: string; title?: string };
  orientation: undefined;

  personalData: undefined;
  employmentRelationship: undefined;
  contact: undefined;
  addPhoto: undefined;
  dependents: undefined;
  dependentsPersonalData: OfDependent;
  dependentsAddress: OfDependent;
  dependentsPhoto: OfDependent;
  revision: undefined;
  term: undefined;

  /** The number of the request that was sent. */
  submissionDone: { order?: number };
  RequestList: undefined;
  RequestDetails: undefined;
};

/** The screens of every flow of requests, with their parameters. */
export const requestStack = stackOf<Screens>();

export type RequestScreen = keyof Screens;

/** The screen on which a step is filled in. */
export const screenOf = {
  DADOS_PESSOAIS: 'personalData',
  VINCULO_EMPREGATICIO: 'employmentRelationship',
  CONTATO: 'contact',
  FOTO: 'addPhoto',
  DEPENDENTE: 'dependents',
  REVISAO: 'revision',
  TERMO_CIENCIA: 'term',
} as const satisfies Record<Step, RequestScreen>;
