type Engine = {
  ErrorUtils: {
    getGlobalHandler: () => Handler;
    setGlobalHandler: (handler: Handler) => void;
  };
  HermesInternal?: {
    enablePromiseRejectionTracker?: (options: {
      allRejections: boolean;
      onUnhandled: (id: number, reason: unknown) => void;
    }) => void;
  };
};
type Handler = (error: unknown, isFatal?: boolean) => void;

/** Long enough for a report to leave the phone. */
const LAST_WORDS = 1000;

/** Tells of every error and every rejected promise that no code has dealt with, and whether the app ends by it. */
export function onUncaught(listener: (error: unknown, isFatal?: boolean) => void) {
  const { ErrorUtils, HermesInternal } = globalThis as unknown as Engine;
  const usual = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error, isFatal) => {
    listener(error, isFatal);
    // The usual handler shows the error to a developer, and closes everybody else's app.
    setTimeout(usual, __DEV__ ? 0 : LAST_WORDS, error, isFatal);
  });
  if (__DEV__) return; // React Native shows rejections by itself.
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => listener(reason),
  });
}
