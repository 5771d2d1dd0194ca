/*
 * Checks the way from a card's digits to what a payment needs. readNumber judges a number and
 * finds its brand, brandCode turns the brand into the code for credit or debit, and cardInText
 * relies on readNumber to pick the card's number out of a photo's lines.
 */
import { expect, test } from 'vitest';
import { brandCode } from '#/utils/cardBrand';
import { readNumber } from '#/utils/cardNumber';
import { cardInText } from './cardInText';

test.each([
  ['4111 1111 1111 1111', 'visa', 'VISA_ELECTRON'],
  ['5555 5555 5555 4444', 'mastercard', 'MAESTRO'],
  ['6759 6498 2643 8453', 'UNKNOWN', 'MAESTRO'],
  ['6362 9700 0045 7013', 'ELO_CRÉDITO', 'ELO_CRÉDITO'],
  ['6062 8256 2425 4001', 'HIPERCARD', 'HIPERCARD'],
  ['3782 822463 10005', 'UNKNOWN', 'UNKNOWN'],
])('the card %s is sent as %s, or as %s for debit', (number, credit, debit) => {
  const { brand, isComplete, isWrong } = readNumber(number);
  expect([isComplete, isWrong]).toEqual([true, false]);
  expect([brandCode(brand, 'CREDITO'), brandCode(brand, 'DEBITO')]).toEqual([credit, debit]);
});

// Complete and wrong are separate answers: a full number with a bad last digit is both, while a
// lone 0 is wrong long before it is complete.
test.each([
  ['', false, false],
  ['4111 1111', false, false],
  ['4111 1111 1111 1112', true, true],
  ['0', false, true],
])('as it is typed, "%s" is complete: %s, wrong: %s', (number, isComplete, isWrong) => {
  expect(readNumber(number)).toMatchObject({ isComplete, isWrong });
});

// In the second row each l counts as 1, and 03/2030 beats 01/19 as the later date. The phone
// number in the fourth fits the pattern with its 15 digits, but readNumber turns it down.
test.each([
  [['BANCO TOLV', '4111 1111 1111 1111', 'VALID THRU 03/27', 'MARIA SILVA'], '4111 1111 1111 1111', '03/27'],
  [['4lll 1111 1111 1111\nMEMBER SINCE 01/19 VAL 03/2030'], '4111 1111 1111 1111', '03/30'],
  [['5555', '5555', '5555', '4444', '09/28'], '5555 5555 5555 4444', '09/28'],
  [['SAC 0800 555 5555 1234', 'MARIA SILVA'], undefined, undefined],
  [[], undefined, undefined],
])('on a photo with %j stand a number and an expiry', (lines, numero, validade) => {
  expect(cardInText(lines)).toEqual({ numero, validade });
});
