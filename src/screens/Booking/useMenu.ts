import { useEffect, useState } from 'react';
import type { MenuEntry } from '#/store/records';
import { refresh, scheduleMenu, useStore } from '#/store/store';
import { getMenuList } from '#/store/texts';

/** The entries of the booking menu: first those that are stored, then the organisation's newest. */
export function useMenu() {
  const [entries, setEntries] = useState<MenuEntry[]>();
  useEffect(() => {
    scheduleMenu().then(refresh);
  }, []);
  const files = useStore(({ blobMessages }) => blobMessages);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the menu is one of these files
  useEffect(() => {
    getMenuList().then(setEntries);
  }, [files]);
  return entries;
}
