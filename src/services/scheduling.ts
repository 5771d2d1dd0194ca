import { config } from '#/config';
import { type Answer, list, operation, type Request, record } from '#/services/call';

/** Sent back as it came. */
type Id = number | string;

/** Days are "yyyy-MM-dd", times "HH:mm". */
export type TimeSlot = {
  disponivel: boolean;
  /** The time, under the name that its kind of booking uses. */
  horario?: string;
  horarioInicio?: string;
  /** What a booking sends as `horarioId`: `horarioId` of an exam, `id` of a meal or a class, else nothing. */
  horarioId?: Id;
  id?: Id;
  /** Most people that one booking may take. */
  limite_agendamentos?: number;
};

/** A period without times is empty or missing. */
export type DayTimes = { manha?: TimeSlot[]; tarde?: TimeSlot[]; noite?: TimeSlot[] };

export type ScheduleUnit = {
  uo: number;
  nome: string;
  /** HTML, like the opening hours. */
  descricao?: string;
  funcionamento?: string;
};

export type ActivityUnit = ScheduleUnit & {
  atividades: {
    id: Id;
    nome: string;
    descricao?: string;
    disponivel: boolean;
    /** Whether the health questionnaire is still good. */
    parqValido: boolean;
    /** The code of what the member must settle before booking. */
    codPendencia?: string;
  }[];
};

export type AttendanceDate = { data: string; situacao: 'DISPONIVEL' | 'SEM_VAGAS' | 'UNIDADE_FECHADA' };

export type ExamStatus = {
  credencial: number;
  possuiAgendamento: boolean;
  agendamento?: { data: string; unidade: string };
};

/** A booking of any kind. */
export type MyScheduleItem = {
  id: Id;
  /** The code of its kind. */
  tipo: string;
  uo: number;
  unidade: string;
  nome: string;
  dataInicio: string;
  dataFim?: string;
  qrCode?: string;
  /** The people who eat together. */
  grupoId?: Id;
  /** When it was booked. */
  data?: string;
};

export type BookedMonth = {
  mes: number;
  agendamentos: { diaSemana: number; diaMes: number; atividades: MyScheduleItem[] }[];
};

/** The server that the bookings list and the attendance desk live on. */
export const desk = config.TABERNIL_OLD_URL ? 'member' : 'diningHall';

export const mySchedulesService = operation<BookedMonth[]>(
  desk,
  'GET api/agendamento/meus-agendamentos-mobile/',
);

/** Classes of physical activity, for the logged-in member only. */
export const scheduleActivitiesService = {
  /** Whether the member may book at all; with a `horarioId`, whether that time. */
  validateOption: operation('member', 'POST api/agendamento/validar-agendamento/'),
  activitiesPerUnit: operation<{ unidades: ActivityUnit[] }>(
    'member',
    'GET api/agendamento/unidade-curso/{credencial}',
    record,
  ),
  availableDaysToSchedule: operation<string[]>('member', 'GET api/agendamento/datas-disponiveis', list),
  availableSchedule: operation<DayTimes>('member', 'GET api/agendamento/horarios-disponiveis/', record),
  validateScheduleLimited: operation('member', 'POST api/agendamento/validar-confirmacao-agendamento/'),
  finishSchedule: operation('member', 'POST api/agendamento/agendar/'),
  deleteSchedule: operation('member', 'DELETE api/agendamento/meus-agendamentos/{id}'),
};

/** Both checks of a chosen time, the second only after the first. */
export async function validateScheduling({ atividadeId, ...time }: Record<string, unknown>): Promise<Answer> {
  const first = await scheduleActivitiesService.validateOption({ body: time });
  if (first.kind !== 'accepted' || first.status !== 200) return first;
  return scheduleActivitiesService.validateScheduleLimited({ body: { ...time, atividadeId } });
}

/** The two exams are booked alike. */
const exam = (area: 'agendamento-exame' | 'agendamento-exame-clinico') => ({
  getExamUnits: operation<ScheduleUnit[]>('member', `GET api/${area}/unidades`, list),
  getExamAvailableDates: operation<string[]>('member', `GET api/${area}/datas-disponiveis`, list),
  getExamAvailableTimesInDate: operation<DayTimes>('member', `GET api/${area}/unidades-horarios`, record),
  /** `credenciais` is a list joined by commas. */
  getExamsDataByCredentials: operation<ExamStatus[]>('member', `GET api/${area}/agendamentos`, list),
  validateExamScheduling: operation('member', `POST api/${area}/validar-confirmacao-agendamento/`),
  finishExamSchedule: operation('member', `POST api/${area}/agendar/`),
  deleteExamSchedule: operation('member', `DELETE api/${area}/meus-agendamentos/{id}`),
});

export const scheduleExamsService = exam('agendamento-exame');

export const scheduleClinicalExamsService = {
  ...exam('agendamento-exame-clinico'),
  /** Whether the member may book one at all. */
  validateClinicalExamScheduling: operation(
    'member',
    'GET api/agendamento-exame-clinico/validar-agendamento',
  ),
};

export const scheduleAttendanceService = {
  validateScheduling: operation(desk, 'POST api/agendamento-uo/validar-agendamento'),
  /** `limite` is how many days ahead. */
  getAvailableDates: operation<AttendanceDate[]>(desk, 'GET api/agendamento-uo/datas', list),
  getAvailableTimesInDate: operation<{ horarios: DayTimes }>(desk, 'GET api/agendamento-uo/horarios', record),
  /** `data` is the day, a space and the time. */
  createSchedule: operation(desk, 'POST api/agendamento-uo/agendar'),
  deleteSchedule: operation(desk, 'DELETE api/agendamento-uo/agendar/{id}'),
};

/** Library, exhibitions and the like; days and times of the pool too. */
export const ScheduleExposureService = {
  /** Each kind lists its units under a path of its own. */
  loadUnitsGeneric: <T>(path: string) => operation<T>('member', `GET ${path}`),
  loadAvailableDates: operation<string[]>(
    'member',
    'GET api/agendamento-biblio-expo/datas-disponiveis',
    list,
  ),
  getDayTimesAvailable: operation<DayTimes>(
    'member',
    'GET api/agendamento-biblio-expo/unidades-horarios',
    record,
  ),
  doSchedule: operation('member', 'POST api/agendamento-biblio-expo/confirma-agendamento'),
  /** `ids` is a list joined by commas: all of them are cancelled, or none. */
  deleteSchedule: operation('member', 'DELETE api/agendamento-biblio-expo/excluir'),
};

type PoolUnit = { uo: Id; nome: string; cod_piscina: Id; nome_piscina: string; descricao?: string };

export type PoolDetails = {
  agendamento: { uoCodigo: Id; codPiscina: Id; data: string; horario: string; nomeUnidade: string };
  agendados?: { idAgendamento: Id; nome: string; ehTitular: boolean; credencial: number }[];
};

/** The pools say no with a success status and a code, and yes without one. */
const judged = (line: `POST ${string}`) => {
  const ask = operation('member', line);
  return async (request?: Request): Promise<Answer> => {
    const answer = await ask(request);
    return answer.kind === 'accepted' && answer.cod ? { ...answer, kind: 'refused' } : answer;
  };
};

/** Pools, for people of the family group. Their days and times are those of the exhibitions' service. */
export const PoolService = {
  getUnits: operation<PoolUnit[]>('member', 'GET api/agendamento-piscina/unidades', list),
  validateExistenceOfSchedule: judged('POST api/agendamento-piscina/validar-horario'),
  /** `data` is "dd/MM/yyyy", `hora` "HH:mm". */
  getPoolScheduleDetails: operation<PoolDetails>('member', 'GET api/agendamento-piscina/detalhes', record),
  /** Takes the people of a new booking, or other ones for one that is there. */
  confirmAppointment: judged('POST api/agendamento-piscina/confirma_agendamento'),
  deleteSchedule: ScheduleExposureService.deleteSchedule,
};
