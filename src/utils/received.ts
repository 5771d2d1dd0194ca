/** Credential numbers, which some answers write as text. */
const numbers = ['credencial', 'numeroCredencial'];

/** Null means that the time to give tickets back is over; absent, that there is no limit. So null must stay. */
const deadline = 'dataLimiteDevolucao';

const asNumber = (value: unknown) => (String(Number(value)) === value ? Number(value) : value);

/**
 * Data from outside in the one form that is read here. What is null is as good as absent, so that defaults stand in for
 * it and nobody who goes through a list need look for gaps.
 */
export function received<T>(data: T): T {
  if (Array.isArray(data)) return data.filter((entry) => entry != null).map(received) as T;
  if (!data || typeof data !== 'object') return data;
  const known = Object.entries(data).filter(([name, value]) => value !== null || name === deadline);
  return Object.fromEntries(
    known.map(([name, value]) => [name, numbers.includes(name) ? asNumber(value) : received(value)]),
  ) as T;
}
