/*
 * Turns the query string of a link into one event, a set of list filters, or both. An event needs
 * `id` and `unidade` together; useBeginning opens it and puts the filters into eventsQuery.
 */
import type { ListQuery } from '#/contexts/listQuery';
import type { Code } from '#/services/ticketRecords';

/**
 * Keeps only the digits, then dashes a run of eight: 20261231 becomes 2026-12-31. Other lengths
 * stay bare digits, and null gives undefined.
 */
const day = (text: string | null) => text?.replace(/\D/g, '').replace(/^(\d{4})(\d\d)(\d\d)$/, '$1-$2-$3');

/** What a link to the events asks for: one of them, or a part of their list. */
export function linkedEvents(filter: string | undefined): {
  event?: { id: Code; unidade: { id: Code } };
  query: Partial<ListQuery>;
} {
  const values = new URLSearchParams(filter);
  const listOf = (name: string) => values.get(name)?.split(';').filter(Boolean);
  const [id, unit] = [values.get('id'), values.get('unidade')];
  const units = listOf('idUo');
  const categories = listOf('idCategoria');
  return {
    event: id && unit ? { id, unidade: { id: unit } } : undefined,
    query: {
      search: values.get('palavraChave') ?? '',
      period: { from: day(values.get('dataInicio')), to: day(values.get('dataFim')) },
      ...(units && { units }),
      ...(categories && { filters: { categories } }),
    },
  };
}
