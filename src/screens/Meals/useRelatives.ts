import { useRealm } from '#/contexts/RealmContext';

/**
 * Whom somebody may bring along to a meal. Only a credential's holder may: the family without its hidden members, but
 * with those who are `booked` already.
 */
export function useRelatives(booked: unknown[] = []) {
  const { mainUserLogged, credentialList } = useRealm();
  if (!mainUserLogged?.ehTitular || !credentialList) return [];
  return credentialList.filter(
    ({ user }) => !user.ehPrincipal && (!user.oculto || booked.includes(user.credencial)),
  );
}
