import type { Person } from '#/database/person';
import type { credentialListItem } from '#/database/schemas';

/**
 * The people who are ticked in a list and can still be chosen: the reason that bars somebody may arrive after they were
 * ticked.
 */
export const chosenPeople = (
  family: credentialListItem[] | null,
  credentials: unknown[],
  barred?: (person: Person) => unknown,
) =>
  (family ?? [])
    .map(({ user }) => user)
    .filter((user) => credentials.includes(user.credencial) && !barred?.(user));

export const credentialsOf = (people: Person[]) => people.map(({ credencial = 0 }) => credencial);
