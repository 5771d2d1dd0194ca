import { chosenOf } from '#/screens/Requests/people/choices';
import { isAdult } from '#/screens/Requests/people/person';
import { allFields, fieldOf, type PersonField } from '#/screens/Requests/people/personFields';
import type { PersonForm } from '#/screens/Requests/people/personForm';
import type { useFieldRules } from '#/screens/Requests/people/useFieldRules';
import type { Forms } from '#/store/records';
import { formatDateSendApi, storedDay } from '#/utils/dateUtils';
import { validateCPF } from '#/utils/validations';

export type Role = 'holder' | 'dependent';

/** What is said when a field is empty; nothing where it may be. */
type Missing = (name: PersonField, isGrownUp: boolean) => string | undefined;

/** By the table of fields alone. Nobody has to know their mother's name. */
export const missingByDefault: Missing = (name) =>
  name === 'mothername' ? undefined : fieldOf(name).missing;

/** By the organisation's file of fields, which `useFieldRules` reads. */
export const missingBy =
  (rules: ReturnType<typeof useFieldRules>, whom: Role = 'holder'): Missing =>
  (name, isGrownUp) => {
    const { rule = '', missing, grownUps } = fieldOf(name);
    return whom === 'dependent' && grownUps && !isGrownUp ? undefined : rules(rule, missing);
  };

type Options = {
  whom?: Role;
  /** The organisation's record has the CPF: it can't be corrected here, so it is never wrong. */
  hasCPF?: boolean;
  /** What stands below a birth date in the future. Without it, only a dialog tells (`isBorn`). */
  future?: string;
};

type Rule = (text: string, form: PersonForm) => string | undefined;

/** The rules for `useForm`. What was chosen from a list that has changed since counts as empty, as the picker shows nothing. */
export function personRules(
  forms: Forms,
  missing: Missing,
  { whom = 'holder', hasCPF, future }: Options = {},
): Record<PersonField, Rule> {
  const needed =
    (name: PersonField): Rule =>
    (text, { birthdate }) => {
      const { list } = fieldOf(name);
      const isThere = list ? chosenOf(forms, list, text) : text.trim();
      return isThere ? undefined : missing(name, isAdult(birthdate));
    };
  const withName =
    (first: PersonField, message: string): Rule =>
    (text, form) =>
      form[first].trim() && !text.trim() ? message : undefined;
  const own: Partial<Record<PersonField, Rule>> = {
    ...(whom === 'holder'
      ? { sociallastname: withName('socialname', 'O sobrenome social não pode ser vazio') }
      : { affectivelastname: withName('affectivename', 'O sobrenome afetivo não pode ser vazio') }),
    birthdate: (text) => {
      if (!text) return missing('birthdate', false) ?? 'Data inválida';
      const day = storedDay(text);
      if (!day) return 'Data inválida';
      return day > formatDateSendApi(new Date()) ? future : undefined;
    },
    // An adult needs one, whatever the organisation's file says.
    cpf: (text, { birthdate }) => {
      if (hasCPF) return;
      if (!text) return isAdult(birthdate) ? (missing('cpf', true) ?? fieldOf('cpf').missing) : undefined;
      return validateCPF(text) ? undefined : 'CPF Inválido';
    },
  };
  const all = Object.fromEntries(allFields.map((name) => [name, needed(name)]));
  return { ...all, ...own } as Record<PersonField, Rule>;
}
