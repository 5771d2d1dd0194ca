import { useEffect } from 'react';
import { create } from 'zustand';
import { onLink } from '#/platform/links';

/** A link that waits until it can be followed; the newest one counts. */
export const usePendingLink = create<string | null>(() => null);

export const listenForLinks = () => onLink((address) => usePendingLink.setState(address, true));

/** How many open screens keep links waiting now. */
export const useLinksHeld = create<number>(() => 0);

/** While the screen is open, links wait: one must not lead out of a queue, a purchase or a step of a request. */
export function useHoldLinks(isHeld = true) {
  useEffect(() => {
    if (!isHeld) return;
    useLinksHeld.setState((count) => count + 1, true);
    return () => useLinksHeld.setState((count) => count - 1, true);
  }, [isHeld]);
}
