import { useFlow } from '#/screens/Requests/flows';
import { RequestMenu } from '#/screens/Requests/start/RequestMenu';
import { useEntry } from '#/screens/Requests/start/useEntry';
import { strings } from '#/utils/strings';

/** The first screen of a request for a first credential: what does the person work as? */
export default function StartMenu() {
  const { menu } = useFlow();
  const header = { left: 'drawer', title: strings.drawerMenu.selfAccreditation } as const;
  const { waiting } = useEntry(header);
  return waiting || <RequestMenu {...header} file={menu} />;
}
