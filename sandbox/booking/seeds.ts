/*
 * Builds the bookings that a sandbox starts with, along with the next free id. Each row of
 * `booked` names a slot, who booked it and, where the defaults don't fit, for whom and how many
 * days ago; the loop at the end turns it into one booking per owner. Rows go in without
 * `checkSlot`, so the 10:00 visits can stand although `isFull` closes that hour to new bookings.
 */
import type { State } from '../state.ts';
import { DAY, localTime } from '../time.ts';
import { unitNamed } from '../units.ts';
import { placeOf } from './offers.ts';
import { type Booking, groupOf } from './slots.ts';
import { openDays, type Slot, timesOfDay } from './timetable.ts';

const maria = 'credencial:123456';
const joao = 'credencial:123457';
const pedro = 'credencial:123458';
const anaClara = 'credencial:123459';

const visit = (unit: string, codigo: string) => {
  const { tipo, uo, nome } = placeOf(unitNamed(unit), codigo)!;
  return { tipo, uo, nome };
};
const meal = (unit: string) => ({ tipo: 'TABERNIL', uo: unitNamed(unit), nome: 'Almoço' });
const gymnastics = { tipo: 'FISICO_ESPORTIVO', uo: unitNamed('Alto da Colina'), nome: 'Ginástica' };
const skinExam = { tipo: 'EXAME_DERMATOLOGICO', uo: unitNamed('Vila Aurora'), nome: 'Exame dermatológico' };

/** A class of today that has already begun. */
function lastClass(now: Date) {
  const present = localTime(now.getTime());
  // Strictly earlier: at 14:20 this gives 14:00, but at exactly 14:00 it gives 13:00. Up to 08:00
  // no time matches and midnight is used.
  const time = timesOfDay(gymnastics).findLast((one) => one < present.slice(11, 16)) ?? '00:00';
  return `${present.slice(0, 11)}${time}:00`;
}

/** What the family of Maria has booked. Her own bookings are some days ahead, so that the next ones stay free. */
export function seedBooking(now: Date): State['booking'] {
  // Fourteen days hold two Mondays, so twelve are open. The first is `next`, three are skipped,
  // and `later[0]` is the fifth.
  const [next, , , , ...later] = openDays(now, 14);
  const on = (day: string | undefined, time: string) => `${day}T${time}:00`;
  const booked: [slot: Slot, madeBy: string, others?: string[], daysAgo?: number][] = [
    [{ ...meal('Jardim das Palmeiras'), at: on(later[0], '12:30') }, maria, [maria, joao, anaClara]],
    ...['11:00', '10:00', '11:00'].map((time): [Slot, string] => [
      { ...visit('Parque dos Ipês', '01'), at: on(later[1], time) },
      maria,
    ]),
    [{ ...visit('Alto da Colina', '41'), at: on(later[2], '10:00') }, maria],
    [{ ...visit('Lagoa Serena', '42'), at: on(later[2], '10:00') }, maria],
    [{ ...visit('Morro do Sol', '21'), at: on(later[3], '15:30') }, maria],
    [{ ...skinExam, at: on(later[4], '09:00') }, maria, [pedro], 7],
    [{ ...meal('Lagoa Serena'), at: on(next, '12:30') }, joao],
    [{ ...gymnastics, at: lastClass(now) }, joao, [joao], 3],
  ];
  const bookings: Booking[] = [];
  let id = 901;
  for (const [slot, madeBy, owners = [madeBy], daysAgo = 1] of booked) {
    // Read before the inner loop moves `id` on, so all owners of a row share it: ids 901 to 903
    // get group 5901, the next row 5904.
    const grupoId = groupOf(id);
    const madeAt = localTime(now.getTime() - daysAgo * DAY);
    for (const owner of owners) bookings.push({ ...slot, id: id++, owner, madeBy, grupoId, madeAt });
  }
  return { bookings, nextId: id };
}
