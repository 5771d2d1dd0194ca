import type { useForm } from '#/components/form/useForm';
import { documentOf, fullName, splitName } from '#/screens/Requests/people/person';
import { allFields, type Field, fieldOf, type PersonField } from '#/screens/Requests/people/personFields';
import type { Applicant } from '#/services/requestRecords';

export type PersonForm = Record<PersonField, string>;

/** What `PersonInputs` needs of the form that it stands in. */
export type PersonFormHandle = Pick<
  ReturnType<typeof useForm<PersonForm>>,
  'values' | 'set' | 'field' | 'choice'
>;

function heldAt(person: Applicant, at: Field['at']) {
  if (typeof at === 'string') return person[at];
  if ('document' in at) return documentOf(person, at.document)?.[at.part];
  const parents = (person.filiacao ?? []).filter(({ tipo }) => tipo === at.parent);
  return fullName(parents[at.place] ?? {});
}

const asItIs = (text: string) => text;

export const personToForm = (person: Applicant) =>
  Object.fromEntries(
    allFields.map((name) => {
      const { at, written: [toForm] = [asItIs] } = fieldOf(name);
      return [name, toForm(String(heldAt(person, at) ?? ''))];
    }),
  ) as PersonForm;

/** What the form says of a person, to be put over what the request holds of them: `known`. */
export function formToPerson(form: PersonForm, known: Applicant = {}): Applicant {
  const texts: Record<string, string> = {};
  const documents = { CPF: { numero: '', emissor: '' }, RG: { numero: '', emissor: '' } };
  const filiacao: Applicant['filiacao'] = [];
  for (const name of allFields) {
    const { at, written: [, toRequest] = [asItIs, asItIs] } = fieldOf(name);
    const [typed, held] = [form[name].trim(), String(heldAt(known, at) ?? '')];
    // Some names are recorded with a blank at their end. Without it they would count as changed.
    const text = toRequest(typed === held.trim() ? held : typed);
    if (typeof at === 'string') texts[at] = text;
    else if ('document' in at) documents[at.document][at.part] = text;
    // The first mother is sent even without a name.
    else if (text || name === 'mothername') filiacao.push({ tipo: at.parent, ...splitName(text) });
  }
  const documentos = Object.entries(documents).map(([tipo, document]) => ({ tipo, ...document }));
  return { ...texts, documentos, filiacao };
}
