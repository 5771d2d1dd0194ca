/*
 * Builds one navigator for each kind of request out of a single table of screens. The table wraps
 * every screen for the given flow, and `flow.edits` decides which component stands under
 * employmentRelationship, contact and submissionDone. The names stay the same in all kinds, so a
 * screen can lead to another by name without knowing the kind. The three exports are made once,
 * when the module loads. Making them during a render would give React a new component type each
 * time, and the screens would lose their state.
 */
import { nestedStack } from '#/navigation/nestedStack';
import DependentAddress from '#/screens/Requests/dependents/DependentAddress';
import DependentData from '#/screens/Requests/dependents/DependentData';
import DependentPhoto from '#/screens/Requests/dependents/DependentPhoto';
import DependentsStep from '#/screens/Requests/dependents/DependentsStep';
import { screensOf } from '#/screens/Requests/filling';
import { type Flow, flows } from '#/screens/Requests/flows';
import type { requestStack } from '#/screens/Requests/requestStack';
import ChangeLink from '#/screens/Requests/start/ChangeLink';
import CompanyCheck from '#/screens/Requests/start/CompanyCheck';
import CompanyConfirmation from '#/screens/Requests/start/CompanyConfirmation';
import EditOrInclude from '#/screens/Requests/start/EditOrInclude';
import MakeCredential from '#/screens/Requests/start/MakeCredential';
import Orientation from '#/screens/Requests/start/Orientation';
import StartMenu from '#/screens/Requests/start/StartMenu';
import ConfirmSendOrder from '#/screens/Requests/steps/ConfirmSendOrder';
import ContactStep from '#/screens/Requests/steps/ContactStep';
import EditContact from '#/screens/Requests/steps/EditContact';
import EditEmployment from '#/screens/Requests/steps/EditEmployment';
import EmploymentStep from '#/screens/Requests/steps/EmploymentStep';
import PersonalDataStep from '#/screens/Requests/steps/PersonalDataStep';
import PhotoStep from '#/screens/Requests/steps/PhotoStep';
import RequestSent from '#/screens/Requests/steps/RequestSent';
import RequestTerm from '#/screens/Requests/steps/RequestTerm';
import RevisionStep from '#/screens/Requests/steps/RevisionStep';
import RequestDetails from '#/screens/Requests/tracking/RequestDetails';
import RequestList from '#/screens/Requests/tracking/RequestList';

/** The screens are the same for every kind of request, but for those of a change of data that stand in another's place. */
function requestFlow(flow: Flow) {
  // `inFlow` wraps the screens around the request: the opening ones, the one after sending, the
  // list and the details. `duringRequest` wraps those in which the request is filled in, from
  // personalData to term. A new screen has to be put on the right side.
  const { inFlow, duringRequest } = screensOf(flow);
  // The type argument makes the table complete: a name of requestStack without a component doesn't
  // compile. `flow.first` is passed because the default would be the first key, and every kind
  // would then open with companyConfirmation. The order of the keys therefore doesn't decide where
  // a flow starts.
  return nestedStack<typeof requestStack>(
    {
      companyConfirmation: inFlow(CompanyConfirmation),
      startMenu: inFlow(StartMenu),
      EditOrInclude: inFlow(EditOrInclude),
      makeCredential: inFlow(MakeCredential),
      changeLink: inFlow(ChangeLink),
      checkCompany: inFlow(CompanyCheck),
      orientation: inFlow(Orientation),

      personalData: duringRequest(PersonalDataStep),
      employmentRelationship: duringRequest(flow.edits ? EditEmployment : EmploymentStep),
      contact: duringRequest(flow.edits ? EditContact : ContactStep),
      addPhoto: duringRequest(PhotoStep),
      dependents: duringRequest(DependentsStep),
      dependentsPersonalData: duringRequest(DependentData),
      dependentsAddress: duringRequest(DependentAddress),
      dependentsPhoto: duringRequest(DependentPhoto),
      revision: duringRequest(RevisionStep),
      term: duringRequest(RequestTerm),

      submissionDone: inFlow(flow.edits ? ConfirmSendOrder : RequestSent),
      RequestList: inFlow(RequestList),
      RequestDetails: inFlow(RequestDetails),
    },
    flow.first,
  );
}

/** The renewal of the family's credentials, from the company to the protocol. */
export const Renewal = requestFlow(flows.RENOVACAO);

/** A credential of one's own, from what somebody works as to the protocol. */
export const Accreditation = requestFlow(flows.CREDENCIAMENTO);

/** A change of the family's data, from the start to the request's details. */
export const Editing = requestFlow(flows.EDICAO);
