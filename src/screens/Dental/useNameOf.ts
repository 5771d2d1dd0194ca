import { useRealm } from '#/contexts/RealmContext';

/** What somebody of the family is called, by their credential. */
export function useNameOf() {
  const { credentialList } = useRealm();
  return (credencial: number) =>
    credentialList?.find(({ user }) => user.credencial === credencial)?.user.nomeDoCredenciado ?? '';
}
