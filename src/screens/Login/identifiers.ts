import { authenticationService, type Identification } from '#/services/authentication';
import type { Answer } from '#/services/call';
import { masks } from '#/utils/mask';
import { validateCPF, validateEmail } from '#/utils/validations';

type IdentifierMethod = 'cpf' | 'credencial' | 'email';

/** What the identification hands on to the next screens. */
export type Identified = { userID: string; userIDMethod: IdentifierMethod; userData: Identification };

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Without `userData` if the app knew the person already, and opened the password at once. */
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
  /** The ids of texts of the screen: the name of the option, and the label of its field. */
  heading: string;
  label: string;
  mask?: string;
  keyboard?: 'email-address' | 'number-pad';
  autoComplete?: 'email';
  /** What is wrong with a value; `text` gives the screen's words. */
  check: (value: string, text: (id: string) => string) => string | undefined;
  /** Whether the value is complete. If so, an error shows while the person is still in the field. */
  whole: (value: string) => boolean;
  query: (value: string) => Promise<Answer<Identification>>;
  /** The codes of refusals that stand under the field. */
  refused: string[];
};

const blank = (value: string, text: (id: string) => string) => (value.trim() ? undefined : text('texto11'));

export const digitsOf = (value: string) => value.replace(/\D/g, '');

/** On the card a hyphen and one more digit follow; they are no part of the number. */
export const credentialNumber = (value: string) => digitsOf(value.replace(/-.*/, ''));

const isTooLong = (value: string) => credentialNumber(value).length > 10;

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
