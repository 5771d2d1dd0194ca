import { emit } from '#/utils/events';
import { records } from './records';
import {
  type credentialListItem,
  type Rows,
  SchemaType,
  type Session,
  type Table,
  type UserRow,
} from './schemas';

/** The tables as they are stored, once they were read: the session is asked for with every request. */
const held: Partial<Rows> = {};

async function rowsOf<T extends Table>(table: T): Promise<Rows[T]> {
  if (held[table]) return held[table];
  const read = await records.read(table);
  // What was stored meanwhile is newer than what was read.
  held[table] ??= read;
  return held[table]!;
}

/** Changes wait for each other, since each begins with the rows that the last one left. */
let last: Promise<unknown> = Promise.resolve();

function change(make: () => Promise<Partial<Rows> | null>): Promise<boolean> {
  const done = last.then(async () => {
    try {
      const rows = await make();
      if (!rows) return false;
      await records.replace(rows);
      Object.assign(held, rows);
      if (rows.User) emit('familyStored');
      return true;
    } catch {
      return false;
    }
  });
  last = done;
  return done;
}

const merged = (rows: UserRow[], changed: (Partial<UserRow> & Pick<UserRow, 'credential'>)[]) => {
  const byCredential = new Map(rows.map((row) => [row.credential, row]));
  for (const row of changed) {
    byCredential.set(row.credential, { ...byCredential.get(row.credential), ...row } as UserRow);
  }
  return [...byCredential.values()];
};

const toItem = ({
  data,
  imageProfile,
  croppedProfileImage,
  lastRefreshImageDate,
}: UserRow): credentialListItem => ({
  user: JSON.parse(data),
  imageProfile,
  croppedProfileImage,
  lastRefreshImageDate,
});

const byName = (a: credentialListItem, b: credentialListItem) => {
  const [first, second] = [a.user.nomeDoCredenciado ?? '', b.user.nomeDoCredenciado ?? ''];
  return first < second ? -1 : first > second ? 1 : 0;
};

/**
 * The session and the family group on this device. Nothing here fails: a read that can't be done gives
 * nothing, and a change tells whether it was stored.
 */
export const RealmHelper = {
  getSession: async (): Promise<Session | null> => {
    try {
      const row = (await rowsOf(SchemaType.session))[0];
      return row?.data ? JSON.parse(row.data) : null;
    } catch {
      return null;
    }
  },

  /** Begins a session, with nothing left of whoever was here before. */
  saveSession: (session: Session) =>
    change(async () => ({ User: [], Session: [{ data: JSON.stringify(session) }] })),

  /** The session and the family group, together or not at all. */
  deleteAll: () => change(async () => ({ User: [], Session: [] })),

  /** One person's session for another's, with nothing of the first left; refused when the session has changed. */
  swapSession: (from: Session, to: Session) =>
    change(async () => {
      const current = (await rowsOf(SchemaType.session))[0];
      if (!current || JSON.parse(current.data).token !== from.token) return null;
      return { User: [], Session: [{ data: JSON.stringify(to) }] };
    }),

  /** Overwrites the given fields of the rows that are there, and adds the others. */
  updateDataList: (rows: UserRow[]) =>
    change(async () => ({ User: merged(await rowsOf(SchemaType.user), rows) })),

  /** Puts the family group in the place of the stored one, as long as the session is still the same. */
  replaceUsers: (rows: UserRow[], session: Session) =>
    change(async () => {
      const current = (await rowsOf(SchemaType.session))[0];
      return current && JSON.parse(current.data).token === session.token ? { User: rows } : null;
    }),

  /** Only the photos of a member who is stored. */
  updateImageProfile: ({
    credential,
    imageProfile,
    croppedProfileImage,
    lastRefreshImageDate,
  }: Omit<UserRow, 'data'>) =>
    change(async () => {
      const rows = await rowsOf(SchemaType.user);
      if (!rows.some((row) => row.credential === credential)) return null;
      return {
        User: merged(rows, [{ credential, imageProfile, croppedProfileImage, lastRefreshImageDate }]),
      };
    }),

  getUserList: async (): Promise<UserRow[]> => {
    try {
      return await rowsOf(SchemaType.user);
    } catch {
      return [];
    }
  },

  /** The main user first, then the others by name. */
  getCredentialList: async (): Promise<credentialListItem[]> => {
    try {
      const items = (await rowsOf(SchemaType.user)).map(toItem).sort(byName);
      return [
        ...items.filter(({ user }) => user.ehPrincipal),
        ...items.filter(({ user }) => !user.ehPrincipal),
      ];
    } catch {
      return [];
    }
  },

  getMainUserLogged: async (): Promise<credentialListItem | undefined> =>
    (await RealmHelper.getCredentialList())[0],
};
