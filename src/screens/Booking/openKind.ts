import { showDialog } from '#/contexts/dialogs';
import { tell } from '#/contexts/tell';
import { isYes } from '#/screens/Booking/flow';
import { kindOf } from '#/screens/Booking/kinds';
import { notChecked } from '#/screens/Booking/tellRefused';
import { mayBeDone } from '#/services/call';
import { getBlobMessage } from '#/store/texts';
import { openScreen } from '#/utils/navigation';
import { strings } from '#/utils/strings';

const { requestError } = strings;
const failed = { title: requestError.title, messageDescription: requestError.bookingFailed };

let lastTapped = '';

/**
 * Called by a tap in the menu. Asks whether the person may book this kind at all, shows its welcome, and opens its first
 * screen. `title` is what the menu calls it.
 */
export async function openKind(code: string, title: string, menu: { isFocused: () => boolean }) {
  lastTapped = code;
  const kind = kindOf(code);
  if (!kind) return showDialog({ ...failed, actionButtonText: 'Continuar' });
  const { route, check, welcome, readOnly } = kind;
  const open = () => openScreen(route, { actionChoosenId: code, actionChoosen: title });
  if (!welcome) return open();

  const answer = await check?.();
  const text = await getBlobMessage(welcome);
  // The person has left the menu or tapped something else meanwhile.
  if (lastTapped !== code || !menu.isFocused()) return;

  const isRefused = !!answer && !isYes(answer);
  if (isRefused && (!readOnly || mayBeDone(answer))) {
    return tell(answer, { fallback: answer.kind === 'noAnswer' ? notChecked : failed });
  }
  const choice = await showDialog({
    title: text.title ?? '',
    messageDescription: text.messageDescription ?? '',
    actionButtonText: isRefused ? readOnly : text.actionButtonText,
  });
  if (choice === 'action' && !isRefused) open();
}
