import {
  ageOf,
  cpfDigits,
  documentOf,
  fullName,
  type PersonForm,
  storedDay,
} from '#/screens/Requests/people/person';
import type { Applicant, CredentialRequest, Dependent } from '#/services/requestRecords';
import type { Forms } from '#/store/records';
import { StringUtils } from '#/utils/StringUtils';

type Kinship = Forms['parentescoDependente'][number];

export const kinshipOf = (forms: Forms, cod: string | undefined): Kinship | undefined =>
  forms.parentescoDependente.find((kinship) => kinship.cod === cod);

/** Whoever is to be taken out counts no more. */
export const dependentsOf = ({ pedido }: CredentialRequest) =>
  pedido.dependentes.filter(({ excluir }) => !excluir);

/** Somebody as the form has them. */
export type Included = {
  form: PersonForm;
  /** Whose page it is; nobody yet when somebody is being included. */
  dependent?: Dependent;
  /** The tax number is on the organisation's record: nobody can correct it here. */
  hasCPF?: boolean;
};

const cpfOf = (person: Applicant) => cpfDigits(documentOf(person, 'CPF')?.numero);
const dayOf = ({ dataNascimento = '' }: Applicant) => dataNascimento.slice(0, 10);
const hasName = (one: Applicant, { form }: Included) =>
  !!form.name.trim() && plain(fullName(one)) === plain(`${form.name} ${form.lastname}`);
const plain = (name: string) => StringUtils.withoutAccents(name).toUpperCase().trim().replace(/\s+/g, ' ');

/**
 * Who of the request somebody is: being included, they may be listed already, or have been taken out. The name and one
 * more sign tell, as numbers are easily mixed up; whoever was taken out would lose the credential over a slip in the name.
 */
export function whoIs({ pedido }: CredentialRequest, person: Included) {
  const { dependent, form } = person;
  if (dependent?.credencial) return dependent;
  const cpf = cpfDigits(form.cpf);
  const day = storedDay(form.birthdate);
  const isSame = (one: Dependent) => {
    const hasNumber = !!cpf && cpfOf(one) === cpf;
    const hasDay = !!day && dayOf(one) === day;
    return hasName(one, person) ? hasNumber || hasDay : one.excluir && hasNumber && hasDay;
  };
  return pedido.dependentes.find((one) => (one.excluir || !dependent) && isSame(one)) ?? dependent;
}

/** The others of the family, whoever is to be taken out included. */
const othersOf = (order: CredentialRequest, person: Included) => {
  const self = [person.dependent, whoIs(order, person)];
  return order.pedido.dependentes.filter((one) => !self.includes(one));
};

/** Who else has the tax number that was typed; whoever was taken out still has theirs. */
export function cpfOwner(order: CredentialRequest, person: Included) {
  const cpf = cpfDigits(person.form.cpf);
  if (!cpf || person.hasCPF) return;
  const others = [order.pedido.titular, ...othersOf(order, person)];
  return others.find((one) => cpfOf(one) === cpf && !hasName(one, person));
}

/** Why somebody can't be included, as the end of a message's code. The first reason counts. */
export function barrier(order: CredentialRequest, person: Included, rule: Kinship | undefined) {
  const { idadeMinima = 0, idadeMaxima = 0, limite = 0, requisitosParentesco = [] } = rule ?? {};
  const age = ageOf(person.form.birthdate) ?? 0;
  const day = storedDay(person.form.birthdate);
  const others = othersOf(order, person);
  // People born on one day don't count against each other.
  const alike = others.filter((one) => !one.excluir && one.parentesco === rule?.cod && dayOf(one) !== day);
  // Whoever has lost the spouse still has the spouse's child, and whose kinship is not known yet may be the spouse.
  const isMet = order.pedido.dependentes.some((one) =>
    one.parentesco ? requisitosParentesco.includes(one.parentesco) : others.includes(one),
  );
  if (age < idadeMinima) return 'DEPENDENTE_IDADE_MINIMA';
  if (idadeMaxima && age > idadeMaxima) return 'DEPENDENTE_IDADE_MAXIMA';
  if (limite && alike.length >= limite) return 'DEPENDENTE_LIMITE_MAXIMO';
  if (requisitosParentesco.length && !isMet) return 'DEPENDENTE_PRE_REQUISITO_NAO_ATENDIDO';
  if (cpfOwner(order, person)) return 'DEPENDENTE_CPF_NAO_PERMITIDO_EM_USO';
}
