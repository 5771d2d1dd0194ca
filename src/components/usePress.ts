import { use, useRef, useState } from 'react';
import { Sending } from '#/components/BackLock';
import { showDialog } from '#/contexts/dialogs';
import { reportCrash } from '#/services/crashReporter';
import { tapAnswered } from '#/utils/doubleTap';

/**
 * Makes a press count once. While the promise that `action` returned is open, further presses do nothing; neither does
 * the second half of a double tap, unless `repeats` is set, as for a "+" button. If `action` throws, the error is reported
 * and a dialog says that something went wrong.
 */
export function usePress(action: (() => unknown) | undefined, { repeats = false } = {}) {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  const press = async () => {
    if (running.current) return;
    running.current = true;
    if (!repeats) tapAnswered();
    try {
      const result = action?.();
      if (!(result instanceof Promise)) return;
      setBusy(true);
      await result;
    } catch (error) {
      reportCrash(error);
      showDialog({
        title: 'Algo deu errado',
        messageDescription: 'Não conseguimos fazer o que você pediu. Tente de novo, por favor.',
      });
    } finally {
      running.current = false;
      setBusy(false);
    }
  };
  return { busy, press };
}

/** A press that does nothing while something else is being sent from the same screen. */
export function useLonePress(action: () => unknown) {
  const sendingRef = use(Sending);
  return usePress(() => (sendingRef.current ? undefined : action()));
}
