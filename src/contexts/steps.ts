import { create } from 'zustand';
import { on } from '#/utils/events';

type Steps = {
  /** The edit flow's step, 1 to 7. */
  currentStep: number;
  /** A step is being saved. */
  loadingStep: boolean;
  /** The dependent being included or changed. */
  dependentState: object | null;
  /** A verified change of contacts: the answer of the check, and the contacts that it holds for. */
  validationContact: { response: object; userDataChanged: object } | null;
};

const initial: Steps = { currentStep: 1, loadingStep: false, dependentState: null, validationContact: null };

/** What the steps of a credential request hand each other. */
export const useSteps = create<Steps>(() => initial);

on('sessionEnded', () => useSteps.setState(initial, true));

/** The step of a screen, by the route that it goes back to; any other is step 1. */
export const stepMappings: Record<string, number> = {
  credentialList: 1,
  EditOrInclude: 1,
  EmploymentRelationshipV2: 2,
  PersonalDataV2: 3,
  ContactV2: 4,
  PhotoV2: 5,
  DependentsV2: 6,
  RevisionV2: 7,
};

export const stepNameMappings: Record<number, string> = {
  1: 'Vínculo empregatício',
  2: 'Dados pessoais',
  3: 'Contato do titular',
  4: 'Foto do titular',
  5: 'Dependentes',
  6: 'Revisão',
  7: 'Termo de Responsabilidade',
};
