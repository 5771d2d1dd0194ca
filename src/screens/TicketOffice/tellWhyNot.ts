import { tell } from '#/contexts/tell';
import type { Answer } from '#/services/call';
import { explainCode } from '#/store/explain';
import { strings } from '#/utils/strings';

/** Tells why a change was not made: in the server's words, else in those of a code. Without an answer nobody knows. */
export async function tellWhyNot(answer: Answer, cod: string) {
  const fallback = await explainCode(cod);
  if (answer.kind === 'noAnswer') fallback.messageDescription = strings.requestError.noAnswer;
  return tell(answer, { fallback });
}
