/*
 * Books and cancels classes, exams, desk appointments, visits and pool places through the API, and
 * checks the answers, refusals included. Before each test a fresh sandbox gives `as`, which signs
 * somebody in and returns a function that sends their requests, and `wait`, which moves the clock
 * on. The requests within a test share that sandbox's bookings, so their order matters: a refusal
 * often depends on something booked a few lines earlier. The expected days follow from the
 * starting time, Tuesday 10 March 2026 at nine.
 */
import { beforeEach, expect, test } from 'vitest';
import { openSandbox } from './testClient.ts';

/** A Tuesday, nine in the morning. */
let { as, wait } = openSandbox();
// Without this, bookings and the moved clock would carry over from one test to the next. The tests
// read `as` and `wait` when they run, so they get the new pair.
beforeEach(() => {
  ({ as, wait } = openSandbox());
});

type Ask = Awaited<ReturnType<typeof as>>;

const maria = 123456;
const joao = 123457;
const pedro = 123458;
const anaClara = 123459;
/**
 * Accepted bookings and cancellations answer with this object, so they are compared with toEqual.
 * A refusal with an error status arrives as the bare code, so it is compared with toBe.
 */
const done = { cod: 'COD_SUCESSO' };

/**
 * Months hold days and days hold activities; both levels are flattened into one list. A visit for
 * four people gives four entries, so the lengths below count places.
 */
const bookings = async (ask: Ask): Promise<any[]> =>
  (await ask('GET tabernil/api/agendamento/meus-agendamentos-mobile/')).flatMap((month: any) =>
    month.agendamentos.flatMap((day: any) => day.atividades),
  );
const kindsOf = async (ask: Ask) => (await bookings(ask)).map(({ tipo }) => tipo);

/**
 * The activity 5241 is class 41 in unit 52, and the slot id must name the same unit and class, or
 * the request is invalid. `more` comes last so that it can replace the other fields.
 */
const bookClass = (ask: Ask, at: string, more = {}) =>
  ask('POST membro/api/agendamento/agendar/', {
    tipoAgendamento: 'FISICO_ESPORTIVO',
    credencial: maria,
    atividadeId: 5241,
    horarioId: `FISICO_ESPORTIVO|52|Ginástica|${at}:00`,
    ...more,
  });

test('a class is booked at a free time, twice a week at most, and beside nothing else', async () => {
  const ask = await as(maria);
  const refused = 'COD_AGENDAMENTO_NAO_PERMITIDO';
  // These four get the code that classTime hands to checkSlot as `full`. The 16th is a Monday.
  // Refused tries leave no booking behind, or the class at 11:00 on the 11th would meet the daily
  // limit.
  expect(await bookClass(ask, '2026-03-11T10:00')).toBe(refused);
  expect(await bookClass(ask, '2026-03-16T09:00')).toBe(refused);
  expect(await bookClass(ask, '2026-03-10T18:00')).toBe(refused);
  expect(await bookClass(ask, '2026-03-11T03:00')).toBe(refused);

  // A desk appointment blocks a class that starts at the same time, because classTime looks at the
  // member's bookings of every kind. It doesn't use up the day's class, so 11:00 is still
  // accepted.
  const desk = { uo: 52, data: '2026-03-11 09:00' };
  expect(await ask('POST tabernil/api/agendamento-uo/agendar', desk)).toEqual(done);
  expect(await bookClass(ask, '2026-03-11T09:00')).toBe('COD_AGENDAMENTO_COM_CONFLITOS');
  expect(await bookClass(ask, '2026-03-11T11:00')).toEqual(done);
  expect(await bookClass(ask, '2026-03-11T13:00')).toBe('COD_LIMITE_MAXIMO_DIARIO_ATINGIDO');
  // The second class in the week from 9 to 15 March. It is on another day, so the daily limit
  // doesn't apply; the 17th already counts towards the next week.
  expect(await bookClass(ask, '2026-03-12T09:00')).toEqual(done);
  // The week ends on Sunday the 15th, and the units are closed on Mondays.
  expect(await bookClass(ask, '2026-03-15T09:00')).toBe('COD_LIMITE_MAXIMO_SEMANAL_ATINGIDO');
  expect(await bookClass(ask, '2026-03-17T09:00')).toEqual(done);
});

// Each row spoils one thing, by replacing or adding fields in the body below. The route for desks
// reads only `uo` and `data`, so the class fields in that body don't matter to it.
test.each([
  ['a class without its activity', 'membro/api/agendamento/agendar/', { atividadeId: undefined }],
  [
    'a class at the time of an exam',
    'membro/api/agendamento/agendar/',
    { horarioId: 'EXAME_CLINICO|52|Ginástica|2026-03-11T09:00:00' },
  ],
  ['a class for somebody else', 'membro/api/agendamento/agendar/', { credencial: anaClara }],
  ['an appointment without its time', 'tabernil/api/agendamento-uo/agendar', { uo: 52, data: '2026-03-11' }],
])('%s is refused', async (_, path, more) => {
  const ask = await as(maria);
  const body = {
    tipoAgendamento: 'FISICO_ESPORTIVO',
    credencial: maria,
    atividadeId: 5241,
    horarioId: 'FISICO_ESPORTIVO|52|Ginástica|2026-03-11T09:00:00',
  };
  expect(await ask(`POST ${path}`, { ...body, ...more })).toBe('COD_REQUISICAO_INVALIDA');
});

test('a class that has begun stays in the list until the day is over', async () => {
  const ask = await as(joao);
  // João has this class from the start, and it began an hour before the sandbox's clock.
  // Cancelling compares the time, so it is refused; the list compares only the day, so the class
  // stays in it.
  const { id, dataInicio } = (await bookings(ask)).find(({ tipo }) => tipo === 'FISICO_ESPORTIVO');
  expect(dataInicio).toBe('2026-03-10T08:00:00');
  expect(await ask(`DELETE membro/api/agendamento/meus-agendamentos/${id}`)).toBe(
    'COD_EXCLUSAO_NAO_PERMITIDA',
  );
  expect(await kindsOf(ask)).toContain('FISICO_ESPORTIVO');
  // `wait` takes seconds, so this makes it nine o'clock on 11 March, and the list leaves out days
  // before the current one.
  wait(24 * 3600);
  expect(await kindsOf(ask)).not.toContain('FISICO_ESPORTIVO');
});

test('a holder books an exam for a child, sees it and cancels it once; a dependent cannot', async () => {
  const ask = await as(maria);
  const husband = await as(joao);
  const exam = 'membro/api/agendamento-exame';
  const body = { credencial: anaClara, horarioId: 'EXAME_DERMATOLOGICO|53|Exame|2026-03-12T08:00:00' };
  // Whether somebody may book for the child is settled before the time is read, so this refusal
  // leaves the time free for Maria.
  expect(await husband(`POST ${exam}/agendar/`, body)).toBe('COD_SEM_PERMISSAO');
  expect(await ask(`POST ${exam}/agendar/`, body)).toEqual(done);
  const status = () => ask(`GET ${exam}/agendamentos?credenciais=${maria},${pedro},${anaClara}`);
  // The answer keeps the order in which the credentials are asked for. Pedro's exam was there
  // before this test booked anything.
  expect(await status()).toMatchObject([
    { possuiAgendamento: false },
    { possuiAgendamento: true },
    { possuiAgendamento: true, agendamento: { data: '2026-03-12T08:00:00', unidade: 'Vila Aurora' } },
  ]);

  // The child owns this booking, but it is in Maria's list too because she made it.
  const { id } = (await bookings(ask)).find(({ dataInicio }) => dataInicio === '2026-03-12T08:00:00');
  const cancel = (by: Ask, area = exam) => by(`DELETE ${area}/meus-agendamentos/${id}`);
  // The husband neither owns nor made the booking. The clinical path looks only among clinical
  // exams, so it doesn't find this id even for Maria. Once cancelled, the id is gone, and a second
  // try is refused like an unknown one.
  expect(await cancel(husband)).toBe('COD_EXAME_EXCLUSAO_NAO_PERMITIDA');
  expect(await cancel(ask, `${exam}-clinico`)).toBe('COD_EXAME_EXCLUSAO_NAO_PERMITIDA');
  expect(await cancel(ask)).toEqual(done);
  expect(await cancel(ask)).toBe('COD_EXAME_EXCLUSAO_NAO_PERMITIDA');
  expect((await status())[2].possuiAgendamento).toBe(false);
});

test('desks are closed on Mondays, full on some days, and not for everybody', async () => {
  const ask = await as(maria);
  // Maps the day of the month to its state, so '2026-03-16' is found under 16. Seven days are
  // enough to include that Monday.
  const daysAt = async (uo: number) =>
    Object.fromEntries(
      (await ask(`GET tabernil/api/agendamento-uo/datas?uo=${uo}&limite=7`)).map(
        ({ data, situacao }: any) => [data.slice(8), situacao],
      ),
    );
  expect(await daysAt(61)).toMatchObject({ 11: 'DISPONIVEL', 15: 'SEM_VAGAS', 16: 'UNIDADE_FECHADA' });
  expect(Object.values(await daysAt(59))).not.toContain('DISPONIVEL');
  // No day or time is sent: the answer depends only on whether the desks admit this person.
  const check = async (who: number | string) =>
    (await as(who))('POST tabernil/api/agendamento-uo/validar-agendamento');
  expect(await check(345678)).toBe('COD_ATENDIMENTO_IDADE_MAXIMA');
  expect(await check(234561)).toEqual(done);
});

/**
 * An array passes through unchanged: that is the answer for a unit without classes. Any other
 * answer is an object with a list of times for each period of the day, and becomes the lengths of
 * those lists, so [0, 3, 0] means three times, all in the middle period.
 */
const periods = (answer: any) =>
  Array.isArray(answer) ? answer : Object.entries(answer).map(([, times]) => (times as any[]).length);

// Each path ends in & so that the date can be added to it. In 9641 the unit is 96 and the class
// 41.
test.each([
  ['classes in Costa Azul', 'membro/api/agendamento/horarios-disponiveis/?atividadeId=9641&', []],
  ['exams in Rio das Garças', 'membro/api/agendamento-exame/unidades-horarios?uo=94&', [0, 0, 0]],
  ['exams in Ponte Velha', 'membro/api/agendamento-exame-clinico/unidades-horarios?uo=57&', [0, 3, 0]],
  ['exams in Vila Aurora', 'membro/api/agendamento-exame/unidades-horarios?uo=53&', [4, 3, 2]],
])('the times of %s', async (_, path, expected) => {
  const ask = await as(maria);
  expect(periods(await ask(`GET ${path}data=2026-03-11`))).toEqual(expected);
});

const visits = 'membro/api/agendamento-biblio-expo';
const library = { uo: 58, cod: '01' };
/**
 * Four is the most places that one booking of this library may have. The count is a number and the
 * library's code is text; swapping either type is refused below.
 */
const visit = {
  credencial: maria,
  CPF: '12345678909',
  tipoAgendamento: 'BIBLIOTECA',
  uoCodigo: library.uo,
  cod_bilio_expo: library.cod,
  data: '2026-03-12',
  horario: '09:00',
  qtdAgendamentos: 4,
};

test('each kind of visit has units, days and times', async () => {
  const ask = await as(maria);
  const paths = [
    'biblioteca/unidades',
    'exposicao/exposicoes',
    'mirante/mirante',
    ...['artisticas', 'oficinas', 'recreacao', 'valdrema'].map((name) => `atividades/${name}`),
    'piscina/unidades',
  ];
  // The lists come from a path for each kind, but days and times come from two shared routes,
  // which tell the kinds apart by unit and code.
  for (const path of paths) {
    const units = await ask(`GET membro/api/agendamento-${path}`);
    const [unit] = units;
    // Some answers nest their offers in a unit; an entry with neither list is itself the offer.
    // The code has a different name in some kinds, so the first one present is used.
    const [offer] = unit.exposicoes ?? unit.atividades ?? [unit];
    const code = offer.codigo ?? offer.cod_biblioteca ?? offer.cod_piscina;
    const of = `uo=${unit.uo}&cod_biblio_expo=${code}`;
    // The first day can be today, as it is for the pools, so the second is taken: it has its whole
    // morning ahead.
    const [, day] = await ask(`GET ${visits}/datas-disponiveis?${of}`);
    const { manha } = await ask(`GET ${visits}/unidades-horarios?uo=${unit.uo}&data=${day}&${of}`);
    expect(manha[1], path).toMatchObject({ horario: '09:00', disponivel: true });
  }
  // The exhibition with code 13 is marked `noDays`: it has an empty list of days, not a refusal.
  expect(await ask(`GET ${visits}/datas-disponiveis?uo=66&cod_biblio_expo=13`)).toEqual([]);
});

test('a visit is a booking for each place; they are cancelled together, or none of them', async () => {
  const ask = await as(maria);
  const confirm = (more: object) => ask(`POST ${visits}/confirma-agendamento`, { ...visit, ...more });
  // Maria has bookings from the start, a meal among them, so the lengths below are compared with
  // this count and not with zero.
  const before = (await bookings(ask)).length;
  const { cpf } = (await ask(`GET membro/exibicao/consulta-credenciado?credencial=${maria}`)).credenciados[0];
  // A count sent as text, a code sent as a number and an empty CPF each make the request invalid.
  // The pool's requests differ: there the count has to be text.
  for (const wrong of [{ qtdAgendamentos: '4' }, { cod_bilio_expo: 1 }, { CPF: '' }]) {
    expect(await confirm({ CPF: cpf, ...wrong })).toBe('COD_REQUISICAO_INVALIDA');
  }
  expect(await confirm({ CPF: cpf, horario: '10:00' })).toBe('COD_EXPOSICAO_BIBLIOTECA_HORARIO_INDISPONIVEL');
  expect(await confirm({ CPF: cpf })).toEqual(done);
  expect(await confirm({ CPF: cpf, horario: '11:00' })).toBe('COD_LIMITE_MAXIMO_DIARIO_ATINGIDO');

  const made = (await bookings(ask)).filter(({ dataInicio }) => dataInicio === '2026-03-12T09:00:00');
  const codes = made.map(({ qrCode }) => qrCode);
  expect(new Set(codes).size).toBe(4);
  // An array in a template is joined with commas, and an empty one leaves nothing after `ids=`.
  const cancel = (by: Ask, ids: string[]) => by(`DELETE ${visits}/excluir?ids=${ids}`);
  const [meal] = (await bookings(ask)).filter(({ tipo }) => tipo === 'TABERNIL');
  // One id that is not a visit spoils the whole request. So do an empty list, another member, and
  // three ids out of a group of four. The length checked afterwards shows that even the ids that
  // could have been cancelled were left alone.
  expect(await cancel(ask, [...codes, meal.qrCode])).toBe('COD_EXCLUSAO_NAO_PERMITIDA');
  expect(await cancel(ask, [])).toBe('COD_EXCLUSAO_NAO_PERMITIDA');
  expect(await cancel(await as(joao), codes)).toBe('COD_EXCLUSAO_NAO_PERMITIDA');
  expect(await cancel(ask, codes.slice(1))).toBe('COD_REQUISICAO_INVALIDA');
  expect(await bookings(ask)).toHaveLength(before + 4);
  expect(await cancel(ask, codes)).toEqual(done);
  expect(await bookings(ask)).toHaveLength(before);
});

const pool = 'membro/api/agendamento-piscina';

/** What the app sends for the pool of Alto da Colina: every number as text. */
async function poolRequests(ask: Ask, data = '2026-03-12', horario = '14:00') {
  // Names and CPFs are fetched once, and the function returned below builds its requests from
  // them. It has to be Maria who asks, since she is the `usuario` of each request.
  const { credenciados } = await ask(`GET membro/exibicao/consulta-credenciado?credencial=${maria}`);
  const entry = (credencial: number) => {
    const { cpf, nomeDoCredenciado: nome } = credenciados.find((one: any) => one.credencial === credencial);
    return { nome, credencial: String(credencial), cpf };
  };
  // The count follows the list of people, so the two agree unless `more` replaces the count.
  return (path: string, people: number[], more = {}) =>
    ask(`POST ${pool}/${path}`, {
      usuario: entry(maria),
      agendamento: {
        tipoAgendamento: 'PISCINA',
        uoCodigo: 52,
        codPiscina: '71',
        data,
        horario,
        qtdAgendamentos: String(people.length),
        acao: 'INCLUIR',
        ...more,
      },
      agendados: people.map(entry),
    });
}

// The code depends on the order of the checks: the people, their day, the limit for one booking,
// then the free places. At eight a booking may have one place, so two people are refused before
// places are counted.
test.each([
  ['somebody whose credential has expired', [maria, pedro], {}, 'COD_PISCINA_CREDENCIAL_EXPIRADA'],
  ['somebody whose exam has expired', [joao], {}, 'COD_PISCINA_EXAME_DERMATOLOGICO_VENCIDO'],
  ['a child alone', [anaClara], {}, 'COD_PISCINA_AGENDAMENTO_MENOR_NAO_PERMITIDO'],
  ['two at eight', [maria, anaClara], { horario: '08:00' }, 'COD_PISCINA_LIMITE_AGENDAMENTO'],
  ['a full time', [maria], { horario: '10:00' }, 'COD_PISCINA_HORARIO_INDISPONIVEL'],
])('the pool refuses %s, with a success status', async (_, people, more, cod) => {
  const ask = await poolRequests(await as(maria));
  // With status 200 the answer is an object holding the code, not the bare code as in the other
  // services.
  expect(await ask('validar-horario', people, more)).toEqual({ cod });
});

test('a family goes to the pool once a day; who goes can be changed, and all of it cancelled', async () => {
  const ask = await as(maria);
  const send = await poolRequests(ask);
  // Validating books nothing, so the same request can be confirmed right after it.
  expect(await send('validar-horario', [maria, anaClara])).toEqual({});
  expect(await send('confirma_agendamento', [maria, anaClara])).toEqual({});
  expect(await send('validar-horario', [maria, anaClara], { horario: '18:00' })).toEqual({
    cod: 'COD_PISCINA_AGENDADOS_PARA_O_DIA',
    agendadosDoDia: [
      { nome: 'MARIA SILVA', ehTitular: true },
      { nome: 'ANA CLARA SILVA', ehTitular: false },
    ],
  });
  expect((await kindsOf(ask)).filter((tipo) => tipo === 'PISCINA')).toHaveLength(2);

  const own = `credencial=${maria}&cpf=12345678909`;
  // The day goes in as 12/03/2026, but comes back as 2026-03-12.
  const details = () => ask(`GET ${pool}/detalhes?unidade=52&data=12/03/2026&hora=14:00&${own}`);
  const people = async () => (await details()).agendados.map(({ credencial }: any) => credencial);
  expect((await details()).agendamento).toEqual({
    uoCodigo: 52,
    codPiscina: '71',
    data: '2026-03-12',
    horario: '14:00',
    nomeUnidade: 'Alto da Colina',
  });
  expect(await people()).toEqual([maria, anaClara]);
  expect(await send('confirma_agendamento', [maria], { acao: 'EDITAR' })).toEqual({});
  expect(await people()).toEqual([maria]);
  // The edit above left one place, so two people are now too many, although the booking began with
  // two.
  expect((await send('confirma_agendamento', [maria, anaClara], { acao: 'EDITAR' })).cod).toBe(
    'COD_PISCINA_AGENDAMENTO_EDITAR_CREDENCIADOS_QUANTIDADE_NAO_PERMITIDA',
  );
  const [{ idAgendamento }] = (await details()).agendados;
  const cancel = `DELETE ${visits}/excluir?ids=${idAgendamento}`;
  // Pool places are cancelled through the route for visits, which here wants the member's
  // credential and CPF as well. The details still answer afterwards, with nobody in them.
  expect(await ask(cancel)).toBe('COD_REQUISICAO_INVALIDA');
  expect(await ask(`${cancel}&credencial=${maria}&CPF=12345678909`)).toEqual(done);
  expect(await people()).toEqual([]);
});

test('pools are open today while a time is left', async () => {
  const ask = await as(maria);
  const first = async (of: string) => (await ask(`GET ${visits}/datas-disponiveis?${of}`))[0];
  const colina = 'uo=52&cod_biblio_expo=71';
  const lagoa = 'uo=73&cod_biblio_expo=72';
  expect([await first(colina), await first(lagoa)]).toEqual(['2026-03-10', '2026-03-10']);
  // Six hours make it three in the afternoon. Alto da Colina still has times in the evening, so
  // today remains its first day; Lagoa Serena has none left and starts tomorrow.
  wait(6 * 3600);
  expect([await first(colina), await first(lagoa)]).toEqual(['2026-03-10', '2026-03-11']);
  const { manha, noite } = await ask(`GET ${visits}/unidades-horarios?${colina}&data=2026-03-10`);
  expect([manha[1].disponivel, noite[0].disponivel]).toEqual([false, true]);
});
