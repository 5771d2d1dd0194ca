import { type Flow, flowOf } from '#/screens/Requests/flows';
import { type RequestScreen, screenOf } from '#/screens/Requests/requestStack';
import type { CredentialRequest, Step } from '#/services/requestRecords';
import { isOpenRequest, type RequestSummary } from '#/utils/orderStatus';
import type { FreeRoute } from '#/utils/routesName';

/** Where a request leads, by its state. */
export type Way =
  /** There is none, or it was decided: a new one may begin. */
  | { next: 'begin' }
  /** The organisation is looking at it. */
  | { next: 'wait' }
  /** It is of another kind, and must be sent or deleted first. */
  | { next: 'makeRoom' }
  /** It can be filled in: these screens are opened, the last one in front. */
  | { next: 'fill'; flow: Flow; screens: RequestScreen[] };

const over = ['aceito', 'rejeitado'];

/** Whether it was sent, and did not come back to be corrected. */
export const isSent = ({ situacao = '' }: RequestSummary) =>
  ['em_analise', ...over].includes(situacao.toLowerCase());

/**
 * Where a request leads somebody who enters the flow `here`, or else the request's own flow. An expired one can only be
 * taken up again in its own flow. While only its summary is known, it leads to its first step.
 */
export function wayOf(order: (RequestSummary & Partial<CredentialRequest>) | undefined, here?: Flow): Way {
  const state = order?.situacao?.toLowerCase() ?? '';
  if (!order?.id || over.includes(state)) return { next: 'begin' };
  if (state === 'em_analise') return { next: 'wait' };
  const flow = flowOf(order);
  const isOther = !!here && here !== flow;
  if (state === 'expirado' && (isOther || flow.edits)) return { next: 'begin' };
  if (isOther) return { next: 'makeRoom' };

  const { passo, finalizar } = order.pedido ?? {};
  const isBack = state === 'em_revisao' && flow.correctsFromFirst;
  // Nothing of it was corrected yet.
  const isAsSent = isBack && passo === 'TERMO_CIENCIA' && finalizar !== false;
  const saved = isAsSent ? 0 : flow.steps.indexOf(passo as Step);
  const steps = flow.steps.slice(0, Math.max(0, saved) + 1).map((step) => screenOf[step]);
  if (flow.edits) return { next: 'fill', flow, screens: steps.slice(-1) };
  return { next: 'fill', flow, screens: isBack ? steps : [flow.first, ...steps] };
}

/** The flow in which the request is filled in; `other` if there is nothing to fill in. */
export function navigatorOf(order: RequestSummary | undefined, other: FreeRoute) {
  const way = wayOf(order);
  return way.next === 'fill' && isOpenRequest(order!) ? way.flow.navigator : other;
}
