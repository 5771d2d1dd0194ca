import { documentOf, fullName } from '#/screens/Requests/people/person';
import type { PersonForm } from '#/screens/Requests/people/personForm';
import { cpfDigits } from '#/screens/Requests/people/writtenForm';
import type { Applicant, CredentialRequest, Dependent } from '#/services/requestRecords';
import { storedDay } from '#/utils/dateUtils';
import { StringUtils } from '#/utils/StringUtils';

/** The person whom a dependent's page is about, as it was typed there. */
export type PersonOnPage = {
  form: PersonForm;
  /** As the request holds them; absent while somebody new is typed in. */
  dependent?: Dependent;
  /** The organisation's record has the CPF: it can't be corrected here. */
  hasCPF?: boolean;
};

const cpfOf = (person: Applicant) => cpfDigits(documentOf(person, 'CPF')?.numero);
export const dayOf = ({ dataNascimento = '' }: Applicant) => dataNascimento.slice(0, 10);
const hasName = (one: Applicant, { form }: PersonOnPage) =>
  !!form.name.trim() && plain(fullName(one)) === plain(`${form.name} ${form.lastname}`);
const plain = (name: string) => StringUtils.withoutAccents(name).toUpperCase().trim().replace(/\s+/g, ' ');

/**
 * Which dependent of the request the page is about. Somebody who is typed in as new may be listed already, or may have
 * been taken out: they get their old place again. The same name and the same CPF or birth date tell so. Somebody who was
 * taken out is also known by CPF and birth date together: after a slip in the name they would lose their credential.
 */
export function whoIs({ pedido }: CredentialRequest, person: PersonOnPage) {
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

/** The dependents whom the page is not about, also those who are to leave the family. */
export const othersOf = (order: CredentialRequest, person: PersonOnPage) => {
  const self = [person.dependent, whoIs(order, person)];
  return order.pedido.dependentes.filter((one) => !self.includes(one));
};

/** Who else in the request has the CPF that was typed. Somebody who was taken out still has theirs. */
export function cpfOwner(order: CredentialRequest, person: PersonOnPage) {
  const cpf = cpfDigits(person.form.cpf);
  if (!cpf || person.hasCPF) return;
  const others = [order.pedido.titular, ...othersOf(order, person)];
  return others.find((one) => cpfOf(one) === cpf && !hasName(one, person));
}
