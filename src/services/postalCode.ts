import { operation, record } from '#/services/call';

/** `erro`: there is no such code. */
type PostalAddress = {
  erro?: boolean;
  logradouro?: string;
  bairro?: string;
  localidade?: string;
  uf?: string;
};

/** The address of a postal code's eight digits. */
export const findByZipcode = operation<PostalAddress>('postalCode', 'GET {code}/json', record);
