import { createContext, use } from 'react';
import type { credentialListItem } from '#/database/schemas';
import { accreditationOf, type NewRequest, renewalOf } from '#/screens/Requests/newRequest';
import type { Company, RequestKind, Step } from '#/services/requestRecords';
import type { FileName } from '#/store/remoteFiles';
import { getText } from '#/store/texts';
import type { OpenOrder } from '#/utils/orderStatus';
import { routesName, type TopRoute } from '#/utils/routesName';

/** What one kind of request does in its own way. The screens of all kinds read it. */
export type Flow = {
  kind: RequestKind;
  navigator: TopRoute;
  first: string;
  /** The steps in their order, each with its screen. */
  steps: [Step, string][];
  /** What lies below the steps when a request is gone on with. */
  beneath: string[];
  /** A returned one is gone through from the first step, with nothing below. */
  correctsFromFirst: boolean;
  /** Stands between the check of the company and the first step. */
  orientation?: string;
  /** The screen that tells how a request stands. */
  shown: { name: TopRoute; params?: object };
  /** The screens of one dependent, and the one after the sending. */
  places: Record<'dependentData' | 'dependentAddress' | 'dependentPhoto' | 'sent', string>;
  /** How the codes of its screens' texts begin. */
  screens: string;
  /** How the codes of its messages begin, and the file that holds them. */
  codes: string;
  messages: Extract<FileName, 'renewAccreditationMessages' | 'selfAccreditationMessages' | 'editMessages'>;
  forms: Extract<FileName, 'renewalForms' | 'formsMessages'>;
  tags: Extract<FileName, 'renewalTags' | 'tagsMessages'>;
  /** Names the documents of dependents. */
  dependentTags: Extract<FileName, 'renewalTags'>;
  menu: Extract<FileName, 'renewalMenu' | 'selfAccreditationMenu'>;
  /** Stands before a dependent's name. */
  about: string;
  /** Whether a dialog, too, tells that a page is not filled in. */
  tellsUnfinished: boolean;
  /** Stands above the names of missing documents, in place of the message's own words. */
  missingDocuments?: string;
  /** What a new request holds. */
  begin: (family: credentialListItem[], company?: Company) => NewRequest;
};

const renew = routesName.renewCredentialNavigator;

const renewal: Flow = {
  kind: 'RENOVACAO',
  navigator: renew.navigatorName,
  first: renew.companyConfirmation,
  steps: [
    ['DADOS_PESSOAIS', renew.personalData],
    ['VINCULO_EMPREGATICIO', renew.employmentRelationship],
    ['CONTATO', renew.contact],
    ['FOTO', renew.addPhoto],
    ['DEPENDENTE', renew.dependents],
    ['REVISAO', renew.revision],
    ['TERMO_CIENCIA', renew.term],
  ],
  beneath: [renew.companyConfirmation],
  correctsFromFirst: false,
  shown: { name: routesName.exhibition, params: { origin: 'renovate' } },
  places: {
    dependentData: renew.dependentsPersonalData,
    dependentAddress: renew.dependentsAddress,
    dependentPhoto: renew.dependentsPhoto,
    sent: renew.submissionDone,
  },
  screens: 'TELA_RENOVACAO_REMOTA',
  codes: 'COD_RENOVACAO',
  messages: 'renewAccreditationMessages',
  forms: 'renewalForms',
  tags: 'renewalTags',
  dependentTags: 'renewalTags',
  menu: 'renewalMenu',
  about: 'Renovação de',
  tellsUnfinished: true,
  missingDocuments: 'Para prosseguir é necessário submeter os seguintes anexos solicitados:',
  begin: renewalOf,
};

const accredit = routesName.selfAccreditationNavigator;

const accreditation: Flow = {
  kind: 'CREDENCIAMENTO',
  navigator: accredit.navigatorName,
  first: accredit.changeLink,
  steps: [
    ['DADOS_PESSOAIS', accredit.personalData],
    ['VINCULO_EMPREGATICIO', accredit.employmentRelationship],
    ['CONTATO', accredit.contact],
    ['FOTO', accredit.addPhoto],
    ['DEPENDENTE', accredit.dependents],
    ['REVISAO', accredit.revision],
    ['TERMO_CIENCIA', accredit.term],
  ],
  beneath: [accredit.changeLink],
  correctsFromFirst: true,
  orientation: accredit.orientation,
  shown: { name: routesName.visitorExhibition },
  places: {
    dependentData: accredit.dependentsPersonalData,
    dependentAddress: accredit.dependentsAddress,
    dependentPhoto: accredit.dependentsPhoto,
    sent: accredit.submissionDone,
  },
  screens: 'TELA_CREDENCIAMENTO_REMOTO',
  codes: 'COD_CREDENCIAMENTO',
  messages: 'selfAccreditationMessages',
  forms: 'formsMessages',
  tags: 'tagsMessages',
  dependentTags: 'renewalTags',
  menu: 'selfAccreditationMenu',
  about: 'Inclusão de',
  tellsUnfinished: false,
  begin: accreditationOf,
};

export const flows: Partial<Record<string, Flow>> = { RENOVACAO: renewal, CREDENCIAMENTO: accreditation };

/** The flow that a request belongs to. */
export const flowOf = (order: Pick<OpenOrder, 'tipoPedido'> & { pedido?: { tipo?: string } }) =>
  flows[order.pedido?.tipo ?? order.tipoPedido ?? ''] ?? renewal;

/** One of a flow's messages, by the end of its code. */
export const messageOf = ({ messages, codes }: Flow, code: string) => getText(messages, `${codes}_${code}`);

export const FlowContext = createContext(renewal);

/** The flow that the screen belongs to. */
export const useFlow = () => use(FlowContext);
