import { phoneDigits } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';

/** A contact as somebody may see it who only typed a CPF; one that the server masked stays as it came. */
export function maskPhone(phone?: string) {
  if (!phone) return '';
  const digits = phoneDigits(phone);
  const isWhole = digits.length > 9 || /\d{4}\D?\d{4}/.test(phone);
  const masked = isWhole ? StringUtils.formatPhoneNumber(digits) : phone;
  // It is read as one word, and so stays on one line.
  return masked.replaceAll(' ', '\u00a0');
}

export const maskEmail = (email = '') =>
  email.includes('*') ? email : (StringUtils.formatEmail(email) ?? '');
