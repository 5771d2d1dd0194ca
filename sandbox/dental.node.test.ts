/*
 * Runs the dental routes through a test client, signed in as several people. One test follows an
 * inscription from a refused form to a cancellation, the other follows a booking and its move.
 * Both count on the people in the seeds and on the sandbox's own clock, from which the expected
 * times come.
 */
import { beforeEach, expect, test } from 'vitest';
import { openSandbox } from './testClient.ts';

let { sandbox, as } = openSandbox();
// Each test gets a new sandbox, so that inscriptions and bookings of one do not reach the next.
// The parentheses are needed, as a statement that opens with a brace would be read as a block.
beforeEach(() => {
  ({ sandbox, as } = openSandbox());
});

const base = 'membro/api/inscricoes-odonto';
const person = (credencial: number) => ({
  credencial,
  email: 'a@b.com',
  telefones: [{ tipo: 'CELULAR', numero: '11981234567' }],
  aceitaSms: false,
  periodos: ['M'],
  unidades: [53],
});

test('a family enrols once; who is cancelled stays to be seen', async () => {
  const maria = await as(123456);
  expect(await maria(`GET ${base}/validar-acesso`)).toMatchObject({
    cod: 'COD_INSCRICAO_ODONTO_PERIODO_OK',
    possuiInscricaoAtiva: false,
    permiteAgendamento: false,
  });
  const questionarioRespostas = [
    { QUEST_CODIGO: '208', RESP_CODIGO: '2' },
    { QUEST_CODIGO: '209', RESP_CODIGO: '9', RESP_TEXTO: '3' },
  ];
  const inscritos = [person(123456), person(123459)];
  const body = { codigoPrograma: 12, inscritos, questionarioRespostas };
  // Has to precede the successful call: once the family is enrolled, the same request stops at
  // COD_INSCRICAO_ODONTO_JA_EXISTE before its people are read.
  expect(await maria(`POST ${base}`, { ...body, inscritos: [person(123458)] })).toBe(
    'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO',
  );
  const { numeroInscricao } = await maria(`POST ${base}`, body);
  expect(await maria(`POST ${base}`, body)).toBe('COD_INSCRICAO_ODONTO_JA_EXISTE');
  const [, clara] = (await maria(`GET ${base}`)).inscritos;
  await maria(`DELETE ${base}/${numeroInscricao}/inscritos/${clara.codigoInscrito}`);
  expect((await maria(`GET ${base}`)).inscritos).toMatchObject([
    { situacao: 'Inscrito', unidades: [{ uo: 'Vila Aurora' }] },
    { situacao: 'Cancelado', periodos: [], tsCancelamento: '2026-03-10T09:00:00' },
  ]);
  // The refusal comes before the numbers are looked up, so the 1 at the end need not exist.
  const joao = await as(123457);
  expect(await joao(`DELETE ${base}/${numeroInscricao}/inscritos/1`)).toBe(
    'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO',
  );
});

test('who is called books; a dependent only for herself, and nobody the last time', async () => {
  const book = (credencial: number, time = '08:00') => [
    {
      numeroCredencial: credencial,
      codigoGrupo: `2026-03-12T${time}`,
      codigoUnidade: 53,
      numeroInscricao: 7001,
    },
  ];
  const mother = await as(234563);
  expect(await mother(`POST ${base}/grava-agendamento`, book(234561))).toBe(
    'COD_INSCRICAO_ODONTO_CLIENTE_NAO_PERMITIDO',
  );
  expect(await mother(`POST ${base}/grava-agendamento`, book(234563, '18:30'))).toBe(
    'COD_AGENDAMENTO_ODONTO_SEM_VAGA',
  );
  await mother(`POST ${base}/grava-agendamento`, book(234563, '12:00'));
  // A move needs somebody who already has a time, hence the booking at 12:00 first; 08:00 in the
  // list below shows that it was replaced.
  await mother(`PUT ${base}/grava-agendamento`, book(234563));
  const ana = await as(234561);
  expect(await ana(`GET ${base}/selecionados-agendamento/7001`)).toMatchObject([
    { situacao: 'Chamado' },
    { situacao: 'Agendado', dataHoraAgendamento: '2026-03-12T08:00:00' },
    { nomeUnidade: 'Marisquel' },
  ]);
  expect(sandbox.state.dental.called[0]!.at).toBeUndefined();
});
