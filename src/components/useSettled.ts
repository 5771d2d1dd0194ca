import { useEffect, useState } from 'react';
import { whenIdle } from '#/platform/whenIdle';

/** False for a screen's first picture, which comes sooner without what can wait until the device has time. */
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
