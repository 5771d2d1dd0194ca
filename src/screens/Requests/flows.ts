import { createContext, use } from 'react';
import type { credentialListItem } from '#/database/schemas';
import { accreditationOf, changeOf, type NewRequest, renewalOf } from '#/screens/Requests/newRequest';
import type { RequestScreen } from '#/screens/Requests/requestStack';
import type { Company, RequestKind, Step } from '#/services/requestRecords';
import type { FileName } from '#/store/remoteFiles';
import { getText, useScreenText } from '#/store/texts';
import type { OpenOrder } from '#/utils/orderStatus';
import { type FreeRoute, routesName } from '#/utils/routesName';

/** What one kind of request does in its own way. The screens of all kinds read it. */
export type Flow = {
  kind: RequestKind;
  navigator: FreeRoute;
  first: RequestScreen;
  /** In their order. */
  steps: Step[];
  /**
   * A change of data: the server names the next step, each step stands alone, and only what has changed is proved.
   */
  edits?: boolean;
  /** Stand beside the numbers of the steps. */
  names?: string[];
  /** Codes of its screens' texts that are not made like the others. */
  words?: Partial<Record<string, string>>;
  screenFile: Extract<FileName, 'screens' | 'editScreens'>;
  /** A returned one is gone through from the first step, with nothing below. */
  correctsFromFirst?: boolean;
  /** Whether advice stands between the check of the company and the first step. */
  orients?: boolean;
  /** The screen that tells how a request stands; with `params`, right after it was sent. */
  shown: { name: FreeRoute; params?: object };
  /** How the codes of its screens' texts begin. */
  screens: string;
  /** How the codes of its messages begin, and the file that holds them. */
  codes: string;
  messages: Extract<FileName, 'renewAccreditationMessages' | 'selfAccreditationMessages' | 'editMessages'>;
  forms: Extract<FileName, 'renewalForms' | 'formsMessages' | 'editForms'>;
  tags: Extract<FileName, 'renewalTags' | 'tagsMessages' | 'editTags'>;
  /** Names the documents of dependents. */
  dependentTags: Extract<FileName, 'renewalTags' | 'editTags'>;
  menu: Extract<FileName, 'renewalMenu' | 'selfAccreditationMenu'>;
  /** Stands before a dependent's name. */
  about: string;
  /** What it is called beside one of another kind: "você começou …", "continuar …", "não dá para …", "excluir e …". */
  called: Record<'begun' | 'rest' | 'aim' | 'act', string>;
  /** Whether a dialog, too, tells that a page is not filled in. */
  tellsUnfinished?: boolean;
  /** Stands above the names of missing documents, in place of the message's own words. */
  missingDocuments?: string;
  /** What a new request holds. */
  begin: (family: credentialListItem[], company?: Company) => NewRequest;
};

/** Of the kinds that ask for a credential. */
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

export const flows: Partial<Record<string, Flow>> = {
  RENOVACAO: renewal,
  CREDENCIAMENTO: accreditation,
  EDICAO: editing,
};

/** The flow that a request belongs to. */
export const flowOf = (order: Pick<OpenOrder, 'tipoPedido'> & { pedido?: { tipo?: string } }) =>
  flows[order.pedido?.tipo ?? order.tipoPedido ?? ''] ?? renewal;

/** One of a flow's messages, by the end of its code. */
export const messageOf = ({ messages, codes }: Flow, code: string) => getText(messages, `${codes}_${code}`);

export const FlowContext = createContext(renewal);

/** The flow that the screen belongs to. */
export const useFlow = () => use(FlowContext);

/** A flow's words for one of its screens, by the end of their code; those of `other`, where its own don't fit. */
export function useFlowText(name: string, other?: Flow) {
  const own = useFlow();
  const { screens, screenFile, words } = other ?? own;
  return useScreenText(words?.[name] ?? `${screens}_${name}`, screenFile);
}
