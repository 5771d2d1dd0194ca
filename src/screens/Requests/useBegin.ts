import { useState } from 'react';
import { beginRequest } from '#/screens/Requests/beginRequest';
import { useFlow } from '#/screens/Requests/flows';
import { makeRoom } from '#/screens/Requests/makeRoom';
import { requestStack } from '#/screens/Requests/requestStack';
import { tellNotSaved } from '#/screens/Requests/tellNotSaved';
import { wayOf } from '#/screens/Requests/wayOf';
import type { Company, CredentialRequest } from '#/services/requestRecords';

/** From the screens before the steps to the steps. */
export function useBegin() {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const [busy, setBusy] = useState(false);

  /** Opens the steps up to the one that was saved last, in one change. */
  const goOn = (order: CredentialRequest) => {
    const way = wayOf(order, flow);
    if (way.next === 'makeRoom') return makeRoom(flow, order);
    if (way.next !== 'fill') return;
    const routes = way.screens.map((name) => ({ name, params: { isEntered: true } }));
    navigation.reset({ index: routes.length - 1, routes } as never);
  };

  /** Gives whether there is a request to go on with. */
  const begin = async (company?: Company) => {
    setBusy(true);
    const begun = await beginRequest(flow, company).finally(() => setBusy(false));
    if (begun.kind !== 'accepted') {
      await tellNotSaved(begun);
      return false;
    }
    if (company && flow.orients && wayOf(begun.data, flow).next === 'fill') {
      navigation.navigate('orientation');
    } else goOn(begun.data);
    return true;
  };
  return { goOn, begin, busy };
}
