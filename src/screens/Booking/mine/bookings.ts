import { kindOf } from '#/screens/Booking/kinds';
import { readAs } from '#/services/call';
import { question } from '#/services/query';
import { type BookedMonth, type MyScheduleItem, mySchedulesService } from '#/services/scheduling';

/** What one card shows: a booking, or the places of a kind that were booked for the same time. */
export type Booking = MyScheduleItem & {
  /** The number of each place; none while the list was not read since it was booked. */
  numbers: MyScheduleItem['id'][];
  /** The QR code of each place. */
  ids?: string[];
};

const cardKey = ({ tipo, id, uo, nome, dataInicio }: MyScheduleItem) =>
  JSON.stringify(kindOf(tipo)?.grouped ? [tipo, uo, nome, dataInicio] : [tipo, id]);

/** Whether two bookings share a card, so that a cancellation takes both. */
export const together = (one: MyScheduleItem, other: MyScheduleItem) => cardKey(one) === cardKey(other);

export const byStart = (one: Booking, other: Booking) => one.dataInicio.localeCompare(other.dataInicio);

function cardsOfDay(bookings: MyScheduleItem[]) {
  const cards = new Map<string, Booking>();
  for (const booking of bookings) {
    const key = cardKey(booking);
    const codes = kindOf(booking.tipo)?.grouped && { ids: [] };
    const card = cards.get(key) ?? { ...booking, numbers: [], ...codes };
    card.numbers.push(booking.id);
    if (booking.qrCode) card.ids?.push(booking.qrCode);
    cards.set(key, card);
  }
  return [...cards.values()].sort(byStart);
}

/** The cards in the order of the server's months and days, and by time within a day. */
export const cardsOf = (months: BookedMonth[]) =>
  months.flatMap(({ agendamentos }) => agendamentos.flatMap(({ atividades }) => cardsOfDay(atividades)));

/**
 * What the person has booked. Also to be asked when the answer to a booking or a cancellation got lost: it may have
 * been made.
 */
export const myBookings = question('myBookings', (request) => readAs(mySchedulesService(request), cardsOf));
