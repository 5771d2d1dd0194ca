import { fetchTerms } from '#/services/authentication';
import { useAnswer } from '#/services/query';
import { termsPage } from '#/store/terms';

const termsOfUse = termsPage('termsOfUse', ({ query, signal }) =>
  fetchTerms(query?.hasCredential as boolean | undefined, signal),
);

/** The terms of use as HTML; whose they are is decided by the session when nobody says so. */
export const useTerms = (hasCredential?: boolean) => useAnswer(termsOfUse, { query: { hasCredential } });
