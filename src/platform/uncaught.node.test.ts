/*
 * Checks `onUncaught` against fake phone globals: both kinds of failure reach the listener, and
 * the usual handler still gets the error.
 */
import { expect, test, vi } from 'vitest';
import { onUncaught } from './uncaught';

test('uncaught errors and rejections are told, and the phone still deals with the errors', () => {
  vi.useFakeTimers();
  const usual = vi.fn();
  let handle: (error: unknown, isFatal: boolean) => void = usual;
  const tracked = vi.fn();
  // In development `onUncaught` returns before it tracks rejections.
  vi.stubGlobal('__DEV__', false);
  vi.stubGlobal('ErrorUtils', {
    getGlobalHandler: () => handle,
    setGlobalHandler: (handler: typeof handle) => {
      handle = handler;
    },
  });
  vi.stubGlobal('HermesInternal', { enablePromiseRejectionTracker: tracked });

  const told: unknown[] = [];
  onUncaught((error) => told.push(error));
  handle('error', true);
  tracked.mock.lastCall![0].onUnhandled(1, 'rejection');
  expect(told).toEqual(['error', 'rejection']);
  // The usual handler waits on a timer, so it runs only now.
  vi.runAllTimers();
  expect(usual).toHaveBeenCalledExactlyOnceWith('error', true);
});
