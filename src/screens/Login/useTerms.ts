import { fetchTerms } from '#/services/authentication';
import type { Answer } from '#/services/call';
import { question, useAnswer } from '#/services/query';

/** A page of terms is more than a word; a sign-in page of somebody's Wi-Fi names no terms. */
const isTerms = (page: unknown) =>
  typeof page === 'string' && page.length > 20 && /termo|pol[íi]tica/i.test(page);

const terms = question('terms', async ({ query, signal }): Promise<Answer<string>> => {
  const answer = await fetchTerms(query?.hasCredential as boolean | undefined, signal);
  return answer.kind === 'accepted' && !isTerms(answer.data)
    ? { kind: 'noAnswer', reason: 'connection' }
    : answer;
});

/** The terms of use as HTML; whose they are is decided by the session when nobody says so. */
export const useTerms = (hasCredential?: boolean) => useAnswer(terms, { query: { hasCredential } });
