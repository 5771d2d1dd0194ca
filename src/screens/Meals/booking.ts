import { tell } from '#/components/tell';
import { bookOnce, settle } from '#/screens/Booking/bookOnce';
import { showBookings } from '#/screens/Booking/showBookings';
import { tellFound } from '#/screens/Booking/tellFound';
import { mealClock, party, useMeal } from '#/screens/Meals/meal';
import { placeIsHeld } from '#/screens/Meals/queue';
import type { Answer } from '#/services/call';
import { scheduleFoodsService, turnIsOver } from '#/services/diningHall';
import type { DialogContent } from '#/utils/dialogContent';
import { strings } from '#/utils/strings';

const tipo = 'TABERNIL';

function finish() {
  useMeal.getState().place?.used();
  mealClock.stop();
  showBookings(strings.scheduleConfirmation.success);
}

/**
 * Looks for a meal that may have been booked although no yes came, and tells what became of it. Gives whether there was
 * something to tell.
 */
export async function settleMeal() {
  const outcome = await settle(tipo);
  // Whoever has left meanwhile need not know.
  if (!outcome || !placeIsHeld()) return false;
  if (outcome.step === 'made') finish();
  else await tellFound(outcome);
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
  const { unit, time } = useMeal.getState();
  if (!unit || !time) return;
  const credenciais = await party();
  const wanted = { tipo, uo: unit.uo, at: `${time.day}T${time.start}`, choice: credenciais.join() };
  const outcome = await bookOnce(wanted, () =>
    scheduleFoodsService.finishScheduleFood({ body: { credenciais, horarioId: time.id } }),
  );
  if (outcome.step === 'made') finish();
  else if (outcome.step !== 'refused') await tellFound(outcome);
  else return tellRefusal(outcome.answer, { actionButtonText: strings.messagesDialog.actionButtonContinue });
}
