import { desk } from './booking/desk.ts';
import { mine } from './booking/mine.ts';
import { meals } from './diningHall/meals.ts';
import type { Route } from './frame.ts';

/** Meals, the attendance desks and everybody's list of bookings, on a server of their own. */
export const diningHall: Route[] = [mine, ...meals, ...desk];
