import { StringUtils } from '#/utils/StringUtils';

type Contact = string | null | undefined;

/** A contact as somebody may see it who only typed a CPF; one that the server masked stays as it came. */
export const maskPhone = (phone: Contact) =>
  !phone || phone.includes('*')
    ? (phone ?? '')
    : StringUtils.formatPhoneNumber(StringUtils.getNumbers(phone));

export const maskEmail = (email: Contact) =>
  !email || email.includes('*') ? (email ?? '') : (StringUtils.formatEmail(email) ?? '');
