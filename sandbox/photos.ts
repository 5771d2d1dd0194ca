import type { Person } from './people.ts';
import { portraits } from './portraits.ts';
import type { State } from './state.ts';

/** What is cut out of a photo for the credential: it looks the same here, but is another file. */
export const cutOf = (photo: string) => btoa(`${atob(photo)}cut`);

/** What the organisation holds of somebody's two photos: in Base64, or as they were sent. */
export function photosOf({ member }: State, { credencial, foto }: Person) {
  const portrait = foto === null ? undefined : portraits[foto]!;
  const sent = member.photos[credencial!];
  return {
    whole: sent?.whole ?? (portrait && `data:image/jpeg;base64,${portrait}`),
    cut: sent?.foto ?? (portrait && cutOf(portrait)),
    at: sent?.at ?? 1_700_000_000_000,
  };
}
