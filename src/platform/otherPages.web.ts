import type { otherPages as native } from './otherPages';

// Old browsers lack it. Their other pages notice when they next store something.
const channel = typeof BroadcastChannel === 'undefined' ? undefined : new BroadcastChannel('session');

export const otherPages: typeof native = {
  tellSession: () => channel?.postMessage(null),
  onSession: (listener) => channel?.addEventListener('message', listener),
};
