/*
 * Puts together what a new sandbox holds: the state, much of it from the seed functions of the
 * single areas, and empty lists of rules and logged requests. The seeds all get the same `now`, so
 * their dates fit together.
 */
import { seedBooking } from './booking.ts';
import { seedCourses } from './courses.ts';
import { seedDental } from './dental.ts';
import { seedMember } from './member.ts';
import { seedPayments } from './payments.ts';
import { seedPeople } from './people.ts';
import { seedRequest } from './request.ts';
import type { Rule } from './rules.ts';
import type { State } from './state.ts';
import { seedTicketOffice } from './ticketOffice.ts';

type LoggedRequest = {
  api: string;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  /** 0 until it is answered. */
  status: number;
  at: string;
};

/** Everything that one sandbox holds. */
export type Contents = { state: State; rules: Rule[]; requests: LoggedRequest[] };

/**
 * The lists written here are new on every call, so a reset doesn't bring back rules or requests
 * added since.
 */
export const firstContents = (now: Date): Contents => ({
  state: {
    people: seedPeople(now),
    member: seedMember(now),
    booking: seedBooking(now),
    courses: seedCourses(now),
    dental: seedDental(now),
    diningHall: { queue: [] },
    request: seedRequest(now),
    ticketOffice: seedTicketOffice(now),
    payments: seedPayments(now),
    store: { isNeeded: false, storeUrl: 'https://loja.exemplo.com.br/quorvane' },
    shortSessions: false,
    otherForms: false,
    isPixOff: false,
    isDentalClosed: false,
  },
  rules: [],
  requests: [],
});
