import { showDialog } from '#/contexts/dialogs';
import { logInAgain } from '#/contexts/logInAgain';
import { accessExpired } from '#/store/explain';
import { on } from '#/utils/events';
import { isOpen } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';

const ASK_AGAIN_AFTER = 60_000;

/** When this session's person last answered; never, as long as the question is open. */
let last: { answeredAt: number } | undefined;
on('sessionEnded', () => {
  last = undefined;
});

/**
 * The access has expired: no screen can read anything more, but the stored credential still opens doors, so leaving is
 * the person's choice. A screen's several questions ask once; `insists` is for what was pressed, which needs an answer.
 */
export async function offerNewLogIn(insists = false) {
  if (isOpen(routesName.loginUserPassword)) return;
  if (last && Date.now() < last.answeredAt + (insists ? 0 : ASK_AGAIN_AFTER)) return;
  const asked = { answeredAt: Number.POSITIVE_INFINITY };
  last = asked;
  const choice = await showDialog({ ...accessExpired, closeButton: 'Agora não' });
  asked.answeredAt = Date.now();
  if (choice === 'action') await logInAgain();
}
