import { allFields, cpfDigits, documentOf, fieldOf, isGrownUp } from '#/screens/Requests/people/person';
import type { Applicant, Dependent } from '#/services/requestRecords';

const identity = ['dataNascimento', 'sobrenome', 'parentesco', 'sexo', 'nome'] as const;

/** Where somebody lives, how to reach them, marriage and schooling: their change needs no papers. */
const unproved =
  /^(DEPENDENTE_)?(TITULO|ENDERECO|NUMERO|COMPLEMENTO|BAIRRO|CIDADE|ESTADO|TELEFONE_\w+|EMAIL|ESTADO_CIVIL|ESCOLARIDADE)$/;

const numberOf = (person: Applicant, kind: 'CPF' | 'RG') => {
  const numero = documentOf(person, kind)?.numero;
  return kind === 'CPF' ? cpfDigits(numero) : String(numero ?? '');
};

/** The fields of a known dependent whose change is proved by papers: those of this form, and earlier ones. */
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

/** Codes that no field of the form has. */
const others: Record<string, string> = {
  NOME_SOCIAL: 'Nome social',
  SOBRENOME_SOCIAL: 'Sobrenome social',
  NOME_PAI: 'Nome do pai',
  RG: 'RG',
  FOTO: 'Foto',
  GRAU_PARENTESCO: 'Grau de parentesco',
  parentesco: 'Parentesco',
};

/** By its code in the organisation's rules, or by where a request holds it. */
const nameOf = (code: string) =>
  others[code] ?? allFields.map(fieldOf).find(({ rule, at }) => rule === code || at === code)?.label;

/** What the fields are called, each once; an unknown one is left out. */
export const fieldNames = (fields: string[]) => [
  ...new Set(fields.map((field) => nameOf(field.replace(/^DEPENDENTE_/, ''))).filter(Boolean)),
];
