/*
 * Books an evaluation, or moves one when the moves parameter is set, for people who share a
 * programme and a unit. The outer component finds the called person whose unit counts, and Days
 * reads the vacancies for that unit and lets a day and then a time be chosen. Choosing a time asks
 * for confirmation, sends the change and either returns to the start of the scheduling or tells
 * what went wrong and reads the vacancies again.
 */
import { Answered } from '#/components/Answered';
import { DayPicker } from '#/components/DayPicker';
import { Intro } from '#/components/Intro';
import type { DayState } from '#/components/MonthCalendar';
import { Notice } from '#/components/Notice';
import { Screen } from '#/components/Screen';
import { hasTimes, TimesOfDay, timeOf } from '#/components/TimesOfDay';
import { TolvText } from '#/components/tolvText';
import { toast } from '#/platform/toast';
import { useDay } from '#/screens/Booking/useDay';
import { useFreshAnswer } from '#/screens/Booking/useFreshAnswer';
import { askDental } from '#/screens/Dental/askDental';
import { changeDental, notBookable, tellUndone } from '#/screens/Dental/changeDental';
import { dentalStack } from '#/screens/Dental/dentalStack';
import { isBooked, useCalled } from '#/screens/Dental/useCalled';
import { useNameOf } from '#/screens/Dental/useNameOf';
import { type Called, dentalService, type VacancyDay } from '#/services/dental';
import type { DayTimes, TimeSlot } from '#/services/scheduling';
import { fill } from '#/store/displayForm';
import { escapeHtml } from '#/store/markup';
import { useScreenText } from '#/store/texts';
import { dateUtils } from '#/utils/dateUtils';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

const { dateBRFormat } = StringUtils;
const noTimes = 'Não há vagas disponíveis para o dia';

/**
 * The type of grupos allows a number instead of a list, and then the day is closed. With a list,
 * both the total and the list must be non-empty: a total of 3 with no groups is still full.
 */
const stateOf = ({ totalVagas, grupos }: VacancyDay): DayState => {
  if (!Array.isArray(grupos)) return 'closed';
  return totalVagas && grupos.length ? 'free' : 'full';
};

/** 12:00 still counts as morning, 18:00 as afternoon. */
function timesOf(day: VacancyDay | undefined): DayTimes {
  const times: Required<DayTimes> = { manha: [], tarde: [], noite: [] };
  if (!day || stateOf(day) !== 'free') return times;
  // The cast holds because a free day has passed the array check in stateOf.
  for (const { codigoGrupo, horarioInicial } of day.grupos as Exclude<VacancyDay['grupos'], number>) {
    // Times are compared as strings, which works while hours have two digits: 12:30 goes to the
    // afternoon and 18:30 to the evening.
    const part = horarioInicial <= '12:00' ? 'manha' : horarioInicial <= '18:00' ? 'tarde' : 'noite';
    times[part].push({ id: codigoGrupo, horarioInicio: horarioInicial, disponivel: true });
  }
  return times;
}

/** The day and the time of an evaluation, for one person or several. */
export default function SelectionDataAgendamento() {
  const { person, people, moves } = dentalStack.useParams('odontologySelectionDataAgendamento');
  const called = useCalled();
  // The person's record supplies programme, unit and present appointment for everybody in people.
  // Days isn't mounted without it, so there it can be relied on.
  const item = called.data?.find(({ numeroCredencial }) => numeroCredencial === person);
  const { title, text } = useScreenText(
    moves ? 'AGENDA_ODONTO_VAGAS_DISPONIVEIS_EDICAO' : 'AGENDA_ODONTO_LISTA_SELECIONADOS_AVALIACAO',
    'odontoScheduling',
  );
  const nameOf = useNameOf();
  // One person is named in the title; several get a general title and are listed below the
  // introduction.
  return (
    <Screen title={people.length > 1 ? 'Agendamento' : nameOf(people[0]!) || item?.nome}>
      <Intro title={title} text={fill(text('descricao'), { $UNIDADE_SELECIONADA: item?.nomeUnidade })} />
      {people.length > 1 && <TolvText style={theme.text.strong}>{people.map(nameOf).join('\n')}</TolvText>}
      {!!item && <TolvText>{`Unidade: ${item.nomeUnidade}`}</TolvText>}
      <Answered query={called}>{() => item && <Days item={item} people={people} moves={moves} />}</Answered>
    </Screen>
  );
}

function Days({ item, people, moves }: { item: Called; people: number[]; moves?: boolean }) {
  const navigation = dentalStack.useNavigation();
  const called = useCalled();
  const { codigoPrograma, codigoUnidade, nomeUnidade, dataHoraAgendamento: present } = item;
  // Asks for as many places as there are people, so the request for vacancies fits the whole
  // group.
  const body = [{ codigoPrograma, codigoUnidade, quantidadeVagas: people.length }];
  const vacancies = useFreshAnswer(dentalService.vacancies, { body });
  const days = (vacancies.data ?? []).map((one) => ({ day: one.data, state: stateOf(one) }));
  // Only free days are handed to useDay, while the picker further down gets all of them with their
  // state.
  const chosen = useDay(days.filter(({ state }) => state === 'free').map(({ day }) => day));
  const { day } = chosen;

  // The day is changed before the check, so the person's present day can still be opened; the
  // toast just points it out and the result is false. The first ten characters of the appointment
  // are its date, and without an appointment there is no match.
  const choose = (day: string) => {
    chosen.onChange(day);
    if (present?.slice(0, 10) !== day) return true;
    toast(`Você ja marcou pra esse dia: ${dateBRFormat(day)}`);
    return false;
  };
  const book = async (slot: TimeSlot) => {
    const when = `${dateBRFormat(day)} ás ${timeOf(slot)}`;
    // In a move the question reads as the old date and time, "por", then the new one.
    const old =
      moves && present ? `${dateUtils.getDateStringFormatted(present, 'dd/MM/yyyy,HH:mm')} por\n\n` : '';
    const question = moves
      ? 'AGENDA_ODONTO_CONFIRMACAO_EDICAO_AGENDAMENTO'
      : 'AGENDA_ODONTO_CONFIRMACAO_AGENDAMENTO';
    // The unit's name is escaped because it is joined to text that is treated as markup.
    const more = `\n\nUnidade: ${escapeHtml(nomeUnidade)}\n${old}${when}`;
    if (!(await askDental(question, { file: 'odontoScheduling', more }))) return;
    const at = `${day}T${timeOf(slot)}`;
    // One entry per person, all with the same group, so everybody gets the same time.
    const body = people.map((numeroCredencial) => ({
      codigoUnidade,
      codigoGrupo: slot.id,
      numeroInscricao: called.id,
      numeroCredencial,
    }));
    const outcome = await changeDental(called, {
      kind: `evaluation ${item.numeroCredencial}`,
      wish: { at, people },
      // Booking and moving take the same body; only the service call differs.
      send: () => (moves ? dentalService.move : dentalService.book)({ body }),
      codes: ['COD_AGENDAMENTO_ODONTO_OK', 'COD_AGENDAMENTO_ODONTO_ALTERACAO_OK'],
      adds: true,
      // Each string joins person and time. A move changes the string even though the person was
      // booked before, so a new time can be told from the old one.
      isMade: (now) =>
        now
          .filter((one) => isBooked(one) && people.includes(one.numeroCredencial))
          .map(({ numeroCredencial, dataHoraAgendamento }) => `${numeroCredencial} ${dataHoraAgendamento}`),
    });
    // Both outcomes leave for the start page, but only a change that was made is marked on the
    // called list; a held one asks the family to check day and time.
    if (outcome.step === 'made' || outcome.step === 'held') {
      // The chosen time has no seconds, so they are added for the mark: 08:00 becomes 08:00:00.
      if (outcome.step === 'made') called.mark(people, `${at}:00`);
      else toast('A avaliação já está agendada. Confira o dia e a hora.');
      // With pop, navigation goes back to the start page already in the stack instead of putting a
      // second one on top.
      return navigation.navigate('odontologyHomeAgendamento', undefined, { pop: true });
    }
    const text = moves ? 'Não foi possível trocar a avaliação.' : 'Não foi possível agendar a avaliação.';
    await tellUndone(outcome, text, notBookable);
    // The times on display may be what failed, so they are read again before another try.
    await vacancies.refetch();
  };
  return (
    <Answered query={vacancies} empty={<Notice feature="dental" text={noTimes} />}>
      {(all) => {
        if (!day) return null;
        // The chosen day may turn out to have no times, and then a sentence takes the place of the
        // list while the picker stays usable.
        const times = timesOf(all.find(({ data }) => data === day));
        return (
          <>
            <DayPicker {...chosen} days={days} onChange={choose} feature="dental" />
            {hasTimes(times) ? (
              <TimesOfDay times={times} feature="dental" onChoose={book} />
            ) : (
              <TolvText>{`${noTimes} ${dateBRFormat(day)}`}</TolvText>
            )}
          </>
        );
      }}
    </Answered>
  );
}
