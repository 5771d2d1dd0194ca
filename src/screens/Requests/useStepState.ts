import { useRoute } from '@react-navigation/native';
import { type SetStateAction, useEffect } from 'react';
import { useLastingState } from '#/contexts/keptWork';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { on } from '#/utils/events';

/** What was typed and chosen on each page since it was saved last. */
const unsaved = new Map<string, unknown>();
on('sessionEnded', () => unsaved.clear());

/** The page of a step, or of one dependent. */
function usePage() {
  const { order } = useFilling();
  const { name, params } = useRoute();
  const { id = '' } = (params ?? {}) as { id?: number };
  return [order.id, name, id, ''].join('/');
}

/**
 * What somebody has typed or chosen on a page of a request. It is there again when they went back without saving, and
 * when the phone has ended the app.
 */
export function useStepState<T>(what: string, first: T) {
  const { navigator } = useFlow();
  const name = usePage() + what;
  const [value, setValue] = useLastingState(navigator, name, (unsaved.get(name) as T | undefined) ?? first);
  const change = (next: SetStateAction<T>) =>
    setValue((before) => {
      const now = next instanceof Function ? next(before) : next;
      unsaved.set(name, now);
      return now;
    });
  // What the phone has brought back was typed too.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is there from the start
  useEffect(() => {
    if (value !== first) unsaved.set(name, value);
  }, []);
  return [value, change] as [T, typeof change];
}

/** Once a page is saved, the request itself holds what was typed there. */
export function useForgetPage() {
  const page = usePage();
  return () => {
    for (const name of unsaved.keys()) if (name.startsWith(page)) unsaved.delete(name);
  };
}
