import type { Route } from './frame.ts';

export type DiningHallState = Record<string, never>;

export const seedDiningHall = (_now: Date): DiningHallState => ({});

export const diningHall: Route[] = [];
