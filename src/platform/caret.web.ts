import type { keepCaret as native } from './caret';

const digitsIn = (text: string) => text.replace(/\D/g, '').length;

export const keepCaret: typeof native = () => {
  const input = document.activeElement;
  // A browser also fills in fields that nobody is in.
  if (!(input instanceof HTMLInputElement)) return;
  const caret = input.selectionStart ?? input.value.length;
  if (caret === input.value.length) return;
  const digits = digitsIn(input.value.slice(0, caret));
  // The new text stands there once the event has been dealt with.
  queueMicrotask(() => {
    let place = 0;
    while (place < input.value.length && digitsIn(input.value.slice(0, place)) < digits) place += 1;
    input.setSelectionRange(place, place);
  });
};
