import type { DayState } from '#/components/MonthCalendar';
import type { Person } from '#/database/person';
import type { Answer } from '#/services/call';
import type { DayTimes, MyScheduleItem, TimeSlot } from '#/services/scheduling';
import type { FreeRoute } from '#/utils/routesName';

export type Id = number | string;

/** One thing that can be booked: a unit's desk, a class, a library, a pool. */
export type Offer = {
  uo: Id;
  unit: string;
  /** Absent if the person only chooses a unit. */
  name?: string;
  /** The server's id for it. */
  cod?: Id;
  /** HTML, or plain text. */
  descricao?: string;
  /** Set if it is listed but can't be booked: the code of the text that says why. */
  barred?: string;
};

/** The offers of one unit or region. */
export type Group = { name?: string; offers: Offer[] };

export type Days = {
  days: { day: string; state: DayState }[];
  /** If there are no days and the server says why: the code of that text. */
  why?: string;
};

/** What the person is booking right now, as the screens fill it in. It is held by `useChoice`. */
export type Choice = {
  /** The code of its row in `kinds`. */
  kind: string;
  offer: Offer;
  /** "yyyy-MM-dd" */
  day: string;
  slot: TimeSlot;
  places: number;
  /** Who comes: those who were chosen, else the person who books. */
  people: Person[];
  booker: Person;
  /** Set if nothing new is booked: the booking whose people are changed. */
  changed?: MyScheduleItem;
};

/** For a kind that begins with who of the family comes. Each answer is the code of a text; none means yes. */
export type Party = {
  /** The code of the text that asks who comes. */
  question: string;
  /** Why this person can't come. */
  whyNot: (person: Person) => string | undefined;
  /** Why the people who were chosen can't come together. */
  whyNotTogether: (people: Person[]) => string | undefined;
};

/**
 * What a screen says: `text` as it stands, or the organisation's text with the code `cod`. `details` is the code of a
 * second paragraph, `more` the code of the text behind "Saiba mais".
 */
export type Words = { title?: string; text?: string; cod?: string; details?: string; more?: string };

/**
 * How a kind is booked, in the order of the screens: who comes, where, when, the terms, the question. Without `party`
 * and `term` those two screens are left out.
 */
export type Flow = {
  party?: Party;
  offers: {
    /** The screen's title. Absent: what the menu calls the kind. */
    title?: string;
    read: (who: Person, signal?: AbortSignal) => Promise<Answer<Group[]>>;
    /** Each group is closed until it is tapped. */
    folded?: boolean;
    /** Shown if there are no offers. */
    none: Words;
    /** The file in which some units say what to know before one books there. */
    instructions?: 'attendanceCentral' | 'clinicalExam';
  };
  days: (offer: Offer, signal?: AbortSignal) => Promise<Answer<Days>>;
  times: (offer: Offer, day: string, signal?: AbortSignal) => Promise<Answer<DayTimes>>;
  noDays: Words;
  /** Shown if the chosen day has no times. Absent: `noDays`. */
  noTimes?: Words;
  /** Shown for a morning, afternoon or evening without times. Absent: that part of the day is left out. */
  partWithoutTimes?: string;
  /** The person chooses no day: the next free one is booked. */
  nextDayOnly?: boolean;
  /** People may come at any time after the one that is shown. */
  startsFrom?: boolean;
  /** Asks the server whether the chosen time can be booked, as soon as it is tapped. */
  check?: (booking: Choice) => Promise<Answer>;
  /** The codes of the terms and of the sentence beside the box to tick. */
  term?: { text: string; accept: string };
  /** What the last screen calls it. Absent: the kind's label. */
  heading?: (offer: Offer) => string;
  /** The last screen's question, as it stands. Absent: the usual one. */
  question?: string;
  /** The codes of texts that replace the last screen's question and the words after it is booked. */
  says?: (changed?: MyScheduleItem) => { question: string; done: string };
  /** The code of the text shown when a day has only one time. */
  onlyTime?: string;
  /** The code of the text about the price. The last screen shows it, and who comes. */
  price?: string;
  /** The last screen asks how many places. */
  several?: boolean;
  /**
   * Asks the server once more whether it can be booked, just before `send`. It must not be a part of `send`: what fails
   * there may have been booked, what fails here was not.
   */
  lastCheck?: (booking: Choice) => Promise<Answer>;
  /** Books it. Called through `bookOnce()` only. */
  send: (booking: Choice) => Promise<Answer>;
  /** Where "Não" leads: to the offers or to the menu. Absent: one screen back. */
  no?: 'offers' | 'menu';
  /** After the server has refused it, the person gets back to the screen before. */
  refusedLeadsBack?: boolean;
  /** The screen that opens after a booking for somebody else. Absent: "Meus pedidos", as always. */
  showsToOthers?: FreeRoute;
  /** The buttons are yellow, as for classes and exams. */
  yellow?: boolean;
};

/** The booking servers say yes with status 200 only. With 201 or 204 they refuse. */
export const isYes = (answer: Answer) => answer.kind === 'accepted' && answer.status === 200;

/** For servers that list only the free days. */
export const freeDays = (days: string[]): Days => ({
  days: days.map((day) => ({ day, state: 'free' as const })),
});

/** Sorted as the servers sort their lists: "Água" comes after "Zoo". */
export const byName = <Of extends { unit: string }>(offers: Of[]) =>
  [...offers].sort((one, other) => (one.unit < other.unit ? -1 : Number(one.unit > other.unit)));
