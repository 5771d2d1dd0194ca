import { useEffect, useState } from 'react';
import { whenIdle } from '#/platform/whenIdle';

/** False until the device is idle. What can wait is drawn only then, so that the screen shows sooner. */
export function useSettled() {
  const [settled, setSettled] = useState(false);
  useEffect(() => {
    let current = true;
    whenIdle().then(() => current && setSettled(true));
    return () => {
      current = false;
    };
  }, []);
  return settled;
}
