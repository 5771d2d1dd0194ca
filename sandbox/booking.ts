import { physicalActivities } from './booking/classes.ts';
import { exams } from './booking/exams.ts';
import { pool } from './booking/pool.ts';
import { visits } from './booking/visits.ts';
import type { Route } from './frame.ts';

export { seedBooking } from './booking/seeds.ts';

/** Classes, exams, visits and pools, on the member API. */
export const booking: Route[] = [...physicalActivities, ...exams, ...visits, ...pool];
