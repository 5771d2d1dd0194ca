import { create } from 'zustand';
import { onLink } from '#/platform/links';
import { deepLinkTarget } from '#/utils/deepLinkTarget';

/** A link that waits until somebody is logged in; the newest one counts. */
export const usePendingLink = create<string | null>(() => null);

export const listenForLinks = () => onLink((address) => usePendingLink.setState(address, true));

/** Leads to where the waiting link points, once. Gives whether it led anywhere. */
export function followPendingLink(navigate: (navigator: string, params: object) => void) {
  const address = usePendingLink.getState();
  if (!address) return false;
  usePendingLink.setState(null, true);
  const target = deepLinkTarget(address);
  if (target) navigate(target.navigator, target.params);
  return !!target;
}
