import type { Route } from './frame.ts';
import { afterSale } from './ticketOffice/afterSale.ts';
import { events } from './ticketOffice/events.ts';
import { sale } from './ticketOffice/sale.ts';

export { seedTicketOffice } from './ticketOffice/seeds.ts';

/** The first route that fits answers: fixed addresses stand before those with `{…}`. */
export const ticketOffice: Route[] = [...sale, ...afterSale, ...events];
