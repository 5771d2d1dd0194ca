import { type Call, Refusal } from './frame.ts';

/** Where a value is not what it must be. Numbers may come as texts, and what is empty may be left out. */
function faultIn(told: any, must: any, place: string, isWhole: boolean): string | undefined {
  if (typeof must === 'function') return must(told) ? undefined : place;
  if (must instanceof RegExp) return must.test(String(told ?? '')) ? undefined : place;
  if (!must || typeof must !== 'object') return String(told ?? '') === String(must ?? '') ? undefined : place;
  if (!told || typeof told !== 'object' || Array.isArray(told) !== Array.isArray(must)) return place;
  for (const name of new Set([...Object.keys(must), ...(isWhole ? Object.keys(told) : [])])) {
    const fault = faultIn(told[name], must[name], `${place}.${name}`, isWhole);
    if (fault) return fault;
  }
}

function check(told: unknown, must: object, isWhole: boolean) {
  const fault = faultIn(told, must, 'told', isWhole);
  if (fault) throw new Refusal(400, 'COD_REQUISICAO_INVALIDA', { fault });
}

/**
 * Refuses what nobody would send who has read this server's answers. A request holds exactly this: values of the
 * server's own, the forms of texts, tests, and records and lists of these.
 */
export const mustHold = (told: unknown, must: object) => check(told, must, true);

/** The same for a list, which has at least one entry. */
export function eachMustHold(told: unknown, must: (one: any) => object | undefined) {
  mustHold(told, Array.isArray(told) && told.length ? told.map(must) : [{}]);
}

/** The same for a request that may hold more. */
export const mustHave = (told: unknown, must: object) => check(told, must, false);

/** The same for all that a call says in its path, its query and its body. */
export const callMustHave = ({ query, params, body }: Call, must: object) =>
  mustHave({ ...Object.fromEntries(query), ...params, ...body }, must);

/** What may be left out. */
export const maybe = (must: object) => (told: unknown) =>
  told === undefined || !faultIn(told, must, 'told', false);

export const isYesOrNo = (told: unknown) => typeof told === 'boolean';
export const aDay = /^\d{4}-\d\d-\d\d$/;
export const aTime = /^\d\d:\d\d$/;
export const aNumber = /^[1-9]\d*$/;
export const aPhone = /^\d{10,11}$/;
export const anEmail = /^\S+@\S+\.\S+$/;
