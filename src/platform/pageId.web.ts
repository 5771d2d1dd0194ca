/** What `sessionStorage` holds belongs to one page, and outlives its end. A browser may refuse it. */
function read(): string {
  try {
    sessionStorage.page ??= Math.random();
    return sessionStorage.page;
  } catch {
    return '';
  }
}

export const pageId = read();
