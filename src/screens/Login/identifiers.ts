import { authenticationService, type Identification } from '#/services/authentication';
import type { Answer } from '#/services/call';
import { masks } from '#/utils/mask';
import { validateCPF, validateEmail } from '#/utils/validations';

type IdentifierMethod = 'cpf' | 'credencial' | 'email';

/** What the identification hands on to the screens after it. */
export type Identified = { userID: string; userIDMethod: IdentifierMethod; userData: Identification };

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Who was here already is known without the identification. */
      loginUserPassword: Omit<Identified, 'userData'> & Partial<Identified>;
      forgotCurrentPassword: Identified;
      identityVerificationDynamicForm: Pick<Identified, 'userData'>;
      changeDataUser: Pick<Identified, 'userData'>;
      myContactsChanged: Pick<Identified, 'userData'>;
    }
  }
}

export type Method = {
  id: IdentifierMethod;
  /** Of the screen's texts: what the option is called, and its field. */
  heading: string;
  label: string;
  mask?: string;
  keyboard?: 'email-address' | 'number-pad';
  autoComplete?: 'email';
  /** What is wrong with a value; `text` gives the screen's words. */
  check: (value: string, text: (id: string) => string) => string | undefined;
  /** A value of this length is whole: its error shows at once. */
  whole: (value: string) => boolean;
  query: (value: string) => Promise<Answer<Identification>>;
  /** The server's codes for a value that it does not take. A CPF that it does not know leads to a choice. */
  refused: string[];
};

const blank = (value: string, text: (id: string) => string) => (value.trim() ? undefined : text('texto11'));

export const digitsOf = (value: string) => value.replace(/\D/g, '');

/** The card shows one more digit, behind a hyphen, which is no part of the number. */
export const credentialNumber = (value: string) => digitsOf(value.replace(/-.*/, ''));

const isTooLong = (value: string) => credentialNumber(value).length > 10;

/** The three ways to say who one is. */
export const identifierMethods: Method[] = [
  {
    id: 'cpf',
    heading: 'texto1',
    label: 'texto2',
    mask: masks.cpf,
    check: (value, text) => blank(value, text) ?? (validateCPF(value) ? undefined : text('texto3')),
    whole: (value) => digitsOf(value).length === 11,
    query: (value) => authenticationService.queryByCPF({ query: { cpf: digitsOf(value) } }),
    refused: ['COD_CPF_INVALIDO'],
  },
  {
    id: 'credencial',
    heading: 'texto4',
    label: 'texto5',
    keyboard: 'number-pad',
    check: (value, text) =>
      blank(credentialNumber(value), text) ??
      (isTooLong(value) ? 'Credencial inválida (Deve ter no máximo 10 dígitos)' : undefined),
    whole: isTooLong,
    query: (value) =>
      authenticationService.queryByCredential({ query: { credencial: credentialNumber(value) } }),
    refused: ['COD_CREDENCIAL_NAO_ENCONTRADA', 'COD_CREDENCIAL_INVALIDA'],
  },
  {
    id: 'email',
    heading: 'texto7',
    label: 'texto8',
    keyboard: 'email-address',
    autoComplete: 'email',
    check: (value, text) => blank(value, text) ?? (validateEmail(value) ? undefined : text('texto9')),
    whole: () => false,
    query: (value) => authenticationService.queryByEmail({ query: { email: value } }),
    refused: ['COD_EMAIL_NAO_ENCONTRADO', 'COD_EMAIL_INVALIDO'],
  },
];
