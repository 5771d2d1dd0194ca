/*
 * Lists the family members called for a dental evaluation and offers each the actions that fit
 * their state. Booking and changing only navigate to other screens with the person's credential,
 * while cancelling is done here. A cancellation asks first, sends through changeDental, and then
 * either marks the person in the list or tells why it was not done. The list is read through
 * useCalled and tied to the screen's focus by useReadOnFocus.
 */
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { Intro } from '#/components/Intro';
import { Notice } from '#/components/Notice';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { useRealm } from '#/contexts/RealmContext';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import { askDental, warn } from '#/screens/Dental/askDental';
import { changeDental, notBookable, tellUndone } from '#/screens/Dental/changeDental';
import { dentalStack } from '#/screens/Dental/dentalStack';
import { PatientCell } from '#/screens/Dental/PatientCell';
import { isBooked, useCalled } from '#/screens/Dental/useCalled';
import { untilAndWhere } from '#/screens/Dental/words';
import { type Called, dentalService } from '#/services/dental';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { theme } from '#/utils/theme';

const written = (time: string, pattern: string) => dateUtils.getDateStringFormatted(time, pattern);

/** Who of the family is called for an evaluation. Here it is booked, changed and cancelled. */
export default function HomeAgendamento() {
  const navigation = dentalStack.useNavigation();
  const isHolder = !!useRealm().mainUserLogged?.ehTitular;
  const called = useCalled();
  useReadOnFocus(called);
  const { title, text, button } = useScreenText(
    'AGENDA_ODONTO_LISTA_SELECIONADOS_AVALIACAO',
    'odontoScheduling',
  );
  const [busy, setBusy] = useState(false);

  const cancel = async ({ numeroCredencial, nome }: Called) => {
    const isMeant = await askDental('AGENDA_ODONTO_CANCELAMENTO_AGENDAMENTO', {
      file: 'odontoScheduling',
      who: nome,
    });
    if (!isMeant) return;
    setBusy(true);
    // The kind carries the credential, so cancelling for 11 is "evaluation 11" and is kept apart
    // from the same action for 12.
    const outcome = await changeDental(called, {
      kind: `evaluation ${numeroCredencial}`,
      wish: { cancelled: numeroCredencial },
      send: () => dentalService.cancelBooking({ body: [{ numeroInscricao: called.id, numeroCredencial }] }),
      // Looks at this person only: other people's bookings do not count. Someone who is no longer
      // in the list at all also counts as cancelled.
      isMade: (now) => !now.some((one) => one.numeroCredencial === numeroCredencial && isBooked(one)),
    });
    // Lowered before the outcome is handled, so the screen is not still busy while the failure
    // message is awaited.
    setBusy(false);
    if (outcome.step === 'made') called.mark([numeroCredencial]);
    else await tellUndone(outcome, 'Não foi possível cancelar a avaliação.', notBookable);
  };
  // The holder first goes to the selection of people, with this person handed over. Anyone else
  // skips that step and goes straight to the date with a list of one, themselves or whoever's row
  // was pressed.
  const schedule = ({ numeroCredencial: person }: Called) =>
    isHolder
      ? navigation.navigate('odontologyUserSelectionAgendamento', { person })
      : navigation.navigate('odontologySelectionDataAgendamento', { person, people: [person] });
  // Moving a booking concerns one person, so even the holder skips the selection of people. The
  // moves flag is what sets this navigation apart from a first booking.
  const change = ({ numeroCredencial: person }: Called) =>
    navigation.navigate('odontologySelectionDataAgendamento', { person, people: [person], moves: true });

  // The state decides the links: "Chamado" gives one, to book; a booked person gets two, to change
  // and to cancel; in any other state the row stays without links and only informs.
  const linksOf = (person: Called) => {
    if (person.situacao === 'Chamado') {
      return [{ text: button('agendar') || 'Agendar', onPress: () => schedule(person) }];
    }
    if (!isBooked(person)) return [];
    return [
      { text: button('alterar') || 'Alterar', onPress: () => change(person) },
      { text: button('cancelar') || 'Cancelar', onPress: () => cancel(person) },
    ];
  };
  // Busy covers the whole screen rather than one row, since a single flag serves the cancellation
  // of whichever person was pressed.
  return (
    <Screen
      title="Agendamento"
      busy={busy}
      right={[{ icon: 'info', label: 'Saiba mais', onPress: () => warn(text('complementar')) }]}
    >
      <Intro title={title} text={text('descricao')} />
      <Answered
        query={called}
        empty={<Notice feature="dental" text="Ninguém da família foi chamado ainda." />}
      >
        {(people) => (
          <Rows>
            {people.map((person) => (
              <PatientCell
                key={person.id}
                patient={{ credencial: person.numeroCredencial, name: person.nome }}
                links={linksOf(person)}
              >
                <TolvText>{untilAndWhere(person)}</TolvText>
                {!!person.dataHoraAgendamento && (
                  <TolvText style={theme.text.strong}>
                    {written(person.dataHoraAgendamento, 'dd/MM/yyyy,HH:mm')}
                  </TolvText>
                )}
              </PatientCell>
            ))}
          </Rows>
        )}
      </Answered>
    </Screen>
  );
}
