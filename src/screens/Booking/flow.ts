import type { DayState } from '#/components/MonthCalendar';
import type { Person } from '#/database/person';
import type { Answer } from '#/services/call';
import type { DayTimes, MyScheduleItem, TimeSlot } from '#/services/scheduling';
import type { FreeRoute } from '#/utils/routesName';

export type Id = number | string;

/** What can be booked: a unit's desk or exams, a class, a library, a pool. */
export type Offer = {
  uo: Id;
  unit: string;
  /** Absent where the unit is all there is to choose. */
  name?: string;
  /** By which the kind's own server knows it. */
  cod?: Id;
  /** HTML, or plain text. */
  descricao?: string;
  /** The code of the text that tells why it can't be booked. */
  barred?: string;
};

/** The offers of a unit or a region, under its name. */
export type Group = { name?: string; offers: Offer[] };

export type Days = {
  days: { day: string; state: DayState }[];
  /** The code of the text that tells why there is none, where the server says so. */
  why?: string;
};

/** What is being booked. It is made anew with each offer that is chosen. */
export type Choice = {
  /** The code of its kind. */
  kind: string;
  offer: Offer;
  /** "yyyy-MM-dd" */
  day: string;
  slot: TimeSlot;
  /** How many places. */
  places: number;
  /** Who comes; the person who books where nobody was chosen. */
  people: Person[];
  booker: Person;
  /** What is booked already, where only its people change. */
  changed?: MyScheduleItem;
};

/** Who of the family may come. What speaks against somebody, or against those who were chosen, is the code of a text. */
export type Party = {
  /** The code of the text that asks for them. */
  question: string;
  faultOf: (person: Person) => string | undefined;
  lackOf: (people: Person[]) => string | undefined;
};

/**
 * Text of its own, or that of a code. `details` is the code of what follows it, `more` of what explains it in a dialog.
 */
export type Words = { title?: string; text?: string; cod?: string; details?: string; more?: string };

/** How a kind is booked: where, when, on which terms. A step that it lacks is skipped. */
export type Flow = {
  /** Absent: nobody is asked who comes. */
  party?: Party;
  offers: {
    /** Absent: the words of the menu. */
    title?: string;
    read: (who: Person, signal?: AbortSignal) => Promise<Answer<Group[]>>;
    /** Each group opens at a touch. */
    folded?: boolean;
    none: Words;
    /** What some units want to say before one goes on. */
    instructions?: 'attendanceCentral' | 'clinicalExam';
  };
  days: (offer: Offer, signal?: AbortSignal) => Promise<Answer<Days>>;
  times: (offer: Offer, day: string, signal?: AbortSignal) => Promise<Answer<DayTimes>>;
  noDays: Words;
  /** Absent: the words for no days. */
  noTimes?: Words;
  /** Stands for a part of the day that has no times. Absent: it is left out. */
  partWithoutTimes?: string;
  /** There is no calendar: the next day that is left is booked. */
  nextDayOnly?: boolean;
  /** A time is when one may come from, and not when all begin. */
  startsFrom?: boolean;
  /** Whether the chosen time may be booked; asked before one goes on. */
  check?: (booking: Choice) => Promise<Answer>;
  /** The codes of what has to be agreed to, and of the sentence beside the box. */
  term?: { text: string; accept: string };
  /** Absent: the name of the kind. */
  heading?: (offer: Offer) => string;
  question?: string;
  /** The codes of the question and of what is said once it is done, where they are the organisation's own. */
  says?: (changed?: MyScheduleItem) => { question: string; done: string };
  /** The code of the label of a day's only time. */
  onlyTime?: string;
  /** What the person who is examined must know, by its code. */
  price?: string;
  /** Several places can be had at once. */
  several?: boolean;
  /** Whether it may still be booked; asked before it is sent. */
  lastCheck?: (booking: Choice) => Promise<Answer>;
  send: (booking: Choice) => Promise<Answer>;
  /** Where "Não" leads: to the offers, to the menu, or one screen back. */
  no?: 'offers' | 'menu';
  /** After a refusal has been read, the screen before shows. */
  refusedLeadsBack?: boolean;
  /** Where it shows when it was booked for somebody else. */
  showsToOthers?: FreeRoute;
  /** Classes and exams say yes in yellow. */
  yellow?: boolean;
};

/** Only this is a yes: other answers of success refuse, and say why. */
export const isYes = (answer: Answer) => answer.kind === 'accepted' && answer.status === 200;

/** Plain days, all of them free. */
export const freeDays = (days: string[]): Days => ({
  days: days.map((day) => ({ day, state: 'free' as const })),
});

/** In the order of the letters' codes, as the servers' own lists are. */
export const byName = <Of extends { unit: string }>(offers: Of[]) =>
  [...offers].sort((one, other) => (one.unit < other.unit ? -1 : Number(one.unit > other.unit)));
