/*
 * Shows the place in a class's queue and acts on what the queue reports. `useQueue` follows the
 * `place` kept in the enrolment record, and the effect turns its `step` into a move: on to the
 * enrolment, to another turn, or to the end. The person can also leave, after confirming it.
 */
import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { QueueNotice } from '#/components/QueueNotice';
import { TextDialog } from '#/components/TextDialog';
import { askInWords } from '#/contexts/askInWords';
import { dismissDialogs } from '#/contexts/dialogs';
import { useQueue } from '#/contexts/useQueue';
import { useAskToStay } from '#/platform/askToStay';
import { BLOCKED, UNREADABLE } from '#/screens/Courses/codes';
import { coursesStack } from '#/screens/Courses/coursesStack';
import { endEnrolment } from '#/screens/Courses/enrolment/endEnrolment';
import { useEnrolment } from '#/screens/Courses/enrolment/enrolment';
import { offerAnotherTurn } from '#/screens/Courses/enrolment/turn';
import { useClassValues } from '#/screens/Courses/enrolment/useClassValues';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';

const file = 'onlineSubscriptionMessages';

/** Here one waits in the queue of a class. The enrolment opens by itself when it is one's turn. */
export default function InscriptionQueue() {
  const navigation = coursesStack.useNavigation();
  // The enrolment record must exist before this screen opens, since it holds the place to wait
  // for.
  const { place } = useEnrolment()!;
  const { step, position, heardAt, wasAway, cod, data } = useQueue(place);
  const { title, text, button } = useScreenText('TELA_INSCRICAO_FILA_VIRTUAL_ENTRADA', file);
  const values = useClassValues();
  useAskToStay();

  useEffect(() => {
    // The dialog may be open that asks whether to leave the queue.
    if (step === 'released' || step === 'refused') dismissDialogs();
    // Replaces this screen, so that going back from the enrolment doesn't lead into a queue that
    // is already over.
    if (step === 'released') navigation.dispatch(StackActions.replace('dependentsActivityInscription'));
    if (step === 'refused') {
      // The server has refused the place, so there is none to give back.
      place.used();
      // A block met after having been away leads to the offer of another turn. Any other refusal
      // ends the enrolment with the server's data; `cod` is written after the spread, so it wins
      // over a `cod` inside `data`.
      if (cod === BLOCKED && wasAway) offerAnotherTurn();
      else endEnrolment({ ...data, cod });
    }
  }, [step, place, navigation, data, cod, wasAway]);

  const leave = async () => {
    // Ends the enrolment without a reason to pass on, unlike a refusal. Any answer that isn't a
    // yes leaves the waiting untouched.
    if (await askInWords([file, 'TELA_INSCRICAO_FILA_VIRTUAL_SAIR_CONFIRMACAO'], { values })) endEnrolment();
  };
  // A position that is missing or 0 becomes an empty text, so no "0" or "undefined" gets into the
  // sentence.
  const now = {
    ...values,
    $POSICAO_FILA: position ? String(position) : '',
    $DATA_ULTIMA_ATUALIZACAO: dateUtils.getDate(heardAt, 'HH:mm:ss'),
  };
  // In step "lost" a dialog joins the notice. Dismissing it does the same as "Tentar novamente",
  // so giving up the queue takes a press on "Sair da fila".
  return (
    <QueueNotice
      title={title}
      position={position}
      text={fill(text('texto1'), now, true)}
      leave={{ title: button('sairFila') || 'Sair', onPress: leave }}
    >
      {step === 'lost' && (
        <TextDialog
          cod={UNREADABLE}
          file={file}
          onDismiss={place.tryAgain}
          buttons={[
            { id: 'tentarNovamente', title: 'Tentar novamente', onPress: place.tryAgain },
            { id: 'sairFila', title: 'Sair da fila', onPress: () => endEnrolment() },
          ]}
        />
      )}
    </QueueNotice>
  );
}
