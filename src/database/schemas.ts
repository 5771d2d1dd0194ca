import type { Person } from '#/database/person';
import { received } from '#/utils/received';

/** The tables of the encrypted records. `User` holds the whole family group, not only whoever is logged in. */
export const SchemaType = {
  user: 'User',
  session: 'Session',
  work: 'Work',
  workFile: 'WorkFile',
  bankPage: 'BankPage',
  openPayment: 'OpenPayment',
} as const;
export type Table = (typeof SchemaType)[keyof typeof SchemaType];

/** The logged-in person. A visitor has no credential number. */
export type Session = {
  credential?: number | null;
  token: string;
  visitante?: number | string;
};

/** One member of the family group; a visitor's only row has the credential 0. */
export type UserRow = {
  credential: number;
  /** The server's record of the person, as JSON. */
  data: string;
  /** The photo, as base64 JPEG. */
  imageProfile?: string | null;
  /** The cropped photo, as a data address. */
  croppedProfileImage?: string | null;
  /** The photo's stamp, sent back with the next request for it. */
  lastRefreshImageDate?: number | null;
};

type JsonRow = { data: string };

export type Rows = {
  User: UserRow[];
  Session: JsonRow[];
  /** What somebody is filling in; a row for each page of the browser. */
  Work: JsonRow[];
  /** The files that are attached to it in a browser. They are large, and so not written again with each change. */
  WorkFile: JsonRow[];
  /** Open bank pages of debit cards, and the last Pix code: see `bankPages` and `pixOrder`. */
  BankPage: JsonRow[];
  /** Payments that may still be on their way. They outlast the session: see `payOnce`. */
  OpenPayment: JsonRow[];
};

export type credentialListItem = Pick<
  UserRow,
  'imageProfile' | 'croppedProfileImage' | 'lastRefreshImageDate'
> & { user: Person };

/** The row of a person's record; photos come later. */
export const userRow = (person: Person): UserRow => ({
  credential: Number(person.credencial ?? 0),
  data: JSON.stringify(person),
});

const lists = ['documentos', 'enderecos', 'filiacao', 'telefones'] as const;

/** A person's record as it is stored, perhaps by an earlier version. What is no list in the place of one is absent. */
export function personOf(data: string): Person {
  const person = received(JSON.parse(data) as Person);
  for (const name of lists) if (!Array.isArray(person[name])) delete person[name];
  return person;
}

/** A member has a credential number; everybody else with a session is a visitor. */
export const isMember = (session: Pick<Session, 'credential'> | null | undefined) => !!session?.credential;

/** Stays the same from one log-in to the next, so that a person's open payments are found again. */
export const personKey = (session: Session) =>
  isMember(session) ? `credencial ${session.credential}` : `visitante ${session.visitante}`;
