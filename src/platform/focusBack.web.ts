/*
 * Remembers the focused element when `isOpen` turns true; the effect's cleanup focuses it again on
 * closing or unmounting.
 */
import { useEffect } from 'react';
import type { useFocusBack as native } from './focusBack';

export const useFocusBack: typeof native = (isOpen) =>
  useEffect(() => {
    if (!isOpen) return;
    const before = document.activeElement as HTMLElement | null;
    return () => before?.focus();
  }, [isOpen]);
