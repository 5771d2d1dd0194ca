/*
 * Runs bookings against a sandbox server, some by setting `useChoice` and calling `makeBooking`,
 * others by tapping through the opened app. Rules passed to `servers.answer` replace replies, and
 * so must be in place before the step that they are meant to disturb. Much of it turns on what is
 * believed when no clear yes arrives: the outcome is then worked out from the list of bookings, or
 * from who goes to the pool. The sandbox's state and its log of requests show what was really sent
 * and booked.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { RealmHelper } from '#/database/RealmHelper';
import { makeBooking, useChoice } from '#/screens/Booking/choice';
import type { Choice } from '#/screens/Booking/flow';
import { timesOf } from '#/screens/Booking/freeTimes';
import { flowOf, kinds } from '#/screens/Booking/kinds';
import { myBookings } from '#/screens/Booking/mine/bookings';
import { tellRefused } from '#/screens/Booking/tellRefused';
import { forgetHere } from '#/services/endSession';
import { anyAnswer } from '#/services/query';
import type { MyScheduleItem } from '#/services/scheduling';
import { refresh } from '#/store/store';
import { formatDateSendApi } from '#/utils/dateUtils';
import { showOnly } from '#/utils/navigation';
import { routesName as names } from '#/utils/routesName';
import type { Rule } from '../../../sandbox/rules.ts';
import {
  comeBack,
  dismiss,
  go,
  logIn,
  openApp,
  openAppAs,
  type Servers,
  see,
  startSandbox,
  tap,
} from '../../../test/app';

const booker = { credencial: 123456, cpf: '12345678909', nomeDoCredenciado: 'MARIA SILVA' };
const ana = { credencial: 123459, cpf: '12345978961', nomeDoCredenciado: 'ANA CLARA SILVA' };
/**
 * `kind` is left out, so the type makes each test that uses this name one. `id` and `horarioId`
 * differ on purpose, which shows in the request bodies which of the two was sent.
 */
const chosen: Omit<Choice, 'kind'> = {
  offer: { uo: 52, unit: 'Alto da Colina', name: 'Ginástica', cod: '01' },
  day: '2026-12-28',
  slot: { id: 'a', horarioId: 'e', horario: '09:00', disponivel: true, limite_agendamentos: 6 },
  places: 4,
  people: [ana],
  booker,
};
/**
 * Starts at the same place, day and time as `chosen`, so that it can stand as the booking being
 * changed.
 */
const swim: MyScheduleItem = {
  id: 990,
  tipo: 'PISCINA',
  uo: 52,
  unidade: 'Alto da Colina',
  nome: 'PISCINA DO ALTO',
  dataInicio: '2026-12-28T09:00:00',
};
/**
 * The pool wants credentials as strings. Its count is '1', the number of people, although
 * `chosen.places` is 4.
 */
const inPool = (acao: string) => ({
  usuario: { nome: 'MARIA SILVA', credencial: '123456', cpf: '12345678909' },
  agendamento: {
    tipoAgendamento: 'PISCINA',
    uoCodigo: 52,
    codPiscina: '01',
    data: '2026-12-28',
    horario: '09:00',
    qtdAgendamentos: '1',
    acao,
  },
  agendados: [{ nome: 'ANA CLARA SILVA', credencial: '123459', cpf: '12345978961' }],
});

// The bodies differ in whose credential they carry: the class sends the booker's 123456, the skin
// exam sends Ana's 123459, and the clinical exam sends none. The class takes its `horarioId` from
// the slot's `id` ('a'), the exams from the slot's `horarioId` ('e'). The last two rows differ by
// `changed`, which turns INCLUIR into EDITAR.
test.each<[kind: string, path: string, body: object, more?: Partial<Choice>]>([
  [
    'FISICO_ESPORTIVO',
    'api/agendamento/agendar',
    { credencial: 123456, tipoAgendamento: 'FISICO_ESPORTIVO', horarioId: 'a', atividadeId: '01' },
  ],
  ['EXAME_DERMATOLOGICO', 'api/agendamento-exame/agendar', { credencial: 123459, horarioId: 'e' }],
  ['EXAME_CLINICO', 'api/agendamento-exame-clinico/agendar', { horarioId: 'e' }],
  ['ATENDIMENTO', 'api/agendamento-uo/agendar', { uo: 52, data: '2026-12-28 09:00' }],
  [
    'MIRANTE',
    'api/agendamento-biblio-expo/confirma-agendamento',
    {
      credencial: 123456,
      CPF: '12345678909',
      tipoAgendamento: 'MIRANTE',
      uoCodigo: 52,
      cod_bilio_expo: '01',
      data: '2026-12-28',
      horario: '09:00',
      qtdAgendamentos: 4,
    },
  ],
  ['PISCINA', 'api/agendamento-piscina/confirma_agendamento', inPool('INCLUIR')],
  ['PISCINA', 'api/agendamento-piscina/confirma_agendamento', inPool('EDITAR'), { changed: swim }],
])('%s is booked at %s', async (kind, path, body, more) => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  // Each POST gets an empty body, so the outcome doesn't depend on what the sandbox has booked or
  // would refuse.
  await servers.answer({ method: 'POST', body: {} });
  useChoice.setState({ ...chosen, kind, ...more }, true);
  expect(await makeBooking()).toMatchObject({ step: 'made' });
  // Comparing with a list of one also proves that the request went out once.
  expect((await servers.requests('POST', path)).map((request) => request.body)).toEqual([body]);
});

test('every kind of booking offers something at its address', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  // Collects the codes of kinds that offer nothing, so that a failure names them. Kinds without a
  // flow yield undefined and are filtered out below.
  const lacking = await Promise.all(
    kinds.map(async ({ code, flow }) => {
      const answer = await flow?.offers.read(booker);
      // A read that is not accepted counts as no groups and so lands among the lacking.
      const groups = answer?.kind === 'accepted' ? answer.data : [];
      return flow && !groups.some(({ offers }) => offers.length) && code;
    }),
  );
  expect(lacking.filter(Boolean)).toEqual([]);
});

/**
 * One day in milliseconds: 24 × 3,600,000 = 86,400,000.
 */
const DAY = 24 * 3_600_000;
const daysAfter = (time: number, days: number) => formatDateSendApi(new Date(time + days * DAY));

/** Units are closed on Mondays. */
const openDays = () =>
  [1, 2, 3, 4, 5]
    .map((days) => daysAfter(Date.now(), days))
    .filter((day) => new Date(`${day}T12:00`).getDay() !== 1);

test('to a visit for which people are chosen, each of them gets a place', async () => {
  // The flow object is shared with the other tests, so the borrowed party has to be deleted when
  // this one ends, also after a failure.
  const flow = flowOf('MIRANTE');
  flow.party = flowOf('PISCINA').party;
  onTestFinished(() => void delete flow.party);
  const servers = await openAppAs({ credencial: 123456 });
  // Cleared so that no earlier booking of hers can get in the way of the new one.
  servers.sandbox.state.booking.bookings = [];
  await tap('Agendamento');
  await tap('Mirante');
  await tap('Continuar');
  for (const name of [/MARIA/, /ANA CLARA/]) await page.getByRole('checkbox', { name }).click();
  await tap('Continuar');
  await page
    .getByRole('button', { name: /Mirante/ })
    .first()
    .click();
  await page
    .getByRole('button', { name: /^\d\d:\d\d/ })
    .first()
    .click();
  await tap('Sim');
  const path = 'api/agendamento-biblio-expo/confirma-agendamento';
  // Two people were ticked and no number of places was chosen, so the 2 can only come from the
  // party. Polling is needed because the tap doesn't wait for the request.
  await expect.poll(() => servers.requests('POST', path)).toMatchObject([{ body: { qtdAgendamentos: 2 } }]);
});

test('a visit is booked where, when and for as many as was chosen', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  const { booking } = servers.sandbox.state;
  const before = booking.bookings.length;
  // Five days in a row hold at most one Monday, so at least four are left. If the first two were
  // 2026-12-31 and 2027-01-01, leaving out the first would give two days in January.
  const open = openDays();
  // Both stand on one page of the calendar.
  const [first, day] = open[0]!.slice(0, 7) === open[1]!.slice(0, 7) ? open : open.slice(1);
  await servers.answer({ path: 'datas-disponiveis', body: [first, day] });
  await tap('Agendamento');
  await tap('Exposições');
  await dismiss();
  await tap('Exposições');
  await tap('Continuar');
  await tap(/Retratos da feira/i);
  await tap(/^Dia: /);
  // `Number` strips the leading zero: a day ending in "-02" is looked for as ", 2 de ".
  await tap(new RegExp(`, ${Number(day!.slice(8))} de `));
  await tap('Confirmar');
  await tap('14:00');
  // Three taps lead from 1 place to 4, where the button must be disabled.
  for (let places = 1; places < 4; places++) await tap(/^Mais: /);
  await expect.element(page.getByRole('button', { name: /^Mais: / })).toBeDisabled();
  await tap('Sim');
  await expect.element(see('4 lugares')).toBeVisible();
  const made = { nome: 'RETRATOS DA FEIRA', at: `${day}T14:00:00` };
  // The sandbox keeps one booking per place, so four equal entries stand behind the single "4
  // lugares" on the screen. The slice leaves out what was there before.
  expect(booking.bookings.slice(before)).toMatchObject(Array(4).fill(made));
});

test('a class that can not be booked says why', async () => {
  await openAppAs({ credencial: 123456 });
  await tap('Agendamento');
  await tap('Atividades físico-esportivas');
  await tap('Continuar');
  // Each refusal has to be closed with OK before the next class can be tapped.
  for (const [name, why] of [
    ['Dança', /Não há horários disponíveis para este curso/],
    ['Ioga', /formulário PAR-Q está vencido/],
    ['Hidroginástica', /o exame dermatológico estão vencidos/],
  ] as const) {
    await tap(name);
    await expect.element(see(why)).toBeVisible();
    await tap('OK');
  }
});

/**
 * Without the list of bookings, the app can't look up whether a booking was made after all.
 */
const unreadable: Rule = { path: 'meus-agendamentos-mobile', drop: true };
const visit = 'confirma-agendamento';

/** What is sent there is dealt with, but nobody can say so. */
async function loseTrack(servers: Servers, path: string) {
  // `lost` differs from `drop`: the request is carried out and its answer goes missing, whereas a
  // dropped one never arrives. It holds for one request, while the unreadable list lasts until the
  // servers are repaired.
  await servers.answer({ path, lost: true, times: 1 });
  await servers.answer(unreadable);
}

/**
 * Reads the server's own state, not the app's list, and so counts what was truly booked.
 */
const lookouts = ({ sandbox }: Servers) =>
  sandbox.state.booking.bookings.filter(({ tipo }) => tipo === 'MIRANTE');

/** Chooses the time for which Maria has booked the lookout: for herself, for João, or not at all. */
async function chooseLookout(who: 'maria' | 'joão' | 'nobody' = 'nobody') {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  // Place, day and time of the choice are copied from this booking. It therefore falls under the
  // same unit and start that `numbersIn` compares, whoever owns it.
  const held = lookouts(servers)[0]!;
  const { uo, at } = held;
  const { booking } = servers.sandbox.state;
  // Handing it to João keeps the time taken on the server without the booking being Maria's.
  if (who === 'joão') held.owner = 'credencial:123457';
  if (who === 'nobody') booking.bookings = booking.bookings.filter((one) => one !== held);
  // For "2026-12-28T09:00:00", characters 11 to 16 give "09:00" and the first ten give the day.
  const slot = { horario: at.slice(11, 16), disponivel: true };
  const offer = { uo, unit: 'Morro do Sol', cod: '21' };
  useChoice.setState({ ...chosen, kind: 'MIRANTE', offer, day: at.slice(0, 10), slot, places: 1 }, true);
  return servers;
}

// With the list read beforehand, a refusal that finds just the old booking is 'refused'. With
// `isUnread`, `before` is 'unknown', so the booking that is found can't be told from a new one,
// and the step is 'held'. In João's rows the yes is missing both times, and what tells them apart
// is whether a new number turned up.
test.each<[what: string, who: 'maria' | 'joão' | 'nobody', rules: Rule[], step: string, isUnread?: boolean]>([
  ['refused, because she has one', 'maria', [], 'refused'],
  ['never arrived, and João has one', 'joão', [{ path: visit, drop: true }], 'refused'],
  ['the answer got lost, and João has one', 'joão', [{ path: visit, lost: true }], 'made'],
  ['a yes, whatever there was', 'nobody', [unreadable], 'made'],
  ['refused, but nobody knows what there was', 'maria', [], 'held', true],
  ['refused, but nobody knows what there is', 'maria', [unreadable], 'refused'],
])('what became of a booking: %s', async (_, who, rules, step, isUnread) => {
  const servers = await chooseLookout(who);
  // Fills the held answer that `bookOnce` compares with. It must come before the rules, since one
  // of them makes the list unreadable.
  if (!isUnread) await anyAnswer(myBookings);
  for (const rule of rules) await servers.answer(rule);
  expect(await makeBooking()).toMatchObject({ step });
});

test('a booking is made also when the phone repeats its request, and the second one is refused', async () => {
  const { sandbox } = await chooseLookout();
  await anyAnswer(myBookings);
  // Taken out before it is replaced; calling `sandbox.handle` inside the new function would call
  // itself without end.
  const { handle } = sandbox;
  sandbox.handle = async (request) => {
    // The body of a request can be read once, so the first pass gets a clone. Its answer is thrown
    // away, and the app sees the answer to the second pass, a refusal. The new number in the list
    // still makes the outcome 'made'.
    if (request.url.endsWith(visit)) await handle(request.clone());
    return handle(request);
  };
  expect(await makeBooking()).toMatchObject({ step: 'made' });
});

// The booking itself is sent after this check. When the check fails, the outcome is therefore a
// plain 'refused' and not 'unknown', even though the list can't be read.
test.each<[why: string, rule: Rule]>([
  ['without a signal', { drop: true }],
  ['refused', { status: 409, body: { cod: 'COD_LIMITE_MAXIMO_SEMANAL_ATINGIDO' } }],
])('a class whose last check failed was never sent for: %s', async (_, rule) => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  await servers.answer({ ...rule, path: 'validar-confirmacao-agendamento', times: 1 });
  await servers.answer(unreadable);
  await servers.answer({ method: 'POST', body: {} });
  useChoice.setState({ ...chosen, kind: 'FISICO_ESPORTIVO' }, true);
  // The failing rule holds for one request, so the second try goes through. Had the first been
  // remembered as uncertain, it would have been held up.
  for (const step of ['refused', 'made']) expect(await makeBooking()).toMatchObject({ step });
});

// Once the list can be read, the next try finds the first booking and reports 'held', and the one
// after that books. After ten minutes the uncertainty no longer holds anything up, and the first
// try books.
test.each<[until: string, pass: (servers: Servers) => unknown, steps: string[]]>([
  ['the bookings can be read', (servers) => servers.repair(), ['held', 'made']],
  [
    'ten minutes have passed',
    () => vi.useFakeTimers({ now: Date.now() + 10 * 60_000, toFake: ['Date'] }),
    ['made'],
  ],
])('who may have booked books nothing else until %s', async (_, pass, steps) => {
  // Registered before anything can fail, so that a faked clock doesn't leak into later tests.
  // Faking just `Date` leaves the timers running, which polling needs.
  onTestFinished(() => void vi.useRealTimers());
  const servers = await chooseLookout();
  await loseTrack(servers, visit);
  const first = await makeBooking();
  expect(first.step).toBe('unknown');
  const { day } = useChoice.getState()!;
  // Merges, so place and time stay and the day moves a week on. Counting from midday keeps a
  // change to or from summer time from shifting the date.
  useChoice.setState({ day: daysAfter(Date.parse(`${day}T12:00`), 7) });
  // The wish is another one now, yet the same outcome comes back, still with the time of the
  // first.
  expect(await makeBooking()).toEqual(first);
  await pass(servers);
  for (const step of steps) {
    // Checked before each step: after 'held' there must still be one booking, which shows that
    // finding it sent nothing more.
    expect(lookouts(servers)).toHaveLength(1);
    expect(await makeBooking()).toMatchObject({ step });
  }
  expect(lookouts(servers)).toHaveLength(2);
});

test('what one person sent for when the session was lost holds up nobody who comes after', async () => {
  const servers = await chooseLookout();
  const held = servers.holdAnswer(visit);
  // Copied while the first session lives, so that the second person can try for exactly the same
  // place and time.
  const booking = useChoice.getState()!;
  // Not awaited here, because it can't finish while its answer is held back.
  const first = makeBooking();
  // The request has to be on its way before the session goes; otherwise nothing would be left
  // uncertain.
  await expect.poll(() => servers.requests('POST', 'api/agendamento-biblio-expo')).toHaveLength(1);
  // As when another page of the browser logs out.
  await RealmHelper.deleteAll();
  forgetHere();
  // The answer gets lost after the session has ended, so the uncertain outcome arrives when its
  // owner is already gone.
  held.getLost();
  await first;
  await logIn({ credencial: 123457 });
  await servers.answer(unreadable);
  // With the list unreadable too, an uncertainty left over from the first person would show here
  // as something other than 'made'.
  useChoice.setState({ ...booking, booker: { credencial: 123457, cpf: '12345778954' } }, true);
  expect(await makeBooking()).toMatchObject({ step: 'made' });
});

test('whether other people go to the pool is seen from who goes by now', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  const offer = { ...chosen.offer, cod: '71' };
  const day = daysAfter(Date.now(), 1);
  // Books tomorrow for two people first, so that the change below has a real booking to work on.
  useChoice.setState({ ...chosen, kind: 'PISCINA', offer, day, people: [booker, ana] }, true);
  expect(await makeBooking()).toMatchObject({ step: 'made' });
  // Merges: `changed` turns the same choice into an edit that leaves Ana out.
  useChoice.setState({ changed: { ...swim, dataInicio: `${day}T09:00:00` }, people: [booker] });
  await servers.answer({ path: 'confirma_agendamento', lost: true });
  // Fails once. The first try can't see who goes and ends 'unknown'; the second reads that Maria
  // goes alone and ends 'made', though the answer to the change itself is lost.
  await servers.answer({ path: 'detalhes', status: 500, body: {}, times: 1 });
  for (const step of ['unknown', 'made']) expect(await makeBooking()).toMatchObject({ step });
  // From one person back to two is more than are booked. The outcome is 'refused' although the
  // answer to the change is still being lost, so it has to come from who is seen to go.
  useChoice.setState({ people: [booker, ana] });
  expect(await makeBooking()).toMatchObject({ step: 'refused' });
});

/**
 * Walks as far as the last question and leaves "Sim" to the test, which can first arrange what the
 * server will do. On the way it also proves that the terms can't be skipped.
 */
async function toQuestion() {
  await tap('Agendamento');
  await tap('Atividades físico-esportivas');
  await tap('Continuar');
  await tap('Ginástica');
  await tap('09:00');
  await tap('Continuar');
  await expect.element(see('É necessário concordar com os termos para prosseguir')).toBeVisible();
  await page.getByRole('checkbox').click();
  await tap('Continuar');
  await expect.element(see('Tem certeza que deseja agendar esta aula?')).toBeVisible();
}

test('a booking that is open when the session ends still shows, and is forgotten once it is left', async () => {
  await openAppAs({ credencial: 123456 });
  await toQuestion();
  // Ends the session without leaving the screen, so the question must still have its choice to
  // show.
  forgetHere();
  await expect.element(see('Tem certeza que deseja agendar esta aula?')).toBeVisible();
  // Leaving unmounts the booking screens, and the choice becomes null with them; polling waits for
  // that.
  showOnly(names.welcome);
  await expect.poll(() => useChoice.getState()).toBeNull();
});

test('a class whose answer got lost is there once, and nobody hears of a failure', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await toQuestion();
  // Held back rather than lost at once, to leave time to look at the buttons while the request is
  // under way.
  const answer = servers.holdAnswer('agendamento/agendar/');
  await tap('Sim');
  // While it is being sent, "Não" waits too.
  await expect.element(page.getByRole('button', { name: 'Não', exact: true })).toBeDisabled();
  answer.getLost();
  await expect.element(see('Atividade esportiva')).toBeVisible();
  // The booking was found by looking, not by sending again.
  expect(await servers.requests('POST', 'api/agendamento/agendar')).toHaveLength(1);
});

test('what was just booked is in the list though that can not be read, beside what can be shown at the door', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await toQuestion();
  // Set after the question is reached, so it meets the reading of the list that follows the
  // booking.
  await servers.answer(unreadable);
  await tap('Sim');
  await expect.element(see('Não foi possível atualizar agora.')).toBeVisible();
  // This row is the one `bookOnce` adds itself, still without a number.
  await expect.element(see('Atividade esportiva')).toBeVisible();
  await tap('ACESSAR AGENDAMENTO');
  await expect.element(page.getByRole('img', { name: /QR/ })).toBeVisible();
  await tap('Voltar');

  await servers.repair();
  await tap('Tentar novamente');
  // After a successful read the row carries its order number, which the added one lacked.
  await expect
    .element(page.getByRole('button', { name: /Nº pedido \d+ ?Atividade esportiva/ }))
    .toBeVisible();
  // Exactly one row: the one read from the server has taken the place of the added one instead of
  // standing beside it.
  await expect.element(page.getByText('Atividade esportiva')).toHaveLength(1);
});

test('who can not know whether a class was booked does not send it twice', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await toQuestion();
  // The path is a pattern; `$` ties it to addresses that end in "agendar/", so other requests of
  // the flow are answered as usual.
  await loseTrack(servers, 'agendar/$');
  await tap('Sim');
  await expect.element(see('Ainda não sabemos se o agendamento foi feito')).toBeVisible();
  await expect.element(see(/às 09:00\./)).toBeVisible();
  await tap('Ok, entendi');
  // The second "Sim" brings up the same message and sends nothing, which the count at the end
  // confirms.
  await tap('Sim');
  await tap('Ok, entendi');
  await servers.repair();
  // The same time is refused now, because it is hers.
  await tap('Voltar');
  await tap('Voltar');
  await tap('09:00');
  await expect.element(see('Você já tem um agendamento')).toBeVisible();
  await tap('Meus pedidos');
  await expect.element(see('Atividade esportiva')).toBeVisible();
  expect(await servers.requests('POST', 'api/agendamento/agendar')).toHaveLength(1);
});

test('a list of days or times that did not come is not an empty one', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Agendamento');
  await tap('Central de Atendimento');
  await tap('Continuar');
  await tap('GRANDE OSTREVIA');
  // Drops the days alone, after the units have come, so the message has to be about the connection
  // and not about an empty calendar.
  await servers.answer({ path: 'agendamento-uo/datas', drop: true });
  await tap('Alto da Colina');
  await expect.element(see(/Não conseguimos falar com o Tolv/)).toBeVisible();
  await servers.repair();
  const [full, free] = openDays();
  const days = [
    { data: full, situacao: 'SEM_VAGAS' },
    { data: free, situacao: 'DISPONIVEL' },
  ];
  await servers.answer({ path: 'agendamento-uo/datas', body: days });
  // Now the days come and the times fail. The chosen day must stay visible beside the button to
  // try again.
  await servers.answer({ path: 'agendamento-uo/horarios', status: 500, body: {} });
  await tap('Tentar novamente');
  await expect.element(page.getByRole('button', { name: /^Dia: / })).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();
  const [times] = await servers.requests('GET', 'api/agendamento-uo/horarios');
  // The first day in the list has no places left, so the times must have been asked for the second
  // one.
  expect(times!.query.data).toBe(free);
  await servers.repair();
  await tap('Tentar novamente');
  await expect.element(page.getByRole('button', { name: '09:00' })).toBeVisible();
});

test.each(['FISICO_ESPORTIVO', 'EXAME_DERMATOLOGICO', 'EXAME_CLINICO', 'MIRANTE', 'PISCINA', 'ATENDIMENTO'])(
  'why the times of %s are refused is heard also with a status of success',
  async (kind) => {
    const servers = startSandbox();
    await logIn({ credencial: 123456 });
    // Status 201 would pass for success by itself; it is the `cod` in the body that makes the
    // answer a refusal.
    await servers.answer({ path: 'horarios', status: 201, body: { cod: 'COD_X' } });
    const { offer, day } = chosen;
    expect(await timesOf({ body: { kind, offer, day } })).toMatchObject({ kind: 'refused', cod: 'COD_X' });
  },
);

test.each([
  ['PISCINA', 'Ok, entendi'],
  ['MIRANTE', 'Continuar'],
])('a refusal of %s shows no code, and "%s"', async (kind, button) => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  const from = `member POST api/agendamento-${kind.toLowerCase()}/agendar`;
  // `ehTitular: false` has to come out as "dependente" behind the name.
  const data = { agendadosDoDia: [{ nome: 'ANA CLARA', ehTitular: false }] };
  // Called directly with a made-up code, so the dialog has to find words without one made for it,
  // and must not show the code itself.
  tellRefused(kind, { kind: 'refused', status: 200, cod: 'COD_X', from, data });
  const dialog = page.getByRole('dialog');
  await expect.element(dialog.getByRole('button', { name: button, exact: true })).toBeVisible();
  await expect.element(dialog).not.toHaveTextContent('COD_X');
  await expect.element(dialog).toHaveTextContent('ANA CLARA - dependente');
});

test('whoever gives up a visit reads how many places that takes, and that it was refused', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Meus pedidos');
  await tap(/Biblioteca.*11:00.*2 lugares/);
  await expect.element(see('2 lugares')).toBeVisible();
  await tap('Excluir');
  await expect.element(see(/excluir os 2 lugares deste agendamento/)).toBeVisible();
  // Here too a success status carries a code, and the person must read the refusal rather than see
  // the booking vanish.
  await servers.answer({ method: 'DELETE', status: 201, body: { cod: 'COD_EXCLUSAO_NAO_PERMITIDA' } });
  await tap('Sim');
  await expect.element(see('Este agendamento não pode mais ser excluído.')).toBeVisible();
});

test('while a time is being checked, no other day can be chosen', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Agendamento');
  await tap('Atividades físico-esportivas');
  await tap('Continuar');
  await tap('Ginástica');
  await expect.element(page.getByRole('button', { name: '09:00' })).toBeVisible();
  // Keeps the check of 09:00 open while the day button is tapped.
  const check = servers.holdAnswer('validar-confirmacao-agendamento/');
  await tap('09:00');
  await tap(/^Dia: /);
  // No dialog means that the calendar stayed shut. Once the check arrives, the flow goes on to the
  // terms as if nothing had been tapped.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  check.arrive();
  await expect.element(page.getByRole('checkbox')).toBeVisible();
});

test('times stand still while they are read again, and belong to the day that was chosen', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Agendamento');
  await tap('Atividades físico-esportivas');
  await tap('Continuar');
  await tap('Ginástica');
  const time = page.getByRole('button', { name: '08:00' });
  await expect.element(time).toBeVisible();
  // The position is measured now and compared after a failed refresh, to prove that the notice
  // doesn't push the times down.
  const { top } = time.element().getBoundingClientRect();
  const day = page.getByRole('button', { name: /^Dia: / });
  const chosen = day.element().getAttribute('aria-label')!;
  const asked = () => servers.requests('GET', 'api/agendamento/horarios-disponiveis');

  // The refresh started by coming back stays unanswered, so the old times have to remain in use
  // meanwhile.
  servers.holdAnswer('horarios-disponiveis/');
  comeBack();
  await expect.poll(asked).toHaveLength(2);
  // Strings are compared by character: "08:00" < "09" holds, while "09:00" is longer than its
  // equal beginning "09" and so is not smaller. That makes 08:00 available and 09:00 taken.
  const slots = ['08:00', '09:00'].map((horario) => ({ horario, id: horario, disponivel: horario < '09' }));
  await servers.answer({ path: 'validar-agendamento', status: 201, body: {}, times: 1 });
  await servers.answer({ path: 'horarios-disponiveis', body: { manha: slots }, times: 1 });
  await tap('09:00');
  await tap('Continuar');
  await expect.element(page.getByRole('button', { name: '09:00, indisponível' })).toBeVisible();

  // Two uses cover one failure of the days and one of the times.
  await servers.answer({ path: '(datas|horarios)-disponiveis', drop: true, times: 2 });
  comeBack();
  const outdated = page.getByText('Não foi possível atualizar agora.');
  await expect.element(outdated).toBeVisible();
  // The requests are the first load, the held refresh, the one after 09:00 was tapped and this
  // last return.
  await expect.poll(asked).toHaveLength(4);
  // Days and times have both failed, yet a single notice stands for them.
  expect(outdated.elements()).toHaveLength(1);
  expect(time.element().getBoundingClientRect().top).toBe(top);

  // The server now offers just a day thirty days ahead, and the chosen day is no longer among
  // them. The screen must still keep it and say that it has no times, rather than jump to another.
  await servers.answer({ path: 'datas-disponiveis', body: [daysAfter(Date.now(), 30)] });
  await servers.answer({ path: 'horarios-disponiveis', body: [] });
  await tap('Tentar novamente');
  await expect.element(see(/Não há horários disponíveis/)).toBeVisible();
  await expect.element(day).toHaveAccessibleName(chosen);
  const full = page.getByRole('heading', { name: chosen.replace('Dia: ', '') });
  await expect.element(full).toBeVisible();

  // The chosen day has come.
  onTestFinished(() => void vi.useRealTimers());
  // Moves the clock to the first open day. In contrast to the step above, the screen now has to
  // move on to the next free day and say so.
  vi.useFakeTimers({ now: new Date(`${openDays()[0]}T09:00`), toFake: ['Date'] });
  comeBack();
  await expect.element(see(/já não tem horários. Este é o próximo dia livre./)).toBeVisible();
  await expect.element(day).not.toHaveAccessibleName(chosen);
});

test('where there is no exam, the units and the parts of a day say so', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  // Empty for one request, so the second visit to the exam below finds the sandbox's own units.
  await servers.answer({ path: 'exame-clinico/unidades$', body: [], times: 1 });
  await tap('Agendamento');
  await tap('Exame Clínico');
  await tap('Continuar');
  await expect.element(see('Não há mais unidades disponíveis.')).toBeVisible();
  go(names.scheduling);
  const tarde = [{ horarioId: 'e', horarioInicio: '14:00', disponivel: true }];
  // The times are in the afternoon alone. The morning comes as an empty list and the evening not
  // at all, and both must read "Sem horários disponíveis", which gives the 2 below.
  await servers.answer({ path: 'exame-clinico/unidades-horarios', body: { manha: [], tarde } });
  await tap('Exame Clínico');
  await tap('Continuar');
  await tap('Vila Aurora');
  await tap('OK, Entendi');
  await expect.element(page.getByRole('button', { name: '14:00' })).toBeVisible();
  await expect.element(page.getByText('Sem horários disponíveis')).toHaveLength(2);
});

test('somebody of the family gets an exam, and it stands among the exams', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // The credential in the params is Ana's while Maria is logged in.
  go(names.scheduleExamAvailableUnits, { actionChoosenId: 'EXAME_DERMATOLOGICO', credencial: 123459 });
  await tap('Vila Aurora');
  await tap('11:00');
  await page.getByRole('checkbox').click();
  await tap('Continuar');
  await expect.element(see('ANA CLARA SILVA')).toBeVisible();
  await tap('Sim');
  await expect.element(page.getByText('Agendado para')).toHaveLength(2);
  // What counts is the body that was sent: it must carry Ana's number, not that of the logged-in
  // booker.
  expect((await servers.requests('POST', 'api/agendamento-exame/agendar'))[0]!.body.credencial).toBe(123459);
});

test('the desks stand under the regions that their file names, and say what to know in either form', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  const unidades = [
    { cod_uo: 52, uo: 'Alto da Colina', tipo: 'CAPITAL' },
    { cod_uo: 53, uo: 'Vila Aurora', tipo: 'PRAIAS' },
  ];
  // The unit is the text '53' here and the number 53 in the list of units, and the two must still
  // be matched.
  const note = { uo: '53', title: 'Leve documentos', messageDescription: 'RG e comprovante de endereço.' };
  await servers.answer({ path: 'agendamento-central-unidades', body: { unidades } });
  await servers.answer({ path: 'centralatendimento-instrucoes', body: [note] });
  // Both files are read again under the new rules before the app opens, so that its screens start
  // with these contents.
  await Promise.all([refresh('unitsUo'), refresh('attendanceCentral')]);
  await openApp();
  await tap('Agendamento');
  await tap('Central de Atendimento');
  await tap('Continuar');
  await expect.element(see('CAPITAL')).toBeVisible();
  await tap('PRAIAS');
  await tap('Vila Aurora');
  await expect.element(see(note.title)).toBeVisible();
  await expect.element(see(note.messageDescription)).toBeVisible();
});

test('who goes to the pool is chosen in the whole family, named until the end, and can be left out', async () => {
  const servers = startSandbox();
  servers.sandbox.state.member.hidden.push('123456-123459');
  await logIn({ credencial: 123456 });
  await openApp();
  await tap('Agendamento');
  await tap('Piscina');
  await tap('Continuar');
  await page.getByRole('checkbox', { name: /ANA CLARA/ }).click();
  await tap('Continuar');
  // Ana alone is stopped by the rule about minors. Her tick stays, so adding Maria is enough to go
  // on.
  await expect.element(see('Crianças de até 12 anos precisam estar com um adulto.')).toBeVisible();
  await tap('Ok, entendi');
  await page.getByRole('checkbox', { name: /MARIA/ }).click();
  await tap('Continuar');
  await tap('Piscina do Alto');
  await tap('A partir das 19:00');
  await expect.element(see('Tem certeza que deseja agendar?')).toBeVisible();
  await expect.element(page.getByText('ANA CLARA SILVA').last()).toBeVisible();
  const cod = 'COD_PISCINA_HORARIO_INDISPONIVEL';
  // Refuses once. After the dialog is closed the question is still there, and the second "Sim"
  // books.
  await servers.answer({ path: 'confirma_agendamento', body: { cod }, times: 1 });
  await tap('Sim');
  await dismiss();
  await tap('Sim');
  await tap(/Piscina.*ANA CLARA SILVA/);

  await tap('Editar pessoas');
  // Takes Ana out, leaving 1 of 2 people. That is fewer than booked, so the warning with two
  // buttons appears and not the refusal.
  await page.getByRole('checkbox', { name: /ANA CLARA/ }).click();
  await tap('Continuar');
  const dialog = page.getByRole('dialog');
  // "Voltar" must leave the ticks alone: the next "Continuar" asks the same question again.
  await dialog.getByRole('button', { name: 'Voltar' }).click();
  await tap('Continuar');
  await dialog.getByRole('button', { name: 'Continuar' }).click();
  // The details can't be read from here on, so the list has to show that Ana is gone without them.
  await servers.answer({ path: 'agendamento-piscina/detalhes', drop: true });
  await tap('Sim');
  await expect.element(page.getByRole('button', { name: /Piscina/ })).toBeVisible();
  await expect.element(page.getByRole('button', { name: /Piscina.*ANA CLARA/ })).not.toBeInTheDocument();
});
