import { useFlow } from '#/screens/Requests/flows';
import { RequestMenu } from '#/screens/Requests/RequestMenu';
import { useEntry } from '#/screens/Requests/useEntry';
import { strings } from '#/utils/strings';

/** The way to a credential of one's own begins with what somebody works as. */
export default function StartMenu() {
  const { menu } = useFlow();
  const header = { left: 'drawer', title: strings.drawerMenu.selfAccreditation } as const;
  const { waiting } = useEntry(header);
  return waiting || <RequestMenu {...header} file={menu} />;
}
