import { useRealm } from '#/contexts/RealmContext';
import type { Person } from '#/database/person';
import type { credentialListItem } from '#/database/schemas';

/**
 * Those of the family whose credential numbers are among these, and whom nothing bars: what speaks against somebody may
 * become known after they were ticked.
 */
export const peopleIn = (
  family: credentialListItem[] | null,
  credentials: unknown[],
  barred?: (person: Person) => unknown,
) =>
  (family ?? [])
    .map(({ user }) => user)
    .filter((user) => credentials.includes(user.credencial) && !barred?.(user));

export const numbersOf = (people: Person[]) => people.map(({ credencial = 0 }) => credencial);

/**
 * Whom a holder may bring along to a meal: the family without those who are hidden, unless they are `booked` already.
 * Nobody for anybody else.
 */
export function useRelatives(booked: unknown[] = []) {
  const { mainUserLogged, credentialList } = useRealm();
  if (!mainUserLogged?.ehTitular || !credentialList) return [];
  return credentialList.filter(
    ({ user }) => !user.ehPrincipal && (!user.oculto || booked.includes(user.credencial)),
  );
}
