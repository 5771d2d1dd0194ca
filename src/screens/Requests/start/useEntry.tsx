import { useEffect, useState } from 'react';
import { Unanswered } from '#/components/Answered';
import { Screen, type ScreenProps } from '#/components/Screen';
import { showDialog } from '#/contexts/dialogs';
import { flowOf, useFlow } from '#/screens/Requests/flows';
import { leaveClosed } from '#/screens/Requests/leaveClosed';
import { usePresentRequest } from '#/screens/Requests/presentRequest';
import { requestStack } from '#/screens/Requests/requestStack';
import { makeRoom } from '#/screens/Requests/start/makeRoom';
import { useBegin } from '#/screens/Requests/start/useBegin';
import { wayOf } from '#/screens/Requests/wayOf';
import { showOnly } from '#/utils/navigation';

const tellNoChange = () =>
  showDialog({
    title: 'Atenção',
    messageDescription:
      'Por enquanto você não pode alterar os dados pelo aplicativo. Se precisar, procure a Central de Atendimento de uma unidade.',
  });

/**
 * For a flow's first screen. Whoever has a request already is led to it, but only when they enter the flow: who comes
 * back to the first screen stays there. Until that is decided, `waiting` is shown in place of the screen.
 */
export function useEntry(screen: Omit<ScreenProps, 'children'>) {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const { goOn, begin, busy } = useBegin();
  const { isEntered = false } = requestStack.useParams('companyConfirmation');
  // After the phone has ended the app, this screen opens again below the later ones: that is no new entry.
  const [stays, setStays] = useState(isEntered || navigation.getState().index > 0);
  const held = usePresentRequest(isEntered ? false : 'always');
  const { summary, order } = held.data ?? {};
  const isRead = held.isFetchedAfterMount && held.isSuccess;
  const next = isRead && !stays ? wayOf(order ?? summary, flow).next : undefined;

  const lead = {
    begin: async () => {
      if (!flow.edits || summary?.permiteEdicao !== false) return setStays(true);
      await tellNoChange();
      showOnly(flow.shown.name);
    },
    wait: () => {
      // A change of data that was sent has a screen of its own.
      if (flow.edits && flowOf(summary!) === flow) {
        return navigation.reset({ index: 0, routes: [{ name: 'submissionDone' }] });
      }
      return leaveClosed(summary!);
    },
    makeRoom: () => makeRoom(flow, summary!),
    fill: async () => {
      if (order!.pedido.passo) return goOn(order!);
      // When no step was saved yet, the family may still be missing in it: `begin` puts it in.
      if (!(await begin())) setStays(true);
    },
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: once an entry
  useEffect(() => void (next && lead[next]()), [next]);

  const waiting = !stays && (
    <Screen {...screen} busy={busy}>
      {!busy && <Unanswered query={held} />}
    </Screen>
  );
  return { waiting, begin, busy };
}
