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

/** Somebody as the form has them, and who of the request they are. */
export type Included = {
  form: PersonForm;
  parentesco: string;
  id?: number;
  /** The tax number is on the organisation's record: nobody can correct it here. */
  hasCPF?: boolean;
};

const cpfOf = (person: Applicant) => cpfDigits(documentOf(person, 'CPF')?.numero);
const dayOf = ({ dataNascimento = '' }: Applicant) => dataNascimento.slice(0, 10);
const hasName = (one: Applicant, { form }: Included) =>
  plain(fullName(one)) === plain(`${form.name} ${form.lastname}`);
const plain = (name: string) => StringUtils.withoutAccents(name).toUpperCase().trim().replace(/\s+/g, ' ');

/** Somebody who is listed already, or was taken out, and is being included once more. Numbers are easily mixed up. */
export function samePerson(order: CredentialRequest, person: Included) {
  const day = storedDay(person.form.birthdate);
  if (!day || !person.form.name.trim()) return;
  const isSame = (one: Dependent) => dayOf(one) === day && hasName(one, person);
  return dependentsOf(order).find(isSame) ?? order.pedido.dependentes.find(isSame);
}

/** How many others of a kinship there are. People born on one day don't count against each other. */
const othersOf = (order: CredentialRequest, person: Included) => {
  const day = storedDay(person.form.birthdate);
  return dependentsOf(order).filter(
    (one) =>
      one.parentesco === person.parentesco &&
      one.id !== person.id &&
      !hasName(one, person) &&
      dayOf(one) !== day,
  ).length;
};

/** Who else has the tax number that was typed; whoever was taken out still has theirs. */
export function cpfOwner({ pedido }: CredentialRequest, person: Included) {
  const cpf = cpfDigits(person.form.cpf);
  if (!cpf || person.hasCPF) return;
  const others = pedido.dependentes.filter(({ id }) => !id || id !== person.id);
  return [pedido.titular, ...others].find((one) => cpfOf(one) === cpf && !hasName(one, person));
}

/** Why somebody can't be included, as the end of a message's code. The first reason counts. */
export function barrier(order: CredentialRequest, person: Included, rule: Kinship | undefined) {
  const { idadeMinima = 0, idadeMaxima = 0, limite = 0, requisitosParentesco = [] } = rule ?? {};
  const age = ageOf(person.form.birthdate) ?? 0;
  // Whoever has lost the spouse still has the spouse's child, and whose kinship is not known yet may be the spouse.
  const isMet = order.pedido.dependentes.some(({ id, parentesco }) =>
    parentesco ? requisitosParentesco.includes(parentesco) : id !== person.id,
  );
  if (age < idadeMinima) return 'DEPENDENTE_IDADE_MINIMA';
  if (idadeMaxima && age > idadeMaxima) return 'DEPENDENTE_IDADE_MAXIMA';
  if (limite && othersOf(order, person) >= limite) return 'DEPENDENTE_LIMITE_MAXIMO';
  if (requisitosParentesco.length && !isMet) return 'DEPENDENTE_PRE_REQUISITO_NAO_ATENDIDO';
  if (cpfOwner(order, person)) return 'DEPENDENTE_CPF_NAO_PERMITIDO_EM_USO';
}
