import { CancelledError, useQuery } from '@tanstack/react-query';
import { stampLastUpdate } from '#/contexts/lastUpdate';
import { useReadOnFocus } from '#/contexts/useReadOnFocus';
import { RealmHelper, type UserChange } from '#/database/RealmHelper';
import { isMember, type Session, type UserRow, userRow } from '#/database/schemas';
import { exhibitionService } from '#/services/credential';
import { accepted, type Failure, queryClient } from '#/services/query';
import { VisitorService, visitorRecord } from '#/services/visitor';

async function readMembers(session: Session, signal: AbortSignal) {
  const query = { credencial: session.credential };
  const { cod, credenciados } = await accepted(() =>
    exhibitionService.fetchAccreditedList({ query, signal }),
  );
  if (cod === 'COD_CREDENCIAL_COM_ALGUM_PROBLEMA' || !Array.isArray(credenciados)) {
    throw { kind: 'refused', status: 200, cod } satisfies Failure;
  }
  return credenciados.filter(({ credencial }) => Number(credencial));
}

const readVisitor = async (signal: AbortSignal) => [
  visitorRecord(await accepted(() => VisitorService.getVisitor({ signal }))),
];

/** Cancels a read that began before a change: its answer would be out of date. */
const underWay = { people: new AbortController(), photos: new AbortController() };

function unlessAborted(signal: AbortSignal) {
  if (signal.aborted) throw { kind: 'noAnswer', reason: 'cancelled' } satisfies Failure;
}

/** Brings the stored records in line with the server's. Gives the credentials of the family group. */
async function syncPeople(): Promise<number[]> {
  const { signal } = underWay.people;
  const session = await RealmHelper.getSession();
  const people = !session
    ? []
    : await (isMember(session) ? readMembers(session, signal) : readVisitor(signal));
  unlessAborted(signal);
  const rows = people.map(userRow);
  if (!session || !(await RealmHelper.replaceUsers(rows, session))) {
    throw { kind: 'noAnswer', reason: 'sessionEnded' } satisfies Failure;
  }
  await stampLastUpdate();
  return rows.map(({ credential }) => credential).filter(Boolean);
}

const asDataAddress = (photo: string) => {
  const text = photo.replace(/[\r\n]/g, '');
  return text.startsWith('data:image') ? text : `data:image/jpeg;base64,${text}`;
};

/** A member's photos as the server has them now. One that can't be read is left out, so the stored one stays. */
async function readPhotos({ credential, lastRefreshImageDate }: UserRow, signal: AbortSignal) {
  const [photo, cropped] = await Promise.all([
    exhibitionService.fetchImageProfile({
      query: { credencial: credential, timestampDaUltimaAtualizacao: lastRefreshImageDate },
      signal,
    }),
    exhibitionService.fetchCroppedProfileImage({ query: { credencial: [credential, credential] }, signal }),
  ]);
  const photos: UserChange = { credential };
  if (photo.kind === 'accepted' && photo.data.foto?.fotoEmBase64) {
    photos.imageProfile = asDataAddress(photo.data.foto.fotoEmBase64);
    photos.lastRefreshImageDate = photo.data.foto.timestampDaUltimaAtualizacao;
  }
  if (cropped.kind === 'accepted' && cropped.data.foto?.fotoEmBase64) {
    photos.croppedProfileImage = asDataAddress(cropped.data.foto.fotoEmBase64);
  } else if (cropped.kind === 'refused' && cropped.status === 404) photos.croppedProfileImage = null;
  // A member without a photo is an answer too.
  const complete = [photo, cropped].every(
    (one) => one.kind === 'accepted' || (one.kind === 'refused' && one.status === 404),
  );
  return { photos, complete };
}

/** Gives whether every photo came. */
async function syncPhotos() {
  const { signal } = underWay.photos;
  const answers = await Promise.all((await RealmHelper.getUserList()).map((row) => readPhotos(row, signal)));
  unlessAborted(signal);
  await RealmHelper.updateDataList(answers.map(({ photos }) => photos));
  return answers.every(({ complete }) => complete);
}

const HOUR = 3_600_000;

/** The records are small, and may have changed at a desk or on another device: read whenever a screen shows them. */
const people = { queryKey: ['family'], queryFn: syncPeople, staleTime: 0 };

/** Photos are large: they are read again after an hour, or at once if one is missing. */
const photosOf = (credentials: number[] = []) => ({
  queryKey: [...people.queryKey, 'photos', ...credentials],
  queryFn: syncPhotos,
  staleTime: ({ state }: { state: { data?: boolean } }) => (state.data ? HOUR : 0),
});

/**
 * Asks the server for the family group's records each time the screen comes to the front. The records themselves come
 * from `useRealm`: those that are stored at once and offline too, newer ones when they are there.
 */
export function useFamilySync() {
  const family = useQuery<number[], Failure>(people);
  useQuery({ ...photosOf(family.data), enabled: !!family.data?.length });
  useReadOnFocus(family);
  return family;
}

async function readAnew(
  what: keyof typeof underWay,
  query: { queryKey: unknown[]; queryFn: () => Promise<unknown> },
) {
  underWay[what].abort();
  underWay[what] = new AbortController();
  await queryClient.cancelQueries({ queryKey: query.queryKey, exact: true });
  try {
    await queryClient.fetchQuery({ ...query, staleTime: 0 });
  } catch (failure) {
    return failure instanceof CancelledError
      ? ({ kind: 'noAnswer', reason: 'cancelled' } satisfies Failure)
      : (failure as Failure);
  }
}

/** Reads the records as the server has them now, without the photos. Gives the failure, or nothing. */
export const readFamily = () => readAnew('people', people);

/** The same with the photos, after one was changed. */
export async function familySync() {
  const failure = await readFamily();
  const credentials = queryClient.getQueryData<number[]>(people.queryKey);
  return failure || !credentials?.length ? failure : readAnew('photos', photosOf(credentials));
}
