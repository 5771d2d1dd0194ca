import card from 'card-validator';

/** The shortest number of a card whose brand nobody knows. */
const SHORTEST = 13;
/** The usual length: what is as long and fails the check is wrong, though some cards have more digits. */
const USUAL = 16;

/** What a number tells as it is typed: its brand, whether all of it is there, and whether it can't be right. */
export function readNumber(text: string) {
  const { length } = text.replace(/\D/g, '');
  const { card: known, isValid, isPotentiallyValid } = card.number(text);
  return {
    brand: known?.type.replace('-', ''),
    isComplete: length >= Math.min(...(known?.lengths ?? [SHORTEST])),
    isWrong: length > 0 && !isValid && (!isPotentiallyValid || length >= USUAL),
  };
}

/** A month that doesn't exist, or one that has passed. */
export const isWrongExpiry = (text: string) => !card.expirationDate(text).isPotentiallyValid;
