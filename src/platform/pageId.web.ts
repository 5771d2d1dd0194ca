import type { pageId as native, renewPageId as renew } from './pageId';

/**
 * The id outlives the page's end in `sessionStorage`. Safari forgets that when the phone has closed the whole browser, and
 * brings back only the address, so the id also stands behind it. A browser may refuse either.
 */
let id = '';
try {
  id = sessionStorage.page;
} catch {}

function keep(next: string) {
  id = next;
  history.replaceState(history.state, '', `#p${id}`);
  try {
    sessionStorage.page = id;
  } catch {}
}
keep(id || /^#p(0\.\d+)$/.exec(location.hash)?.[1] || String(Math.random()));

export const pageId: typeof native = () => id;

export const renewPageId: typeof renew = () => keep(String(Math.random()));
