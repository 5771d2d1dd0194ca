import { startOf } from '#/components/TimesOfDay';
import { settle } from '#/contexts/changeOnce';
import { tell } from '#/contexts/tell';
import { type BookingFound, bookOnce } from '#/screens/Booking/bookOnce';
import { showBookings } from '#/screens/Booking/showBookings';
import { tellFound } from '#/screens/Booking/tellFound';
import { LEAVE, mealClock, party, useMeal } from '#/screens/Meals/meal';
import { placeIsHeld } from '#/screens/Meals/queue';
import type { Answer } from '#/services/call';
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

/** What the party has chosen by now. */
async function chosen() {
  const { unit, day, slot } = useMeal.getState();
  const at = `${day}T${slot && startOf(slot)}`;
  return { uo: unit?.uo ?? '', unidade: unit?.nome ?? '', at, choice: (await party()).join() };
}

/** Tells what became of a meal that may have been booked. One that is there has used up the turn. */
async function meet(found: BookingFound, isLast = false) {
  if (found.step === 'made') return finish();
  const lead = () => useMeal.setState({ question: LEAVE, leadsToBookings: placeIsHeld() });
  await tellFound(found, 'feito', { lead, pause: '' });
  if (isLast || found.step === 'held') showOnly(routesName.ordersNavigator);
}

/**
 * Looks for a meal that may have been booked although no yes came, and tells what became of it. Gives whether there was
 * something to tell.
 */
export async function settleMeal(isLast = false) {
  const found = await settle(tipo, await chosen());
  // Whoever has left meanwhile need not know.
  if (!found || !placeIsHeld()) return false;
  await meet(found, isLast);
  return true;
}

/** Something could not be done at a place in the queue: tells why, unless a meal that may be booked is the reason. */
export async function refuse(answer: Answer, fallback?: Partial<DialogContent>) {
  if (!(await settleMeal()) && placeIsHeld()) return tellRefusal(answer, fallback);
}

function tellRefusal(answer: Answer, fallback?: Partial<DialogContent>) {
  const cod = answer.kind === 'refused' ? answer.cod : undefined;
  if (cod && turnIsOver.includes(cod)) useMeal.setState({ question: cod });
  else return tell(answer, { fallback });
}

/** Books the chosen time for the party. After a refusal it gives what the person did with its dialog. */
export async function book() {
  const { slot } = useMeal.getState();
  const body = { credenciais: await party(), horarioId: slot?.id };
  const send = () => scheduleFoodsService.finishScheduleFood({ body });
  const outcome = await bookOnce(tipo, await chosen(), send, true);
  if (outcome.step !== 'refused') return meet(outcome);
  return tellRefusal(outcome.answer, { actionButtonText: strings.messagesDialog.actionButtonContinue });
}
