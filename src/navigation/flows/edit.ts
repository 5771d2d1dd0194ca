import { requestScreens } from '#/navigation/flows/requestScreens';
import { nestedStack } from '#/navigation/nestedStack';
import EditOrInclude from '#/screens/Requests/EditOrInclude';
import { flows } from '#/screens/Requests/flows';
import RequestDetails from '#/screens/Requests/past/RequestDetails';
import RequestList from '#/screens/Requests/past/RequestList';
import ConfirmSendOrder from '#/screens/Requests/steps/ConfirmSendOrder';
import EditContact from '#/screens/Requests/steps/EditContact';
import EditEmployment from '#/screens/Requests/steps/EditEmployment';

/** A change of the family's data, from the start to the request's details. */
export default nestedStack(
  requestScreens(
    flows.EDICAO!,
    [
      ['EditOrInclude', EditOrInclude],
      ['ConfirmSendOrder', ConfirmSendOrder],
      ['RequestList', RequestList],
      ['RequestDetails', RequestDetails],
    ],
    { VINCULO_EMPREGATICIO: EditEmployment, CONTATO: EditContact },
  ),
);
