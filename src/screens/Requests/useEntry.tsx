import { useEffect, useState } from 'react';
import { Unanswered } from '#/components/Answered';
import { Screen, type ScreenProps } from '#/components/Screen';
import { showDialog } from '#/contexts/dialogs';
import { flowOf, useFlow } from '#/screens/Requests/flows';
import { leaveClosed } from '#/screens/Requests/leaveClosed';
import { makeRoom } from '#/screens/Requests/makeRoom';
import { usePresentRequest } from '#/screens/Requests/order';
import { requestStack } from '#/screens/Requests/requestStack';
import { useBegin } from '#/screens/Requests/useBegin';
import { wayOf } from '#/screens/Requests/wayOf';
import { showOnly } from '#/utils/navigation';

const tellNoChange = () =>
  showDialog({
    title: 'Atenção',
    messageDescription:
      'Por enquanto você não pode alterar os dados pelo aplicativo. Se precisar, procure a Central de Atendimento de uma unidade.',
  });

/**
 * For a flow's first screen. An open request is gone on with where it was left, once an entry: whoever comes back to
 * the screen stays on it. `waiting` stands in its place until it has something to say.
 */
export function useEntry(screen: Omit<ScreenProps, 'children'>) {
  const flow = useFlow();
  const navigation = requestStack.useNavigation();
  const { goOn, begin, busy } = useBegin();
  const { isEntered = false } = requestStack.useParams('companyConfirmation');
  const [stays, setStays] = useState(isEntered);
  const held = usePresentRequest(isEntered ? false : 'always');
  const { open, order } = held.data ?? {};
  const isRead = held.isFetchedAfterMount && held.isSuccess;
  const next = isRead && !stays ? wayOf(order ?? open, flow).next : undefined;

  const lead = {
    begin: async () => {
      if (!flow.edits || open?.permiteEdicao !== false) return setStays(true);
      await tellNoChange();
      showOnly(flow.shown.name);
    },
    wait: () => {
      // What was sent of a change of data has a screen of its own.
      if (flow.edits && flowOf(open!) === flow) {
        return navigation.reset({ index: 0, routes: [{ name: 'submissionDone' }] });
      }
      return leaveClosed(open!);
    },
    makeRoom: () => makeRoom(flow, open!),
    fill: async () => {
      if (order!.pedido.passo) return goOn(order!);
      // One of which no step was saved may lack the family.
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
