import { useForm } from '#/components/form/useForm';
import type { Person } from '#/database/schemas';
import { PhoneType } from '#/utils/phoneType';
import { validateEmail } from '#/utils/validations';

const digitsOf = (text: string) => text.replace(/\D/g, '');

const phoneOf = (user: Person, type: string): string =>
  user.telefones?.find((phone: { tipo: string }) => phone.tipo === type)?.numero ?? '';

/** A member's contacts and consents, as a form holds them. */
export const contactsOf = (user: Person) => ({
  celular: phoneOf(user, PhoneType.MOBILE),
  residencial: phoneOf(user, PhoneType.HOME),
  comercial: phoneOf(user, PhoneType.COMPANY),
  email: (user.credenciadoEmail ?? user.email ?? '') as string,
  sms: !!user.autorizacaoContato?.sms,
  push: !!user.autorizacaoContato?.push,
  porEmail: !!user.autorizacaoContato?.email,
});

export type Contacts = ReturnType<typeof contactsOf>;

/** With its area code. */
export const isPhone = (text: string) => digitsOf(text).length >= 10;

const optionalPhone = (text: string) =>
  digitsOf(text) && !isPhone(text) ? 'Confira o número, com o DDD' : undefined;

export const useContactForm = (user: Person) =>
  useForm(contactsOf(user), {
    celular: (text) =>
      !digitsOf(text)
        ? 'Celular é obrigatório'
        : isPhone(text)
          ? undefined
          : 'Confira o número do celular, com o DDD',
    residencial: optionalPhone,
    comercial: optionalPhone,
    email: (text) =>
      !text.trim() ? 'E-mail é obrigatório' : validateEmail(text.trim()) ? undefined : 'E-mail inválido',
  });

export type ContactForm = ReturnType<typeof useContactForm>;

/** The contacts as the server takes them. An emptied phone is sent empty, which takes it off the record. */
export const contactsBody = ({ celular, residencial, comercial, email, sms, push, porEmail }: Contacts) => ({
  email: email.trim(),
  telefones: [
    { numero: digitsOf(residencial), tipo: PhoneType.HOME },
    { numero: digitsOf(celular), tipo: PhoneType.MOBILE },
    { numero: digitsOf(comercial), tipo: PhoneType.COMPANY },
  ],
  autorizacaoContato: {
    sms,
    push,
    email: porEmail,
    canalAtualizacao: 'MOBILE',
    dataAtualizacao: new Date().toISOString(),
  },
});
