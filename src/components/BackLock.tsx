import { createContext, type RefObject, use, useEffect } from 'react';
import { useBackKey } from '#/platform/backKey';

/** How many requests this screen or dialog is sending. While there are any, it can't be left. */
export const Sending = createContext<RefObject<number>>({ current: 0 });

/** Mounted while something is being sent: the back key and the other ways out do nothing. */
export function BackLock() {
  const sendingRef = use(Sending);
  useBackKey(() => true);
  useEffect(() => {
    sendingRef.current += 1;
    return () => {
      sendingRef.current -= 1;
    };
  }, [sendingRef]);
  return null;
}
