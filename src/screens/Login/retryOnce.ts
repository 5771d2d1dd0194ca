import type { Answer } from '#/services/call';

/** Whether the connection broke off before the answer: the server may have done what was asked. */
export const isLost = (answer: Answer) => answer.kind === 'noAnswer' && answer.reason === 'connection';

/** Sends a request once more if its answer got lost. Only for requests that may be done twice without harm. */
export async function retryOnce<T>(ask: () => Promise<Answer<T>>) {
  const answer = await ask();
  return isLost(answer) ? ask() : answer;
}
