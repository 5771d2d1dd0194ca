import type { pageId as native, renewPageId as renew } from './pageId';

/**
 * The id outlives the page's end in `sessionStorage`. Safari forgets that when the phone has closed the whole browser, and
 * brings back only the address, so the id also stands behind it. A browser may refuse the first.
 */
let id: string | undefined;
try {
  id = sessionStorage.page;
} catch {}
id ??= /^#p(0\.\d+)$/.exec(location.hash)?.[1] ?? String(Math.random());

export const pageId: typeof native = () => {
  // Going back leads to an entry of the history that may name an earlier id.
  if (location.hash !== `#p${id}`) history.replaceState(history.state, '', `#p${id}`);
  try {
    sessionStorage.page = id;
  } catch {}
  return id!;
};

export const renewPageId: typeof renew = () => {
  id = String(Math.random());
  pageId();
};
