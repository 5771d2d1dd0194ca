import type { useForm } from '#/components/form/useForm';
import { splitName } from '#/screens/Requests/newRequest';
import type { fieldRules } from '#/screens/Requests/people/fieldRules';
import type { Applicant } from '#/services/requestRecords';
import type { Forms } from '#/store/records';
import { dateUtils, formatDateSendApi } from '#/utils/dateUtils';
import { masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { DDMMYYY_Validation, validateCPF } from '#/utils/validations';

type Field = {
  label: string;
  /** In the organisation's file of rules. */
  rule?: string;
  /** What is said where it must not be empty and the file has no words for it. */
  missing?: string;
  /** The list of the forms file that it is chosen from. */
  list?: 'sexo' | 'orgaoEmissorDocumento' | 'estadoCivil' | 'escolaridade';
  mask?: string;
};

/** Who somebody is, in the order in which it is asked and shown. */
export const personFields = {
  name: { label: 'Nome', rule: 'NOME', missing: 'O nome não pode ser vazio' },
  lastname: { label: 'Sobrenome', rule: 'SOBRENOME', missing: 'O sobrenome não pode ser vazio' },
  gender: { label: 'Sexo', rule: 'SEXO', missing: 'Escolha o sexo', list: 'sexo' },
  socialname: { label: 'Nome social' },
  sociallastname: { label: 'Sobrenome social' },
  affectivename: { label: 'Nome afetivo' },
  affectivelastname: { label: 'Sobrenome afetivo' },
  birthdate: {
    label: 'Data de nascimento',
    rule: 'DATA_NASCIMENTO',
    missing: 'A data de nascimento não pode ser vazia',
    mask: masks.date,
  },
  cpf: { label: 'CPF', rule: 'CPF', missing: 'O CPF não pode ser vazio', mask: masks.cpf },
  rg: { label: 'RG', rule: 'RG_RNE', missing: 'O RG não pode ser vazio' },
  issuer: {
    label: 'Emissor',
    rule: 'EMISSOR',
    missing: 'O emissor não pode ser vazio',
    list: 'orgaoEmissorDocumento',
  },
  maritalstatus: {
    label: 'Estado civil',
    rule: 'ESTADO_CIVIL',
    missing: 'O estado civil não pode ser vazio',
    list: 'estadoCivil',
  },
  schooling: {
    label: 'Escolaridade',
    rule: 'ESCOLARIDADE',
    missing: 'A escolaridade não pode ser vazia',
    list: 'escolaridade',
  },
  mothername: { label: 'Nome da mãe', rule: 'NOME_MAE', missing: 'O nome da mãe não pode ser vazio' },
  othermother: { label: 'Nome da mãe' },
  fathername: { label: 'Nome do pai' },
  otherfather: { label: 'Nome do pai' },
} satisfies Record<string, Field>;

export type PersonField = keyof typeof personFields;
export type PersonForm = Record<PersonField, string>;

/** What the fields of a person use of the form that they stand in. */
export type PersonFormHandle = Pick<
  ReturnType<typeof useForm<PersonForm>>,
  'values' | 'set' | 'field' | 'choice'
>;

export const fieldOf = (name: PersonField): Field => personFields[name];

const dayOf = (date = '') => date.slice(0, 10);
const written = (day: string) => (day ? StringUtils.dateBRFormat(day) : '');

/** "yyyy-MM-dd" of a day that is written as people do; empty as long as it is not complete. */
export const storedDay = (typed: string) =>
  DDMMYYY_Validation(typed) ? typed.split('/').reverse().join('-') : '';

/** A number or a text, with the zeros that a number has lost. */
export const cpfDigits = (cpf: unknown) => {
  const digits = StringUtils.getNumbers(cpf);
  return Number(digits) ? digits.padStart(11, '0').slice(-11) : '';
};

export const documentOf = ({ documentos = [] }: Applicant, kind: 'CPF' | 'RG') =>
  documentos.find(({ tipo }) => tipo === kind);

export function personToForm(person: Applicant): PersonForm {
  const parents = (kind: string) =>
    (person.filiacao ?? [])
      .filter(({ tipo }) => tipo === kind)
      .map(({ nome = '', sobrenome = '' }) => `${nome} ${sobrenome}`.trim());
  const [mothername = '', othermother = ''] = parents('MAE');
  const [fathername = '', otherfather = ''] = parents('PAI');
  const rg = documentOf(person, 'RG');
  return {
    name: person.nome ?? '',
    lastname: person.sobrenome ?? '',
    gender: person.sexo ?? '',
    socialname: person.nomeSocial ?? '',
    sociallastname: person.sobrenomeSocial ?? '',
    affectivename: person.nomeAfetivo ?? '',
    affectivelastname: person.sobrenomeAfetivo ?? '',
    birthdate: written(dayOf(person.dataNascimento)),
    cpf: StringUtils.cpfFormat(cpfDigits(documentOf(person, 'CPF')?.numero)),
    rg: String(rg?.numero ?? ''),
    issuer: rg?.emissor ?? '',
    maritalstatus: person.estadoCivil ?? '',
    schooling: person.escolaridade ?? '',
    mothername,
    othermother,
    fathername,
    otherfather,
  };
}

/** What the form says of a person; all else about them stays. */
export function formToPerson(form: PersonForm): Applicant {
  const parent = (tipo: string, name: string) => ({ tipo, ...splitName(name) });
  return {
    nome: form.name.trim(),
    sobrenome: form.lastname.trim(),
    sexo: form.gender,
    nomeSocial: form.socialname.trim(),
    sobrenomeSocial: form.sociallastname.trim(),
    nomeAfetivo: form.affectivename.trim(),
    sobrenomeAfetivo: form.affectivelastname.trim(),
    dataNascimento: storedDay(form.birthdate),
    documentos: [
      { tipo: 'CPF', numero: StringUtils.getNumbers(form.cpf), emissor: '' },
      { tipo: 'RG', numero: form.rg.trim(), emissor: form.issuer },
    ],
    estadoCivil: form.maritalstatus,
    escolaridade: form.schooling,
    filiacao: [
      parent('MAE', form.mothername),
      ...[form.othermother].filter((name) => name.trim()).map((name) => parent('MAE', name)),
      ...[form.fathername, form.otherfather].filter((name) => name.trim()).map((name) => parent('PAI', name)),
    ],
  };
}

/** Whole years of somebody whose birth date is written as people do. */
export const ageOf = (birthdate: string) => dateUtils.calculateAge(storedDay(birthdate));
const isAdult = (birthdate: string) => (ageOf(birthdate) ?? 0) >= 18;

/** What is said where a field must not be empty; nothing where it may. */
type Missing = (name: PersonField) => string | undefined;

/** Nobody has to know who the parents are. */
export const usual: Missing = (name) => (name === 'mothername' ? undefined : fieldOf(name).missing);

/** The organisation's file says which must be filled in. */
export const missingBy =
  (rules: ReturnType<typeof fieldRules>): Missing =>
  (name) =>
    rules(fieldOf(name).rule ?? '', fieldOf(name).missing);

type Rules = {
  /** The tax number is on the organisation's record, right or wrong: nobody can correct it here. */
  hasCPF?: boolean;
  /** What is said of a day to come, where a dialog does not. */
  future?: string;
};

/** For `useForm`. What a list does not know any more looks empty, and is. */
export function personRules(forms: Forms, missing: Missing, { hasCPF, future }: Rules = {}) {
  const needed = (name: PersonField) => (text: string) => {
    const { list } = fieldOf(name);
    return (list ? chosenOf(forms, list, text) : text.trim()) ? undefined : missing(name);
  };
  const withName = (first: PersonField, message: string) => (text: string, form: PersonForm) =>
    form[first].trim() && !text.trim() ? message : undefined;
  return {
    ...(Object.fromEntries(
      Object.keys(personFields).map((name) => [name, needed(name as PersonField)]),
    ) as Record<PersonField, ReturnType<typeof needed>>),
    socialname: () => undefined,
    sociallastname: withName('socialname', 'O sobrenome social não pode ser vazio'),
    affectivename: () => undefined,
    affectivelastname: withName('affectivename', 'O sobrenome afetivo não pode ser vazio'),
    birthdate: (text: string) => {
      if (!text) return missing('birthdate') ?? 'Data inválida';
      const day = storedDay(text);
      if (!day) return 'Data inválida';
      return day > formatDateSendApi(new Date()) ? future : undefined;
    },
    // Whoever is grown up needs one, whatever the file says.
    cpf: (text: string, { birthdate }: PersonForm) => {
      if (hasCPF) return;
      if (!text) return isAdult(birthdate) ? (missing('cpf') ?? fieldOf('cpf').missing) : undefined;
      return validateCPF(text) ? undefined : 'CPF Inválido';
    },
  };
}

/** What can be chosen for a field. */
export const optionsOf = (forms: Forms, list: NonNullable<Field['list']>) =>
  (forms[list] ?? [])
    .filter((option) => list !== 'sexo' || option.tipo === 'DOCUMENTO')
    .map(({ cod, titulo }) => ({ value: cod, label: titulo }));

const same = (one: string, other: string) => one.toUpperCase() === other.toUpperCase();

/** What was chosen from a list may be held by its code or by its title. */
export const chosenOf = (forms: Forms, list: NonNullable<Field['list']>, held: string) =>
  optionsOf(forms, list).find(({ value, label }) => same(value, held) || same(label, held));
