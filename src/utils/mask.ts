/** The masks that several screens share; 9 stands for a digit. */
export const masks = {
  cpf: '999.999.999-99',
  date: '99/99/9999',
  mobile: '(99) 99999-9999',
  landline: '(99) 9999-9999',
  cep: '99999-999',
};

/** Writes the digits of a text into a mask, as far as they go. */
export function applyMask(mask: string, text: string) {
  const digits = text.replace(/\D/g, '');
  let shown = '';
  let used = 0;
  for (const character of mask) {
    if (used === digits.length) break;
    shown += character === '9' ? digits[used++] : character;
  }
  return shown;
}

/** A phone number of ten digits or eleven, as it is written. */
export const phoneMask = (text: string) =>
  text.replace(/\D/g, '').length === 10 ? masks.landline : masks.mobile;
