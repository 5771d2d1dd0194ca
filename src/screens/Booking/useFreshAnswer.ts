import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import type { Request } from '#/services/call';
import { type Question, useAnswer } from '#/services/query';

/** What can be had changes all the time: it is asked for whenever the screen comes to the front, and not kept after it. */
export function useFreshAnswer<T>(asked: Question<T>, request: Request) {
  const answer = useAnswer(asked, request, { gcTime: 0 });
  useReadOnFocus(answer);
  return answer;
}
