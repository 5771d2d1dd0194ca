/*
 * Gives a function that finds the name for a credential number in the family list, or an empty
 * string if the number or the whole list is not there.
 */
import { useRealm } from '#/contexts/RealmContext';

export function useNameOf() {
  const { credentialList } = useRealm();
  return (credencial: number) =>
    credentialList?.find(({ user }) => user.credencial === credencial)?.user.nomeDoCredenciado ?? '';
}
