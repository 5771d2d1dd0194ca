import { otherPages } from '#/platform/otherPages';
import { emit } from '#/utils/events';
import { records } from './records';
import {
  type credentialListItem,
  personOf,
  type Rows,
  SchemaType,
  type Session,
  type Table,
  type UserRow,
} from './schemas';

/** The tables that were read so far. Every request asks for the session, so it must not be read from the disk each time. */
const held: Partial<Rows> = {};

async function rowsOf<T extends Table>(table: T): Promise<Rows[T]> {
  if (held[table]) return held[table];
  const read = await records.read(table);
  // If the table was changed during the read, the changed one counts.
  held[table] ??= read;
  return held[table]!;
}

/** The same for reads: a table that can't be read is empty. */
const readable = <T extends Table>(table: T) => rowsOf(table).catch((): Rows[T] => []);

/** Deletes all tables but the open payments, which outlast the session. */
const nobody: Omit<Rows, 'OpenPayment'> = { User: [], Session: [], Work: [], WorkFile: [], BankPage: [] };

const isLoggedIn = () => !!held.Session?.length;

/** Logs out in memory only, whatever the device still stores. */
function forget() {
  Object.assign(held, nobody);
  emit('familyStored');
}

/** Another page of this browser has ended this page's session, and may have begun one of its own. */
function loseSession() {
  if (!isLoggedIn()) return;
  forget();
  emit('sessionLost');
}

/** Called when another page of this browser has logged in or out. */
async function meetSession() {
  if (!isLoggedIn()) return;
  const Session = await records.read(SchemaType.session).catch(() => []);
  if (!Session.length) return loseSession();
  held.Session = Session;
  emit('sessionRenewed');
}
otherPages.onSession(meetSession);

/** Whether the device could not store the log-in, which then lasts until the app ends. */
let isLoose = false;

/** Changes wait for each other, since each begins with the rows that the last one left. */
let last: Promise<unknown> = Promise.resolve();

function change(make: () => Promise<Partial<Rows> | null>, evenAnothers = false): Promise<boolean> {
  const done = last.then(async () => {
    const rows = await make().catch(() => null);
    if (!rows) return false;
    const stored = await records.replace(rows, evenAnothers).catch(() => 'failed');
    if (!stored) {
      loseSession();
      return false;
    }
    if (stored !== 'failed') isLoose &&= !rows.Session;
    else if (rows.Session && rows.User) {
      // On a full device a log-in and its end count until the app ends, unless a stored session would then come back.
      if (isLoggedIn() && !isLoose) return false;
      isLoose = true;
    }
    // The other tables are read anew each time, and may be large.
    held.User = rows.User ?? held.User;
    held.Session = rows.Session ?? held.Session;
    if (rows.Session) otherPages.tellSession();
    if (rows.User) emit('familyStored');
    return true;
  });
  last = done;
  return done;
}

type ListTable = Exclude<Table, 'User' | 'Session'>;

const listOf = async <T>(table: ListTable): Promise<T[]> =>
  (await records.read(table)).map(({ data }) => JSON.parse(data));

const rowsFor = (list: unknown[]) => list.map((one) => ({ data: JSON.stringify(one) }));

/** Files that belong to what a page is filling in. Others get another id, so these are not written with each change. */
export type FileSet = { id: string; files: string[] };

/** What one page of the browser is filling in, and the id of its files. */
type Kept = { page: string; at: number; text: string; files?: string };

/** What another page has stored goes when it is older. */
const AN_HOUR = 3_600_000;

export type UserChange = Partial<UserRow> & Pick<UserRow, 'credential'>;

const merged = (rows: UserRow[], changed: UserChange[]) => {
  const byCredential = new Map(rows.map((row) => [row.credential, row]));
  for (const row of changed) {
    byCredential.set(row.credential, { ...byCredential.get(row.credential), ...row } as UserRow);
  }
  return [...byCredential.values()];
};

const byName = (a: credentialListItem, b: credentialListItem) => {
  const [first, second] = [a.user.nomeDoCredenciado ?? '', b.user.nomeDoCredenciado ?? ''];
  return first < second ? -1 : first > second ? 1 : 0;
};

/**
 * The session and the family group on this device. There is no Realm database: the name has stayed, and the records lie
 * in `records`. Nothing here throws: a read that fails gives nothing, and a change tells whether it was stored.
 */
export const RealmHelper = {
  getSession: async (): Promise<Session | null> => {
    const [row] = await readable(SchemaType.session);
    return row ? JSON.parse(row.data) : null;
  },

  /** Begins a session, with nothing left of whoever was here `before`; refused when that has changed. */
  saveSession: (session: Session, before?: Session | null) =>
    change(async () => {
      if (before && (await RealmHelper.getSession())?.token !== before.token) return null;
      return { ...nobody, Session: [{ data: JSON.stringify(session) }] };
    }, !before),

  /** A new access for the same person, who goes on with all that is here. */
  renewSession: async (session: Session) => {
    const isStored = await change(async () => ({ Session: [{ data: JSON.stringify(session) }] }));
    if (isStored) emit('sessionRenewed');
    return isStored;
  },

  /** The session and all that goes with it, together or not at all. Those of another page's session stay. */
  deleteAll: async () => (await change(async () => nobody)) || held.Session?.length === 0,

  /** For a session that has ended but could not be deleted. */
  forget,

  /**
   * Puts the family group in the place of the stored one, as long as the session is still the same. Who stays keeps
   * the photos.
   */
  replaceUsers: (rows: UserRow[], session: Session) =>
    change(async () => {
      if ((await RealmHelper.getSession())?.token !== session.token) return null;
      const before = await rowsOf(SchemaType.user);
      const staying = before.filter(({ credential }) => rows.some((row) => row.credential === credential));
      const User = merged(staying, rows);
      const isSame = User.length === before.length && User.every(({ data }, i) => data === before[i]?.data);
      return isSame ? {} : { User };
    }),

  /** Overwrites the given fields of those who are stored; who has gone meanwhile does not come back. */
  updateDataList: (changes: UserChange[]) =>
    change(async () => {
      const rows = await rowsOf(SchemaType.user);
      const there = changes.filter((one) => rows.some(({ credential }) => credential === one.credential));
      return { User: merged(rows, there) };
    }),

  /** Stores what a page is filling in, in case the phone ends the app; null deletes it. */
  keepWork: (page: string, text: string | null, attached?: FileSet) =>
    change(async () => {
      const all = await RealmHelper.getList<Kept>('Work');
      const others = all.filter((one) => one.page !== page && Date.now() - one.at < AN_HOUR);
      const own = text ? [{ page, at: Date.now(), text, files: attached?.id }] : [];
      const Work = rowsFor([...others, ...own]);
      if (attached?.id === all.find((one) => one.page === page)?.files) return { Work };
      const sets = await RealmHelper.getList<FileSet>('WorkFile');
      const theirs = sets.filter(({ id }) => others.some(({ files }) => files === id));
      return { Work, WorkFile: rowsFor(attached ? [...theirs, attached] : theirs) };
    }),

  getWork: async (page: string) => {
    const kept = (await RealmHelper.getList<Kept>('Work')).find((one) => one.page === page);
    const sets = kept?.files ? await RealmHelper.getList<FileSet>('WorkFile') : [];
    return kept && { text: kept.text, attached: sets.find(({ id }) => id === kept.files) };
  },

  /** Read anew each time: another page of this browser may have changed it. */
  getList: <T>(table: ListTable): Promise<T[]> => listOf<T>(table).catch(() => []),

  changeList: <T>(table: ListTable, update: (list: T[]) => T[]) =>
    change(async () => ({
      [table]: rowsFor(update(await listOf<T>(table))),
    })),

  getUserList: (): Promise<UserRow[]> => readable(SchemaType.user),

  /** The main user first, then the others by name. */
  getCredentialList: async (): Promise<credentialListItem[]> => {
    const rows = await readable(SchemaType.user);
    const family = rows.map(({ data, ...photos }) => ({ user: personOf(data), ...photos })).sort(byName);
    return [
      ...family.filter(({ user }) => user.ehPrincipal),
      ...family.filter(({ user }) => !user.ehPrincipal),
    ];
  },

  getMainUserLogged: async (): Promise<credentialListItem | undefined> =>
    (await RealmHelper.getCredentialList())[0],
};
