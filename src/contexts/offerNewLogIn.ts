import { showDialog } from '#/contexts/dialogs';
import { logInAgain } from '#/contexts/logInAgain';
import { accessExpired } from '#/store/explain';
import { on } from '#/utils/events';
import { isScreenOpen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const ASK_AGAIN_AFTER = 60_000;

/** When this session's person last answered; never, as long as the question is open. */
let last: { answeredAt: number } | undefined;
on('sessionEnded', () => {
  last = undefined;
});

/**
 * Called when the access has expired: offers to log in again. Nobody is logged out for it, as the stored credential can
 * still be shown. It asks at most once a minute, however many requests fail. After a press it always asks (`insists`).
 */
export async function offerNewLogIn(insists = false) {
  if (isScreenOpen(routesName.loginUserPassword)) return;
  if (last && Date.now() < last.answeredAt + (insists ? 0 : ASK_AGAIN_AFTER)) return;
  const asked = { answeredAt: Number.POSITIVE_INFINITY };
  last = asked;
  const choice = await showDialog({ ...accessExpired, closeButton: 'Agora não' });
  asked.answeredAt = Date.now();
  if (choice === 'action') await logInAgain();
}
