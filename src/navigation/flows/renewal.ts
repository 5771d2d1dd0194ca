import { nestedStack } from '#/navigation/nestedStack';
import CompanyCheck from '#/screens/Requests/CompanyCheck';
import CompanyConfirmation from '#/screens/Requests/CompanyConfirmation';
import ContactStep from '#/screens/Requests/ContactStep';
import DependentAddress from '#/screens/Requests/DependentAddress';
import DependentData from '#/screens/Requests/DependentData';
import DependentPhoto from '#/screens/Requests/DependentPhoto';
import DependentsStep from '#/screens/Requests/DependentsStep';
import EmploymentStep from '#/screens/Requests/EmploymentStep';
import { screensOf } from '#/screens/Requests/filling';
import { flows } from '#/screens/Requests/flows';
import PersonalDataStep from '#/screens/Requests/PersonalDataStep';
import PhotoStep from '#/screens/Requests/PhotoStep';
import RequestMenu from '#/screens/Requests/RequestMenu';
import RequestSent from '#/screens/Requests/RequestSent';
import RequestTerm from '#/screens/Requests/RequestTerm';
import RevisionStep from '#/screens/Requests/RevisionStep';
import { routesName } from '#/utils/routesName';

const names = routesName.renewCredentialNavigator;
const { inFlow, duringRequest } = screensOf(flows.RENOVACAO!);

/** The renewal of the family's credentials, from the company to the protocol. */
export default nestedStack([
  [names.companyConfirmation, inFlow(CompanyConfirmation)],
  [names.changeLink, inFlow(RequestMenu)],
  [names.checkCompany, inFlow(CompanyCheck)],
  [names.personalData, duringRequest(PersonalDataStep)],
  [names.employmentRelationship, duringRequest(EmploymentStep)],
  [names.contact, duringRequest(ContactStep)],
  [names.addPhoto, duringRequest(PhotoStep)],
  [names.dependents, duringRequest(DependentsStep)],
  [names.dependentsPersonalData, duringRequest(DependentData)],
  [names.dependentsAddress, duringRequest(DependentAddress)],
  [names.dependentsPhoto, duringRequest(DependentPhoto)],
  [names.revision, duringRequest(RevisionStep)],
  [names.term, duringRequest(RequestTerm)],
  [names.submissionDone, inFlow(RequestSent)],
]);
