import { appointments } from './dental/appointments.ts';
import { inscriptions } from './dental/inscriptions.ts';

export { seedDental } from './dental/seeds.ts';

/** The dental programme: who waits for care, and who is called. The names of appointments come before any id. */
export const dental = [...appointments, ...inscriptions];
