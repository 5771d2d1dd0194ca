import { useRealm } from '#/contexts/RealmContext';
import { credentialType } from '#/utils/credentialType';

/** The colour of the logged-in person's credential kind: the real one, or the one of high contrast. */
export function useMemberColor({ real = false } = {}) {
  const { mainUserLogged } = useRealm();
  return credentialType.getColorCredential(mainUserLogged, !real);
}
