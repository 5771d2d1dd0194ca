import type { onLink as native } from './links';

/** A link stands behind `?link=`, and leaves the address bar at once. */
export const onLink: typeof native = (listener) => {
  const link = new URLSearchParams(location.search).get('link');
  if (link) {
    history.replaceState(null, '', location.pathname + location.hash);
    listener(link);
  }
  const opened = (event: Event) => listener((event as CustomEvent<string>).detail);
  window.addEventListener('quorvane:link', opened);
  return () => window.removeEventListener('quorvane:link', opened);
};
