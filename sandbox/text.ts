/** Without accents and capitals, as people search. */
export const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** Whether a text holds the words that were asked for; no words suit every text. */
export const matches = (text: string, words: string | null) =>
  plain(text).includes(plain(words ?? '').trim());

/** `2026-03-10` as people write it. */
export const writtenDay = (day: string) => day.slice(0, 10).split('-').reverse().join('/');
