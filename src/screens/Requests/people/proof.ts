import { cpfDigits, documentOf } from '#/screens/Requests/people/person';
import type { Applicant, Dependent } from '#/services/requestRecords';
import { dateUtils } from '#/utils/dateUtils';

const identity = ['dataNascimento', 'sobrenome', 'parentesco', 'sexo', 'nome'] as const;

/** Where somebody lives, how to reach them, marriage and schooling: their change needs no papers. */
const unproved = [
  ...[
    'TELEFONE_COMERCIAL',
    'TELEFONE_RESIDENCIAL',
    'TELEFONE_CELULAR',
    'EMAIL',
    'ESCOLARIDADE',
    'ESTADO_CIVIL',
  ],
  ...['ESTADO', 'CIDADE', 'BAIRRO', 'COMPLEMENTO', 'NUMERO', 'ENDERECO'],
].flatMap((field) => [field, `DEPENDENTE_${field}`]);

const numberOf = (person: Applicant, kind: 'CPF' | 'RG') => {
  const numero = documentOf(person, kind)?.numero;
  return kind === 'CPF' ? cpfDigits(numero) : String(numero ?? '');
};

/** The fields of a known dependent whose change is proved by papers: those of this form, and earlier ones. */
export function fieldsToProve(known: Dependent, changed: Dependent): string[] {
  const earlier = (known.camposEditados ?? []).filter(
    (field) => field !== 'TITULO' && !unproved.includes(field),
  );
  const day = (person: Dependent) => ({ ...person, dataNascimento: person.dataNascimento?.slice(0, 10) });
  const [before, after] = [day(known), day(changed)];
  const now: string[] = identity.filter((field) => (before[field] ?? '') !== (after[field] ?? ''));
  if ((dateUtils.calculateAge(changed.dataNascimento) ?? 0) >= 18) {
    const isNew = (kind: 'CPF' | 'RG') => numberOf(known, kind) !== numberOf(changed, kind);
    if (isNew('CPF') && numberOf(changed, 'CPF')) now.push('CPF');
    if (isNew('RG') && numberOf(known, 'RG').length > 1) now.push('RG');
  }
  return [...earlier, ...now];
}

const names: Record<string, string> = {
  NOME: 'Nome',
  SOBRENOME: 'Sobrenome',
  SEXO: 'Sexo',
  NOME_SOCIAL: 'Nome social',
  SOBRENOME_SOCIAL: 'Sobrenome social',
  DATA_NASCIMENTO: 'Data de nascimento',
  CPF: 'CPF',
  RG_RNE: 'RG',
  EMISSOR: 'Emissor',
  ESTADO_CIVIL: 'Estado civil',
  ESCOLARIDADE: 'Escolaridade',
  NOME_MAE: 'Nome da mãe',
  NOME_PAI: 'Nome do pai',
  GRAU_PARENTESCO: 'Grau de parentesco',
  FOTO: 'Foto',
  RG: 'RG',
  dataNascimento: 'Data de nascimento',
  sexo: 'Sexo',
  nome: 'Nome',
  sobrenome: 'Sobrenome',
  parentesco: 'Parentesco',
};

/** What the fields are called, each once; an unknown one is left out. */
export const fieldNames = (fields: string[]) => [
  ...new Set(fields.map((field) => names[field.replace(/^DEPENDENTE_/, '')]).filter(Boolean)),
];
