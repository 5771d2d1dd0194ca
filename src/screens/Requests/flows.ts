import { createContext, use } from 'react';
import type { credentialListItem } from '#/database/schemas';
import { type NewRequest, renewalOf } from '#/screens/Requests/newRequest';
import type { Company, RequestKind, Step } from '#/services/requestRecords';
import type { FileName } from '#/store/remoteFiles';
import { getText } from '#/store/texts';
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
  /** The screens of one dependent, and the one after the sending. */
  places: Record<'dependentData' | 'dependentAddress' | 'dependentPhoto' | 'sent', string>;
  /** How the codes of its screens' texts begin. */
  screens: string;
  /** How the codes of its messages begin, and the file that holds them. */
  codes: string;
  messages: Extract<FileName, 'renewAccreditationMessages' | 'selfAccreditationMessages' | 'editMessages'>;
  forms: Extract<FileName, 'renewalForms' | 'formsMessages'>;
  tags: Extract<FileName, 'renewalTags' | 'tagsMessages'>;
  menu: Extract<FileName, 'renewalMenu' | 'selfAccreditationMenu'>;
  /** Stands before a dependent's name. */
  about: string;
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
  menu: 'renewalMenu',
  about: 'Renovação de',
  begin: renewalOf,
};

export const flows: Partial<Record<string, Flow>> = { RENOVACAO: renewal };

/** One of a flow's messages, by the end of its code. */
export const messageOf = ({ messages, codes }: Flow, code: string) => getText(messages, `${codes}_${code}`);

export const FlowContext = createContext(renewal);

/** The flow that the screen belongs to. */
export const useFlow = () => use(FlowContext);
