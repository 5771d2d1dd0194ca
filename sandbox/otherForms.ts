import { Reply } from './frame.ts';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  !!value && typeof value === 'object' && !Array.isArray(value);

/** The same number is a text in some answers. */
const numbers = ['credencial', 'numeroCredencial', 'credencialDoVisualizavel', 'uo', 'turmaId'];

/**
 * Unknown values are null, lists have gaps, numbers are texts, records have new fields, and an empty list stands for a
 * record without content.
 */
function otherwise(value: unknown, name = ''): unknown {
  if (typeof value === 'number' && numbers.includes(name)) return String(value);
  if (value === undefined || value === '') return null;
  if (Array.isArray(value)) return value.length ? [...value.map((one) => otherwise(one)), null] : value;
  if (!isRecord(value)) return value;
  const values = Object.values(value);
  if (values.length && values.every((one) => Array.isArray(one) && !one.length)) return [];
  const told = Object.entries(value).map(([name, one]) => [name, otherwise(one, name)]);
  return { ...Object.fromEntries(told), camposNovos: { versao: 2 } };
}

/** These say no with a status of success. */
const polite = /agendamento|inscricoes-o/;

/** The same answer in the other forms that the servers may choose. */
export function inOtherForms({ status, body, type }: Reply, path: string) {
  if (type !== 'application/json' || body === undefined) return new Reply(status, body, type);
  const isRefusal = status >= 400 && status < 500 && status !== 401 && isRecord(body) && !!body.cod;
  return new Reply(isRefusal && polite.test(path) ? 201 : status, otherwise(body));
}
