import { AppState } from 'react-native';

/** Tells each time the app comes back to the front. In a browser that is when its page becomes visible. */
export function onForeground(listener: () => void): () => void {
  let before = AppState.currentState === 'active';
  return onAppState((active) => {
    if (active && !before) listener();
    before = active;
  });
}

/** Tells each time the app leaves the front or comes back to it. */
export function onAppState(listener: (active: boolean) => void): () => void {
  const subscription = AppState.addEventListener('change', (next) => listener(next === 'active'));
  return () => subscription.remove();
}
