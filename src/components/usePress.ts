import { useRef, useState } from 'react';

/** A press counts once: while the promise that it returned is open, further presses do nothing. */
export function usePress(action: (() => unknown) | undefined) {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const press = async () => {
    if (running.current) return;
    const result = action?.();
    if (!(result instanceof Promise)) return;
    running.current = true;
    setBusy(true);
    try {
      await result;
    } finally {
      running.current = false;
      setBusy(false);
    }
  };
  return { busy, press };
}
