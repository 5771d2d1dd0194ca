import { credentialScreens, requestScreens } from '#/navigation/flows/requestScreens';
import { nestedStack } from '#/navigation/nestedStack';
import { flows } from '#/screens/Requests/flows';
import Orientation from '#/screens/Requests/Orientation';
import StartMenu from '#/screens/Requests/StartMenu';

/** A credential of one's own, from what somebody works as to the protocol. */
export default nestedStack(
  requestScreens(flows.CREDENCIAMENTO!, [
    ['changeLink', StartMenu],
    ['orientation', Orientation],
    ...credentialScreens,
  ]),
);
