import { create } from 'zustand';
import type { DialogContent } from '#/utils/dialogContent';
import { on } from '#/utils/events';

export type DialogResult = 'action' | 'close' | 'dismiss';

type Waiting = { id: number; content: DialogContent; answer: (result: DialogResult) => void };

/** The dialogs that wait to be answered; the first one shows. */
export const useDialogs = create<Waiting[]>(() => []);

let count = 0;

/**
 * Shows a dialog, after those that already wait. What follows the `await` runs once it has closed: with its
 * main button ("action"), its second one ("close"), or by the back key or a touch outside ("dismiss").
 */
export function showDialog(content: DialogContent): Promise<DialogResult> {
  count += 1;
  const id = count;
  return new Promise((resolve) => {
    const answer = (result: DialogResult) => {
      useDialogs.setState((waiting) => waiting.filter((dialog) => dialog.id !== id), true);
      setTimeout(resolve, 0, result);
    };
    useDialogs.setState((waiting) => [...waiting, { id, content, answer }], true);
  });
}

/** Closes the open dialog and those that wait behind it. */
export function dismissDialogs() {
  for (const { answer } of useDialogs.getState()) answer('dismiss');
}

// A dialog may speak of the person who has just gone.
on('sessionEnded', dismissDialogs);
