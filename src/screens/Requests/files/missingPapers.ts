import { useRealm } from '#/contexts/RealmContext';
import { isSameGroup } from '#/screens/Requests/files/fileGroups';
import { useFlow } from '#/screens/Requests/flows';
import { recordOf } from '#/screens/Requests/newRequest';
import { kinshipOf } from '#/screens/Requests/people/kinship';
import type { Dependent } from '#/services/requestRecords';
import type { Forms } from '#/store/records';

/** The documents that a dependent's kinship asks for and nobody has attached, by their codes. */
export const missingPapers = (forms: Forms, { parentesco, anexos = [] }: Dependent) =>
  (kinshipOf(forms, parentesco)?.anexos ?? []).filter(
    (cod) => !anexos.some(({ grupo, arquivos }) => isSameGroup(grupo, cod) && arquivos.length),
  );

/** Who has to prove their kinship. A change of data knows whoever is in the family: of them only a change is proved. */
export function useKinshipProof() {
  const { edits } = useFlow();
  const { credentialList } = useRealm();
  return (person: Dependent | undefined) => !edits || !recordOf(credentialList, person);
}
