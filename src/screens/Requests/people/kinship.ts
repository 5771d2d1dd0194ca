import { ageOf, cpfDigits, documentOf, type PersonForm, storedDay } from '#/screens/Requests/people/person';
import type { Applicant, CredentialRequest, Dependent } from '#/services/requestRecords';
import type { Forms } from '#/store/records';
import { StringUtils } from '#/utils/StringUtils';

type Kinship = Forms['parentescoDependente'][number];

export const kinshipOf = (forms: Forms, cod: string | undefined): Kinship | undefined =>
  forms.parentescoDependente.find((kinship) => kinship.cod === cod);

/** Whoever is to be taken out counts no more. */
export const dependentsOf = ({ pedido }: CredentialRequest) =>
  (pedido.dependentes ?? []).filter(({ excluir }) => !excluir);

/** Somebody as the form has them, and who of the request they are. */
export type Included = {
  form: PersonForm;
  parentesco: string;
  id?: number;
  /** The tax number is on the organisation's record: nobody can correct it here. */
  hasCPF?: boolean;
};

const fullName = ({ nome = '', sobrenome = '' }: Applicant) => `${nome} ${sobrenome}`.trim();
const typedName = ({ form }: Included) => `${form.name.trim()} ${form.lastname.trim()}`.trim();

const cpfOf = (person: Applicant) => cpfDigits(documentOf(person, 'CPF')?.numero);
const plain = (name: string) => StringUtils.withoutAccents(name).toUpperCase();

/** Somebody who is listed already, or was taken out, and is being included once more. */
export function samePerson(order: CredentialRequest, person: Included) {
  const { form, parentesco } = person;
  const day = storedDay(form.birthdate);
  const cpf = cpfDigits(form.cpf);
  const listed = dependentsOf(order).find(
    (one) => one.nome === form.name.trim() && one.parentesco === parentesco && one.dataNascimento === day,
  );
  const isSame = (one: Dependent) =>
    (cpf && cpfOf(one) === cpf) ||
    (day && one.dataNascimento?.slice(0, 10) === day && plain(fullName(one)) === plain(typedName(person)));
  return listed ?? order.pedido.dependentes.find((one) => one.excluir && isSame(one));
}

/** How many others of a kinship there are. People born on one day don't count against each other. */
const othersOf = (order: CredentialRequest, person: Included) =>
  dependentsOf(order).filter(
    (one) =>
      one.parentesco === person.parentesco &&
      one.id !== person.id &&
      fullName(one) !== typedName(person) &&
      one.dataNascimento !== storedDay(person.form.birthdate),
  ).length;

function isCpfTaken({ pedido, ...order }: CredentialRequest, person: Included) {
  const cpf = cpfDigits(person.form.cpf);
  const others: Dependent[] = [
    pedido.titular,
    ...dependentsOf({ ...order, pedido }).filter(({ id }) => !id || id !== person.id),
  ];
  return !!cpf && others.some((one) => cpfOf(one) === cpf && fullName(one) !== typedName(person));
}

/** Why somebody can't be included, as the end of a message's code. The first reason counts. */
export function barrier(order: CredentialRequest, person: Included, rule: Kinship | undefined) {
  const { idadeMinima = 0, idadeMaxima = 0, limite = 0, requisitosParentesco = [] } = rule ?? {};
  const age = ageOf(person.form.birthdate) ?? 0;
  const isMet = dependentsOf(order).some(({ parentesco = '' }) => requisitosParentesco.includes(parentesco));
  if (age < idadeMinima) return 'DEPENDENTE_IDADE_MINIMA';
  if (idadeMaxima && age > idadeMaxima) return 'DEPENDENTE_IDADE_MAXIMA';
  if (limite && othersOf(order, person) >= limite) return 'DEPENDENTE_LIMITE_MAXIMO';
  if (requisitosParentesco.length && !isMet) return 'DEPENDENTE_PRE_REQUISITO_NAO_ATENDIDO';
  if (!person.hasCPF && isCpfTaken(order, person)) return 'DEPENDENTE_CPF_NAO_PERMITIDO_EM_USO';
}
