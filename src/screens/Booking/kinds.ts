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

/** What identifies a booking to the server; `ids` are the places that share a card. */
type Booked = Pick<MyScheduleItem, 'id' | 'grupoId'> & { ids?: string[] };

type Cancel = (booking: Booked) => Promise<Answer>;

type WhoComes = (booking: MyScheduleItem, who: Person, signal?: AbortSignal) => Promise<Answer<Person[]>>;

export type Kind = {
  /** What the servers, the menu and the scheduling texts call it. */
  code: string;
  label: string;
  /** Whether somebody may book it at all; asked at the tap in the menu. */
  check?: () => Promise<Answer>;
  /** The text before the booking, by its code. Without one the menu opens the route at once. */
  welcome?: string;
  /** The words of its button for those who may only read it; others are told why they may not book. */
  readOnly?: string;
  /** Where its booking begins. */
  route?: TopRoute;
  cancel?: Cancel;
  /** Asks who comes to what was booked. Absent: only whoever booked it. */
  whoComes?: WhoComes;
  /** Whether its people can be changed: then its details stand in a flow of their own. */
  changesPeople?: boolean;
  /** What to know about it, by the codes of the texts. */
  notes?: { price: string; details: string };
  /** Places that begin at the same time share a card. */
  grouped?: boolean;
  /** How it is booked; meals have a flow of their own. */
  flow?: Flow;
};

const labels = strings.schedulingList;

async function checkActivities() {
  // The session knows the number before the person's record has come.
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

/** Also for a kind that this version does not know. */
export const cancelClass: Cancel = ({ id }) => scheduleActivitiesService.deleteSchedule({ path: { id } });

/** A server that gave no codes for the places can't be told which ones to cancel. */
const cancelVisit: Cancel = async ({ ids }) =>
  ids?.length
    ? ScheduleExposureService.deleteSchedule({ query: { ids: ids.join(',') } })
    : { kind: 'refused', status: 0, data: null };

/** The pools ask who it is that cancels. */
const cancelPool: Cancel = async ({ ids = [] }) => {
  const { credencial, cpf: CPF } = (await RealmHelper.getMainUserLogged())?.user ?? {};
  return PoolService.deleteSchedule({ query: { ids: ids.join(','), credencial, CPF } });
};

const visit = (code: string, label: string, welcome: string, units: string): Kind => ({
  code,
  label,
  welcome,
  route: names.exposureNavigator,
  cancel: cancelVisit,
  grouped: true,
  flow: visits(code, `api/agendamento-${units}`),
});

/** Every kind of booking that the app knows. Menu, flows, list and details read it. */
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
  // It has no list of its own.
  visit('CENTRO_DE_FERIAS', labels.vacationCenter, 'COD_CENTROFERIAS_BOASVINDAS', 'atividades/recreacao'),
  {
    code: 'PISCINA',
    label: labels.pool,
    welcome: 'COD_PISCINA_BOASVINDAS',
    route: names.poolNavigator,
    cancel: cancelPool,
    whoComes: whoGoesToPool,
    changesPeople: true,
    grouped: true,
    flow: pool,
  },
];

export const kindOf = (code: string) => kinds.find((kind) => kind.code === code);
