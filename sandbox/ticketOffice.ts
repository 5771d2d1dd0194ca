import type { Route } from './frame.ts';

export type TicketOfficeState = Record<string, never>;

export const seedTicketOffice = (_now: Date): TicketOfficeState => ({});

export const ticketOffice: Route[] = [];
