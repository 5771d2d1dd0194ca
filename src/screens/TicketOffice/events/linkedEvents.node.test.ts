/*
 * Checks how linkedEvents reads the query string of a link: no link, a single event, and the
 * filters for units, categories, search text and period.
 */
import { expect, test } from 'vitest';
import { linkedEvents } from './linkedEvents';

test.each([
  [undefined, { query: { search: '' } }],
  ['id=307&unidade=59', { event: { id: '307', unidade: { id: '59' } } }],
  // "unidade" is no "id", and names are whole.
  ['unidade=59', { event: undefined }],
  [
    'idUo=59;60&idCategoria=2',
    { event: undefined, query: { units: ['59', '60'], filters: { categories: ['2'] } } },
  ],
  [
    'palavraChave=S%C3%A3o%20Jo%C3%A3o&dataInicio=2026-12-24&dataFim=20261231',
    { query: { search: 'São João', period: { from: '2026-12-24', to: '2026-12-31' } } },
  ],
])('a link to the events, %s', (filter, asked) => {
  // toMatchObject ignores properties that a row leaves out, so a row states only what it is about.
  expect(linkedEvents(filter)).toMatchObject(asked);
});
