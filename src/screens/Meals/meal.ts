import { create } from 'zustand';
import type { QueuePlace } from '#/contexts/queuePlace';
import { sessionClock } from '#/contexts/sessionClock';
import { RealmHelper } from '#/database/RealmHelper';
import type { QueueStatus } from '#/services/diningHall';
import type { ScheduleUnit, TimeSlot } from '#/services/scheduling';

type Meal = {
  /** The credential numbers of those who come along. */
  companions: number[];
  unit?: ScheduleUnit;
  /** Their place in the unit's queue. It is held until the meal is booked or given up. */
  place?: QueuePlace<QueueStatus>;
  /** Set while a question about the place is open: the code of its text. `Turn` shows it. */
  question?: string;
  /** Whoever then gives the place up gets to the bookings, not to the units. */
  leadsToBookings?: boolean;
  /** "yyyy-MM-dd" */
  day?: string;
  slot?: TimeSlot;
  /** It was sent to be booked, and was not refused. */
  isSent?: boolean;
};

/** The code of the question whether to leave the queue. */
export const LEAVE = 'TELA_TABERNIL_FILA_VIRTUAL_SAIR_CONFIRMACAO';

export const noMeal: Meal = { companions: [] };

/** The meal that the person is booking right now. It is empty again once they leave the flow. */
export const useMeal = create<Meal>(() => noMeal);

/** How much time is left to book it. */
export const mealClock = sessionClock();

/** The credential numbers of everybody who eats. The server wants whoever books to be the first. */
export async function party() {
  const session = await RealmHelper.getSession();
  return [Number(session?.credential), ...useMeal.getState().companions];
}
