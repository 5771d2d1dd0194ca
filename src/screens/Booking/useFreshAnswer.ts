import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import type { Request } from '#/services/call';
import { type Question, useAnswer } from '#/services/query';

/** For free days, times and places, which change all the time: reads again whenever the screen comes to the front. */
export function useFreshAnswer<T>(asked: Question<T>, request: Request) {
  const answer = useAnswer(asked, request, { gcTime: 0 });
  useReadOnFocus(answer);
  return answer;
}
