import { kindOf } from '#/screens/Booking/kinds';
import { readAs } from '#/services/call';
import { question } from '#/services/query';
import { type BookedMonth, type MyScheduleItem, mySchedulesService } from '#/services/scheduling';

/** Something that is booked, as one card shows it: a booking, or several places for the same time (`grouped`). */
export type Booking = MyScheduleItem & {
  /** The server's number for each place. Empty right after it was booked, until the list is read again. */
  numbers: MyScheduleItem['id'][];
  /** The code of each place: shown as a QR code, and sent to cancel it. */
  ids?: string[];
};

const cardKey = ({ tipo, id, uo, nome, dataInicio }: MyScheduleItem) =>
  JSON.stringify(kindOf(tipo)?.grouped ? [tipo, uo, nome, dataInicio] : [tipo, id]);

/** Whether two bookings stand on one card. Then they are also cancelled together. */
export const shareCard = (one: MyScheduleItem, other: MyScheduleItem) => cardKey(one) === cardKey(other);

export const byStart = (one: Booking, other: Booking) => one.dataInicio.localeCompare(other.dataInicio);

function cardsOfDay(bookings: MyScheduleItem[]) {
  const cards = new Map<string, Booking>();
  for (const booking of bookings) {
    const key = cardKey(booking);
    const codes = kindOf(booking.tipo)?.grouped && { ids: [] };
    const card = cards.get(key) ?? {
      ...booking,
      dataInicio: booking.dataInicio ?? '',
      numbers: [],
      ...codes,
    };
    card.numbers.push(booking.id);
    if (booking.qrCode) card.ids?.push(booking.qrCode);
    cards.set(key, card);
  }
  return [...cards.values()].sort(byStart);
}

export const cardsOf = (months: BookedMonth[]) =>
  months.flatMap(({ agendamentos = [] }) =>
    agendamentos.flatMap(({ atividades = [] }) => cardsOfDay(atividades)),
  );

/**
 * What the person has booked. `bookOnce` and `cancelBooking` also look here for what became of a request that got no
 * answer.
 */
export const myBookings = question('myBookings', (request) => readAs(mySchedulesService(request), cardsOf));
