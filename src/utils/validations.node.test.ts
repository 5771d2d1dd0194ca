/*
 * Runs the form checks on texts they must accept or refuse, then tests the password advice and the
 * adding of a token to addresses.
 */
import { expect, test } from 'vitest';
import {
  DDMMYYY_Validation,
  isCompanyNumber,
  missingInPassword,
  validateCPF,
  validateEmail,
  validatePhoneNumber,
  validateUrlContainsToken,
} from './validations';

// A row holds a check, the texts it accepts and those it refuses; 31/02/1990 fails because the
// date rolls over to 3 March.
test.each([
  [validateCPF, ['123.456.789-09', '52998224725'], ['123.456.789-00', '111.111.111-11', '1234567890', '']],
  [validatePhoneNumber, ['(11) 98765-4321', '1134567890'], ['987654321', '(20) 98765-4321', '11111111111']],
  [
    isCompanyNumber,
    ['0800 123 4567', '(08) 0012-3456', '4004-1234'],
    ['1140041234', '0800 123', '3001-2345'],
  ],
  [validateEmail, ['ana@exemplo.com.br'], ['ana@exemplo', 'ana exemplo.com', '']],
  [DDMMYYY_Validation, ['28/02/1990', '29/02/2024'], ['31/02/1990', '29/02/2023', '1990-02-28']],
])('%o', (isValid, valid, invalid) => {
  for (const text of valid) expect(isValid(text), text).toBe(true);
  for (const text of invalid) expect(isValid(text), text).toBe(false);
});

test('a weak password is told what it lacks', () => {
  // Length, capital, digit and symbol are missing; the lowercase and allowed-characters rules are
  // met.
  expect(missingInPassword('abc')).toHaveLength(4);
  expect(missingInPassword('Abcdef1!')).toEqual([]);
});

// The token is looked for without regard to case, so an address with SIG=A gets no second one.
test.each([
  ['https://arquivos.example/1', 'https://arquivos.example/1?sig=a'],
  ['https://arquivos.example/1?v=2', 'https://arquivos.example/1?v=2&sig=a'],
  ['https://arquivos.example/1?SIG=A', 'https://arquivos.example/1?SIG=A'],
  ['', ''],
])('the address %o with its token is %o', (url, expected) => {
  expect(validateUrlContainsToken(url, 'sig=a')).toBe(expected);
});
