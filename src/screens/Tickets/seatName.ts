import type { TicketSeat } from '#/services/ticketRecords';

/** "Fila A - assento 12": the row is the first letter of its code, the number stands in its name on the map. */
export function seatName({
  codigoCadeira: code = '',
  codigoCadeiraSvg: place = code,
}: Partial<Pick<TicketSeat, 'codigoCadeira' | 'codigoCadeiraSvg'>>) {
  const row = (code || place).charAt(0).toUpperCase();
  return `Fila ${row} - assento ${place.split('-')[1] || place.slice(1)}`;
}
