/*
 * Runs the code screen on the e-mail channel. No further code follows, so a right one goes
 * straight to the concluding handler.
 */
import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import { useAfterLastCode } from '#/screens/Login/useAfterLastCode';
import { routesName } from '#/utils/routesName';

export default function EmailCodeConfirmation() {
  const params = useParams(routesName.emailCodeConfirmation);
  return <CodeConfirmation channel="email" params={params} onConfirmed={useAfterLastCode(params)} />;
}
