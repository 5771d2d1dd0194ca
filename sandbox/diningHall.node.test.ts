/*
 * Plays the dining hall through its HTTP calls, as the app would, and checks both the answers and
 * the codes of refusals. `as` gives a function that asks in one person's name, and `wait` moves
 * the sandbox's clock by seconds, so no test really waits. Most steps follow one path: enter a
 * unit's queue, wait for the turn, read the times, then check or book one. What a call answers
 * depends on the calls before it, so the order within a test matters.
 */
import { beforeEach, expect, test } from 'vitest';
import { openSandbox } from './testClient.ts';

let { as, sandbox, wait } = openSandbox();
beforeEach(() => {
  // A new sandbox for each test, so that places, bookings and the moved clock of one do not reach
  // the next. The parentheses are needed because a statement that begins with a brace would be
  // read as a block.
  ({ as, sandbox, wait } = openSandbox());
});

type Ask = Awaited<ReturnType<typeof as>>;

const maria = 123456;
const joao = 123457;
const pedro = 123458;
const anaClara = 123459;
const done = { cod: 'COD_SUCESSO' };
const meals = 'tabernil/api/agendamento-tabernil';
const { palmeiras, ipes, operaria } = { palmeiras: 55, ipes: 58, operaria: 68 };
const tomorrow = '2026-03-11';
/**
 * Must have the form that the server reads: `mealAt('11:00', palmeiras)` gives
 * `TABERNIL|55|Almoço|2026-03-11T11:00:00`.
 */
const mealAt = (time: string, uo = ipes) => `TABERNIL|${uo}|Almoço|${tomorrow}T${time}:00`;

const enter = (ask: Ask, unidade: number, credenciais = [maria]) =>
  ask(`POST ${meals}/fila/`, { unidade, credenciais });
const look = (ask: Ask, uo: number) => ask(`GET ${meals}/fila?uo=${uo}`);
/**
 * An array in a template is joined with commas, which is how the route splits the credentials
 * again.
 */
const times = (ask: Ask, uo: number, who = [maria]) =>
  ask(`GET ${meals}/unidades-horarios?uo=${uo}&credenciais=${who}`);
const check = (ask: Ask, horarioId: string, credenciais = [maria]) =>
  ask(`POST ${meals}/validar-confirmacao-agendamento/`, { credenciais, horarioId });
const book = (ask: Ask, horarioId: string, credenciais = [maria]) =>
  ask(`POST ${meals}/agendar/`, { credenciais, horarioId });
/**
 * Bookings come nested by month and day. They are flattened here, and other kinds of booking are
 * dropped.
 */
const myMeals = async (ask: Ask) =>
  (await ask('GET tabernil/api/agendamento/meus-agendamentos-mobile/'))
    .flatMap((month: any) => month.agendamentos.flatMap((day: any) => day.atividades))
    .filter(({ tipo }: any) => tipo === 'TABERNIL');

test('the queue moves until it is one’s turn, which lasts as long as the app can offer', async () => {
  const ask = await as(maria);
  expect(await enter(ask, palmeiras)).toMatchObject({ status: 'ESPERA', posicao: 3, data: tomorrow });
  expect(await times(ask, palmeiras)).toBe('COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO');
  // Each person ahead takes eight seconds. After 10 seconds one of three is gone, which leaves
  // position 2; after 30 all are, since the turn came at 24.
  wait(10);
  expect(await look(ask, palmeiras)).toMatchObject({ status: 'ESPERA', posicao: 2 });
  wait(20);
  expect(await look(ask, palmeiras)).toMatchObject({ status: 'LIBERADO', posicao: 0 });
  expect(await times(ask, palmeiras)).toMatchObject({ data: tomorrow });
  // The app offers ten minutes, and twice five more.
  wait(19 * 60);
  // 1170 seconds after entering. The turn began at 24 and lasts 1200, so it runs until 1224 and
  // this still passes; two minutes later it does not.
  expect(await check(ask, mealAt('11:00', palmeiras))).toEqual(done);
  wait(2 * 60);
  expect(await look(ask, palmeiras)).toMatchObject({ status: 'BLOQUEADO', tempoSessao: 0 });
  expect(await book(ask, mealAt('11:00', palmeiras))).toBe('COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO');
});

test('short sessions end after two minutes and one more, for the app and for the server', async () => {
  // Set before the parameters are read and the queue is entered, as both the app's numbers and the
  // server's limit depend on it.
  sandbox.state.shortSessions = true;
  const ask = await as(maria);
  const [{ parametrizacao }] = await ask(
    'GET estatico/lusquena/static/config/geral/agendamento-tabernil-parametrizacao.json',
  );
  expect(Object.fromEntries(parametrizacao.map(({ id, numero }: any) => [id, numero]))).toEqual({
    tempoInicioSessao: 2,
    tempoAvisoAdicionarMaisTempo: 1,
    tempoAdicionar: 1,
    quantidadeVezesSolicitarMaisTempo: 1,
  });
  await enter(ask, ipes);
  // This unit has nobody ahead, so the turn starts at once and lasts 2 + 1 minutes, 180 seconds.
  // 179 is just inside and 181 just outside.
  wait(179);
  expect((await look(ask, ipes)).status).toBe('LIBERADO');
  wait(2);
  expect((await look(ask, ipes)).status).toBe('BLOQUEADO');
});

// Columns: unit name, its number, the status on entering, the status after 30 seconds, and what
// reading the times gives. `array` stands for a real list, with two times in the morning; anything
// else is the code of the refusal.
test.each([
  ['Jardim das Palmeiras', palmeiras, 'ESPERA', 'LIBERADO', 'array'],
  ['Parque dos Ipês', ipes, 'LIBERADO', 'LIBERADO', 'array'],
  ['Santa Rita do Campo', 95, 'ESPERA', 'ESGOTADO', 'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS'],
  ['Várzea Verde', 62, 'BLOQUEADO', 'BLOQUEADO', 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO'],
  ['Santa Ifigência', 65, 'ESPERA', 'BLOQUEADO', 'COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO'],
])('the queue of %s', async (_, uo, first, last, answer) => {
  const ask = await as(maria);
  expect((await enter(ask, uo)).status).toBe(first);
  // Longer than the 24 seconds that three people take, so every queue has reached its end.
  wait(30);
  expect((await look(ask, uo)).status).toBe(last);
  const found = await times(ask, uo);
  expect(answer === 'array' ? found.horarios.manha.length : found).toBe(answer === 'array' ? 2 : answer);
});

test('a place belongs to one queue, and is given back once', async () => {
  const ask = await as(maria);
  await enter(ask, ipes);
  const lost = 'COD_TABERNIL_FILA_CONSULTA_ERRO';
  expect(await look(ask, palmeiras)).toBe(lost);
  // Refused without touching the place that is held elsewhere; the next call can still give it
  // back.
  expect(await ask(`DELETE ${meals}/fila?uo=${palmeiras}`)).toBe(lost);
  expect(await ask(`DELETE ${meals}/fila?uo=${ipes}`)).toEqual(done);
  expect(await look(ask, ipes)).toBe(lost);
  // Without a place the times are refused as if it were not yet one's turn, not as a lost place.
  expect(await times(ask, ipes)).toBe('COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO');
});

test('who may eat where, and with whom', async () => {
  const ask = await as(maria);
  const family = await ask(`GET ${meals}/listar-dependentes/${maria}`);
  // João already has a meal on the day that is being booked, so he alone cannot be taken along.
  expect(family.filter((one: any) => !one.permiteAgendamento)).toMatchObject([{ credencial: joao }]);
  const [mother] = (await (await as(234561))(`GET ${meals}/listar-dependentes/234561`)).filter(
    (one: any) => one.idadeRestrita,
  );
  expect(mother.credencial).toBe(234563);

  expect(await (await as(345678))(`GET ${meals}/verifica-funcionario-sede`)).toBe(false);
  expect(await (await as(600007))(`GET ${meals}/unidades?lugares=1`)).toBe(
    'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS',
  );
  await enter(ask, operaria);
  // The turn is checked before the ages. Without this wait both answers below would be that the
  // queue is blocked.
  wait(30);
  expect(await times(ask, operaria, [maria, joao])).toBe('COD_TABERNIL_IDADE_NAO_PERMITIDA_LOTE');
  expect(await times(ask, operaria, [maria, pedro])).toMatchObject({ data: tomorrow });
});

test('a meal is booked once for all who come, and at 13:30 somebody is always quicker', async () => {
  const ask = await as(maria);
  const party = [maria, pedro, anaClara];
  await enter(ask, ipes, party);
  const { horarios } = await times(ask, ipes, party);
  expect(horarios.tarde.at(-1)).toMatchObject({ horarioInicio: '13:30', disponivel: true });
  // The list shows 13:30 as free, yet confirming it is refused, so the app meets a time that was
  // lost in between.
  expect(await check(ask, mealAt('13:30'), party)).toBe('COD_TABERNIL_HORARIO_INDISPONIVEL');
  // The times were read for three people, so Maria alone cannot use them.
  expect(await check(ask, mealAt('12:30'))).toBe('COD_REQUISICAO_INVALIDA');
  expect(await book(ask, mealAt('12:30'), party)).toEqual(done);
  // Booking gave up the place in the queue, so a second attempt fails on the turn.
  expect(await book(ask, mealAt('12:30'), party)).toBe('COD_TABERNIL_AGENDAMENTO_FILA_BLOQUEADO');
  expect((await myMeals(ask)).map(({ dataInicio }: any) => dataInicio.slice(0, 10))).toContain(tomorrow);
});

test('who comes to a meal can be changed; the one who booked it always comes, and nobody eats twice', async () => {
  const ask = await as(maria);
  const husband = await as(joao);
  const [{ id, grupoId, dataInicio }] = await myMeals(ask);
  const group = () => ask(`GET ${meals}/meus-agendamentos/${maria}?grupoId=${grupoId}`);
  const companions = async () =>
    (await group()).filter(({ agendado }: any) => agendado).map(({ credencial }: any) => credencial);
  const change = (by: Ask, credenciais: number[], credencial = maria) =>
    by(`PUT ${meals}/agendar/`, { credencial, credenciais, grupoId });
  expect(await companions()).toEqual([joao, anaClara]);
  // Maria is added to the three, which makes four people for a group of three bookings.
  expect(await change(ask, [joao, pedro, anaClara])).toBe('COD_TABERNIL_ALTERACAO_NAO_PERMITIDA');
  // João comes to this meal but did not book it.
  expect(await change(husband, [], joao)).toBe('COD_TABERNIL_ALTERACAO_NAO_PERMITIDA');
  expect(await change(ask, [anaClara])).toEqual(done);
  expect(await companions()).toEqual([anaClara]);

  // João has a meal of his own now, on the same day.
  const own = sandbox.state.booking.bookings.find(
    ({ madeBy, tipo }) => madeBy.endsWith(`${joao}`) && tipo === 'TABERNIL',
  )!;
  // He was taken off Maria's meal above, so only this one makes him busy on that day.
  own.at = dataInicio;
  // In the order João, Pedro, Ana Clara: João has his own meal, and Ana Clara is busy with this
  // very one.
  expect((await group()).map(({ permiteAgendamento }: any) => permiteAgendamento)).toEqual([
    false,
    true,
    false,
  ]);
  // The group has two bookings left, so Maria and João would fit; it is João's other meal that
  // refuses him.
  expect(await change(ask, [joao])).toBe('COD_TABERNIL_CREDENCIADO_OU_DEPENDENTE_COM_AGENDAMENTO');

  expect(await ask(`DELETE ${meals}/meus-agendamentos/${id}/?grupoId=${grupoId}`)).toEqual(done);
  expect(await myMeals(ask)).toEqual([]);
  expect(await myMeals(husband)).toHaveLength(1);
});
