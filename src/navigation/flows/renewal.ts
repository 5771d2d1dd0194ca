import { credentialScreens, requestScreens } from '#/navigation/flows/requestScreens';
import { nestedStack } from '#/navigation/nestedStack';
import ChangeLink from '#/screens/Requests/ChangeLink';
import CompanyConfirmation from '#/screens/Requests/CompanyConfirmation';
import { flows } from '#/screens/Requests/flows';

/** The renewal of the family's credentials, from the company to the protocol. */
export default nestedStack(
  requestScreens(flows.RENOVACAO!, [
    ['companyConfirmation', CompanyConfirmation],
    ['changeLink', ChangeLink],
    ...credentialScreens,
  ]),
);
