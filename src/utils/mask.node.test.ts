import { expect, test } from 'vitest';
import { applyMask, masks, phoneMask } from './mask';
import { maskPhone } from './maskContact';

test.each([
  ['+55 11 98765-4321', '(11) 98765-4321'],
  ['5511987654321', '(11) 98765-4321'],
  ['+55 (11) 3456-7890', '(11) 3456-7890'],
  ['011 98765-4321', '(11) 98765-4321'],
  // The area code of Santa Maria, and one digit too many.
  ['(55) 99876-54321', '(55) 99876-5432'],
  ['55 9987', '(55) 9987'],
  ['08001234567', '0800 123 4567'],
  ['(08) 001', '0800 1'],
  ['40041234', '4004-1234'],
])('the phone number %s is written %s', (pasted, written) => {
  expect(applyMask(phoneMask(pasted), pasted)).toBe(written);
});

test.each([
  ['11987654321', '11 *****4321'],
  ['+55 (11) 98765-4321', '11 *****4321'],
  ['5511987654321', '11 *****4321'],
  ['(11) *****-4321', '(11) *****-4321'],
  ['(11) 9XXXX-4321', '(11) 9XXXX-4321'],
  // Whole, but for the area code: it is nobody else's to see.
  ['98765-4321', 'Número de telefone inválido'],
])('of the phone number %s others see %s', (phone, seen) => {
  expect(maskPhone(phone).replaceAll('\u00a0', ' ')).toBe(seen);
});

test.each([
  ['03/30', '03/30'],
  ['03/2030', '03/30'],
  // Typed on behind the century.
  ['03/203', '03/3'],
  ['03/305', '03/30'],
])("the card's expiry %s is written %s", (typed, written) => {
  expect(applyMask(masks.expiry, typed)).toBe(written);
});
