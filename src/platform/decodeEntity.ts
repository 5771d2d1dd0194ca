import { decode } from 'html-entities';

/** The character that "&times;" or "&#215;" stands for; anything else stays as it is. */
export const decodeEntity = (entity: string) => decode(entity);
