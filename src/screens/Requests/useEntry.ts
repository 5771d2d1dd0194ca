import { useEffect, useState } from 'react';
import { flowOf } from '#/screens/Requests/flows';
import { openOrder } from '#/screens/Requests/openOrder';
import { presentRequest } from '#/screens/Requests/order';
import { requestStack } from '#/screens/Requests/requestStack';
import { tellState } from '#/screens/Requests/tellState';
import { useBegin } from '#/screens/Requests/useBegin';
import { useAnswer } from '#/services/query';
import { showOnly } from '#/utils/navigation';

/**
 * For a flow's first screen. An open request is gone on with where it was left, once an entry: whoever comes back to
 * the screen stays on it. `isHere`: the screen shows what it has to say.
 */
export function useEntry() {
  const { goOn, begin } = useBegin();
  const { isEntered = false } = requestStack.useParams('companyConfirmation');
  const [stays, setStays] = useState(isEntered);
  const held = useAnswer(
    presentRequest,
    {},
    { staleTime: Number.POSITIVE_INFINITY, refetchOnMount: isEntered ? false : 'always' },
  );
  const { open, order } = held.data ?? {};
  const isRead = held.isFetchedAfterMount && held.isSuccess;
  const next = isRead && !stays ? openOrder(order ?? open).next : undefined;

  const lead = {
    begin: () => setStays(true),
    // Somebody looks at it.
    wait: async () => {
      await tellState(open);
      showOnly(flowOf(open!).shown.name);
    },
    fill: async () => {
      if (order!.pedido.passo) return goOn(order!);
      // One of which no step was saved may lack the family.
      if (!(await begin())) setStays(true);
    },
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once an entry
  useEffect(() => void (next && lead[next]()), [next]);

  return { held, isHere: stays };
}
