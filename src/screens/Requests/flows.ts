import { createContext, use } from 'react';
import type { credentialListItem } from '#/database/schemas';
import type { RequestScreen } from '#/screens/Requests/requestStack';
import { accreditationOf, changeOf, type NewRequest, renewalOf } from '#/screens/Requests/start/newRequest';
import type { Company, RequestKind, Step } from '#/services/requestRecords';
import type { FileName } from '#/store/remoteFiles';
import { getText, useScreenText } from '#/store/texts';
import type { RequestSummary } from '#/utils/orderStatus';
import { type FreeRoute, routesName } from '#/utils/routesName';

/** One kind of request: its steps, its texts and what it does in its own way. The screens are shared and read this. */
export type Flow = {
  kind: RequestKind;
  navigator: FreeRoute;
  first: RequestScreen;
  /** In the order in which they are filled in. */
  steps: Step[];
  /**
   * It changes data that the organisation has. The server says which step comes next, there is no earlier step below the
   * open one, and only changes need documents.
   */
  edits?: boolean;
  /** The names beside the numbers of the steps. */
  names?: string[];
  /** Codes that don't follow the pattern of `screens` or `codes`. */
  words?: Partial<Record<string, string>>;
  screenFile: Extract<FileName, 'screens' | 'editScreens'>;
  /** A request that came back is corrected from the first step on. */
  correctsFromFirst?: boolean;
  /** After the check of the company, a screen says what to have at hand. */
  orients?: boolean;
  /** The screen that shows how the request stands. `params` are for the moment after it was sent. */
  shown: { name: FreeRoute; params?: object };
  /** The beginning of the codes of its screens' texts. */
  screens: string;
  /** The beginning of the codes of its messages, and the file that holds them. */
  codes: string;
  messages: Extract<FileName, 'renewAccreditationMessages' | 'selfAccreditationMessages' | 'editMessages'>;
  forms: Extract<FileName, 'renewalForms' | 'formsMessages' | 'editForms'>;
  tags: Extract<FileName, 'renewalTags' | 'tagsMessages' | 'editTags'>;
  /** The file with the names of dependents' documents. */
  dependentTags: Extract<FileName, 'renewalTags' | 'editTags'>;
  menu: Extract<FileName, 'renewalMenu' | 'selfAccreditationMenu'>;
  /** Stands before a dependent's name. */
  about: string;
  /** For `makeRoom`: "você começou …", "continuar …", "não dá para …", "excluir e …". */
  called: Record<'begun' | 'rest' | 'aim' | 'act', string>;
  /** A dialog, too, says that a page is not filled in. */
  tellsUnfinished?: boolean;
  /** Stands above the names of missing documents. Without it, the message's own words do. */
  missingDocuments?: string;
  /** What a new request holds. */
  begin: (family: credentialListItem[], company?: Company) => NewRequest;
};

/** A renewal and a first credential have the same steps. */
const usualSteps: Step[] = [
  'DADOS_PESSOAIS',
  'VINCULO_EMPREGATICIO',
  'CONTATO',
  'FOTO',
  'DEPENDENTE',
  'REVISAO',
  'TERMO_CIENCIA',
];

const renewal: Flow = {
  kind: 'RENOVACAO',
  navigator: routesName.renewCredentialNavigator,
  first: 'companyConfirmation',
  steps: usualSteps,
  shown: { name: routesName.exhibition, params: { origin: 'renovate' } },
  screens: 'TELA_RENOVACAO_REMOTA',
  screenFile: 'screens',
  codes: 'COD_RENOVACAO',
  messages: 'renewAccreditationMessages',
  forms: 'renewalForms',
  tags: 'renewalTags',
  dependentTags: 'renewalTags',
  menu: 'renewalMenu',
  about: 'Renovação de',
  called: {
    begun: 'uma renovação da credencial',
    rest: 'a renovação',
    aim: 'renovar a credencial',
    act: 'renovar',
  },
  tellsUnfinished: true,
  missingDocuments: 'Para prosseguir é necessário submeter os seguintes anexos solicitados:',
  begin: renewalOf,
};

const accreditation: Flow = {
  kind: 'CREDENCIAMENTO',
  navigator: routesName.selfAccreditationNavigator,
  first: 'startMenu',
  steps: usualSteps,
  correctsFromFirst: true,
  orients: true,
  shown: { name: routesName.visitorExhibition },
  screens: 'TELA_CREDENCIAMENTO_REMOTO',
  screenFile: 'screens',
  codes: 'COD_CREDENCIAMENTO',
  messages: 'selfAccreditationMessages',
  forms: 'formsMessages',
  tags: 'tagsMessages',
  dependentTags: 'renewalTags',
  menu: 'selfAccreditationMenu',
  about: 'Inclusão de',
  called: {
    begun: 'um pedido de credencial',
    rest: 'o pedido',
    aim: 'pedir uma credencial',
    act: 'pedir',
  },
  begin: accreditationOf,
};

const editing: Flow = {
  kind: 'EDICAO',
  edits: true,
  navigator: routesName.editNavigator,
  first: 'EditOrInclude',
  steps: [
    'VINCULO_EMPREGATICIO',
    'DADOS_PESSOAIS',
    'CONTATO',
    'FOTO',
    'DEPENDENTE',
    'REVISAO',
    'TERMO_CIENCIA',
  ],
  names: [
    'Vínculo empregatício',
    'Dados pessoais',
    'Contato do titular',
    'Foto do titular',
    'Dependentes',
    'Revisão',
    'Termo de Responsabilidade',
  ],
  shown: { name: routesName.credentialList },
  screens: 'TELA_EDICAO_REMOTA',
  screenFile: 'editScreens',
  words: {
    CONTATOS: 'TELA_EDICAO_REMOTA_CONTATO',
    DADOS_TERMO_CIENCIA: 'TELA_EDICAO_DADOS_TERMO_CIENCIA',
    DADOS_TERMO_CIENCIA_ACEITE: 'TELA_EDICAO_DADOS_TERMO_CIENCIA_ACEITE',
    DEPENDENTE_DADOS_PESSOAIS: 'TELA_EDICAO_DADOS_PESSOAIS',
    DEPENDENTE_FOTO: 'TELA_EDICAO_REMOTA_FOTO',
    DEPENDENTE_DADOS_PESSOAIS_CAMPOS_OBRIGATORIOS: 'COD_EDICAO_DADOS_PESSOAIS_CAMPOS_OBRIGATORIOS',
    DEPENDENTES_CONTATOS_CAMPOS_OBRIGATORIOS: 'COD_EDICAO_CONTATO_CAMPOS_OBRIGATORIOS',
  },
  codes: 'COD_EDICAO',
  messages: 'editMessages',
  forms: 'editForms',
  tags: 'editTags',
  dependentTags: 'editTags',
  menu: 'renewalMenu',
  about: 'Alteração de',
  called: {
    begun: 'uma alteração dos seus dados',
    rest: 'a alteração',
    aim: 'alterar os dados',
    act: 'alterar',
  },
  tellsUnfinished: true,
  missingDocuments: renewal.missingDocuments,
  begin: changeOf,
};

export const flows: Record<RequestKind, Flow> = {
  RENOVACAO: renewal,
  CREDENCIAMENTO: accreditation,
  EDICAO: editing,
};

/** The flow that a request belongs to. One without a kind counts as a renewal. */
export const flowOf = (order: Pick<RequestSummary, 'tipoPedido'> & { pedido?: { tipo?: string } }) =>
  flows[(order.pedido?.tipo ?? order.tipoPedido) as RequestKind] ?? renewal;

/** A message of the flow, by the end of its code. */
export const messageOf = ({ messages, codes, words }: Flow, code: string) =>
  getText(messages, words?.[code] ?? `${codes}_${code}`);

export const FlowContext = createContext(renewal);

export const useFlow = () => use(FlowContext);

/** The texts of one screen, by the end of their code: those of the flow that the screen belongs to, or of `other`. */
export function useFlowText(name: string, other?: Flow) {
  const own = useFlow();
  const { screens, screenFile, words } = other ?? own;
  return useScreenText(words?.[name] ?? `${screens}_${name}`, screenFile);
}
