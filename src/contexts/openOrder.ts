import { credentialRequest, type ScienceTerm } from '#/services/credentialRequest';
import { queryClient, useAnswer } from '#/services/query';

/** The person's open credential request; without an `id` there is none. Shared by every screen that asks. */
export function useOpenOrder() {
  const answer = useAnswer(['fetchOpenOrders'], (signal) => credentialRequest.openOrder({ signal }));
  const order = answer.data ? answer.data : undefined;
  return { ...answer, order: order?.id ? order : undefined };
}

/** Whether the person may renew the credential; a refusal names its reason in `error.cod`. */
export const useCanRenew = () => useAnswer(['canRenew'], (signal) => credentialRequest.canRenew({ signal }));

/** Codes of people whom no term concerns, whatever else the answer holds. */
const withoutTerm = [
  'COD_CREDENCIAMENTO_TIPO_USUARIO_INVALIDO',
  'COD_TERMO_CIENCIA_MATRICULA_DEPENDENTE_NAO_ENCONTRADO',
];

const scienceTermKey = ['scienceTerm'];

/** The term of a request that waits for this person's acceptance, if one does; a refusal says that none does. */
export function useScienceTerm() {
  const answer = useAnswer<ScienceTerm | null>(scienceTermKey, async (signal) => {
    const asked = await credentialRequest.scienceTerm({ signal });
    return asked.kind === 'refused' ? { kind: 'accepted', status: asked.status, data: null } : asked;
  });
  const { data } = answer;
  const term: ScienceTerm | undefined = data?.id && !withoutTerm.includes(data.cod ?? '') ? data : undefined;
  return { ...answer, term };
}

/** After the term was answered. */
export const refreshScienceTerm = () => queryClient.refetchQueries({ queryKey: scienceTermKey });
