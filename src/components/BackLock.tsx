import { createContext, type RefObject, use, useEffect } from 'react';
import { useBackKey } from '#/platform/backKey';

/** How many things are being sent from this screen or dialog. Its other ways out look here first. */
export const Sending = createContext<RefObject<number>>({ current: 0 });

/** While it is drawn, the ways back wait: something is being sent. */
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
