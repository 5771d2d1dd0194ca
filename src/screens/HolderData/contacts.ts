import { useForm } from '#/components/form/useForm';
import { keepChanges } from '#/contexts/familySync';
import type { Person } from '#/database/schemas';
import { exhibitionService } from '#/services/credential';
import { PhoneType } from '#/utils/phoneType';
import { StringUtils } from '#/utils/StringUtils';
import { strings } from '#/utils/strings';
import { validateEmail } from '#/utils/validations';

const { getNumbers } = StringUtils;
const words = strings.credentialsDetailsContactPage;

const phoneOf = (user: Person, type: string): string =>
  user.telefones?.find((phone: { tipo: string }) => phone.tipo === type)?.numero ?? '';

/** A member's contacts and consents, as a form holds them. */
const contactsOf = (user: Person) => ({
  celular: phoneOf(user, PhoneType.MOBILE),
  residencial: phoneOf(user, PhoneType.HOME),
  comercial: phoneOf(user, PhoneType.COMPANY),
  email: (user.credenciadoEmail ?? user.email ?? '') as string,
  sms: !!user.autorizacaoContato?.sms,
  push: !!user.autorizacaoContato?.push,
  porEmail: !!user.autorizacaoContato?.email,
});

type Contacts = ReturnType<typeof contactsOf>;

/** With its area code. */
export const isPhone = (text: string) => getNumbers(text).length >= 10;

const phone = (wrong: string, missing?: string) => (text: string) =>
  !getNumbers(text) ? missing : isPhone(text) ? undefined : wrong;

export function useContactForm(user: Person, { withoutEmail }: { withoutEmail?: string } = {}) {
  const form = useForm(contactsOf(user), {
    celular: phone(words.phoneMobileInvalidMessage, 'Celular é obrigatório'),
    residencial: phone(words.phoneHomeInvalidMessage),
    comercial: phone(words.phoneCompanyInvalidMessage),
    email: (text) =>
      !text.trim() ? withoutEmail : validateEmail(text.trim()) ? undefined : 'E-mail inválido',
  });
  const [typed, stored] = [form.values, contactsOf(user)].map((one) => JSON.stringify(contactsBody(one)));
  return { ...form, changed: typed !== stored };
}

export type ContactForm = ReturnType<typeof useContactForm>;

/** The contacts as the server takes them. An emptied phone is sent empty, which takes it off the record. */
export const contactsBody = ({ celular, residencial, comercial, email, sms, push, porEmail }: Contacts) => ({
  email: email.trim(),
  telefones: [
    { numero: getNumbers(residencial), tipo: PhoneType.HOME },
    { numero: getNumbers(celular), tipo: PhoneType.MOBILE },
    { numero: getNumbers(comercial), tipo: PhoneType.COMPANY },
  ],
  autorizacaoContato: { sms, push, email: porEmail },
});

export async function saveContacts(user: Person, contacts: Contacts, address: { endereco?: object[] } = {}) {
  const { credencial } = user;
  const { email: credenciadoEmail, telefones, autorizacaoContato: consents } = contactsBody(contacts);
  const autorizacaoContato = {
    ...consents,
    canalAtualizacao: 'MOBILE',
    dataAtualizacao: new Date().toISOString(),
  };
  const answer = await exhibitionService.updateCredentialDetails({
    query: { credencial },
    body: { email: credenciadoEmail, telefones, autorizacaoContato, ...address },
  });
  await keepChanges(answer, user, { credenciadoEmail, telefones, autorizacaoContato });
  return answer;
}
