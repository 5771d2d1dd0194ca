import { useParams } from '#/contexts/useParams';
import { CodeConfirmation } from '#/screens/Login/CodeConfirmation';
import type { CodeRoad } from '#/screens/Login/codeChannels';
import { useLastCode } from '#/screens/Login/useLastCode';
import { routesName } from '#/utils/routesName';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      emailCodeConfirmation: CodeRoad;
    }
  }
}

export default function EmailCodeConfirmation() {
  const road = useParams(routesName.emailCodeConfirmation);
  return <CodeConfirmation channel="email" road={road} onConfirmed={useLastCode(road)} />;
}
