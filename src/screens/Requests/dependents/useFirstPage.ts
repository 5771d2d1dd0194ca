/*
 * Prepares the start values and the rules for the first page of a dependent. The hooks are read
 * once, and the function given back is plain, so a caller can use it on one dependent after
 * another, as `useCompleteness` does.
 */
import { useRealm } from '#/contexts/RealmContext';
import { useFilling } from '#/screens/Requests/filling';
import { useFlow } from '#/screens/Requests/flows';
import { recordOf } from '#/screens/Requests/newRequest';
import { missingBy, personRules, personToForm, usual } from '#/screens/Requests/people/person';
import { useFieldRules } from '#/screens/Requests/people/useFieldRules';
import type { Dependent } from '#/services/requestRecords';

/** What the first page of a dependent begins with, and what it asks for. */
export function useFirstPage() {
  const { edits, tellsUnfinished } = useFlow();
  const { forms } = useFilling();
  const { credentialList } = useRealm();
  const wanted = useFieldRules('DADOS_PESSOAIS', { ofDependent: true });
  // Called without a dependent, it gives the blank start of somebody new.
  return (dependent: Dependent = {}) => {
    // Also handed back to the caller, since later checks such as `barrier` need the same answer as
    // the rules.
    const hasCPF = !!recordOf(credentialList, dependent)?.user.cpf;
    return {
      hasCPF,
      known: { kinship: dependent.parentesco ?? '', ...personToForm(dependent) },
      rules: {
        // An empty kinship gives the message, and any chosen code passes.
        kinship: (cod: string) => (cod ? undefined : 'Escolha o parentesco'),
        ...personRules(forms, edits ? missingBy(wanted, 'dependent') : usual, {
          whom: 'dependent',
          hasCPF,
          future: tellsUnfinished ? 'Data inválida' : undefined,
        }),
      },
    };
  };
}
