import { startOf } from '#/components/TimesOfDay';
import { settle } from '#/contexts/changeOnce';
import { storeWork } from '#/contexts/keptWork';
import { tell } from '#/contexts/tell';
import { type BookingFound, bookOnce, numbersIn } from '#/screens/Booking/bookOnce';
import { myBookings } from '#/screens/Booking/mine/bookings';
import { showBookings } from '#/screens/Booking/showBookings';
import { tellFound } from '#/screens/Booking/tellFound';
import { LEAVE, mealClock, party, useMeal } from '#/screens/Meals/meal';
import { placeIsHeld } from '#/screens/Meals/queue';
import { type Answer, codeOf } from '#/services/call';
import { scheduleFoodsService, turnIsOver } from '#/services/diningHall';
import type { DialogContent } from '#/utils/dialogContent';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { strings } from '#/utils/strings';

const tipo = 'TABERNIL';

function finish() {
  useMeal.getState().place?.used();
  mealClock.stop();
  showBookings(strings.scheduleConfirmation.success);
}

/** What is being booked, as `bookOnce` wants it. */
async function chosen() {
  const { unit, day, slot } = useMeal.getState();
  const at = `${day}T${slot && startOf(slot)}`;
  return { uo: unit?.uo ?? '', unidade: unit?.nome ?? '', at, choice: (await party()).join() };
}

/** Says what became of a meal that got no clear yes. If one is booked, the flow ends. `isLast`: it ends in any case. */
async function tellMealFound(found: BookingFound, isLast = false) {
  if (found.step === 'made') return finish();
  const lead = () => useMeal.setState({ question: LEAVE, leadsToBookings: placeIsHeld() });
  await tellFound(found, 'feito', { lead, pause: '' });
  if (isLast || found.step === 'held') showOnly(routesName.ordersNavigator);
}

/** Finds out what became of an earlier try, also if the phone has ended the app since. */
async function settled(): Promise<BookingFound | undefined> {
  const wish = await chosen();
  const found = await settle(tipo, wish);
  if (found || !useMeal.getState().isSent) return found;
  const all = await myBookings();
  if (all.kind !== 'accepted') return { step: 'unknown', wish, answer: all };
  if (numbersIn(all.data, tipo, wish).length) return { step: 'made', wish };
}

/**
 * Called when something fails or the time is up: an earlier try may have booked the meal. Looks for it and says what became
 * of it. Returns false if there was nothing to say.
 */
export async function settleMeal(isLast = false) {
  const found = await settled();
  // The person has left the flow meanwhile.
  if (!found || !placeIsHeld()) return false;
  await tellMealFound(found, isLast);
  return true;
}

/** Called when the server refuses something during their turn. Says why, or that an earlier try has booked the meal. */
export async function tellMealRefused(answer: Answer, fallback?: Partial<DialogContent>) {
  if (!(await settleMeal()) && placeIsHeld()) return tellWhy(answer, { fallback });
}

function tellWhy(answer: Answer, options: Parameters<typeof tell>[1]) {
  const cod = codeOf(answer);
  if (cod && turnIsOver.includes(cod)) useMeal.setState({ question: cod });
  else return tell(answer, options);
}

/** Books the meal. If that is refused, returns which button of the message the person tapped. */
export async function bookMeal() {
  const { slot } = useMeal.getState();
  const body = { credenciais: await party(), horarioId: slot?.id };
  const send = () => scheduleFoodsService.finishScheduleFood({ body });
  useMeal.setState({ isSent: true });
  storeWork();
  const outcome = await bookOnce(tipo, await chosen(), send, true);
  if (outcome.step !== 'refused') return tellMealFound(outcome);
  useMeal.setState({ isSent: false });
  return tellWhy(outcome.answer, { button: strings.messagesDialog.actionButtonContinue });
}
