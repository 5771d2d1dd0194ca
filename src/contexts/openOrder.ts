import { useEffect } from 'react';
import { familySync } from '#/contexts/familySync';
import { credentialRequest, type ScienceTerm } from '#/services/credentialRequest';
import { question, reread, useAnswer } from '#/services/query';
import type { OpenOrder } from '#/utils/orderStatus';

let last: OpenOrder | undefined;

/** What a request asked for has come true: other credentials and photos, perhaps other people. */
function noticeGrant(order: OpenOrder | undefined) {
  const isNew = last?.id === order?.id && last?.situacao !== order?.situacao;
  last = order;
  if (isNew && order?.situacao === 'aceito') familySync();
}

/**
 * The person's open credential request; without an `id` there is none. Shared by every screen that asks, and read again
 * when the app comes to the front: what came back has to be corrected in time.
 */
export function useOpenOrder() {
  const answer = useAnswer(credentialRequest.openOrder, {}, { refetchOnWindowFocus: true });
  const known = answer.data || undefined;
  const order = known?.id ? known : undefined;
  useEffect(() => noticeGrant(order), [order]);
  return { ...answer, order };
}

/** Codes of people whom no term concerns, whatever else the answer holds. */
const withoutTerm = [
  'COD_CREDENCIAMENTO_TIPO_USUARIO_INVALIDO',
  'COD_TERMO_CIENCIA_MATRICULA_DEPENDENTE_NAO_ENCONTRADO',
];

/** A refusal says that none waits. */
const scienceTerm = question<ScienceTerm | null>('scienceTerm', async (request) => {
  const answer = await credentialRequest.scienceTerm(request);
  return answer.kind === 'refused' ? { kind: 'accepted', status: answer.status, data: null } : answer;
});

/** The term of a request that waits for this person's acceptance, if one does. */
export function useScienceTerm() {
  const answer = useAnswer(scienceTerm);
  const { data } = answer;
  const term: ScienceTerm | undefined = data?.id && !withoutTerm.includes(data.cod ?? '') ? data : undefined;
  return { ...answer, term };
}

/** After the term was answered. */
export const refreshScienceTerm = () => reread(scienceTerm);
