import type { Answer } from '#/services/call';

/** Whether nobody knows if the server has dealt with a request: the connection broke off before the answer. */
export const isLost = (answer: Answer) => answer.kind === 'noAnswer' && answer.reason === 'connection';

/** For what may be done twice without harm: it is asked for again before anything is said of a lost answer. */
export async function insist<T>(ask: () => Promise<Answer<T>>) {
  const answer = await ask();
  return isLost(answer) ? ask() : answer;
}
