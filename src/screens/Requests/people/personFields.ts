import { writtenCpf, writtenDay } from '#/screens/Requests/people/writtenForm';
import type { Applicant } from '#/services/requestRecords';
import { storedDay } from '#/utils/dateUtils';
import { masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';

export type Field = {
  label: string;
  /** Where the request holds it: under a name of its own, in a document, or as the name of a mother or father. */
  at:
    | keyof Applicant
    | { document: 'CPF' | 'RG'; part: 'numero' | 'emissor' }
    | { parent: 'MAE' | 'PAI'; place: number };
  /** From what the request holds to what the form shows, and back. Without it both are the same text. */
  written?: [toForm: (held: string) => string, toRequest: (typed: string) => string];
  /** When data are changed, a child may leave it empty: some have no identity card yet. */
  grownUps?: boolean;
  /** Its code in the organisation's file `editFields`, which says whether it may be empty. */
  rule?: string;
  /** What is said when it must not be empty and that file has no words for it. Without either, it may be empty. */
  missing?: string;
  /** Part of a second name. A dialog asks for it, and the form shows it once there is one. */
  goesBy?: 'social' | 'affective';
  /** A second mother or father: the words of the button that opens the field. */
  add?: string;
  /** The list of the forms file that it is chosen from. */
  list?: 'sexo' | 'orgaoEmissorDocumento' | 'estadoCivil' | 'escolaridade';
  mask?: string;
};

/**
 * What is asked of a person, in the order in which it is asked and shown. A new field is a new row: the form, its rules,
 * the review and what is sent follow this table.
 */
export const personFields = {
  name: { label: 'Nome', at: 'nome', rule: 'NOME', missing: 'O nome não pode ser vazio' },
  lastname: {
    label: 'Sobrenome',
    at: 'sobrenome',
    rule: 'SOBRENOME',
    missing: 'O sobrenome não pode ser vazio',
  },
  gender: { label: 'Sexo', at: 'sexo', rule: 'SEXO', missing: 'Escolha o sexo', list: 'sexo' },
  socialname: { label: 'Nome social', at: 'nomeSocial', goesBy: 'social' },
  sociallastname: { label: 'Sobrenome social', at: 'sobrenomeSocial', goesBy: 'social' },
  affectivename: { label: 'Nome afetivo', at: 'nomeAfetivo', goesBy: 'affective' },
  affectivelastname: { label: 'Sobrenome afetivo', at: 'sobrenomeAfetivo', goesBy: 'affective' },
  birthdate: {
    label: 'Data de nascimento',
    at: 'dataNascimento',
    written: [writtenDay, (typed) => storedDay(typed) || StringUtils.getNumbers(typed)],
    rule: 'DATA_NASCIMENTO',
    missing: 'A data de nascimento não pode ser vazia',
    mask: masks.date,
  },
  cpf: {
    label: 'CPF',
    at: { document: 'CPF', part: 'numero' },
    written: [writtenCpf, StringUtils.getNumbers],
    rule: 'CPF',
    missing: 'O CPF não pode ser vazio',
    mask: masks.cpf,
  },
  rg: {
    label: 'RG',
    at: { document: 'RG', part: 'numero' },
    grownUps: true,
    rule: 'RG_RNE',
    missing: 'O RG não pode ser vazio',
  },
  issuer: {
    label: 'Emissor',
    at: { document: 'RG', part: 'emissor' },
    grownUps: true,
    rule: 'EMISSOR',
    missing: 'O emissor não pode ser vazio',
    list: 'orgaoEmissorDocumento',
  },
  maritalstatus: {
    label: 'Estado civil',
    at: 'estadoCivil',
    rule: 'ESTADO_CIVIL',
    missing: 'O estado civil não pode ser vazio',
    list: 'estadoCivil',
  },
  schooling: {
    label: 'Escolaridade',
    at: 'escolaridade',
    rule: 'ESCOLARIDADE',
    missing: 'A escolaridade não pode ser vazia',
    list: 'escolaridade',
  },
  mothername: {
    label: 'Nome da mãe',
    at: { parent: 'MAE', place: 0 },
    rule: 'NOME_MAE',
    missing: 'O nome da mãe não pode ser vazio',
  },
  othermother: { label: 'Nome da mãe', at: { parent: 'MAE', place: 1 }, add: 'Adicionar outra' },
  fathername: { label: 'Nome do pai', at: { parent: 'PAI', place: 0 } },
  otherfather: { label: 'Nome do pai', at: { parent: 'PAI', place: 1 }, add: 'Adicionar outro' },
} satisfies Record<string, Field>;

export type PersonField = keyof typeof personFields;

export const allFields = Object.keys(personFields) as PersonField[];
export const fieldOf = (name: PersonField): Field => personFields[name];

const isOfParent = (name: PersonField) => {
  const { at } = fieldOf(name);
  return typeof at === 'object' && 'parent' in at;
};
/** The two sections of the form and of the review. */
export const ownFields = allFields.filter((name) => !isOfParent(name));
export const parentFields = allFields.filter(isOfParent);
