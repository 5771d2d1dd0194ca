import type { onUncaught as native } from './uncaught';

export const onUncaught: typeof native = (listener) => {
  // Without an error it is a browser's own remark, or a script of somebody else's.
  addEventListener('error', ({ error }) => error && listener(error));
  addEventListener('unhandledrejection', ({ reason }) => listener(reason));
};
