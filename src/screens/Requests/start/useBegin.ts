import { useState } from 'react';
import { useFlow } from '#/screens/Requests/flows';
import { requestStack } from '#/screens/Requests/requestStack';
import { beginRequest } from '#/screens/Requests/start/beginRequest';
import { makeRoom } from '#/screens/Requests/start/makeRoom';
import { tellFailure } from '#/screens/Requests/tellFailure';
import { wayOf } from '#/screens/Requests/wayOf';
import type { Company, CredentialRequest } from '#/services/requestRecords';

/** Leads from the screens before the steps to the steps. */
export function useBegin() {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const [busy, setBusy] = useState(false);

  /** Opens the steps up to the one that was saved last, so that the back button leads through them. */
  const goOn = (order: CredentialRequest) => {
    const way = wayOf(order, flow);
    if (way.next === 'makeRoom') return makeRoom(flow, order);
    if (way.next !== 'fill') return;
    const routes = way.screens.map((name) => ({ name, params: { isEntered: true } }));
    navigation.reset({ index: routes.length - 1, routes } as never);
  };

  /** Begins a request, or takes up the present one. Returns whether that worked. */
  const begin = async (company?: Company) => {
    setBusy(true);
    const begun = await beginRequest(flow, company).finally(() => setBusy(false));
    if (begun.kind !== 'accepted') {
      await tellFailure(begun);
      return false;
    }
    if (company && flow.orients && wayOf(begun.data, flow).next === 'fill') {
      navigation.navigate('orientation');
    } else goOn(begun.data);
    return true;
  };
  return { goOn, begin, busy };
}
