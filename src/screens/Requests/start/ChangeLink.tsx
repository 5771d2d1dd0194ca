import { useFlow } from '#/screens/Requests/flows';
import { RequestMenu } from '#/screens/Requests/start/RequestMenu';

/** A holder who changed jobs says what they work as now. */
export default function ChangeLink() {
  return <RequestMenu file={useFlow().menu} title="Mudança de vínculo" />;
}
