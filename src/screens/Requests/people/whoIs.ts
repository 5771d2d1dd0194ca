import { mergeGroups } from '#/screens/Requests/files/fileGroups';
import { documentOf, fullName } from '#/screens/Requests/people/person';
import { formToPerson, type PersonForm, personToForm } from '#/screens/Requests/people/personForm';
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

/** Somebody who has left and was then saved as new: as they were before, with all that was given anew. */
export function asOne(before: Dependent, now: Dependent): Dependent {
  const typed = Object.entries(personToForm(now)).filter(([, text]) => text);
  const { enderecos = [], telefones = [], contato = [], anexos = [] } = now;
  const homes = enderecos.filter(({ cep, logradouro }) => cep || logradouro);
  const phones = telefones.filter(({ numero }) => numero);
  const emails = contato.filter(({ email }) => email);
  return {
    ...before,
    ...formToPerson({ ...personToForm(before), ...Object.fromEntries(typed) }, before),
    parentesco: now.parentesco,
    enderecos: [...homes, ...(before.enderecos ?? []).slice(homes.length)],
    telefones: [
      ...phones,
      ...(before.telefones ?? []).filter(({ tipo }) => !phones.some((phone) => phone.tipo === tipo)),
    ],
    contato: [...emails, ...(before.contato ?? []).slice(emails.length)],
    // Saved with the phones, even where those are empty.
    autorizacaoContato: telefones.length ? now.autorizacaoContato : before.autorizacaoContato,
    anexos: mergeGroups(
      before.anexos,
      anexos.filter(({ arquivos }) => arquivos.length),
    ),
  };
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
