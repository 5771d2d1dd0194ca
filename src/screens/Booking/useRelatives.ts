import { useRealm } from '#/contexts/RealmContext';

/** The family group's members whom its holder may bring along. Nobody for anybody else. */
export function useRelatives() {
  const { mainUserLogged, credentialList } = useRealm();
  if (!mainUserLogged?.ehTitular) return [];
  return credentialList?.filter(({ user }) => !user.ehPrincipal && !user.oculto) ?? [];
}
