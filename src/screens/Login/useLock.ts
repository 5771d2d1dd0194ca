import { useEffect, useState } from 'react';

/** Whole seconds that are left of a lock, and what starts it anew. */
export function useLock(milliseconds: number) {
  const [end, setEnd] = useState(0);
  const [now, setNow] = useState(0);
  const seconds = Math.max(0, Math.ceil((end - now) / 1000));
  const locked = seconds > 0;
  // By the clock: timers stand still while the person looks for the code in another app.
  useEffect(() => {
    if (!locked) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [locked]);
  const lock = () => {
    setNow(Date.now());
    setEnd(Date.now() + milliseconds);
  };
  return [seconds, lock] as const;
}
