/*
 * Describes how an appointment at an attendance desk is booked. The units come from the
 * organisation's content and are grouped by region here, while days, times, the check and the
 * booking go to the attendance service. No request built here carries a person's credential.
 */
import type { DayState } from '#/components/MonthCalendar';
import { byName, type Flow } from '#/screens/Booking/flow';
import { readAs } from '#/services/call';
import { type AttendanceDate, scheduleAttendanceService } from '#/services/scheduling';
import { contentOf } from '#/store/texts';
import { strings } from '#/utils/strings';

const FULL = 'COD_ATENDIMENTO_SEM_AGENDAMENTOS_DISPONIVEIS';
const DAYS_AHEAD = 60;

const states: Record<AttendanceDate['situacao'], DayState> = {
  DISPONIVEL: 'free',
  SEM_VAGAS: 'full',
  UNIDADE_FECHADA: 'closed',
};

/** Appointments at the attendance desks, for visitors too. */
export const desk: Flow = {
  offers: {
    title: strings.ScheduleExamAvailableUnits.title,
    // The list is a file of the organisation's, with a built-in one behind it.
    read: async () => {
      const { unidades = [] } = await contentOf('unitsUo');
      const units = byName(
        unidades.map(({ cod_uo, uo, tipo, funcionamento }) => ({
          uo: cod_uo,
          unit: uo,
          descricao: funcionamento,
          region: tipo,
        })),
      );
      // Regions keep the order in which they first appear in the unsorted list, while the units
      // within each are sorted by name. Units of the types B, A, B give the regions B, then A.
      const regions = [...new Set(unidades.map(({ tipo }) => tipo))];
      const data = regions.map((name) => ({ name, offers: units.filter(({ region }) => region === name) }));
      // The content is not an `Answer` in itself, so it is wrapped as one, with the status that
      // `isYes()` asks for.
      return { kind: 'accepted', status: 200, data };
    },
    folded: true,
    none: { text: 'Não há mais unidades disponíveis.', more: FULL },
    instructions: 'attendanceCentral',
  },
  // A `situacao` that `states` doesn't list counts as closed, so an unknown state is never shown
  // as free.
  days: ({ uo }, signal) =>
    readAs(
      scheduleAttendanceService.getAvailableDates({ query: { uo, limite: DAYS_AHEAD }, signal }),
      (dates) => ({
        days: dates.map(({ data, situacao }) => ({ day: data, state: states[situacao] ?? 'closed' })),
      }),
    ),
  times: ({ uo }, data, signal) =>
    readAs(
      scheduleAttendanceService.getAvailableTimesInDate({ query: { uo, data }, signal }),
      ({ horarios }) => horarios ?? {},
    ),
  noDays: { cod: FULL },
  check: () => scheduleAttendanceService.validateScheduling(),
  // Day and time travel as one text: the day "2030-05-02" and the time "09:30" give "2030-05-02
  // 09:30".
  send: ({ offer, day, slot }) =>
    scheduleAttendanceService.createSchedule({ body: { uo: offer.uo, data: `${day} ${slot.horario}` } }),
  refusedLeadsBack: true,
};
