import { tell } from '#/contexts/tell';
import type { Answer } from '#/services/call';
import { explainCode } from '#/store/explain';
import { strings } from '#/utils/strings';

/** Says why a change was not made: in the server's words, else with the text of `cod`. */
export async function tellWhyNot(answer: Answer, cod: string) {
  const fallback = await explainCode(cod);
  if (answer.kind === 'noAnswer') fallback.messageDescription = strings.requestError.noAnswer;
  return tell(answer, { fallback });
}
