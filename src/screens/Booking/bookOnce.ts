import { changeOnce, type Found, type Outcome } from '#/contexts/changeOnce';
import { isYes } from '#/screens/Booking/flow';
import { type Booking, byStart, myBookings } from '#/screens/Booking/mine/bookings';
import { type Answer, readAs } from '#/services/call';
import { changeAnswer, heldAnswer, reread } from '#/services/query';

/** What the person wants to book. */
type Wish = {
  uo: number | string;
  /** The name of the unit. */
  unidade: string;
  /** "yyyy-MM-ddTHH:mm" */
  at: string;
  /** The rest of the choice as one text, so that two tries can be compared: what, for whom, how many places. */
  choice: string;
};

/** What is known of a booking, a change or a cancellation for which no clear yes came. `at` is the booking's time. */
export type BookingFound = Found<{ at: string }>;
export type BookingOutcome = Outcome<{ at: string }>;

/** The numbers of what is booked of a kind, for this place and time. */
export const numbersIn = (all: Booking[], tipo: string, { uo, at }: Pick<Wish, 'uo' | 'at'>) =>
  all
    .filter((one) => one.tipo === tipo && String(one.uo) === String(uo))
    .filter(({ dataInicio }) => dataInicio.startsWith(at))
    .flatMap(({ numbers }) => numbers);

/**
 * Books something, and never twice. If no yes comes, the list of bookings tells whether it was made: then it holds a
 * number that was not there before. `single`: the server never takes two bookings of this kind.
 */
export async function bookOnce(tipo: string, wish: Wish, send: () => Promise<Answer>, single = false) {
  const numbers = (all: Booking[]) => numbersIn(all, tipo, wish);
  const known = heldAnswer(myBookings);
  const outcome = await changeOnce<{ at: string }, any>({
    kind: tipo,
    wish,
    send,
    isYes,
    adds: { before: known ? numbers(known) : 'unknown', single },
    look: () => readAs(myBookings(), numbers),
    reread: () => reread(myBookings),
  });
  // The list shows it at once, still without its number: that comes when the list is read again.
  if (outcome.step === 'made') {
    const { uo, unidade, at: dataInicio } = wish;
    const made: Booking = { id: '', tipo, uo: Number(uo), unidade, nome: '', dataInicio, numbers: [] };
    changeAnswer(myBookings, {}, (all) => (numbers(all).length ? all : [...all, made].sort(byStart)));
  }
  return outcome;
}
