/*
 * Moves the focus among the radio buttons of a list by arrow key, passing over disabled ones.
 */
import type { arrowKeys as native } from './arrowKeys';

const steps: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

export const arrowKeys: typeof native = {
  onKeyDown: (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (!step || event.altKey || event.ctrlKey || event.metaKey || event.shiftKey) return;
    const list = event.currentTarget as HTMLElement;
    const choices = [...list.querySelectorAll<HTMLElement>('[role=radio]:not([aria-disabled=true])')];
    const place = choices.indexOf(event.target as HTMLElement);
    // It may also come from a text field between them.
    if (place < 0) return;
    // The page would scroll.
    event.preventDefault();
    // It goes round: of three choices, down from the last gives 3 % 3 = 0, and up from the first
    // gives -1, which `at` takes as the last.
    choices.at((place + step) % choices.length)!.focus();
  },
};
