/** The masks that several screens share; 9 stands for a digit. */
export const masks = {
  cpf: '999.999.999-99',
  date: '99/99/9999',
  mobile: '(99) 99999-9999',
  landline: '(99) 9999-9999',
  cep: '99999-999',
  cnpj: '99.999.999/9999-99',
  /** Of a card. */
  expiry: '99/99',
};

/** A number's area code and its own digits: what address books put before them for calls from afar is left out. */
export function phoneDigits(text: string) {
  const digits = text.replace(/\D/g, '');
  const fromAbroad = text.trim().startsWith('+') || digits.length > 12;
  if (fromAbroad) return digits.replace(/^55/, '');
  return digits.length > 11 ? digits.replace(/^0/, '') : digits;
}

const isPhoneMask = (mask: string) => /^\(?99\)? 9/.test(mask);

/** People and phones write the year of a card with four digits too: "03/203" goes on as "03/3". */
const expiryDigits = (text: string) => text.replace(/\D/g, '').replace(/^(\d\d)20(?=\d)/, '$1');

const digitsFor = (mask: string, text: string) => {
  if (isPhoneMask(mask)) return phoneDigits(text);
  return mask === masks.expiry ? expiryDigits(text) : text.replace(/\D/g, '');
};

/** Writes the digits of a text into a mask, as far as they go. */
export function applyMask(mask: string, text: string) {
  const digits = digitsFor(mask, text);
  let shown = '';
  let used = 0;
  for (const character of mask) {
    if (used === digits.length) break;
    shown += character === '9' ? digits[used++] : character;
  }
  return shown;
}

/** A phone number of ten digits or eleven as it is written, or one of a company's that has no area code. */
export function phoneMask(text: string) {
  const digits = phoneDigits(text);
  if (digits.startsWith('0800')) return '9999 999 9999';
  if (/^[34]00[34]/.test(digits)) return '9999-9999';
  return digits.length === 10 ? masks.landline : masks.mobile;
}
