import { tell } from '#/components/tell';
import { showBookings } from '#/screens/Booking/showBookings';
import { mealClock, party, useMeal } from '#/screens/Meals/meal';
import { placeIsHeld } from '#/screens/Meals/queue';
import { isBooked } from '#/screens/Orders/isBooked';
import type { Answer } from '#/services/call';
import { scheduleFoodsService, turnIsOver } from '#/services/diningHall';
import type { DialogContent } from '#/utils/dialogContent';
import { strings } from '#/utils/strings';

/** Whether the meal that was sent last is among the bookings, or the answer that leaves it open. */
async function isMade() {
  const { sent } = useMeal.getState();
  return !!sent && isBooked({ tipo: 'TABERNIL', ...sent });
}

function finish() {
  useMeal.getState().place?.used();
  mealClock.stop();
  showBookings(strings.scheduleConfirmation.success);
}

/**
 * Something could not be done at a place in the queue: tells why. Before that it looks for a booking that was made
 * although its answer got lost, or came to a request that the phone had repeated.
 */
export async function refuse(answer: Answer, fallback?: Partial<DialogContent>) {
  if ((await isMade()) === true) finish();
  // Whoever has finished or left meanwhile need not know.
  if (!placeIsHeld()) return;
  const cod = answer.kind === 'refused' ? answer.cod : undefined;
  if (cod && turnIsOver.includes(cod)) useMeal.setState({ question: cod });
  else return tell(answer, { fallback });
}

/** Books the chosen time for the party. After a failure it gives what the person did with its dialog. */
export async function book() {
  const { unit, time } = useMeal.getState();
  if (!unit || !time) return;
  const fallback = { actionButtonText: strings.messagesDialog.actionButtonContinue };
  const before = await isMade();
  if (before === true) return finish();
  // Nobody can say whether it was made already, so it is not sent again.
  if (before !== false) return tell(before, { fallback });
  useMeal.setState({ sent: { uo: unit.uo, at: `${time.day}T${time.start}` } });
  const answer = await scheduleFoodsService.finishScheduleFood({
    body: { credenciais: await party(), horarioId: time.id },
  });
  return answer.kind === 'accepted' ? finish() : refuse(answer, fallback);
}
