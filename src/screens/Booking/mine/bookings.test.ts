/*
 * Checks how bookings are gathered into cards and which request cancels each kind. The first two
 * tests feed `cardsOf` with hand-made months and need no server; the last one runs the `cancel` of
 * the rows in `kinds` against the sandbox and reads back what was sent.
 */
import { expect, test } from 'vitest';
import { kinds } from '#/screens/Booking/kinds';
import type { BookedMonth, MyScheduleItem } from '#/services/scheduling';
import { logIn, startSandbox } from '../../../../test/app';
import { cardsOf } from './bookings';

/** "BIBLIOTECA 10:00 A": the kind, the start, and whatever sets two of them apart. */
function booking(text: string, i: number): MyScheduleItem {
  // Without a letter, or with A, a booking has unit 1 and "Xilogravura". B changes only the unit
  // and C only the activity, so each row tests one part of the card's key.
  const [tipo = '', time = '', place = ''] = text.split(' ');
  return {
    id: i + 1,
    tipo,
    uo: place === 'B' ? 2 : 1,
    unidade: '',
    nome: place === 'C' ? 'Cerâmica' : 'Xilogravura',
    dataInicio: `2026-12-26T${time}:00`,
    qrCode: `q${i + 1}`,
  };
}

// The expected cards list their codes, or "alone" for kinds that aren't grouped and so have no
// `ids`. In the first row the first and third bookings start together and become "q1,q3". In the
// last row the 09:00 class moves ahead of the 15:00 lookout, which keeps q1.
test.each([
  ['places of one start', ['BIBLIOTECA 10:00', 'BIBLIOTECA 11:00', 'BIBLIOTECA 10:00'], ['q1,q3', 'q2']],
  ['two units', ['OFICINAS 10:00 A', 'OFICINAS 10:00 B'], ['q1', 'q2']],
  ['two activities', ['OFICINAS 10:00 A', 'OFICINAS 10:00 C'], ['q1', 'q2']],
  ['two kinds', ['EXPOSICAO 10:00', 'PISCINA 10:00'], ['q1', 'q2']],
  ['two meals', ['TABERNIL 12:00', 'TABERNIL 12:00'], ['alone', 'alone']],
  ['the order of a day', ['MIRANTE 15:00', 'FISICO_ESPORTIVO 09:00'], ['alone', 'q1']],
])('which bookings share a card: %s', (_, bookings, cards) => {
  const atividades = bookings.map(booking);
  const months = [{ mes: 12, agendamentos: [{ diaSemana: 6, diaMes: 26, atividades }] }];
  expect(cardsOf(months).map(({ ids }) => ids?.join() ?? 'alone')).toEqual(cards);
});

test('a month or a day without its list, and a booking without a start, hide no other booking', () => {
  const whole = booking('MIRANTE 10:00', 0);
  const { dataInicio, ...odd } = booking('MIRANTE 11:00', 1);
  const months = [
    { mes: 11 },
    { mes: 12, agendamentos: [{ diaMes: 25 }, { diaMes: 26, atividades: [whole, odd] }] },
  ];
  // The booking without a start, number 2, sorts before number 1. The month and the day without a
  // list add no card.
  expect(cardsOf(months as BookedMonth[]).map(({ numbers }) => numbers)).toEqual([[2], [1]]);
});

test('each kind is cancelled where it was booked', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  const visits = ['agendamento-biblio-expo/excluir', { ids: '7,8' }];
  // A kind without a row here is compared with `visits`, so a new kind that cancels elsewhere
  // needs its own row.
  const requests: Record<string, unknown[]> = {
    FISICO_ESPORTIVO: ['agendamento/meus-agendamentos/5', {}],
    TABERNIL: ['agendamento-tabernil/meus-agendamentos/5/', { grupoId: '6' }],
    ATENDIMENTO: ['agendamento-uo/agendar/5', {}],
    EXAME_DERMATOLOGICO: ['agendamento-exame/meus-agendamentos/5', {}],
    EXAME_CLINICO: ['agendamento-exame-clinico/meus-agendamentos/5', {}],
  };
  for (const { code, cancel } of kinds.filter((kind) => kind.cancel)) {
    await cancel?.({ id: 5, grupoId: 6, ids: ['7', '8'] });
    // The latest DELETE belongs to this kind because the loop awaits each `cancel` before the
    // next.
    const { path, query } = (await servers.requests('DELETE', '')).at(-1)!;
    expect([path.replace('api/', ''), query], code).toEqual(requests[code] ?? visits);
  }
});
