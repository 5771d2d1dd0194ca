import { strings } from '#/utils/strings';

const { hintMobile, hintPhoneHome, hintCompanyPhone } = strings.credentialsDetailsContactPage;
const labels: Record<string, string> = {
  CELULAR: hintMobile,
  RESIDENCIAL: hintPhoneHome,
  COMERCIAL: hintCompanyPhone,
};

/** The kinds of phone that a member may have, as the server names them. */
export const PhoneType = {
  MOBILE: 'CELULAR',
  HOME: 'RESIDENCIAL',
  COMPANY: 'COMERCIAL',
  getLabel: (type: string) => labels[type] ?? '',
} as const;
