import { useEffect } from 'react';
import { familySync } from '#/contexts/familySync';
import { credentialRequest } from '#/services/credentialRequest';
import { useAnswer } from '#/services/query';
import type { RequestSummary } from '#/utils/orderStatus';

let last: RequestSummary | undefined;

/** Once a request is accepted, the family has new credentials, photos and perhaps people: its records are read again. */
function noticeAcceptance(order: RequestSummary | undefined) {
  const isNew = last?.id === order?.id && last?.situacao !== order?.situacao;
  last = order;
  if (isNew && order?.situacao === 'aceito') familySync();
}

/**
 * The person's latest credential request, in short: `order` is absent when there is none. It is read again when the app
 * comes to the front, so that nobody misses a request that came back to be corrected.
 */
export function useLatestRequest() {
  const answer = useAnswer(credentialRequest.latest, {}, { refetchOnWindowFocus: true });
  const summary = answer.data || undefined;
  const order = summary?.id ? summary : undefined;
  useEffect(() => noticeAcceptance(order), [order]);
  return { ...answer, order };
}
