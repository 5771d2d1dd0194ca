import { useState } from 'react';

/** For a `Screen`'s `busy`: the screen is covered while something is being sent, so that no other button is pressed. */
export function useCover() {
  const [busy, setBusy] = useState(false);
  const cover = async <T>(work: Promise<T> | undefined): Promise<T | undefined> => {
    if (!work) return;
    setBusy(true);
    try {
      return await work;
    } finally {
      setBusy(false);
    }
  };
  return [busy, cover] as const;
}
