/** Data from outside without the empty entries of its lists, so that whoever goes through one need not look for them. */
export function withoutGaps<T>(data: T): T {
  if (Array.isArray(data)) return data.filter((entry) => entry != null).map(withoutGaps) as T;
  if (!data || typeof data !== 'object') return data;
  return Object.fromEntries(Object.entries(data).map(([name, value]) => [name, withoutGaps(value)])) as T;
}
