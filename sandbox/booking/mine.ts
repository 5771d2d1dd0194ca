import { type Call, Refusal, route } from '../frame.ts';
import { aNumber, callMustHave } from '../mustHold.ts';
import { HOUR, localDay, localTime } from '../time.ts';
import { unitName } from '../units.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import type { Booking } from './slots.ts';

/** What somebody has booked, and what others have booked for them: an entry for each place, but one for a whole meal. */
export function myBookings(call: Call) {
  const me = ownerKey(personOf(call));
  return call.state.booking.bookings.filter(
    ({ owner, madeBy, tipo }) => owner === me || (madeBy === me && tipo !== 'TABERNIL'),
  );
}

export const hasBegun = ({ now }: Call, { at }: Booking) => at < localTime(now.getTime());

/** Cancels a booking: for everybody in it if the person has made it, else for that person alone. */
export function cancel(call: Call, tipo: string, refusal: string) {
  callMustHave(call, { id: aNumber });
  const { booking } = call.state;
  const me = ownerKey(personOf(call));
  const found = myBookings(call).find((one) => one.tipo === tipo && String(one.id) === call.params.id);
  if (!found || hasBegun(call, found)) throw new Refusal(409, refusal);
  booking.bookings = booking.bookings.filter(
    (one) => one !== found && !(found.madeBy === me && one.grupoId === found.grupoId),
  );
  return { cod: 'COD_SUCESSO' };
}

const asItem = ({ id, tipo, uo, nome, at, grupoId, madeAt }: Booking) => ({
  id,
  tipo,
  uo,
  unidade: unitName(uo),
  nome,
  dataInicio: at,
  dataFim: new Date(Date.parse(`${at}Z`) + HOUR).toISOString().slice(0, 19),
  qrCode: String(id),
  grupoId,
  data: madeAt,
});

/** The person's bookings from today on, by month and day. Within a day they are in the order in which they were made. */
export const mine = route('GET', 'api/agendamento/meus-agendamentos-mobile', (call) => {
  const days = Map.groupBy(myBookings(call), ({ at }) => at.slice(0, 10));
  const sorted = [...days]
    .filter(([day]) => day >= localDay(call.now.getTime()))
    .sort(([one], [other]) => one.localeCompare(other));
  return [...Map.groupBy(sorted, ([day]) => day.slice(0, 7))].map(([month, ofMonth]) => ({
    mes: Number(month.slice(5)),
    agendamentos: ofMonth.map(([day, bookings]) => ({
      diaSemana: new Date(`${day}T12:00:00Z`).getUTCDay(),
      diaMes: Number(day.slice(8)),
      atividades: bookings.map(asItem),
    })),
  }));
});
