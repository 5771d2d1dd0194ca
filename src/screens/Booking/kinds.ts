import type { Person } from '#/database/person';
import { RealmHelper } from '#/database/RealmHelper';
import type { Flow } from '#/screens/Booking/flow';
import { classes } from '#/screens/Booking/flows/classes';
import { desk } from '#/screens/Booking/flows/desk';
import { clinicalExam, dermatologicalExam } from '#/screens/Booking/flows/exams';
import { pool } from '#/screens/Booking/flows/pool';
import { visits } from '#/screens/Booking/flows/visits';
import { whoGoesToPool } from '#/screens/Booking/poolDetails';
import { type Answer, readAs } from '#/services/call';
import { scheduleFoodsService, verificaFuncionarioSede } from '#/services/diningHall';
import {
  type MyScheduleItem,
  PoolService,
  ScheduleExposureService,
  scheduleActivitiesService,
  scheduleAttendanceService,
  scheduleClinicalExamsService,
  scheduleExamsService,
} from '#/services/scheduling';
import { routesName as names, type TopRoute } from '#/utils/routesName';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';

/** What the servers need to cancel a booking. `ids` has a code for each place that its card shows. */
type Booked = Pick<MyScheduleItem, 'id' | 'grupoId'> & { ids?: string[] };

type Cancel = (booking: Booked) => Promise<Answer>;

type WhoComes = (booking: MyScheduleItem, who: Person, signal?: AbortSignal) => Promise<Answer<Person[]>>;

export type Kind = {
  /** Its name for the servers, in the menu's file and among the texts. */
  code: string;
  /** What people read where the organisation has no text for it. */
  label: string;
  /** Asks whether this person may book it at all, before the welcome shows. Without a `welcome` it is not asked. */
  check?: () => Promise<Answer>;
  /** The code of the text that a tap in the menu shows first. Absent: the tap opens `route` at once. */
  welcome?: string;
  /** Set if whoever fails the `check` may still read the welcome: the words of its only button. */
  readOnly?: string;
  /** What the menu opens: for a new kind `exposureNavigator`, which leads to the shared screens of `bookingStack`. */
  route: TopRoute;
  cancel: Cancel;
  /** Asks who comes to a booking. Absent: only the person who booked it. */
  whoComes?: WhoComes;
  /** Whose screens change who comes to a booking. Absent: nobody can change it. */
  peopleScreens?: 'meals' | 'pool';
  /** The codes of two texts that the details of a booking show. */
  notes?: { price: string; details: string };
  /** The server makes a booking for each place. Those for the same time show on one card and are cancelled together. */
  grouped?: boolean;
  /** How it is booked. Only meals have none: their screens are in `#/screens/Meals`. */
  flow: Flow | undefined;
};

const labels = strings.schedulingList;

async function checkActivities() {
  // Right after a log-in the person's record may not be here yet, but the session knows the number.
  const credencial = Number((await RealmHelper.getSession())?.credential);
  return scheduleActivitiesService.validateOption({
    body: { tipoAgendamento: 'FISICO_ESPORTIVO', credencial },
  });
}

async function checkMeals(): Promise<Answer> {
  const answer = await verificaFuncionarioSede();
  if (answer.kind !== 'accepted' || answer.data === true) return answer;
  return { ...answer, kind: 'refused' };
}

const whoEats: WhoComes = ({ grupoId }, who, signal) =>
  readAs(
    scheduleFoodsService.dependentsInvited({
      path: { credencial: who.credencial },
      query: { grupoId },
      signal,
    }),
    (family) => {
      const companions = family
        .filter(({ agendado }) => agendado)
        .map(({ credencial, nome }) => ({
          credencial,
          nomeDoCredenciado: StringUtils.capitalizeAllWords(nome),
        }));
      return family.length ? [who, ...companions] : [];
    },
  );

/** Also cancels bookings of a kind that this version of the app does not know. */
export const cancelClass: Cancel = ({ id }) => scheduleActivitiesService.deleteSchedule({ path: { id } });

/** The server cancels by the codes of the places. Without any it could not know which ones are meant. */
const cancelVisit: Cancel = async ({ ids }) =>
  ids?.length
    ? ScheduleExposureService.deleteSchedule({ query: { ids: ids.join(',') } })
    : { kind: 'refused', status: 0, data: null };

/** The pools' server also wants to know who cancels. */
const cancelPool: Cancel = async ({ ids = [] }) => {
  const { credencial, cpf: CPF } = (await RealmHelper.getMainUserLogged())?.user ?? {};
  return PoolService.deleteSchedule({ query: { ids: ids.join(','), credencial, CPF } });
};

/** A kind of visit. `units` ends the path that lists its units. */
const visit = (code: string, label: string, welcome: string, units: string): Kind => ({
  code,
  label,
  welcome,
  route: names.exposureNavigator,
  cancel: cancelVisit,
  grouped: true,
  flow: visits(code, `api/agendamento-${units}`),
});

/** Every kind of booking. The menu, the booking screens, the list of bookings and their details all read these rows. */
export const kinds: Kind[] = [
  {
    code: 'FISICO_ESPORTIVO',
    label: labels.sportsPhysique,
    check: checkActivities,
    welcome: 'COD_FISICO_ESPORTIVO_BOASVINDAS_AUTENTICADO',
    route: names.doScheduleActivities,
    cancel: cancelClass,
    flow: classes,
  },
  {
    code: 'TABERNIL',
    label: labels.food,
    check: checkMeals,
    welcome: 'COD_TABERNIL_BOASVINDAS_AUTENTICADO',
    readOnly: 'FECHAR',
    route: names.mealsNavigator,
    cancel: ({ id, grupoId }) =>
      scheduleFoodsService.deleteScheduleFood({ path: { id }, query: { grupoId } }),
    whoComes: whoEats,
    peopleScreens: 'meals',
    flow: undefined,
  },
  {
    code: 'ATENDIMENTO',
    label: labels.attendance,
    check: scheduleAttendanceService.validateScheduling,
    welcome: 'COD_ATENDIMENTO_BOASVINDAS_AUTENTICADO',
    route: names.scheduleAttendanceAvailableUnits,
    cancel: ({ id }) => scheduleAttendanceService.deleteSchedule({ path: { id } }),
    flow: desk,
  },
  {
    code: 'EXAME_DERMATOLOGICO',
    label: labels.dermatologicalExam,
    route: names.dermatologicalExamination,
    cancel: ({ id }) => scheduleExamsService.deleteExamSchedule({ path: { id } }),
    flow: dermatologicalExam,
    notes: { price: 'COD_EXAME_PRECO', details: 'COD_EXAME_DETALHES' },
  },
  {
    code: 'EXAME_CLINICO',
    label: labels.clinicalExam,
    check: scheduleClinicalExamsService.validateClinicalExamScheduling,
    welcome: 'COD_EXAME_CLINICO_BOASVINDAS',
    route: names.schedulesNavigator,
    cancel: ({ id }) => scheduleClinicalExamsService.deleteExamSchedule({ path: { id } }),
    flow: clinicalExam,
    notes: { price: 'COD_EXAME_CLINICO_PRECO', details: 'COD_EXAME_CLINICO_DETALHES' },
  },
  visit('BIBLIOTECA', labels.library, 'COD_BIBLIOTECA_BOASVINDAS', 'biblioteca/unidades'),
  visit('EXPOSICAO', labels.exposure, 'COD_EXPOSICAO_BOASVINDAS', 'exposicao/exposicoes'),
  visit('MIRANTE', labels.lookout, 'COD_MIRANTE_BOASVINDAS', 'mirante/mirante'),
  visit(
    'ATIVIDADES_ESPECIAIS',
    labels.specialActivities,
    'COD_ATIVIDADE_ART_BOASVINDAS',
    'atividades/artisticas',
  ),
  visit('OFICINAS', labels.workshop, 'COD_OFICINAS_BOASVINDAS', 'atividades/oficinas'),
  visit('RECREACAO', labels.recreation, 'COD_RECREACAO_BOASVINDAS', 'atividades/recreacao'),
  visit('VALDREMA', labels.valdremaVisit, 'COD_VALDREMA_BOASVINDAS', 'atividades/valdrema'),
  // The server lists it among the recreations.
  visit('CENTRO_DE_FERIAS', labels.vacationCenter, 'COD_CENTROFERIAS_BOASVINDAS', 'atividades/recreacao'),
  {
    code: 'PISCINA',
    label: labels.pool,
    welcome: 'COD_PISCINA_BOASVINDAS',
    route: names.poolNavigator,
    cancel: cancelPool,
    whoComes: whoGoesToPool,
    peopleScreens: 'pool',
    grouped: true,
    flow: pool,
  },
];

export const kindOf = (code: string) => kinds.find((kind) => kind.code === code);

export const flowOf = (code: string) => kindOf(code)!.flow!;
