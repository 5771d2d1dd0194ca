import type { Route } from './frame.ts';

export type BookingState = Record<string, never>;

export const seedBooking = (_now: Date): BookingState => ({});

export const booking: Route[] = [];
