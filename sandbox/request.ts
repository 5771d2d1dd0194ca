import type { Route } from './frame.ts';

export type RequestState = Record<string, never>;

export const seedRequest = (_now: Date): RequestState => ({});

export const request: Route[] = [];
