import { changeOnce, type Found, type Outcome } from '#/contexts/changeOnce';
import { isYes } from '#/screens/Booking/flow';
import { type Booking, byStart, myBookings } from '#/screens/Booking/mine/bookings';
import { type Answer, readAs } from '#/services/call';
import { changeAnswer, heldAnswer, reread } from '#/services/query';

/** What identifies a booking before it has a number. */
type Wish = {
  uo: number | string;
  /** The name of the unit. */
  unidade: string;
  /** "yyyy-MM-ddTHH:mm" */
  at: string;
  /** What else was chosen: what exactly, for whom, how many places. */
  choice: string;
};

/** What became of a booking for `at`, or of a change in one. */
export type BookingFound = Found<{ at: string }>;
export type BookingOutcome = Outcome<{ at: string }>;

/**
 * Books. Somebody may have another booking for the same time: the new one was not there before. `single`: nobody can
 * have two of the kind.
 */
export async function bookOnce(tipo: string, wish: Wish, send: () => Promise<Answer>, single = false) {
  const numbersIn = (all: Booking[]) =>
    all
      .filter((one) => one.tipo === tipo && String(one.uo) === String(wish.uo))
      .filter(({ dataInicio }) => dataInicio.startsWith(wish.at))
      .flatMap(({ numbers }) => numbers);
  const known = heldAnswer(myBookings);
  const outcome = await changeOnce<{ at: string }, any>({
    kind: tipo,
    wish,
    send,
    isYes,
    adds: { before: known ? numbersIn(known) : 'unknown', single },
    look: () => readAs(myBookings(), numbersIn),
    reread: () => reread(myBookings),
  });
  // It shows at once, whatever becomes of the next read, which brings its number.
  if (outcome.step === 'made') {
    const { uo, unidade, at: dataInicio } = wish;
    const made: Booking = { id: '', tipo, uo: Number(uo), unidade, nome: '', dataInicio, numbers: [] };
    changeAnswer(myBookings, {}, (all) => (numbersIn(all).length ? all : [...all, made].sort(byStart)));
  }
  return outcome;
}
