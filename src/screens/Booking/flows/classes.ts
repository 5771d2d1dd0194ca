/*
 * Turns sports classes into a `Flow` that the booking screens and `makeBooking()` can work
 * through. Units with their activities become groups of offers, the chosen activity leads to its
 * days, and a day leads to its times. The chosen time then goes into one request body, which is
 * the same for the check on tapping, the last check and the booking itself.
 */
import { type Choice, type Flow, freeDays } from '#/screens/Booking/flow';
import { readAs } from '#/services/call';
import { type ActivityUnit, scheduleActivitiesService, validateScheduling } from '#/services/scheduling';

const FULL_WEEK = 'COD_FISICO_ESPORTIVO_SEM_HORARIOS_DISPONIVEIS';
const SUSPENDED = 'COD_CURSO_SUSPENSO';

/** Why a class can't be booked. The server's own reason comes first. */
function barredBy({ disponivel, parqValido, codPendencia }: ActivityUnit['atividades'][number]) {
  // The order decides which reason is shown. With no `codPendencia`, an activity that has both
  // `parqValido` and `disponivel` false gives COD_PARQ_VENCIDO, not COD_CURSO_SUSPENSO.
  if (codPendencia) return codPendencia;
  if (!parqValido) return 'COD_PARQ_VENCIDO';
  return disponivel ? undefined : SUSPENDED;
}

/**
 * Neither the day nor `people` is sent: `horarioId` alone tells the time, and the class is booked
 * for `booker`.
 */
const bodyOf = ({ booker, slot, offer }: Choice) => ({
  credencial: booker.credencial,
  tipoAgendamento: 'FISICO_ESPORTIVO',
  atividadeId: offer.cod,
  horarioId: slot.id,
});

export const classes: Flow = {
  offers: {
    read: ({ credencial }, signal) =>
      readAs(
        scheduleActivitiesService.activitiesPerUnit({ path: { credencial }, signal }),
        ({ unidades = [] }) =>
          unidades.map(({ uo, nome: unit, atividades = [] }) => ({
            name: unit,
            offers: atividades.map((activity) => ({
              uo,
              unit,
              cod: activity.id,
              name: activity.nome,
              descricao: activity.descricao,
              barred: barredBy(activity),
            })),
          })),
      ),
    none: { text: 'Nenhuma atividade encontrada' },
  },
  days: async ({ uo, cod }, signal) => {
    const query = { unidadeId: uo, atividadeId: cod };
    const answer = await scheduleActivitiesService.availableDaysToSchedule({ query, signal });
    // A refusal with this one code becomes an accepted answer without days, so that its text
    // reaches the screen as `why`. Other answers go through `readAs()`.
    return answer.kind === 'refused' && answer.cod === FULL_WEEK
      ? { kind: 'accepted', status: 200, data: { days: [], why: FULL_WEEK } }
      : readAs(answer, freeDays);
  },
  times: ({ cod }, day, signal) =>
    scheduleActivitiesService.availableSchedule({ query: { atividadeId: cod, data: day }, signal }),
  noDays: { title: 'Atenção!', cod: SUSPENDED },
  check: (booking) => validateScheduling(bodyOf(booking)),
  term: { text: 'ESPORTIVO_PROTOCOLO', accept: 'ESPORTIVO_PROTOCOLO_ACEITE' },
  heading: ({ name = '' }) => name,
  question: 'Tem certeza que deseja agendar esta aula?',
  // `makeBooking()` calls `send` only if this says yes with status 200.
  lastCheck: (booking) => scheduleActivitiesService.validateScheduleLimited({ body: bodyOf(booking) }),
  send: (booking) => scheduleActivitiesService.finishSchedule({ body: bodyOf(booking) }),
  no: 'offers',
  yellow: true,
};
