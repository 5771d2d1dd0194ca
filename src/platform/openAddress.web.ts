/*
 * Opens accepted addresses in a new tab; with `noopener`, no window handle comes back.
 */
import { isOpenable } from '#/utils/isOpenable';
import type { openAddress as native } from './openAddress';

export const openAddress: typeof native = async (address) => {
  if (!isOpenable(address)) return false;
  window.open(address, '_blank', 'noopener,noreferrer');
  return true;
};
