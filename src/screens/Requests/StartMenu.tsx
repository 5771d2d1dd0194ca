import { Unanswered } from '#/components/Answered';
import { Screen } from '#/components/Screen';
import { useFlow } from '#/screens/Requests/flows';
import { RequestMenu } from '#/screens/Requests/RequestMenu';
import { useEntry } from '#/screens/Requests/useEntry';
import { strings } from '#/utils/strings';

/** The way to a credential of one's own begins with what somebody works as. */
export default function StartMenu() {
  const { menu } = useFlow();
  const { held, isHere, busy } = useEntry();
  const header = { left: 'drawer', title: strings.drawerMenu.selfAccreditation } as const;
  return isHere ? (
    <RequestMenu {...header} file={menu} />
  ) : (
    <Screen {...header} busy={busy}>
      {!busy && <Unanswered query={held} />}
    </Screen>
  );
}
