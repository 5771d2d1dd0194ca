import { documentOf, isGrownUp } from '#/screens/Requests/people/person';
import { allFields, fieldOf } from '#/screens/Requests/people/personFields';
import { cpfDigits } from '#/screens/Requests/people/writtenForm';
import type { Applicant, Dependent } from '#/services/requestRecords';

const identity = ['dataNascimento', 'sobrenome', 'parentesco', 'sexo', 'nome'] as const;

/** Changes of address, contacts, marital status and schooling need no documents. */
const unproved =
  /^(DEPENDENTE_)?(TITULO|ENDERECO|NUMERO|COMPLEMENTO|BAIRRO|CIDADE|ESTADO|TELEFONE_\w+|EMAIL|ESTADO_CIVIL|ESCOLARIDADE)$/;

const numberOf = (person: Applicant, kind: 'CPF' | 'RG') => {
  const numero = documentOf(person, kind)?.numero;
  return kind === 'CPF' ? cpfDigits(numero) : String(numero ?? '');
};

/** The changed fields of a dependent that need documents: those changed now, and those changed earlier in this request. */
export function fieldsToProve(known: Dependent, changed: Dependent): string[] {
  const earlier = (known.camposEditados ?? []).filter((field) => !unproved.test(field));
  const day = (person: Dependent) => ({ ...person, dataNascimento: person.dataNascimento?.slice(0, 10) });
  const [before, after] = [day(known), day(changed)];
  const now: string[] = identity.filter((field) => (before[field] ?? '') !== (after[field] ?? ''));
  if (isGrownUp(changed)) {
    const isNew = (kind: 'CPF' | 'RG') => numberOf(known, kind) !== numberOf(changed, kind);
    if (isNew('CPF') && numberOf(changed, 'CPF')) now.push('CPF');
    if (isNew('RG') && numberOf(known, 'RG').length > 1) now.push('RG');
  }
  return [...earlier, ...now];
}

/** Codes that no row of `personFields` has. */
const others: Record<string, string> = {
  NOME_SOCIAL: 'Nome social',
  SOBRENOME_SOCIAL: 'Sobrenome social',
  NOME_PAI: 'Nome do pai',
  RG: 'RG',
  FOTO: 'Foto',
  GRAU_PARENTESCO: 'Grau de parentesco',
  parentesco: 'Parentesco',
};

const nameOf = (code: string) =>
  others[code] ?? allFields.map(fieldOf).find(({ rule, at }) => rule === code || at === code)?.label;

/** The names of fields, by their codes. Unknown codes are left out. */
export const fieldNames = (fields: string[]) => [
  ...new Set(fields.map((field) => nameOf(field.replace(/^DEPENDENTE_/, ''))).filter(Boolean)),
];
