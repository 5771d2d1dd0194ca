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
  /** In the unit's queue, and later at its times. */
  place?: QueuePlace<QueueStatus>;
  /** The code of the text that asks whether to give the place up. */
  question?: string;
  /** Whoever gives it up wants to see the bookings, and not the units. */
  leadsToBookings?: boolean;
  /** "yyyy-MM-dd" */
  day?: string;
  slot?: TimeSlot;
};

/** The question of whoever leaves the queue. */
export const LEAVE = 'TELA_TABERNIL_FILA_VIRTUAL_SAIR_CONFIRMACAO';

export const noMeal: Meal = { companions: [] };

/** The meal that is being booked. It begins with the flow and ends with it. */
export const useMeal = create<Meal>(() => noMeal);

/** How long its place is held. */
export const mealClock = sessionClock();

/** The credential numbers of everybody who eats, as the servers want them: whoever books comes first. */
export async function party() {
  const session = await RealmHelper.getSession();
  return [Number(session?.credential), ...useMeal.getState().companions];
}
