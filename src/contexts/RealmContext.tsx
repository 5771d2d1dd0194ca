import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import type { Person } from '#/database/person';
import { RealmHelper } from '#/database/RealmHelper';
import { type credentialListItem, isMember } from '#/database/schemas';
import { credentialType } from '#/utils/credentialType';
import { on } from '#/utils/events';

const nobody = { mainUserLogged: null as Person | null, credentialList: null as credentialListItem[] | null };

/** Stands for a visitor whose own record has not been read yet. */
const visitorToCome: Person = { tipoDaCredencial: credentialType.visitorCredential, ehPrincipal: true };

export const RealmContext = createContext(nobody);

/** The logged-in person and the family group, as this device has stored them. Null while nothing is stored. */
export const useRealm = () => useContext(RealmContext);

export function RealmContextProvider({ children }: { children: ReactNode }) {
  const [family, setFamily] = useState(nobody);
  useEffect(() => {
    const read = async () => {
      const [credentialList, session] = await Promise.all([
        RealmHelper.getCredentialList(),
        RealmHelper.getSession(),
      ]);
      const main = credentialList[0]?.user;
      if (main) setFamily({ mainUserLogged: main, credentialList });
      else setFamily(session && !isMember(session) ? { ...nobody, mainUserLogged: visitorToCome } : nobody);
    };
    read();
    return on('familyStored', read);
  }, []);
  return <RealmContext value={family}>{children}</RealmContext>;
}
