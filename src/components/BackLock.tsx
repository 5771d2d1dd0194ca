import { useBackKey } from '#/platform/backKey';

/** While it is drawn, the back key waits: something is being sent. */
export function BackLock() {
  useBackKey(() => true);
  return null;
}
