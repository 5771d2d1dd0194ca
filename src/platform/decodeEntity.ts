/** The character that "&times;" or "&#215;" stands for; anything else stays as it is. */
export const decodeEntity = (entity: string): string => {
  // The library unfolds a long list as it loads: no start waits for that.
  const { decode }: typeof import('html-entities') = require('html-entities');
  return decode(entity);
};
