import { type DialogResult, showDialog, useDialogs } from '#/contexts/dialogs';
import { offerNewLogIn } from '#/contexts/offerNewLogIn';
import { type Answer, isExpired, isLeft } from '#/services/call';
import { explain, type Wording } from '#/store/explain';
import type { DialogContent } from '#/utils/dialogContent';

/** Several requests of a screen may fail alike: the same dialog shows once. */
const isShown = ({ title, messageDescription }: DialogContent) =>
  useDialogs
    .getState()
    .some(({ content }) => content.title === title && content.messageDescription === messageDescription);

type Options = Wording & {
  /** Follows the text. */
  more?: string;
  /** The word of the button, whatever the text's own is. */
  button?: string;
};

/**
 * Tells what went wrong: the text of the server's code when there is one, else `fallback` over the general text.
 * Settles once the dialog has closed; gives nothing where there was nothing to tell.
 */
export async function tell(
  answer: Answer,
  { more = '', button, ...options }: Options = {},
): Promise<DialogResult | undefined> {
  if (isLeft(answer)) return;
  if (isExpired(answer)) {
    await offerNewLogIn(true);
    return;
  }
  const explained = await explain(answer, options);
  const content = {
    ...explained,
    messageDescription: explained.messageDescription + more,
    actionButtonText: button ?? explained.actionButtonText,
  };
  if (!isShown(content)) return showDialog(content);
}
