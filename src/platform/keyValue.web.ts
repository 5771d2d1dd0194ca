import type { keyValue as native } from './keyValue';

/** A browser may refuse its storage; the app works without it. */
const attempt = async <T>(act: () => T) => {
  try {
    return act();
  } catch {
    return null as T;
  }
};

export const keyValue: typeof native = {
  get: (key) => attempt(() => localStorage.getItem(key)),
  set: (key, value) => attempt(() => localStorage.setItem(key, value)),
  remove: (...keys) =>
    attempt(() => {
      for (const key of keys) localStorage.removeItem(key);
    }),
};
