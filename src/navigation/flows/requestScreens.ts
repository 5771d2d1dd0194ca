/*
 * Turns the description of a request flow into a list of routes, each a name with a wrapped
 * component. The flow supplies the names and the order of its steps, the table below supplies the
 * usual component for a step, and the caller adds its opening screens and any replacements. Every
 * component passes through one of the two wrappers that `screensOf` makes for that flow.
 */
import type { ComponentType } from 'react';
import type { Route } from '#/navigation/route';
import CompanyCheck from '#/screens/Requests/CompanyCheck';
import DependentAddress from '#/screens/Requests/dependents/DependentAddress';
import DependentData from '#/screens/Requests/dependents/DependentData';
import DependentPhoto from '#/screens/Requests/dependents/DependentPhoto';
import DependentsStep from '#/screens/Requests/dependents/DependentsStep';
import { screensOf } from '#/screens/Requests/filling';
import type { Flow } from '#/screens/Requests/flows';
import MakeCredential from '#/screens/Requests/MakeCredential';
import ContactStep from '#/screens/Requests/steps/ContactStep';
import EmploymentStep from '#/screens/Requests/steps/EmploymentStep';
import PersonalDataStep from '#/screens/Requests/steps/PersonalDataStep';
import PhotoStep from '#/screens/Requests/steps/PhotoStep';
import RequestSent from '#/screens/Requests/steps/RequestSent';
import RequestTerm from '#/screens/Requests/steps/RequestTerm';
import RevisionStep from '#/screens/Requests/steps/RevisionStep';
import type { Step } from '#/services/requestRecords';

/**
 * Partial, so a step may lack a screen here. A step that a flow lists needs one either here or in
 * `own`, because the lookup in requestScreens silences the type checker with `!`.
 */
const stepScreens: Partial<Record<Step, ComponentType>> = {
  DADOS_PESSOAIS: PersonalDataStep,
  VINCULO_EMPREGATICIO: EmploymentStep,
  CONTATO: ContactStep,
  FOTO: PhotoStep,
  DEPENDENTE: DependentsStep,
  REVISAO: RevisionStep,
  TERMO_CIENCIA: RequestTerm,
};

/** For the kinds that ask for a credential. */
export const credentialScreens: [string, ComponentType][] = [
  ['checkCompany', CompanyCheck],
  ['makeCredential', MakeCredential],
  ['submissionDone', RequestSent],
];

/** A flow's own first screens, and those that every request has. `own` steps stand in the place of the usual ones. */
export function requestScreens(
  flow: Flow,
  first: [name: string, screen: ComponentType][],
  own: typeof stepScreens = {},
): Route[] {
  // Both wrappers are bound to this one flow, so they can't be shared between kinds of request.
  const { inFlow, duringRequest } = screensOf(flow);
  const { places, steps } = flow;
  return [
    ...first.map(([name, screen]): Route => [name, inFlow(screen)]),
    ...steps.map(([step, name]): Route => [name, duringRequest((own[step] ?? stepScreens[step])!)]),
    [places.dependentData, duringRequest(DependentData)],
    [places.dependentAddress, duringRequest(DependentAddress)],
    [places.dependentPhoto, duringRequest(DependentPhoto)],
  ];
}
