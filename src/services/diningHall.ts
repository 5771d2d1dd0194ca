import { list, operation } from '#/services/call';
import { type DayTimes, desk, type ScheduleUnit } from '#/services/scheduling';

export type QueueStatus = {
  /** Waiting, free to choose a time, no places left, or the place in the queue is blocked. */
  status: 'ESPERA' | 'LIBERADO' | 'ESGOTADO' | 'BLOQUEADO';
  posicao?: number;
  data?: string;
  nomeUnidade?: string;
  /** Seconds that are left to book. */
  tempoSessao?: number;
};

/** Whether somebody of the family group may come along. */
export type DependentAvailability = {
  credencial: number;
  /** Too old to come. */
  idadeRestrita: boolean;
  /** False for somebody who has a booking for that day. */
  permiteAgendamento: boolean;
};

export type DayOfMeals = { data: string; horarios: DayTimes };

/** Somebody of the holder's family, who goes to a meal or not. */
export type BookingGroupMember = DependentAvailability & { nome: string; agendado: boolean };

/** Only the answer `true` opens the booking of meals. */
export const verificaFuncionarioSede = operation<boolean>(
  desk,
  'GET api/agendamento-tabernil/verifica-funcionario-sede',
);

export const BLOCKED = 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO';

/** Codes that end the member's turn in the queue. */
export const turnIsOver = [BLOCKED, 'COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO'];

/** Meals at the dining halls. Lists of credentials begin with the main user's; in a query, commas join them. */
export const scheduleFoodsService = {
  /** `lugares` is the number of people. */
  getUnits: operation<ScheduleUnit[]>('diningHall', 'GET api/agendamento-tabernil/unidades', list),
  getAvailableTimes: operation<DayOfMeals>('diningHall', 'GET api/agendamento-tabernil/unidades-horarios'),
  confirmationValidateFoodsScheduling: operation(
    'diningHall',
    'POST api/agendamento-tabernil/validar-confirmacao-agendamento/',
  ),
  finishScheduleFood: operation('diningHall', 'POST api/agendamento-tabernil/agendar/'),
  /** Changes who is in a booking: `credencial`, `credenciais`, `grupoId`. */
  editDependents: operation('diningHall', 'PUT api/agendamento-tabernil/agendar/'),
  dependentsToInvite: operation<DependentAvailability[]>(
    'diningHall',
    'GET api/agendamento-tabernil/listar-dependentes/{credencial}',
    list,
  ),
  dependentsInvited: operation<BookingGroupMember[]>(
    'diningHall',
    'GET api/agendamento-tabernil/meus-agendamentos/{credencial}',
    list,
  ),
  deleteScheduleFood: operation('diningHall', 'DELETE api/agendamento-tabernil/meus-agendamentos/{id}/'),
  fetchQueue: operation<QueueStatus>('diningHall', 'POST api/agendamento-tabernil/fila/'),
  checkQueue: operation<QueueStatus>('diningHall', 'GET api/agendamento-tabernil/fila'),
  getOutOfQueue: operation('diningHall', 'DELETE api/agendamento-tabernil/fila'),
};
