import { type Flow, flowOf } from '#/screens/Requests/flows';
import { type RequestScreen, screenOf } from '#/screens/Requests/requestStack';
import type { CredentialRequest, Step } from '#/services/requestRecords';
import { isOpen, type OpenOrder } from '#/utils/orderStatus';
import type { FreeRoute } from '#/utils/routesName';

/** Where a request leads, by how it stands. */
export type Way =
  /** There is none, or it is over: a new one may begin. */
  | { next: 'begin' }
  /** Somebody looks at it. */
  | { next: 'wait' }
  /** It is of another kind, and has to be sent or deleted first. */
  | { next: 'makeRoom' }
  /** It can be filled in: these screens of the flow, the last one in front. */
  | { next: 'fill'; flow: Flow; screens: RequestScreen[] };

const over = ['aceito', 'rejeitado'];

/** Whether a request was sent, and has not come back to be corrected. */
export const isSent = ({ situacao = '' }: OpenOrder) =>
  ['em_analise', ...over].includes(situacao.toLowerCase());

/**
 * For whoever enters a flow, `here`; without it, that of the request. One that has lapsed goes on in its own flow only.
 * A request whose content has not been read yet leads to its first step.
 */
export function wayOf(order: (OpenOrder & Partial<CredentialRequest>) | undefined, here?: Flow): Way {
  const state = order?.situacao?.toLowerCase() ?? '';
  if (!order?.id || over.includes(state)) return { next: 'begin' };
  if (state === 'em_analise') return { next: 'wait' };
  const flow = flowOf(order);
  const isOther = !!here && here !== flow;
  if (state === 'expirado' && (isOther || flow.edits)) return { next: 'begin' };
  if (isOther) return { next: 'makeRoom' };

  const { passo, finalizar } = order.pedido ?? {};
  const isBack = state === 'em_revisao' && flow.correctsFromFirst;
  // It is as it was sent until a step of the correction is saved.
  const isAsSent = isBack && passo === 'TERMO_CIENCIA' && finalizar !== false;
  const saved = isAsSent ? 0 : flow.steps.indexOf(passo as Step);
  const steps = flow.steps.slice(0, Math.max(0, saved) + 1).map((step) => screenOf[step]);
  if (flow.edits) return { next: 'fill', flow, screens: steps.slice(-1) };
  return { next: 'fill', flow, screens: isBack ? steps : [flow.first, ...steps] };
}

/** The flow where an open request goes on; `other`, where a new one begins. */
export function navigatorOf(order: OpenOrder | undefined, other: FreeRoute) {
  const way = wayOf(order);
  return way.next === 'fill' && isOpen(order!) ? way.flow.navigator : other;
}
