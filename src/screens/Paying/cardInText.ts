import { readNumber } from '#/utils/cardNumber';

/** What a camera takes for digits on an embossed card. */
const digits = (line: string) => line.replace(/[oO]/g, '0').replace(/[lI|]/g, '1');

const NUMBER = /\d[\d ]{11,21}\d/;
const EXPIRY = /\b(0[1-9]|1[0-2]) ?\/ ?(?:20)?(\d\d)\b/g;

/** The number and the expiry of a card among the lines that were read on its photo. */
export function cardInText(lines: string[]) {
  const read = lines.flatMap((line) => line.split('\n')).map(digits);
  // Some cards have their number in groups below each other.
  const numero = [...read, read.filter((line) => /^\d{4}$/.test(line.trim())).join(' ')]
    .map((line) => NUMBER.exec(line)?.[0])
    .find((number) => number && readNumber(number).isComplete && !readNumber(number).isWrong);
  // A card may also say from when on it is good: the later date counts.
  const [year, month] =
    [...read.join('\n').matchAll(EXPIRY)]
      .map((found) => [found[2], found[1]])
      .sort()
      .at(-1) ?? [];
  return { numero, validade: month && `${month}/${year}` };
}
