import { isUnanswered } from '#/services/call';
import { credentialRequest, type ScienceTerm } from '#/services/credentialRequest';
import { question, reread, useAnswer } from '#/services/query';

/** With these codes there is no term for this person, whatever else the answer holds. */
export const withoutTerm = [
  'COD_CREDENCIAMENTO_TIPO_USUARIO_INVALIDO',
  'COD_TERMO_CIENCIA_MATRICULA_DEPENDENTE_NAO_ENCONTRADO',
];

/** The server refuses the question when there is no term. */
const scienceTerm = question<ScienceTerm | null>('scienceTerm', async (request) => {
  const answer = await credentialRequest.scienceTerm(request);
  return answer.kind === 'refused' && !isUnanswered(answer)
    ? { kind: 'accepted', status: answer.status, data: null }
    : answer;
});

/** The term of somebody else's request that this person still has to accept, if there is one. */
export function useScienceTerm() {
  const answer = useAnswer(scienceTerm, {}, { refetchOnWindowFocus: true });
  const { data } = answer;
  const term: ScienceTerm | undefined = data?.id && !withoutTerm.includes(data.cod ?? '') ? data : undefined;
  return { ...answer, term };
}

/** After the term was answered. */
export const refreshScienceTerm = () => reread(scienceTerm);
