import { useFirstPage } from '#/screens/Requests/dependents/useFirstPage';
import { missingPapers, useKinshipProof } from '#/screens/Requests/files/missingPapers';
import { useFilling } from '#/screens/Requests/filling';
import { barrier, kinshipOf } from '#/screens/Requests/people/kinship';
import { useContactRules } from '#/screens/Requests/steps/useContactForm';
import type { Dependent } from '#/services/requestRecords';

type Page<Values> = {
  known: Values;
  rules: { [K in keyof Values]?: (value: Values[K], values: Values) => string | undefined };
};

const isRight = <Values extends object>({ known, rules }: Page<Values>) =>
  (Object.keys(known) as (keyof Values)[]).every((name) => !rules[name]?.(known[name], known));

/**
 * Whether somebody would pass their first two pages as they are saved: a correction may have been left half-way. Of
 * whom a change of data knows, and has not changed, nothing is asked.
 */
export function useCompleteness() {
  const { order, forms } = useFilling();
  const firstPage = useFirstPage();
  const contacts = useContactRules({ ofDependent: true });
  const isAsked = useKinshipProof();
  return (one: Dependent) => {
    if (!isAsked(one) && !one.camposEditados?.length) return true;
    const first = firstPage(one);
    const { kinship: parentesco, ...form } = first.known;
    const included = { form, parentesco, id: one.id, hasCPF: first.hasCPF };
    return (
      isRight(first) &&
      isRight(contacts(one)) &&
      !barrier(order, included, kinshipOf(forms, parentesco)) &&
      !(isAsked(one) && missingPapers(forms, one).length)
    );
  };
}
