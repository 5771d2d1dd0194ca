/*
 * Runs the services' operations against a sandbox that is started, and logged in to, before each
 * test. First, each operation in the table meets an accepted answer, a refusal and a dropped
 * connection, which a caller must be able to tell apart. Then whole journeys, such as booking a
 * class or paying for a seat, take ids from one answer into the next request, so their steps
 * depend on their order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RealmHelper } from '#/database/RealmHelper';
import { logIn, type Servers, startSandbox } from '../../test/app';
import { authenticationService } from './authentication';
import type { Operation, Request } from './call';
import { exhibitionService } from './credential';
import { credentialRequest } from './credentialRequest';
import { scheduleFoodsService, verificaFuncionarioSede } from './diningHall';
import { NotificationService } from './notifications';
import { paymentService, type TypedCard } from './payments';
import {
  type DayTimes,
  mySchedulesService,
  scheduleActivitiesService,
  scheduleAttendanceService,
  scheduleClinicalExamsService,
  scheduleExamsService,
  type TimeSlot,
} from './scheduling';
import { TicketService } from './ticketOffice';
import { ViewingPermissionService } from './viewingPermission';
import { VisitorService } from './visitor';

let servers: Servers;
// `bookAndCancel` expects its own booking to be the only one, so the list has to start empty.
beforeEach(async () => {
  servers = startSandbox();
  servers.sandbox.state.booking.bookings = [];
  await logIn({ credencial: 123456 });
});
// Puts the clock back even when the dining hall test fails halfway; otherwise later tests would
// run with a stopped `Date`.
afterEach(() => vi.useRealTimers());

/**
 * The two operations that stand alone are wrapped in an object, because `Object.entries` of a
 * function lists its properties and not the function itself.
 */
const services = {
  authenticationService,
  exhibitionService,
  credentialRequest,
  NotificationService,
  paymentService,
  ViewingPermissionService,
  VisitorService,
  mySchedulesService: { mySchedulesService },
  verificaFuncionarioSede: { verificaFuncionarioSede },
  scheduleActivitiesService,
  scheduleAttendanceService,
  scheduleExamsService,
  scheduleClinicalExamsService,
  scheduleFoodsService,
  TicketService,
};
/**
 * Gives rows such as `credentialRequest.latest`. An operation added to a listed service is tested
 * without more work, but the cast hides a member that is no operation.
 */
const operations = Object.entries(services).flatMap(([service, rows]) =>
  Object.entries(rows).map(([name, run]) => [`${service}.${name}`, run as Operation<unknown>] as const),
);

test.each(operations)('%s: what a caller can tell apart', async (_, run) => {
  const { list, pdf, method } = run.definition;
  // Fills each place in the path with 1: `pedidos/{id}/anexos` gives `{ id: 1 }`, and a path
  // without braces gives an empty object.
  const path = Object.fromEntries(
    [...run.definition.path.matchAll(/\{(\w+)\}/g)].map(([, name]) => [name, 1]),
  );
  const request: Request = { token: 'a-token', path, body: method === 'GET' ? undefined : {} };
  // The answer has to suit the definition: `attach`, declared with `list: true`, gets an empty
  // array, and a PDF begins with the mark that `asPdf` looks for.
  const body = pdf ? '%PDF-1.4' : list ? [] : { cod: 'COD_SUCESSO' };
  await servers.answer({ status: 200, times: 1, body });
  expect(await run(request)).toMatchObject({ kind: 'accepted', status: 200 });
  await servers.answer({ status: 409, times: 1, body: { cod: 'COD_CURSO_SUSPENSO' } });
  expect(await run(request)).toMatchObject({ kind: 'refused', status: 409, cod: 'COD_CURSO_SUSPENSO' });
  await servers.answer({ drop: true, times: 1 });
  expect(await run(request)).toEqual({ kind: 'noAnswer', reason: 'connection' });
  // The rest is about losing the session; `updateData`, whose token is `given`, stops here.
  if (run.definition.token !== 'session') return;

  await servers.answer({ status: 401, times: 1, body: { cod: 'COD_CREDENCIAL_EM_OUTRO_DISPOSITIVO' } });
  expect(await run(request)).toEqual({ kind: 'noAnswer', reason: 'sessionEnded' });
  // No answer is prepared after this: without the records, the call must end with `noSession`
  // instead of `sessionEnded`.
  await RealmHelper.deleteAll();
  expect(await run(request)).toEqual({ kind: 'noAnswer', reason: 'noSession' });
});

/** The data of an answer that must be accepted. */
async function data<T>(answer: ReturnType<Operation<T>>): Promise<T> {
  const settled = await answer;
  // Throws the whole result as JSON, so that a failed step shows its `cod` or `reason`.
  if (settled.kind !== 'accepted') throw new Error(JSON.stringify(settled));
  return settled.data;
}

/**
 * Looks at the morning alone. A day without `manha` throws here; a morning with no free time gives
 * undefined, and the caller then fails on reading its id.
 */
const firstFree = (times: DayTimes) => times.manha!.find(({ disponivel }) => disponivel)!;

/** Books, finds the booking in the list, and cancels it; a second cancellation is refused. */
async function bookAndCancel(
  tipo: string,
  book: () => ReturnType<Operation<unknown>>,
  cancel: Operation<unknown>,
) {
  await data(book());
  const months = await data(mySchedulesService());
  const held = months.flatMap(({ agendamentos }) => agendamentos.flatMap(({ atividades }) => atividades));
  // `toMatchObject` also compares the length of an array, so there must be exactly one booking.
  expect(held).toMatchObject([{ tipo }]);
  expect(await book()).toMatchObject({ kind: 'refused', status: 409 });
  await data(cancel({ path: { id: held[0]!.id } }));
  expect(await cancel({ path: { id: held[0]!.id } })).toMatchObject({ kind: 'refused' });
  // The month must be gone too, not just left without bookings.
  expect(await data(mySchedulesService())).toEqual([]);
}

test('a class is booked', async () => {
  const service = scheduleActivitiesService;
  const path = { credencial: 123456 };
  const { unidades } = await data(service.activitiesPerUnit({ path }));
  const { uo: unidadeId, atividades } = unidades[0]!;
  const atividadeId = atividades[0]!.id;
  const [day] = await data(service.availableDaysToSchedule({ query: { unidadeId, atividadeId } }));
  const times = (await data(service.availableSchedule({ query: { atividadeId, data: day } }))) as DayTimes;
  const body = {
    tipoAgendamento: 'FISICO_ESPORTIVO',
    credencial: 123456,
    horarioId: firstFree(times).id,
    atividadeId,
  };
  await data(service.validateScheduleLimited({ body }));
  await bookAndCancel('FISICO_ESPORTIVO', () => service.finishSchedule({ body }), service.deleteSchedule);
});

// Both services have the same members, so one journey serves them; `tipo` is what the list of
// bookings must show.
test.each([
  ['EXAME_DERMATOLOGICO', scheduleExamsService],
  ['EXAME_CLINICO', scheduleClinicalExamsService],
])('%s: an exam is booked', async (tipo, service) => {
  const [unit] = await data(service.getExamUnits({ query: { credencial: 123456 } }));
  const { uo } = unit!;
  const [day] = await data(service.getExamAvailableDates({ query: { uo } }));
  const times = await data(service.getExamAvailableTimesInDate({ query: { uo, data: day } }));
  // An exam's time carries its id as `horarioId`, where a class's has `id`.
  const body = { credencial: 123456, horarioId: firstFree(times).horarioId };
  await data(service.validateExamScheduling({ body }));
  await bookAndCancel(tipo, () => service.finishExamSchedule({ body }), service.deleteExamSchedule);
});

test('an appointment at a desk is booked', async () => {
  const service = scheduleAttendanceService;
  const dates = await data(service.getAvailableDates({ query: { uo: 52, limite: 60 } }));
  // The answer also lists days that can't be booked, so taking the first one would not do.
  const day = dates.find(({ situacao }) => situacao === 'DISPONIVEL')!.data;
  const { horarios } = await data(service.getAvailableTimesInDate({ query: { uo: 52, data: day } }));
  // A desk is booked by day and time in one text, with a space between, and not by the id of a
  // time.
  const body = { uo: 52, data: `${day} ${firstFree(horarios).horario}` };
  await bookAndCancel('ATENDIMENTO', () => service.createSchedule({ body }), service.deleteSchedule);
});

test('a family waits for its turn and books a meal together', async () => {
  const service = scheduleFoodsService;
  const credenciais = [123456, 123457];
  const [unit] = await data(service.getUnits({ query: { lugares: 2 } }));
  const { uo } = unit!;
  // A function, because the same question is asked twice: refused before the family's turn,
  // answered during it.
  const times = () => service.getAvailableTimes({ query: { uo, credenciais: credenciais.join(',') } });
  const blocked = { kind: 'refused', cod: 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO' };
  expect(await times()).toMatchObject(blocked);

  expect(await data(service.fetchQueue({ body: { unidade: uo, credenciais } }))).toMatchObject({
    status: 'ESPERA',
  });
  // Moves the clock on by 30 seconds instead of waiting. Only `Date` is faked, so real timers
  // still run while requests are awaited.
  vi.useFakeTimers({ now: Date.now() + 30_000, toFake: ['Date'] });
  expect(await data(service.checkQueue({ query: { uo } }))).toMatchObject({ status: 'LIBERADO' });
  const { horarios } = await data(times());
  const body = { credenciais, horarioId: (firstFree(horarios) as TimeSlot).id };
  await data(service.finishScheduleFood({ body }));
  const people = await data(service.dependentsToInvite({ path: { credencial: 123456 } }));
  // The two are the people just booked, 123456 and 123457, who can't book that day again.
  expect(people.filter(({ permiteAgendamento }) => !permiteAgendamento)).toHaveLength(2);
});

test('seats are held, paid and refunded', async () => {
  const path = { session: 3020 };
  const free = async () =>
    (await data(TicketService.fetchAvailableSeats({ path }))).ingressosMarcadosSessao!.length;
  // Later counts are compared with this one, so the test needn't know the size of the hall.
  const before = await free();
  const seat = await data(TicketService.doAddNumberedTickets({ path: { ...path, seat: 'A-1' } }));
  expect(await free()).toBe(before - 1);
  expect(await TicketService.doAddNumberedTickets({ path: { ...path, seat: 'A-1' } })).toMatchObject({
    status: 412,
  });
  // The seat is held but has no category yet, so payment can't start.
  expect(await TicketService.doStartPayment()).toMatchObject({ kind: 'refused' });
  await data(TicketService.doCategorizeMarkedSeats({ path, body: [{ ...seat, codigoCategoria: 2 }] }));
  expect(await data(TicketService.getActiveOrder())).toMatchObject({
    valorTotalPedido: 20,
    qtdIngressosPedido: 1,
  });
  // December of the current year keeps the card valid whenever the test runs.
  const cartao: TypedCard = {
    nome_portador: 'MARIA SILVA',
    numero: '4111111111111111',
    bandeira: 'visa',
    cvv: '123',
    validade: { mes: '12', ano: String(new Date().getFullYear()) },
  };
  const { codigoPedido } = await data(TicketService.doPayment({ body: { cartao } }));
  expect(await TicketService.getActiveOrder()).toMatchObject({ kind: 'refused', status: 404 });

  const { dados } = await data(TicketService.getMyTickets({ query: { pagina: 0 } }));
  // The order held a single seat, so its first item's first ticket is the one to refund.
  const ticket = dados.find((order) => order.codigoPedido === codigoPedido)!.itensPedido[0]!.ingressos[0]!;
  await data(
    TicketService.deleteReturnTicketPayment({
      path: { order: codigoPedido, ...path },
      query: { CODE_INGRESSO: ticket.qrCodeIngresso },
    }),
  );
  // The refund must put the seat back on sale.
  expect(await free()).toBe(before);
});
