import { ageOf } from '#/screens/Requests/people/person';
import { cpfOwner, dayOf, othersOf, type PersonOnPage } from '#/screens/Requests/people/whoIs';
import type { CredentialRequest } from '#/services/requestRecords';
import type { Forms } from '#/store/records';
import { storedDay } from '#/utils/dateUtils';

/** What somebody can be to the holder, with its rules: ages, how many, which papers. */
type Kinship = Forms['parentescoDependente'][number];

export const kinshipOf = (forms: Forms, cod: string | undefined): Kinship | undefined =>
  forms.parentescoDependente.find((kinship) => kinship.cod === cod);

/** The first rule that keeps somebody from being included, as the end of a message's code; nothing when they can be. */
export function barrier(order: CredentialRequest, person: PersonOnPage, rule: Kinship | undefined) {
  const { idadeMinima = 0, idadeMaxima = 0, limite = 0, requisitosParentesco = [] } = rule ?? {};
  const age = ageOf(person.form.birthdate) ?? 0;
  const day = storedDay(person.form.birthdate);
  const others = othersOf(order, person);
  // Twins don't count towards the limit.
  const alike = others.filter((one) => !one.excluir && one.parentesco === rule?.cod && dayOf(one) !== day);
  // A stepchild, for instance, needs a spouse in the request. One who is being taken out counts too, and so does
  // somebody whose kinship was not chosen yet: they may be the spouse.
  const isMet = order.pedido.dependentes.some((one) =>
    one.parentesco ? requisitosParentesco.includes(one.parentesco) : others.includes(one),
  );
  if (age < idadeMinima) return 'DEPENDENTE_IDADE_MINIMA';
  if (idadeMaxima && age > idadeMaxima) return 'DEPENDENTE_IDADE_MAXIMA';
  if (limite && alike.length >= limite) return 'DEPENDENTE_LIMITE_MAXIMO';
  if (requisitosParentesco.length && !isMet) return 'DEPENDENTE_PRE_REQUISITO_NAO_ATENDIDO';
  if (cpfOwner(order, person)) return 'DEPENDENTE_CPF_NAO_PERMITIDO_EM_USO';
}
