import { applyMask, masks } from '#/utils/mask';
import { StringUtils } from '#/utils/StringUtils';
import { validateCPF } from '#/utils/validations';

/** "yyyy-MM-dd" as people write a day. Of one that is not complete, a draft holds the digits alone. */
export const writtenDay = (held: string) =>
  held.includes('-') ? StringUtils.dateBRFormat(held.slice(0, 10)) : applyMask(masks.date, held);

/** The eleven digits of a CPF, also from a number that has lost its first zeros; empty where there is none. */
export const cpfDigits = (cpf: unknown) => {
  const digits = StringUtils.getNumbers(cpf);
  return Number(digits) ? digits.padStart(11, '0').slice(-11) : '';
};

/** A CPF with its dots. A draft may hold the first digits only: those get no zeros. */
export const writtenCpf = (held: string) => {
  const whole = cpfDigits(held);
  return applyMask(masks.cpf, !whole || validateCPF(whole) ? whole : held);
};
