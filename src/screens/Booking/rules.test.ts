/*
 * Checks the rules of booking against a clock that stands still: the day a pool opens on, who may
 * go, when children need an adult, and how exams and times are worded. The last test looks up the
 * texts of the codes that the kinds name. The dates in the tables are chosen around the fixed
 * clock, so moving it changes what they mean.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { startOf, timeOf } from '#/components/TimesOfDay';
import { examState } from '#/screens/Exams/examState';
import type { MyScheduleItem } from '#/services/scheduling';
import { heldText } from '#/store/texts';
import { kinds } from './kinds';
import { nextDay } from './nextDay';
import { lacksAdult, whyNoPool } from './poolRules';

beforeAll(() => {
  // Months count from 0, so this is 23 December at 16:59, a minute before the usual limit of 17.
  // Only Date is faked; timers and promises run as usual.
  vi.useFakeTimers({ now: new Date(2026, 11, 23, 16, 59), toFake: ['Date'] });
});
afterAll(() => {
  vi.useRealTimers();
});

const today = '2026-12-23';

test.each([
  ['before the limit', 16, undefined, [today, '2026-12-24'], today],
  ['from the limit on', 17, undefined, [today, '2026-12-24'], '2026-12-24'],
  ['with no other day', 20, undefined, [today], today],
  ['with a limit of its own', 12, 12, [today, '2026-12-24'], '2026-12-24'],
  ['with a limit of 0, which is none', 16, 0, [today, '2026-12-24'], today],
  ['when today is not offered', 20, undefined, ['2026-12-24', '2026-12-25'], '2026-12-24'],
])('a pool opens on the right day %s', (_, hour, limit, days, opens) => {
  expect(nextDay(days, new Date(2026, 11, 23, hour), limit)).toBe(opens);
});

// The exam until 17:00 has one minute left, the one until 00:00 is over, and the date alone lasts
// to the end of the day.
test.each([
  ['an exam that ends later', { validadeExameDermatologico: '2026-12-23T17:00:00' }, undefined],
  ['an exam that has just ended', { validadeExameDermatologico: '2026-12-23T00:00:00' }, 'VENCIDO'],
  ['an exam that holds through today', { validadeExameDermatologico: today }, undefined],
  ['an unreadable date', { validadeExameDermatologico: 'amanhã' }, 'VENCIDO'],
  ['no exam', {}, 'INEXISTENTE'],
  ['an expired credential first', { validadeExpirada: true }, 'CREDENCIAL_EXPIRADA'],
])('who may go to the pool: %s', (_, person, fault) => {
  const cod = whyNoPool(person);
  // Every string contains the empty one, so this line proves nothing where no fault is expected;
  // the next one does.
  expect(cod ?? '').toContain(fault ?? '');
  expect(!cod).toBe(!fault);
});

/**
 * The birthday falls on the fixed today, so the age is just reached: 10 gives 2016-12-23.
 */
const born = (years: number) => ({ dataDeNascimento: `${2026 - years}-12-23` });

test.each([
  ['a child alone', [10], true],
  ['a child with somebody of 15', [10, 15], true],
  ['a child with an adult', [10, 18], false],
  ['somebody of 13 alone', [13], false],
])('children need an adult: %s', (_, ages, lacks) => {
  expect(lacksAdult(ages.map(born))).toBe(lacks);
});

test.each([
  [
    'the next exam comes first',
    { validadeExameDermatologico: '2025-01-01' },
    { possuiAgendamento: true, agendamento: { data: '2027-03-05T09:05:00', unidade: 'Vila Aurora' } },
    'Agendado para 05/03/2027, às 9:05 Vila Aurora',
  ],
  ['the last one holds', { validadeExameDermatologico: '2027-03-05' }, undefined, 'Validade: 05/03/2027'],
  [
    'it has ended',
    { validadeExameDermatologico: '2026-12-23T10:00:00' },
    undefined,
    'Validade expirada em: 23/12/2026',
  ],
  ['the server has its own words', { textoExameDermatologico: 'Não precisa' }, undefined, ' Não precisa'],
])('an exam: %s', (_, person, exam, words) => {
  // An empty label still adds its blank in the join, hence the leading space in the row with the
  // server's own words.
  const { label = '', lines } = examState(person, exam && { credencial: 1, ...exam });
  expect([label, ...lines].join(' ')).toBe(words);
});

test.each([
  ['09:00:00', '09:00', '09:00'],
  ['9:30', '9:30', '09:30'],
  ['10:00 às 11:00', '10:00 às 11:00', '10:00'],
])('a time shows as it comes, without seconds: %s', (horario, shown, start) => {
  const slot = { horario, disponivel: true };
  expect([timeOf(slot), startOf(slot)]).toEqual([shown, start]);
});

test('every kind of booking has its texts', async () => {
  // JSON leaves functions out, so the flows are called here to get at their codes: with and
  // without a booking, for a person without an exam, and for a child of 10 alone.
  const answers = kinds.flatMap(({ flow }) => [
    flow?.says?.(),
    flow?.says?.({} as MyScheduleItem),
    flow?.party?.whyNot({}),
    flow?.party?.whyNotTogether([born(10)]),
  ]);
  const named = JSON.stringify([kinds, answers])
    .match(/"COD_\w+"/g)!
    .map((cod) => cod.slice(1, -1));
  const codes = [...kinds.map(({ code }) => code), ...new Set(named)];
  // Gives the code where no text is held and false otherwise, so a failure lists the codes that
  // lack one.
  const found = await Promise.all(
    codes.map(async (cod) => !(await heldText('schedulesMessages', cod)) && cod),
  );
  expect(found.filter(Boolean)).toEqual([]);
});
