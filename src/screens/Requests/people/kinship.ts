import { ageOf, cpfDigits, documentOf, type PersonForm, storedDay } from '#/screens/Requests/people/person';
import type { Applicant, CredentialRequest, Dependent } from '#/services/requestRecords';
import type { Forms } from '#/store/records';

type Kinship = Forms['parentescoDependente'][number];

export const kinshipOf = (forms: Forms, cod: string | undefined): Kinship | undefined =>
  forms.parentescoDependente.find((kinship) => kinship.cod === cod);

/** Whoever is to be taken out counts no more. */
export const dependentsOf = ({ pedido }: CredentialRequest) =>
  (pedido.dependentes ?? []).filter(({ excluir }) => !excluir);

/** Somebody as the form has them, and who of the request they are. */
export type Included = { form: PersonForm; parentesco: string; id?: number };

const fullName = ({ nome = '', sobrenome = '' }: Applicant) => `${nome} ${sobrenome}`.trim();
const typedName = ({ form }: Included) => `${form.name.trim()} ${form.lastname.trim()}`.trim();

/** Somebody who is listed already, and is being included once more. */
export const samePerson = (order: CredentialRequest, { form, parentesco }: Included) =>
  dependentsOf(order).find(
    (one) =>
      one.nome === form.name.trim() &&
      one.parentesco === parentesco &&
      one.dataNascimento === storedDay(form.birthdate),
  );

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
  return (
    !!cpf &&
    others.some(
      (one) => cpfDigits(documentOf(one, 'CPF')?.numero) === cpf && fullName(one) !== typedName(person),
    )
  );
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
  if (isCpfTaken(order, person)) return 'DEPENDENTE_CPF_NAO_PERMITIDO_EM_USO';
}
