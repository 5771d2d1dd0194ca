/** Tells this page from the browser's others that have the app open. A phone has only one. */
export const pageId = '';
