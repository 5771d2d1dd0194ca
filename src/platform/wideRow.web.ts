import { useEffect, useRef, type WheelEvent } from 'react';
import { tapAnswered } from '#/utils/doubleTap';
import type { useWideRow as native } from './wideRow';

/** How much of the next tab shows. */
const PART = 56;

const turned = ({ currentTarget, deltaY, ctrlKey }: WheelEvent) => {
  if (!ctrlKey) currentTarget.scrollBy(deltaY, 0);
};

export const useWideRow: typeof native = (chosen) => {
  const ref = useRef<HTMLElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another choice moves the row
  useEffect(() => {
    const row = ref.current!.getBoundingClientRect();
    const tab = ref.current!.querySelector('[aria-selected=true]')?.getBoundingClientRect();
    if (!tab) return;
    const left = Math.min(0, tab.left - PART - row.left) || Math.max(0, tab.right + PART - row.right);
    if (!left) return;
    // The second half of a double tap would hit the tab that comes under the finger.
    tapAnswered();
    ref.current!.scrollBy({ left, behavior: 'smooth' });
  }, [chosen]);
  return { ref, onWheel: turned };
};
