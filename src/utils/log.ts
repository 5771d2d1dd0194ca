/** Traces for developers; a release build discards them. Never give it a token, a password or personal data. */
export function log(...values: unknown[]) {
  if (__DEV__) console.debug(...values);
}
