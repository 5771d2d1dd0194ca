import { useRealm } from '#/contexts/RealmContext';
import type { credentialListItem, Person } from '#/database/schemas';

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

/** The family group, without those who are hidden from this person; whoever is `booked` already is there all the same. */
export function useFamily(booked: unknown[] = []) {
  const { credentialList } = useRealm();
  return (credentialList ?? []).filter(({ user }) => !user.oculto || booked.includes(user.credencial));
}

/** Those of them whom their holder may bring along. Nobody for anybody else. */
export function useRelatives(booked?: unknown[]) {
  const { mainUserLogged } = useRealm();
  const family = useFamily(booked);
  return mainUserLogged?.ehTitular ? family.filter(({ user }) => !user.ehPrincipal) : [];
}
