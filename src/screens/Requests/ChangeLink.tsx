import { useFlow } from '#/screens/Requests/flows';
import { RequestMenu } from '#/screens/Requests/RequestMenu';

/** For a holder who works elsewhere now. */
export default function ChangeLink() {
  return <RequestMenu file={useFlow().menu} title="Mudança de vínculo" />;
}
