import { useEffect } from 'react';
import { showDialog } from '#/contexts/dialogs';
import { hasComeBack } from '#/contexts/keptWork';
import { useLinksHeld, usePendingLink } from '#/contexts/pendingLink';
import { useRealm } from '#/contexts/RealmContext';
import { deepLinkTarget } from '#/navigation/deepLinkTarget';
import { openScreen } from '#/utils/navigation';
import type { TopRoute } from '#/utils/routesName';

const asks = async () =>
  (await showDialog({
    title: 'Abrir o link?',
    messageDescription: 'Você tocou em um link do Tolv. Quer abrir agora?',
    actionButtonText: 'Abrir',
    closeButton: 'Agora não',
  })) === 'action';

let hasWaited = false;

/**
 * Opens the screen that a link leads to, once somebody is logged in. If the link had to wait (`useHoldLinks`), the app
 * asks first: by then nobody expects it.
 */
export function FollowLinks() {
  const link = usePendingLink();
  const { mainUserLogged } = useRealm();
  const isHeld = useLinksHeld((count) => count > 0);
  const isReady = !!mainUserLogged && !isHeld;
  useEffect(() => {
    if (!link) return;
    if (isHeld) hasWaited = true;
    if (!isReady) return;
    const follow = async () => {
      usePendingLink.setState(null, true);
      if (!hasWaited && (await hasComeBack())) {
        // What this start has opened again comes first, and may hold links.
        hasWaited = true;
        return usePendingLink.setState(link, true);
      }
      const isAwaited = !hasWaited;
      hasWaited = false;
      const target = deepLinkTarget(link);
      if (target && (isAwaited || (await asks())))
        openScreen(target.navigator as TopRoute, target.params as object);
    };
    follow();
  }, [link, isHeld, isReady]);
  return null;
}
