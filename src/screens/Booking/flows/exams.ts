/*
 * Builds the flows of two exams from one shared function, which takes the service, the part of the
 * text codes that differs and the field that describes a unit. Each flow then adds its own way of
 * booking: the dermatological exam is checked and booked for a chosen person, the clinical one is
 * booked by its time alone.
 */
import { byName, type Choice, type Flow, freeDays } from '#/screens/Booking/flow';
import { readAs } from '#/services/call';
import { scheduleClinicalExamsService, scheduleExamsService } from '#/services/scheduling';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

/** What both exams share. `name` is a part of their texts' codes. */
const exam = (
  service: typeof scheduleExamsService,
  name: 'EXAME' | 'EXAME_CLINICO',
  description: 'descricao' | 'funcionamento',
) =>
  ({
    offers: {
      title: strings.ScheduleExamAvailableUnits.title,
      // The units form a single group without a name, sorted by unit. `description` picks the
      // field shown under each, since the two services keep it in different ones.
      read: ({ credencial }, signal) =>
        readAs(service.getExamUnits({ query: { credencial }, signal }), (units) => [
          {
            offers: byName(
              units.map((unit) => ({ uo: unit.uo, unit: unit.nome, descricao: unit[description] })),
            ),
          },
        ]),
      none: {
        text: 'Não há mais unidades disponíveis.',
        more: `COD_${name}_SEM_HORARIOS_DISPONIVEIS_SAIBA_MAIS`,
      },
    },
    days: ({ uo }, signal) => readAs(service.getExamAvailableDates({ query: { uo }, signal }), freeDays),
    times: ({ uo }, data, signal) => service.getExamAvailableTimesInDate({ query: { uo, data }, signal }),
    noDays: {
      title: 'Desculpe',
      text: 'por enquanto essa unidade não tem horários disponíveis para atendimento.',
    },
    noTimes: { text: 'Não há horários disponíveis' },
    term: { text: `${name}_PROTOCOLO`, accept: `${name}_PROTOCOLO_ACEITE` },
    price: `COD_${name}_PRECO`,
    refusedLeadsBack: true,
    yellow: true,
  }) satisfies Partial<Flow>;

/**
 * Only the first of `people` is booked, so the list must not be empty. `Choice` puts the booker
 * there if nobody else was chosen.
 */
const request = ({ people, slot }: Choice) => ({
  body: { credencial: people[0]!.credencial, horarioId: slot.horarioId },
});

/** For anybody of the family group. */
export const dermatologicalExam: Flow = {
  ...exam(scheduleExamsService, 'EXAME', 'descricao'),
  // The check and `send` share `request()`, so what is booked is exactly what was checked.
  check: (booking) => scheduleExamsService.validateExamScheduling(request(booking)),
  showsToOthers: routesName.dermatologicalExamination,
  send: (booking) => scheduleExamsService.finishExamSchedule(request(booking)),
};

/**
 * Kept apart because its `offers` are spread again below. A spread is shallow: giving `offers`
 * with `instructions` alone would drop the title, `read` and `none`.
 */
const clinical = exam(scheduleClinicalExamsService, 'EXAME_CLINICO', 'funcionamento');

/** For the logged-in member alone. */
export const clinicalExam: Flow = {
  ...clinical,
  offers: { ...clinical.offers, instructions: 'clinicalExam' },
  partWithoutTimes: 'Sem horários disponíveis',
  // No credential is sent, so `people` has no effect on this request.
  send: ({ slot }) =>
    scheduleClinicalExamsService.finishExamSchedule({ body: { horarioId: slot.horarioId } }),
};
