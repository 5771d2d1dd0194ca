/*
 * Feeds the deadline that `turnTime` computes into a real `sessionClock`, so the limit on granted
 * time is checked both in the numbers and after the extensions are used up.
 */
import { expect, test } from 'vitest';
import { sessionClock } from './sessionClock';
import { turnTime } from './turnTime';

const set: Record<string, number> = {
  tempoInicioSessao: 10,
  tempoAdicionar: 5,
  quantidadeVezesSolicitarMaisTempo: 2,
  tempoAvisoAdicionarMaisTempo: 2,
};
const MINUTE = 60_000;

/** In minutes: what the server grants, then what the clock begins with, and what each extension adds. */
test.each<[string, granted: number | undefined, length: number, extensions: number[]]>([
  ['the server tells nothing', undefined, 10, [5, 5]],
  ['it grants every extension', 20, 10, [5, 5]],
  ['the turn was heard of a little late', 19.8, 10, [4.9, 4.9]],
  ['the turn was heard of late', 15, 10, [5]],
  ['the turn is nearly over', 3, 3, []],
])('a clock never promises more than there is: %s', (_, granted, length, extensions) => {
  // With 19.8 minutes granted, 9.8 remain after the first 10; 9.8 / 5 rounds to 2 extensions, cut
  // to 4.9 each.
  const turn = turnTime((id) => set[id], 1000, granted && granted * MINUTE)!;
  expect((turn.endsAt - 1000) / MINUTE).toBeCloseTo(length);
  expect(Array(turn.extensionsLeft).fill(turn.extension / MINUTE)).toEqual(
    extensions.map((one) => expect.closeTo(one)),
  );
  const { store, start, extend } = sessionClock();
  start(turn);
  // No row allows more than two extensions, so the surplus calls must leave the deadline
  // unchanged.
  for (let i = 0; i < 4; i++) extend();
  const most = extensions.reduce((sum, one) => sum + one, length);
  expect((store.getState()!.endsAt - 1000) / MINUTE).toBeCloseTo(most);
});

test('without any length there is no clock; the server’s alone is enough', () => {
  expect(turnTime(() => undefined, 0)).toBeUndefined();
  // A missing length counts as 0, which gives way to the granted minute.
  expect(turnTime(() => undefined, 0, MINUTE)?.endsAt).toBe(MINUTE);
});
