/**
 * Data from outside without the values that are null: they are as good as absent. What defaults stand in for, and lists
 * that somebody goes through, need not be looked at one by one.
 */
export function withoutGaps<T>(data: T): T {
  if (Array.isArray(data)) return data.filter((entry) => entry != null).map(withoutGaps) as T;
  if (!data || typeof data !== 'object') return data;
  const known = Object.entries(data).filter(([, value]) => value !== null);
  return Object.fromEntries(known.map(([name, value]) => [name, withoutGaps(value)])) as T;
}
