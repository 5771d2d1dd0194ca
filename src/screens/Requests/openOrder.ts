import { type Flow, flowOf } from '#/screens/Requests/flows';
import type { CredentialRequest } from '#/services/requestRecords';
import type { OpenOrder } from '#/utils/orderStatus';
import type { TopRoute } from '#/utils/routesName';

/** Where a request leads, by how it stands. */
export type Way =
  /** There is none, or it is over: a new one may begin. */
  | { next: 'begin' }
  /** Somebody looks at it. */
  | { next: 'wait' }
  /** It can be filled in: these screens of the flow, the last one in front. */
  | { next: 'fill'; flow: Flow; screens: string[] };

const over = ['aceito', 'rejeitado'];

/** Whether a request was sent, and has not come back to be corrected. */
export const isSent = ({ situacao = '' }: OpenOrder) =>
  ['em_analise', ...over].includes(situacao.toLowerCase());

/** A request whose content has not been read yet leads to its first step. */
export function openOrder(order: (OpenOrder & Partial<CredentialRequest>) | undefined): Way {
  const state = order?.situacao?.toLowerCase() ?? '';
  if (!order?.id || over.includes(state)) return { next: 'begin' };
  if (state === 'em_analise') return { next: 'wait' };
  const flow = flowOf(order);
  if (flow.edits && state === 'expirado') return { next: 'begin' };
  if (state === 'em_revisao' && flow.correctsFromFirst) {
    return { next: 'fill', flow, screens: [flow.steps[0]![1]] };
  }
  const saved = flow.steps.findIndex(([step]) => step === order.pedido?.passo);
  const steps = flow.steps.slice(0, Math.max(0, saved) + 1).map(([, screen]) => screen);
  return { next: 'fill', flow, screens: flow.edits ? steps.slice(-1) : [...flow.beneath, ...steps] };
}

/** The flow where an open request goes on; `other`, where a new one begins. */
export function navigatorOf(order: OpenOrder | undefined, other: TopRoute) {
  const way = openOrder(order);
  return way.next === 'fill' ? way.flow.navigator : other;
}
