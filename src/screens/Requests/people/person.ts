import type { useForm } from '#/components/form/useForm';
import { splitName } from '#/screens/Requests/newRequest';
import type { useFieldRules } from '#/screens/Requests/people/useFieldRules';
import type { Applicant } from '#/services/requestRecords';
import type { Forms } from '#/store/records';
import { dateUtils, formatDateSendApi } from '#/utils/dateUtils';
import { applyMask, masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { DDMMYYY_Validation, validateCPF } from '#/utils/validations';

export type Whom = 'holder' | 'dependent';

type Field = {
  label: string;
  /** Where a request holds it. */
  at:
    | keyof Applicant
    | { document: 'CPF' | 'RG'; part: 'numero' | 'emissor' }
    | { parent: 'MAE' | 'PAI'; place: number };
  /** How the form writes what a request holds, and the other way round. */
  written?: [toForm: (held: string) => string, toRequest: (typed: string) => string];
  /** A change of data asks it of no child: some have none yet. */
  grownUps?: boolean;
  /** In the organisation's file of rules. */
  rule?: string;
  /** What is said where it must not be empty and the file has no words for it. */
  missing?: string;
  /** Part of another name that somebody goes by: a dialog asks for it, and the form shows it once there is one. */
  goesBy?: 'social' | 'affective';
  /** The words that open it: a second mother or father. */
  add?: string;
  /** The list of the forms file that it is chosen from. */
  list?: 'sexo' | 'orgaoEmissorDocumento' | 'estadoCivil' | 'escolaridade';
  mask?: string;
};

/** "yyyy-MM-dd" of a day that is written as people do; empty as long as it is not complete. */
export const storedDay = (typed: string) =>
  DDMMYYY_Validation(typed) ? typed.split('/').reverse().join('-') : '';

/** A draft holds the digits of half a day, or of one that does not exist. */
const writtenDay = (held: string) =>
  held.includes('-') ? StringUtils.dateBRFormat(held.slice(0, 10)) : applyMask(masks.date, held);

/** A number or a text, with the zeros that a number has lost. */
export const cpfDigits = (cpf: unknown) => {
  const digits = StringUtils.getNumbers(cpf);
  return Number(digits) ? digits.padStart(11, '0').slice(-11) : '';
};

/** Half a number, from a draft, has lost no zeros. */
const writtenCpf = (held: string) => {
  const whole = cpfDigits(held);
  return applyMask(masks.cpf, !whole || validateCPF(whole) ? whole : held);
};

/** Who somebody is, in the order in which it is asked and shown. The form, its rules and the request follow it. */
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
export type PersonForm = Record<PersonField, string>;

/** What the fields of a person use of the form that they stand in. */
export type PersonFormHandle = Pick<
  ReturnType<typeof useForm<PersonForm>>,
  'values' | 'set' | 'field' | 'choice'
>;

export const allFields = Object.keys(personFields) as PersonField[];
export const fieldOf = (name: PersonField): Field => personFields[name];

const isOfParent = (name: PersonField) => {
  const { at } = fieldOf(name);
  return typeof at === 'object' && 'parent' in at;
};
/** The two sections in which a person is asked for and shown. */
export const ownFields = allFields.filter((name) => !isOfParent(name));
export const parentFields = allFields.filter(isOfParent);

export const documentOf = ({ documentos = [] }: Applicant, kind: 'CPF' | 'RG') =>
  documentos.find(({ tipo }) => tipo === kind);

export const fullName = ({ nome = '', sobrenome = '' }: Applicant) => `${nome} ${sobrenome}`.trim();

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

/** What the form says of a person; all else about them stays. */
export function formToPerson(form: PersonForm): Applicant {
  const texts: Record<string, string> = {};
  const documents = { CPF: { numero: '', emissor: '' }, RG: { numero: '', emissor: '' } };
  const filiacao: Applicant['filiacao'] = [];
  for (const name of allFields) {
    const { at, written: [, toRequest] = [asItIs, asItIs] } = fieldOf(name);
    const text = toRequest(form[name].trim());
    if (typeof at === 'string') texts[at] = text;
    else if ('document' in at) documents[at.document][at.part] = text;
    // The first mother always has a place.
    else if (text || name === 'mothername') filiacao.push({ tipo: at.parent, ...splitName(text) });
  }
  const documentos = Object.entries(documents).map(([tipo, document]) => ({ tipo, ...document }));
  return { ...texts, documentos, filiacao };
}

/** Whole years of somebody whose birth date is written as people do. */
export const ageOf = (birthdate: string) => dateUtils.calculateAge(storedDay(birthdate));
const isAdult = (birthdate: string) => (ageOf(birthdate) ?? 0) >= 18;
export const isGrownUp = ({ dataNascimento = '' }: Applicant) => isAdult(writtenDay(dataNascimento));

/** What is said where a field must not be empty; nothing where it may. */
type Missing = (name: PersonField, isGrownUp: boolean) => string | undefined;

/** Nobody has to know who the parents are. */
export const usual: Missing = (name) => (name === 'mothername' ? undefined : fieldOf(name).missing);

/** The organisation's file says which must be filled in. */
export const missingBy =
  (rules: ReturnType<typeof useFieldRules>, whom: Whom = 'holder'): Missing =>
  (name, isGrownUp) => {
    const { rule = '', missing, grownUps } = fieldOf(name);
    return whom === 'dependent' && grownUps && !isGrownUp ? undefined : rules(rule, missing);
  };

type Rules = {
  whom?: Whom;
  /** The tax number is on the organisation's record, right or wrong: nobody can correct it here. */
  hasCPF?: boolean;
  /** What is said of a day to come, where a dialog does not. */
  future?: string;
};

type Rule = (text: string, form: PersonForm) => string | undefined;

/** For `useForm`. What a list does not know any more looks empty, and is. */
export function personRules(
  forms: Forms,
  missing: Missing,
  { whom = 'holder', hasCPF, future }: Rules = {},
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
    // Whoever is grown up needs one, whatever the file says.
    cpf: (text, { birthdate }) => {
      if (hasCPF) return;
      if (!text) return isAdult(birthdate) ? (missing('cpf', true) ?? fieldOf('cpf').missing) : undefined;
      return validateCPF(text) ? undefined : 'CPF Inválido';
    },
  };
  const all = Object.fromEntries(allFields.map((name) => [name, needed(name)]));
  return { ...all, ...own } as Record<PersonField, Rule>;
}

/** A list of the forms file as pickers and radio buttons take it. */
export const choices = (list: { cod: string; titulo: string }[]) =>
  list.map(({ cod, titulo }) => ({ value: cod, label: titulo }));

/** What can be chosen for a field. */
export const optionsOf = (forms: Forms, list: NonNullable<Field['list']>) =>
  choices((forms[list] ?? []).filter((option) => list !== 'sexo' || option.tipo === 'DOCUMENTO'));

const same = (one: string, other: string) => one.toUpperCase() === other.toUpperCase();

/** What was chosen from a list may be held by its code or by its title. */
export const chosenOf = (forms: Forms, list: NonNullable<Field['list']>, held: string) =>
  optionsOf(forms, list).find(({ value, label }) => same(value, held) || same(label, held));
