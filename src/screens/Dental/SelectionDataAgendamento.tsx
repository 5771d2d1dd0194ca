import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { DayPicker } from '#/components/DayPicker';
import type { DayState } from '#/components/MonthCalendar';
import { Notice } from '#/components/Notice';
import { RichText } from '#/components/RichText';
import { Screen } from '#/components/Screen';
import { hasTimes, TimesOfDay, timeOf } from '#/components/TimesOfDay';
import { TolvText } from '#/components/tolvText';
import { toast } from '#/platform/toast';
import { askDental } from '#/screens/Dental/askDental';
import { dentalStack } from '#/screens/Dental/dentalStack';
import { tellRefused } from '#/screens/Dental/tellRefused';
import { useCalled } from '#/screens/Dental/useCalled';
import { mayBeDone } from '#/services/call';
import { type Called, dentalService, type VacancyDay } from '#/services/dental';
import { useAnswer } from '#/services/query';
import type { DayTimes, TimeSlot } from '#/services/scheduling';
import { fill } from '#/store/displayForm';
import { useScreenText } from '#/store/texts';
import { dateUtils, formatDateSendApi } from '#/utils/dateUtils';
import { escapeHtml } from '#/utils/markup';
import { StringUtils } from '#/utils/StringUtils';
import { theme } from '#/utils/theme';

const noTimes = 'Não há vagas disponíveis para o dia';

const stateOf = ({ totalVagas, grupos }: VacancyDay): DayState => {
  if (!Array.isArray(grupos)) return 'closed';
  return totalVagas && grupos.length ? 'free' : 'full';
};

/** Noon still belongs to the morning, six o'clock to the afternoon. */
function timesOf(day: VacancyDay | undefined): DayTimes {
  const times: Required<DayTimes> = { manha: [], tarde: [], noite: [] };
  if (!day || stateOf(day) !== 'free') return times;
  for (const { codigoGrupo, horarioInicial } of day.grupos as Exclude<VacancyDay['grupos'], number>) {
    const part = horarioInicial <= '12:00' ? 'manha' : horarioInicial <= '18:00' ? 'tarde' : 'noite';
    times[part].push({ id: codigoGrupo, horarioInicio: horarioInicial, disponivel: true });
  }
  return times;
}

/** The day and the time of an evaluation, for one person or several. */
export default function SelectionDataAgendamento() {
  const { person, people, moves } = dentalStack.useParams('odontologySelectionDataAgendamento');
  const called = useCalled();
  const item = called.data?.find(({ numeroCredencial }) => numeroCredencial === person);
  const { title, text } = useScreenText(
    moves ? 'AGENDA_ODONTO_VAGAS_DISPONIVEIS_EDICAO' : 'AGENDA_ODONTO_LISTA_SELECIONADOS_AVALIACAO',
    'odontoScheduling',
  );
  const [busy, setBusy] = useState(false);
  return (
    <Screen title={item?.nome} busy={busy}>
      <TolvText heading style={theme.text.heading}>
        {title}
      </TolvText>
      <RichText>{fill(text('descricao'), { $UNIDADE_SELECIONADA: item?.nomeUnidade })}</RichText>
      {!!item && <TolvText>{`Unidade: ${item.nomeUnidade}`}</TolvText>}
      <Answered query={called}>
        {() => item && <Days item={item} people={people} moves={moves} id={called.id} cover={setBusy} />}
      </Answered>
    </Screen>
  );
}

type Props = {
  item: Called;
  people: number[];
  moves?: boolean;
  /** The inscription's number. */
  id: number | string | undefined;
  cover: (busy: boolean) => void;
};

function Days({ item, people, moves, id, cover }: Props) {
  const navigation = dentalStack.useNavigation();
  const called = useCalled();
  const { codigoPrograma, codigoUnidade, nomeUnidade, dataHoraAgendamento: present } = item;
  const body = [{ codigoPrograma, codigoUnidade, quantidadeVagas: people.length }];
  const vacancies = useAnswer(dentalService.vacancies, { body }, { gcTime: 0 });
  const [chosen, setChosen] = useState<string>();
  const written = (one: string) => StringUtils.dateBRFormat(one);

  const choose = (day: string) => {
    setChosen(day);
    if (present?.slice(0, 10) === day) toast(`Você ja marcou pra esse dia: ${written(day)}`);
  };
  const book = (day: string) => async (slot: TimeSlot) => {
    const when = `${written(day)} ás ${timeOf(slot)}`;
    const old =
      moves && present ? `${dateUtils.getDateStringFormatted(present, 'dd/MM/yyyy,HH:mm')} por\n\n` : '';
    const question = moves
      ? 'AGENDA_ODONTO_CONFIRMACAO_EDICAO_AGENDAMENTO'
      : 'AGENDA_ODONTO_CONFIRMACAO_AGENDAMENTO';
    const more = `\n\nUnidade: ${escapeHtml(nomeUnidade)}\n${old}${when}`;
    if (!(await askDental(question, { file: 'odontoScheduling', more }))) return;
    cover(true);
    const answer = await (moves ? dentalService.move : dentalService.book)({
      body: people.map((numeroCredencial) => ({
        codigoUnidade,
        codigoGrupo: slot.id,
        numeroInscricao: id,
        numeroCredencial,
      })),
    });
    const { data } = await called.refetch();
    cover(false);
    // Without an answer the list says whether it was done.
    const isThere = people.every((one) =>
      data?.some(
        ({ numeroCredencial, dataHoraAgendamento }) =>
          numeroCredencial === one && dataHoraAgendamento?.startsWith(`${day}T${timeOf(slot)}`),
      ),
    );
    const done = ['COD_AGENDAMENTO_ODONTO_OK', 'COD_AGENDAMENTO_ODONTO_ALTERACAO_OK'];
    const isDone = answer.kind === 'accepted' && done.includes(answer.data.cod ?? '');
    if (isDone || (mayBeDone(answer) && isThere)) {
      return navigation.navigate('odontologyHomeAgendamento', undefined, { pop: true });
    }
    await tellRefused(answer);
    await vacancies.refetch();
  };
  return (
    <Answered query={vacancies}>
      {(all) => {
        const days = all.map((one) => ({ day: one.data, state: stateOf(one) }));
        const free = days.filter(({ state }) => state === 'free').map(({ day }) => day);
        const today = formatDateSendApi(new Date());
        const day = chosen ?? (free.includes(today) ? today : free[0]);
        if (!day) return <Notice feature="dental" text={noTimes} />;
        const times = timesOf(all.find(({ data }) => data === day));
        return (
          <>
            <DayPicker day={day} days={days} onChange={choose} feature="dental" />
            {hasTimes(times) ? (
              <TimesOfDay times={times} feature="dental" onChoose={book(day)} />
            ) : (
              <TolvText>{noTimes}</TolvText>
            )}
          </>
        );
      }}
    </Answered>
  );
}
