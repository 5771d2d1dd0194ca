import { beforeEach, expect, test } from 'vitest';
import { openSandbox } from './testClient.ts';

let { as, wait } = openSandbox();
beforeEach(() => {
  ({ as, wait } = openSandbox());
});

type Ask = Awaited<ReturnType<typeof as>>;

const done = { cod: 'COD_SUCESSO' };
const bookings = async (ask: Ask) =>
  (await ask('GET tabernil/api/agendamento/meus-agendamentos-mobile/')).flatMap((month: any) =>
    month.agendamentos.flatMap((day: any) => day.atividades),
  );

test('a time that is full, closed, past or never offered is refused', async () => {
  const maria = await as(123456);
  const book = (at: string, tipo = 'FISICO_ESPORTIVO') =>
    maria('POST membro/api/agendamento/agendar/', {
      tipoAgendamento: 'FISICO_ESPORTIVO',
      credencial: 123456,
      atividadeId: 5241,
      horarioId: `${tipo}|52|Ginástica|${at}:00`,
    });
  const refused = 'COD_AGENDAMENTO_NAO_PERMITIDO';
  expect(await book('2026-03-11T10:00')).toBe(refused);
  expect(await book('2026-03-16T09:00')).toBe(refused);
  expect(await book('2026-03-10T18:00')).toBe(refused);
  expect(await book('2026-03-11T03:00')).toBe(refused);
  expect(await book('2026-03-11T09:00', 'EXAME_CLINICO')).toBe(refused);
  expect(await book('2026-03-11T09:00')).toEqual(done);
  expect(await book('2026-03-11T13:00')).toBe('COD_LIMITE_MAXIMO_DIARIO_ATINGIDO');
});

test('a holder books an exam for a child, sees it and cancels it once; a dependent cannot', async () => {
  const maria = await as(123456);
  const joao = await as(123457);
  const exam = 'membro/api/agendamento-exame';
  const body = { credencial: 123459, horarioId: 'EXAME_DERMATOLOGICO|53|Exame|2026-03-12T08:00:00' };
  expect(await joao(`POST ${exam}/agendar/`, body)).toBe('COD_SEM_PERMISSAO');
  expect(await maria(`POST ${exam}/agendar/`, body)).toEqual(done);
  const status = () => maria(`GET ${exam}/agendamentos?credenciais=123456,123459`);
  expect(await status()).toMatchObject([
    { possuiAgendamento: false },
    { possuiAgendamento: true, agendamento: { data: '2026-03-12T08:00:00', unidade: 'Vila Aurora' } },
  ]);

  const [{ id }] = await bookings(maria);
  const cancel = (ask: Ask) => ask(`DELETE ${exam}/meus-agendamentos/${id}`);
  expect(await cancel(joao)).toBe('COD_EXAME_EXCLUSAO_NAO_PERMITIDA');
  expect(await cancel(maria)).toEqual(done);
  expect(await cancel(maria)).toBe('COD_EXAME_EXCLUSAO_NAO_PERMITIDA');
  expect((await status())[1].possuiAgendamento).toBe(false);
});

const meals = 'tabernil/api/agendamento-tabernil';

const aClass = { tipoAgendamento: 'FISICO_ESPORTIVO', credencial: 123456, atividadeId: 5241 };
const aTime = 'FISICO_ESPORTIVO|52|Ginástica|2026-03-11T09:00:00';

test.each([
  ['a class without its activity', 'membro/api/agendamento/agendar/', { ...aClass, atividadeId: undefined }],
  ['a class for somebody else', 'membro/api/agendamento/agendar/', { ...aClass, credencial: 123459 }],
  ['a meal without the person who asks', `${meals}/fila/`, { unidade: 54, credenciais: [123459] }],
  ['a meal at no unit', `${meals}/fila/`, { credenciais: [123456] }],
  ['an appointment without its time', 'tabernil/api/agendamento-uo/agendar', { uo: 52, data: '2026-03-11' }],
])('%s is refused', async (_, path, body) => {
  const maria = await as(123456);
  expect(await maria(`POST ${path}`, { horarioId: aTime, ...body })).toBe('COD_REQUISICAO_INVALIDA');
});

/** Waits until it is somebody's turn at a dining hall. */
async function enter(ask: Ask, unidade: number) {
  await ask(`POST ${meals}/fila/`, { unidade, credenciais: [123456] });
  wait(30);
  return (await ask(`GET ${meals}/fila?uo=${unidade}`)).status;
}

test('the dining hall’s queue moves, and ends in a turn, in nothing, or too late', async () => {
  const maria = await as(123456);
  const units = await maria(`GET ${meals}/unidades?lugares=2`);
  const { uo } = units[0];
  const check = () => maria(`GET ${meals}/fila?uo=${uo}`);
  const first = await maria(`POST ${meals}/fila/`, { unidade: uo, credenciais: [123456] });
  expect(first).toMatchObject({ status: 'ESPERA', posicao: 3, data: '2026-03-11' });
  wait(10);
  expect(await check()).toMatchObject({ status: 'ESPERA', posicao: 2 });
  wait(20);
  expect(await check()).toMatchObject({ status: 'LIBERADO', posicao: 0 });

  const times = `GET ${meals}/unidades-horarios?uo=${uo}&credenciais=123456`;
  const { data, horarios } = await maria(times);
  const body = { credenciais: [123456], horarioId: horarios.manha[0].id };
  expect(data).toBe('2026-03-11');
  // The app offers ten minutes, and twice five more.
  wait(19 * 60);
  expect(await maria(`POST ${meals}/validar-confirmacao-agendamento/`, body)).toEqual(done);
  wait(2 * 60);
  expect((await check()).status).toBe('BLOQUEADO');
  expect(await maria(`POST ${meals}/agendar/`, body)).toBe('COD_TABERNIL_TEMPO_LIMITE_AGENDAMENTO_ATINGIDO');

  const { uo: popular } = units.at(-1);
  expect(await enter(maria, popular)).toBe('ESGOTADO');
  expect(await maria(times.replace(`uo=${uo}`, `uo=${popular}`))).toBe(
    'COD_TABERNIL_SEM_HORARIOS_DISPONIVEIS',
  );
});

test('who comes to a meal can be changed, the one who booked it always comes', async () => {
  const maria = await as(123456);
  const joao = await as(123457);
  const [{ uo }] = await maria(`GET ${meals}/unidades?lugares=2`);
  await enter(maria, uo);
  const horarioId = `TABERNIL|${uo}|Almoço|2026-03-11T11:00:00`;
  expect(await maria(`POST ${meals}/agendar/`, { credenciais: [123456, 123457], horarioId })).toEqual(done);

  const [{ id, grupoId }] = await bookings(maria);
  const companions = async () =>
    (await maria(`GET ${meals}/meus-agendamentos/123456?grupoId=${grupoId}`))
      .filter(({ agendado }: any) => agendado)
      .map(({ credencial }: any) => credencial);
  const change = (ask: Ask, credenciais: number[]) =>
    ask(`PUT ${meals}/agendar/`, { credencial: 123456, credenciais, grupoId });
  expect(await companions()).toEqual([123457]);
  expect(await change(maria, [123458, 123459])).toBe('COD_TABERNIL_ALTERACAO_NAO_PERMITIDA');
  expect(await change(joao, [])).toBe('COD_TABERNIL_ALTERACAO_NAO_PERMITIDA');
  expect(await change(maria, [123459])).toEqual(done);
  expect(await companions()).toEqual([123459]);
  expect(await bookings(joao)).toEqual([]);
  expect(await change(maria, [])).toEqual(done);
  expect(await bookings(maria)).toHaveLength(1);
  expect(await maria(`DELETE ${meals}/meus-agendamentos/${id}/?grupoId=${grupoId}`)).toEqual(done);
  expect(await bookings(maria)).toEqual([]);
});
