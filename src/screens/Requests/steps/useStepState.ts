import { useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useLastingState } from '#/contexts/keptWork';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';

/**
 * What somebody has typed or chosen on a page, until it is saved. Like `useState`, but it is still there after the phone
 * has ended the app, and whoever leaves the page is asked whether to save it. `nothing` is its empty value: `{}`, `''` or
 * null.
 */
export function useStepState<T>(what: string, nothing: T) {
  const { navigator } = useFlow();
  const { order, unsaved } = useFilling();
  const { name, params } = useRoute();
  const { id = '' } = (params ?? {}) as { id?: number };
  const [first] = useState(nothing);
  const state = useLastingState(navigator, `${order.id}/${name}/${id}/${what}`, first);
  const [value, setValue] = state;
  useEffect(() => {
    if (!Object.keys(value ?? {}).length) return;
    unsaved.set(what, () => setValue(first));
    return () => void unsaved.delete(what);
  }, [unsaved, what, value, setValue, first]);
  return state;
}
