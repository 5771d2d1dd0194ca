/** Tells this page from the browser's others that have the app open. A phone has only one. */
export const pageId = (): string => '';

/** Gives the page another id: what is stored for it so far belongs to nobody any more. */
export const renewPageId = (): void => {};

/** Whether the id also stands in the address. */
export const showPageId = (_isShown: boolean): void => {};

/** Whether the person has come from elsewhere, and has not reloaded the page or opened it again. */
export const isNewVisit = (): boolean => false;
