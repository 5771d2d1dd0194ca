import { useEffect, useState } from 'react';
import type { Content, FileName } from './remoteFiles';
import { refresh, useStore } from './store';
import { builtInOf } from './texts';

/**
 * A whole file for a screen: as it last came, else as it is built in, and asked for anew when the screen
 * opens. Absent for the moment that the built-in one takes to load.
 */
export function useRemoteFile<N extends FileName>(name: N): Content<N> | undefined {
  const stored = useStore(({ blobMessages }) => blobMessages[name] as Content<N> | undefined);
  const [builtIn, setBuiltIn] = useState<Content<N>>();
  const missing = !stored;
  useEffect(() => {
    refresh(name);
  }, [name]);
  useEffect(() => {
    if (missing) builtInOf(name).then(setBuiltIn, () => {});
  }, [name, missing]);
  return stored ?? builtIn;
}
