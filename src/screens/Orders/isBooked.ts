import { myBookings } from '#/screens/Orders/bookings';
import type { Answer } from '#/services/call';

/** What identifies a booking before it has a number: `at` is its start, as far as it is known. */
export type Sent = { tipo: string; uo: number | string; at: string };

/**
 * Whether a booking that was sent for is among the person's bookings, or the answer that leaves it open: one without
 * an answer may have been made.
 */
export async function isBooked({ tipo, uo, at }: Sent): Promise<boolean | Answer> {
  const bookings = await myBookings();
  if (bookings.kind !== 'accepted') return bookings;
  return bookings.data.some(
    (one) => one.tipo === tipo && String(one.uo) === String(uo) && one.dataInicio.startsWith(at),
  );
}
