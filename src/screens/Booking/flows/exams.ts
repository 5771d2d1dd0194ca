import { byName, type Flow, freeDays, readAs } from '#/screens/Booking/flow';
import { type ScheduleUnit, scheduleClinicalExamsService, scheduleExamsService } from '#/services/scheduling';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const NONE_TODAY = 'Não há horários disponíveis';
const NO_DAYS = 'por enquanto essa unidade não tem horários disponíveis para atendimento.';

/** What both exams have in common. */
const exam = (
  service: typeof scheduleExamsService,
  description: 'descricao' | 'funcionamento',
): Pick<Flow, 'offers' | 'days' | 'times' | 'noDays' | 'noTimes' | 'refusedLeadsBack' | 'yellow'> => ({
  offers: {
    title: strings.ScheduleExamAvailableUnits.title,
    read: ({ credencial }, signal) =>
      readAs(service.getExamUnits({ query: { credencial }, signal }), (units: ScheduleUnit[]) => {
        const offers = units.map((unit) => ({ uo: unit.uo, unit: unit.nome, descricao: unit[description] }));
        return offers.length ? [{ offers: byName(offers) }] : [];
      }),
    none: { text: 'Não há mais unidades disponíveis.' },
  },
  days: ({ uo }, signal) => readAs(service.getExamAvailableDates({ query: { uo }, signal }), freeDays),
  times: ({ uo }, data, signal) => service.getExamAvailableTimesInDate({ query: { uo, data }, signal }),
  noDays: { title: 'Desculpe', text: NO_DAYS },
  noTimes: { title: 'Atenção!', text: NONE_TODAY },
  refusedLeadsBack: true,
  yellow: true,
});

const dermatological = exam(scheduleExamsService, 'descricao');
const clinical = exam(scheduleClinicalExamsService, 'funcionamento');

/** For anybody of the family group. */
export const dermatologicalExam: Flow = {
  ...dermatological,
  offers: {
    ...dermatological.offers,
    none: {
      text: 'Não há mais unidades disponíveis.',
      more: 'COD_EXAME_SEM_HORARIOS_DISPONIVEIS_SAIBA_MAIS',
    },
  },
  check: ({ people, slot }) =>
    scheduleExamsService.validateExamScheduling({
      body: { credencial: people[0]!.credencial, horarioId: slot.horarioId },
    }),
  term: { text: 'EXAME_PROTOCOLO', accept: 'EXAME_PROTOCOLO_ACEITE' },
  price: 'COD_EXAME_PRECO',
  showsToOthers: routesName.dermatologicalExamination,
  send: ({ people, slot }) =>
    scheduleExamsService.finishExamSchedule({
      body: { credencial: people[0]!.credencial, horarioId: slot.horarioId },
    }),
};

/** For the logged-in member alone. */
export const clinicalExam: Flow = {
  ...clinical,
  partWithoutTimes: 'Sem horários disponíveis',
  offers: {
    ...clinical.offers,
    none: {
      text: 'Não há mais unidades disponíveis.',
      more: 'COD_EXAME_CLINICO_SEM_HORARIOS_DISPONIVEIS_SAIBA_MAIS',
    },
    instructions: 'clinicalExam',
  },
  term: { text: 'EXAME_CLINICO_PROTOCOLO', accept: 'EXAME_CLINICO_PROTOCOLO_ACEITE' },
  price: 'COD_EXAME_CLINICO_PRECO',
  send: ({ slot }) =>
    scheduleClinicalExamsService.finishExamSchedule({ body: { horarioId: slot.horarioId } }),
};
