import { CancelledError, useQuery } from '@tanstack/react-query';
import { stampLastUpdate } from '#/contexts/lastUpdate';
import { RealmHelper } from '#/database/RealmHelper';
import { isMember, type Person, type Session, type UserRow, userRow } from '#/database/schemas';
import type { Answer } from '#/services/call';
import { exhibitionService } from '#/services/credential';
import { accepted, type Failure, queryClient } from '#/services/query';
import { VisitorService, visitorRecord } from '#/services/visitor';

const asDataAddress = (photo: string) => {
  const text = photo.replace(/[\r\n]/g, '');
  return text.startsWith('data:image') ? text : `data:image/jpeg;base64,${text}`;
};

/** A member's row with the photos as the server has them now; a photo that does not come stays as it is. */
async function withPhotos(row: UserRow, signal: AbortSignal): Promise<{ row: UserRow; complete: boolean }> {
  const { credential: credencial, lastRefreshImageDate } = row;
  const [photo, cropped] = await Promise.all([
    exhibitionService.fetchImageProfile({
      query: { credencial, timestampDaUltimaAtualizacao: lastRefreshImageDate },
      signal,
    }),
    exhibitionService.fetchCroppedProfileImage({ query: { credencial: [credencial, credencial] }, signal }),
  ]);
  const changed: Partial<UserRow> = {};
  if (photo.kind === 'accepted' && photo.data.foto?.fotoEmBase64) {
    changed.imageProfile = asDataAddress(photo.data.foto.fotoEmBase64);
    changed.lastRefreshImageDate = photo.data.foto.timestampDaUltimaAtualizacao;
  }
  if (cropped.kind === 'accepted' && cropped.data.foto?.fotoEmBase64) {
    changed.croppedProfileImage = asDataAddress(cropped.data.foto.fotoEmBase64);
  }
  // A member without a photo is an answer too.
  const complete = [photo, cropped].every(
    (one) => one.kind === 'accepted' || (one.kind === 'refused' && one.status === 404),
  );
  return { row: { ...row, ...changed }, complete };
}

async function syncMembers(session: Session, signal: AbortSignal) {
  const query = { credencial: session.credential };
  const answer = await exhibitionService.fetchAccreditedList({ query, signal });
  const { cod, credenciados } = await accepted(answer);
  if (cod === 'COD_CREDENCIAL_COM_ALGUM_PROBLEMA' || !Array.isArray(credenciados)) {
    throw { kind: 'refused', status: 200, cod, data: { cod } } satisfies Failure;
  }
  const stored = new Map((await RealmHelper.getUserList()).map((row) => [row.credential, row]));
  const rows = credenciados.map(
    (person): UserRow => ({ ...stored.get(Number(person.credencial)), ...userRow(person) }),
  );
  // The names and validities first: a photo can wait.
  if (!(await RealmHelper.replaceUsers(rows, session))) return notStored();
  const photos = await Promise.all(rows.map((row) => withPhotos(row, signal)));
  if (signal.aborted) throw { kind: 'noAnswer', reason: 'cancelled' } satisfies Failure;
  if (
    !(await RealmHelper.replaceUsers(
      photos.map(({ row }) => row),
      session,
    ))
  )
    return notStored();
  return photos.every(({ complete }) => complete);
}

async function syncVisitor(session: Session, signal: AbortSignal) {
  const person: Person = visitorRecord(await accepted(VisitorService.getVisitor({ signal })));
  if (!(await RealmHelper.replaceUsers([userRow(person)], session))) notStored();
  // Never complete: the registration may become a credential, so the next screen that needs it asks again.
  return false;
}

function notStored(): never {
  throw { kind: 'noAnswer', reason: 'sessionEnded' } satisfies Failure;
}

/** Ends the sync on its way when a change makes old what it reads. */
let underWay = new AbortController();

/** Brings the stored records in line with the server's. Gives whether every photo came. */
async function sync() {
  const { signal } = underWay;
  const session = await RealmHelper.getSession();
  if (!session) return notStored();
  const complete = await (isMember(session) ? syncMembers : syncVisitor)(session, signal);
  await stampLastUpdate();
  return complete;
}

const HOUR = 3_600_000;

/** Good for an hour, unless something changes the records or a photo is missing: phones keep an app open for days. */
const family = {
  queryKey: ['family'],
  queryFn: sync,
  staleTime: ({ state }: { state: { data?: boolean } }) => (state.data ? HOUR : 0),
};

/**
 * Sees that the family group's stored records are current, asking the server when they may not be. The
 * records themselves come from `useRealm`, at once and offline too.
 */
export const useFamilySync = () => useQuery<boolean, Failure>(family);

/** Something changed the records that nobody looks at now: the next screen that needs them asks the server. */
export const familyChanged = () =>
  queryClient.invalidateQueries({ queryKey: family.queryKey, refetchType: 'none' });

/** Asks the server now, after a change. Gives the failure, or nothing when the records are current. */
export async function familySync(): Promise<Failure | undefined> {
  underWay.abort();
  underWay = new AbortController();
  try {
    await queryClient.cancelQueries({ queryKey: family.queryKey });
    await queryClient.fetchQuery({ ...family, staleTime: 0 });
  } catch (failure) {
    return failure instanceof CancelledError
      ? { kind: 'noAnswer', reason: 'cancelled' }
      : (failure as Failure);
  }
}

/** After a person's data were sent. What the server has taken stands here at once, before the records are read anew. */
export async function keepChanges(answer: Answer, person: Person, changes: Partial<Person>) {
  familySync();
  if (answer.kind === 'accepted') await RealmHelper.updateDataList([userRow({ ...person, ...changes })]);
}
