import type { toast as native } from './toast';

const SHOWN = 3500;

/** It stands above the two buttons that a page may have at its foot. */
const FOOT = 168;

/** One after the other, as on a phone. */
let last = Promise.resolve();

const show = (text: string) => () => {
  const note = document.createElement('div');
  note.setAttribute('role', 'status');
  note.textContent = text;
  note.style.cssText =
    `position:fixed;left:50%;bottom:${FOOT}px;transform:translateX(-50%);width:max-content;max-width:min(340px,100vw - 32px);box-sizing:border-box;padding:12px 20px;` +
    'border-radius:24px;background:#333;color:#fff;font:16px Mulish_400Regular,sans-serif;text-align:center;z-index:9999;pointer-events:none';
  document.body.append(note);
  return new Promise<void>((resolve) => {
    setTimeout(() => {
      note.remove();
      resolve();
    }, SHOWN);
  });
};

export const toast: typeof native = (text) => {
  last = last.then(show(text));
};
