import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { makeBooking, useBooking } from '#/screens/Booking/booking';
import type { Booking } from '#/screens/Booking/flow';
import { myBookings } from '#/screens/Orders/bookings';
import { routesName as names } from '#/utils/routesName';
import { go, logIn, openAppAs, see, startSandbox, tap } from '../../../test/app';

const booker = { credencial: 123456, cpf: '12345678909', nomeDoCredenciado: 'MARIA SILVA' };
const ana = { credencial: 123459, cpf: '12345978961', nomeDoCredenciado: 'ANA CLARA SILVA' };
const chosen: Omit<Booking, 'kind'> = {
  offer: { uo: 52, unit: 'Alto da Colina', name: 'Ginástica', cod: '01' },
  day: '2026-12-28',
  slot: { id: 'a', horarioId: 'e', horario: '09:00', disponivel: true },
  places: 4,
  people: [ana],
  booker,
};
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

test.each<[kind: string, path: string, body: object, more?: Partial<Booking>]>([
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
  ['PISCINA', 'api/agendamento-piscina/confirma_agendamento', inPool('EDITAR'), { changed: true }],
])('%s is booked at %s', async (kind, path, body, more) => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  await servers.answer({ method: 'POST', body: {} });
  useBooking.setState({ ...chosen, kind, ...more }, true);
  expect(await makeBooking()).toBeUndefined();
  expect((await servers.requests('POST', path)).map((request) => request.body)).toEqual([body]);
});

test('a place that is refused because there is one already stays refused', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  const held = await myBookings();
  const { uo, dataInicio } =
    held.kind === 'accepted' ? held.data.find(({ tipo }) => tipo === 'MIRANTE')! : {};
  const [day = '', time] = dataInicio!.split('T');
  const slot = { horario: time!.slice(0, 5), disponivel: true };
  const offer = { uo: uo!, unit: 'Morro do Sol', cod: '21' };
  useBooking.setState({ ...chosen, kind: 'MIRANTE', offer, day, slot, places: 1 }, true);
  for (const _ of ['first', 'again']) expect(await makeBooking()).toMatchObject({ kind: 'refused' });
});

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

test('a class whose answer got lost is there once, and nobody hears of a failure', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await toQuestion();
  const answer = servers.holdAnswer('agendamento/agendar/');
  await tap('Sim');
  // While it is being sent, "Não" waits too.
  await expect.element(page.getByRole('button', { name: 'Não', exact: true })).toBeDisabled();
  answer.getLost();
  await expect.element(see('Atividade esportiva')).toBeVisible();
  expect(await servers.requests('POST', 'api/agendamento/agendar')).toHaveLength(1);
});

test('who can not know whether a class was booked does not send it twice', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await toQuestion();
  await servers.answer({ path: 'agendar/$', lost: true, times: 1 });
  await servers.answer({ path: 'meus-agendamentos-mobile', drop: true });
  await tap('Sim');
  await tap('Continuar');
  await tap('Sim');
  await tap('Continuar');
  await servers.repair();
  await tap('Sim');
  await expect.element(see('Atividade esportiva')).toBeVisible();
  expect(await servers.requests('POST', 'api/agendamento/agendar')).toHaveLength(1);
});

test('a list of days or times that did not come is not an empty one', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Agendamento');
  await tap('Central de Atendimento');
  await tap('Continuar');
  await tap('GRANDE OSTREVIA');
  await servers.answer({ path: 'agendamento-uo/datas', drop: true });
  await tap('Alto da Colina');
  await expect.element(see(/Não conseguimos falar com o Tolv/)).toBeVisible();
  await servers.repair();
  await servers.answer({ path: 'agendamento-uo/horarios', status: 500, body: {} });
  await tap('Tentar novamente');
  await expect.element(page.getByRole('button', { name: /^Dia: / })).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();
  await servers.repair();
  await tap('Tentar novamente');
  await expect.element(page.getByRole('button', { name: '09:00' })).toBeVisible();
});

test('somebody of the family gets an exam, and it stands among the exams', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  go(names.scheduleExamAvailableUnits, { actionChoosenId: 'EXAME_DERMATOLOGICO', credencial: 123459 });
  await tap('Vila Aurora');
  await tap('11:00');
  await page.getByRole('checkbox').click();
  await tap('Continuar');
  await expect.element(see('ANA CLARA SILVA')).toBeVisible();
  await tap('Sim');
  await expect.element(page.getByText('Agendado para')).toHaveLength(2);
  expect((await servers.requests('POST', 'api/agendamento-exame/agendar'))[0]!.body.credencial).toBe(123459);
});
