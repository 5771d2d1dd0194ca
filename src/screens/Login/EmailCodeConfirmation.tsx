import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import { useLastCode } from '#/screens/Login/useLastCode';
import { routesName } from '#/utils/routesName';

export default function EmailCodeConfirmation() {
  const road = useParams(routesName.emailCodeConfirmation);
  return <CodeConfirmation channel="email" road={road} onConfirmed={useLastCode(road)} />;
}
