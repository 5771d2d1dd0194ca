import type {
  isNewVisit as isNew,
  pageId as native,
  renewPageId as renew,
  showPageId as show,
} from './pageId';

/** What `sessionStorage` holds belongs to one page, and outlives its end. A browser may refuse it. */
let id: string | undefined;
try {
  id = sessionStorage.page;
} catch {}
id ??= /^#p(0\.\d+)$/.exec(location.hash)?.[1] ?? String(Math.random());

const keep = () => {
  try {
    sessionStorage.page = id;
  } catch {}
};
keep();

export const pageId: typeof native = () => id!;

export const renewPageId: typeof renew = () => {
  id = String(Math.random());
  keep();
};

/**
 * When the phone has closed the whole browser, Safari forgets `sessionStorage` and brings back only the address. At other
 * times it stays bare: a bookmark must not bring back what somebody was doing.
 */
export const showPageId: typeof show = (isShown) => {
  const shown = isShown ? `#p${id}` : '';
  if (location.hash !== shown)
    history.replaceState(history.state, '', location.pathname + location.search + shown);
};

export const isNewVisit: typeof isNew = () => {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit?.type === 'navigate';
};
