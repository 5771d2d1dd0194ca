/*
 * Shows the position in the queue of the chosen session and moves on when the queue does.
 * `useQueue` delivers the step and one effect acts on it: a release calls `letIn` to take this
 * screen's place, a refusal goes back and then tells of the end. The button goes back too, but
 * asks first.
 */
import { useCallback, useEffect } from 'react';
import { QueueNotice } from '#/components/QueueNotice';
import { askInWords } from '#/contexts/askInWords';
import { dismissDialogs } from '#/contexts/dialogs';
import { useFlowEnd } from '#/contexts/keptWork';
import { useQueue } from '#/contexts/useQueue';
import { leaveQueue, tellQueueEnd, useChosenSession, useLetIn, valuesOf } from '#/screens/TicketOffice/queue';
import { PurchaseTime } from '#/screens/TicketPayment/PurchaseTime';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';

const file = 'ticketScreens';

/** Somebody waits for the tickets of a session. */
export default function SessionQueue() {
  const navigation = ticketsStack.useNavigation();
  const letIn = useLetIn();
  // A session must have been chosen before this screen opens: the store begins with null, and
  // reading `chosen.place` would throw.
  const chosen = useChosenSession()!;
  const { step, position, heardAt } = useQueue(chosen.place);
  const { title, text, button } = useScreenText('TELA_BILHETERIA_FILA_VIRTUAL_ENTRADA', file);
  const values = valuesOf(chosen, { position, heardAt });

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each step
  useEffect(() => {
    // Closes the question whether to leave the queue.
    if (step === 'released' || step === 'refused') dismissDialogs();
    if (step === 'released') letIn({ inPlaceOfThis: true });
    if (step !== 'refused') return;
    navigation.goBack();
    tellQueueEnd();
  }, [step]);
  // `useCallback` keeps one function for as long as the same session is chosen, so a render for a
  // new position doesn't hand over another.
  useFlowEnd(useCallback(() => void leaveQueue(chosen), [chosen]));

  const leave = async () => {
    const question = 'TELA_BILHETERIA_FILA_VIRTUAL_SAIR_CONFIRMACAO';
    if (await askInWords([file, question], { values })) navigation.goBack();
  };
  return (
    <QueueNotice
      title={title}
      position={position}
      text={fill(text('texto1'), values, true)}
      leave={{ title: button('sairFila') || 'Sair', onPress: leave }}
      top={<PurchaseTime />}
    />
  );
}
