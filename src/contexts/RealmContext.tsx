import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { RealmHelper } from '#/database/RealmHelper';
import type { credentialListItem, Person } from '#/database/schemas';
import { on } from '#/utils/events';

const nobody = { mainUserLogged: null as Person | null, credentialList: null as credentialListItem[] | null };

const RealmContext = createContext({ ...nobody, refresh: async () => {} });

/** The logged-in person and the family group, as they are stored. Null while nothing is stored. */
export const useRealm = () => useContext(RealmContext);

export function RealmContextProvider({ children }: { children: ReactNode }) {
  const [family, setFamily] = useState(nobody);

  const refresh = async () => {
    const credentialList = await RealmHelper.getCredentialList();
    const main = credentialList[0]?.user;
    setFamily(main ? { mainUserLogged: main, credentialList } : nobody);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the records tell when they change
  useEffect(() => {
    refresh();
    return on('familyStored', refresh);
  }, []);

  return <RealmContext value={{ ...family, refresh }}>{children}</RealmContext>;
}
