import type { ComponentType } from 'react';
import type { Route } from '#/navigation/route';
import CompanyCheck from '#/screens/Requests/CompanyCheck';
import ContactStep from '#/screens/Requests/ContactStep';
import DependentAddress from '#/screens/Requests/DependentAddress';
import DependentData from '#/screens/Requests/DependentData';
import DependentPhoto from '#/screens/Requests/DependentPhoto';
import DependentsStep from '#/screens/Requests/DependentsStep';
import EmploymentStep from '#/screens/Requests/EmploymentStep';
import { screensOf } from '#/screens/Requests/filling';
import type { Flow } from '#/screens/Requests/flows';
import MakeCredential from '#/screens/Requests/MakeCredential';
import PersonalDataStep from '#/screens/Requests/PersonalDataStep';
import PhotoStep from '#/screens/Requests/PhotoStep';
import RequestSent from '#/screens/Requests/RequestSent';
import RequestTerm from '#/screens/Requests/RequestTerm';
import RevisionStep from '#/screens/Requests/RevisionStep';
import type { Step } from '#/services/requestRecords';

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
