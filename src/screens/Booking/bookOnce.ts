import { isYes } from '#/screens/Booking/flow';
import { type Booking, myBookings } from '#/screens/Orders/bookings';
import { type Answer, mayBeDone } from '#/services/call';
import { inTime } from '#/store/texts';
import { on } from '#/utils/events';

/** What identifies a booking before it has a number. */
type Wanted = {
  tipo: string;
  uo: number | string;
  /** "yyyy-MM-ddTHH:mm" */
  at: string;
  /** What else was chosen: what exactly, for whom, how many places. */
  choice: string;
};

type Sent = Wanted & {
  since: number;
  /** The numbers of the bookings that fitted before it was sent; absent while nobody could say. */
  before?: Booking['numbers'];
};

/**
 * A booking for `at` that is there, or of which nobody can say yet what became of it. `held`: from before, or from a try
 * that seemed to fail, so that another one would be a second.
 */
export type Found = { step: 'made' | 'held'; at: string } | { step: 'unknown'; at: string; answer: Answer };

export type Outcome = Found | { step: 'refused'; answer: Answer };

/** What was sent for last of each kind, until it is known what became of it. */
const open = new Map<string, Sent>();
on('sessionEnded', () => open.clear());

/** So long an open booking bars others of its kind: a list that can't be read must bar nobody for ever. */
const LONGEST = 10 * 60_000;

/** Nobody can say: a server's failure tells as little as no answer. */
export const unknown = (at: string, answer: Answer): Found => ({
  step: 'unknown',
  at,
  answer: answer.kind === 'noAnswer' ? answer : { kind: 'noAnswer', reason: 'connection' },
});

const numbersOf = ({ tipo, uo, at }: Wanted, bookings: Booking[]) =>
  bookings
    .filter((one) => one.tipo === tipo && String(one.uo) === String(uo) && one.dataInicio.startsWith(at))
    .flatMap(({ numbers }) => numbers);

/** What became of the last booking of a kind, if that was still open. Gives nothing when it bars no other. */
export async function settle(tipo: string): Promise<Found | undefined> {
  const sent = open.get(tipo);
  if (!sent) return;
  const { at, before, since } = sent;
  const held = await myBookings();
  if (held.kind !== 'accepted') return Date.now() - since < LONGEST ? unknown(at, held) : undefined;
  sent.before = numbersOf(sent, held.data);
  if (sent.before.every((one) => before?.includes(one))) return;
  open.delete(tipo);
  return { step: before ? 'made' : 'held', at };
}

/**
 * Books, once. Somebody may have another booking for the same time, and a phone may repeat a request by itself: unless
 * the answer is a yes, a booking was made if there is one that was not there before.
 */
export async function bookOnce(wanted: Wanted, send: () => Promise<Answer>): Promise<Outcome> {
  const { tipo, uo, at, choice } = wanted;
  const last = open.get(tipo);
  const earlier = await settle(tipo);
  if (last && earlier) {
    const isOther = last.uo !== uo || last.at !== at || last.choice !== choice;
    return earlier.step === 'made' && isOther ? { ...earlier, step: 'held' } : earlier;
  }
  // A slow list holds nobody up: it only matters if there is no yes.
  const held = await inTime(myBookings());
  const before = held?.kind === 'accepted' ? numbersOf(wanted, held.data) : undefined;
  open.delete(tipo);
  const answer = await send();
  if (isYes(answer)) return { step: 'made', at };
  // Whoever comes next on this phone has nothing to do with it.
  if (answer.kind === 'noAnswer' && answer.reason === 'sessionEnded') return unknown(at, answer);

  open.set(tipo, { ...wanted, since: Date.now(), before });
  const found = await settle(tipo);
  // A request without an answer may still arrive, so it is looked for again before the next one.
  if (!found && !mayBeDone(answer)) open.delete(tipo);
  return found ?? { step: 'refused', answer };
}
