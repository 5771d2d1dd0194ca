/** Waits until there is nothing more urgent to do. */
export const whenIdle = () =>
  new Promise<void>((resolve) => {
    (globalThis.requestIdleCallback ?? setTimeout)(() => resolve());
  });
