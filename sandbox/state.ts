import type { Person } from './people.ts';

/**
 * Everything that the back ends know, as one record of plain data. Each back end adds its own part where it stands,
 * with `declare module`, so that nothing here knows of them.
 */
export interface State {
  people: Person[];
  /** What the app store answers. */
  store: { isNeeded: boolean; storeUrl: string };
  /** Whoever books or buys has two minutes and may ask for one more, so that the end of the time can be seen. */
  shortSessions: boolean;
  /** The servers speak in the other forms that they may choose. */
  otherForms: boolean;
  /** Tickets are paid by card only. */
  isPixOff: boolean;
}
