/*
 * Plays lists of events through seatsReducer and compares the end state, written as one line of
 * text. The rows cover seats taken and given back, looks at the server that come too late, price
 * choices not yet sent, and what leaving must give back.
 */
import { expect, test } from 'vitest';
import { categoryOf, leftBehind, noSeats, type Seats, seatsReducer, totalOf } from './seats';

type Event = Parameters<typeof seatsReducer>[1];

/**
 * A null category stands for a seat without a price; the cast is there because the type wants a
 * number. The id A-1 also yields the seat code A1.
 */
const ticket = (id: string, codigoCategoria: number | null = null) => ({
  codigoCadeira: id.replace('-', ''),
  codigoCadeiraSvg: id,
  codigoIngresso: id,
  codigoCategoria: codigoCategoria as number,
});
/** What the server said after so many changes: the free seats, and those of the order. */
const read = (asked: number, free: string, ...tickets: ReturnType<typeof ticket>[]): Event => ({
  type: 'read',
  asked,
  free: free.split(' ').filter(Boolean),
  tickets,
});
/**
 * Taking a seat raises the count that `asked` is compared with: after one take, read(0) is ignored
 * and read(1) is accepted. Choosing a category doesn't raise it, as the last row shows.
 */
const take = (id: string): Event => ({ type: 'taken', ticket: ticket(id) });
const giveBack = (id: string): Event => ({ type: 'givenBack', id });
const choose = (id: string, category: number): Event => ({ type: 'categoryChosen', id, category });
const send: Event = { type: 'categoriesSent' };

const prices = [
  { codigoCategoria: 1, nomeCategoria: 'INTEIRA', valor: 40 },
  { codigoCategoria: 2, nomeCategoria: 'MEIA', valor: 20 },
];

/** "A-1 | A-2:1 | 40 | A-2, queue": free, held with its category, the total, what leaving gives back. */
function inWords(seats: Seats) {
  // The word queue appears only when the place is to be given up too. Rows with nothing but cart
  // seats end in an empty part.
  const { seats: left, queue } = leftBehind(seats);
  return [
    seats.free.join(' '),
    seats.held.map((seat) => `${seat.codigoCadeiraSvg}:${categoryOf(seat) ?? '-'}`).join(' '),
    totalOf(seats, prices),
    [...left, ...(queue ? ['queue'] : [])].join(', '),
  ].join(' | ');
}

// Each row holds a name, the events in order and the expected line. In the row with three seats,
// A-1 costs 40 and A-2 costs 20, while A-3 has no category and adds nothing, hence 60.
test.each<[string, Event[], string]>([
  ['nobody holds anything', [read(0, 'A-1 A-2')], 'A-1 A-2 |  | 0 | queue'],
  ['a seat counts at once', [read(0, 'A-1 A-2'), take('A-2')], 'A-1 | A-2:- | 0 | A-2, queue'],
  ['and is free again at once', [read(0, 'A-1'), take('A-1'), giveBack('A-1')], 'A-1 |  | 0 | queue'],
  [
    'a look that began before the seat was taken is out of date',
    [read(0, 'A-1 A-2'), take('A-2'), read(0, 'A-1 A-2')],
    'A-1 | A-2:- | 0 | A-2, queue',
  ],
  [
    'what was chosen and not sent outlives a look',
    [read(0, 'A-1'), take('A-1'), choose('A-1', 2), read(1, '', ticket('A-1', 0))],
    ' | A-1:2 | 20 | A-1, queue',
  ],
  [
    'but not the seat itself',
    [read(0, 'A-1'), take('A-1'), choose('A-1', 2), read(1, 'A-1'), take('A-1')],
    ' | A-1:- | 0 | A-1, queue',
  ],
  ['what is in the cart stays there', [read(0, '', ticket('A-1', 1))], ' | A-1:1 | 40 | '],
  [
    'only what came after it is given back',
    [read(0, 'A-3', ticket('A-1', 1), ticket('A-2', 2)), take('A-3')],
    ' | A-1:1 A-2:2 A-3:- | 60 | A-3, queue',
  ],
  [
    'seats with their prices go to the cart',
    [read(0, 'A-1'), take('A-1'), choose('A-1', 1), send],
    ' | A-1:1 | 40 | ',
  ],
  [
    'the cart gave one back, and another price was chosen',
    [read(0, '', ticket('A-1', 1), ticket('A-2', 1)), choose('A-2', 2), read(0, 'A-1', ticket('A-2', 1))],
    'A-1 | A-2:2 | 20 | ',
  ],
])('seats: %s', (_, events, seen) => {
  // Every row starts from noSeats, so no state passes from one to the next.
  expect(inWords(events.reduce(seatsReducer, noSeats))).toBe(seen);
});
