import type { decodeEntity as Native } from './decodeEntity';

/** Every browser knows them all. */
const field = document.createElement('textarea');

export const decodeEntity: typeof Native = (entity) => {
  field.innerHTML = entity;
  return field.value;
};
