/*
 * Sends pages through `fetchRenewalTerm` to check that only terms come through as accepted.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fetchRenewalTerm } from './terms';

afterEach(() => vi.unstubAllGlobals());

// 'Termo' fails by its length, the form by its fields, the café page by its words.
test.each([
  ['<h2>Termo de responsabilidade</h2><p>Declaro que…</p>', 'accepted'],
  ['<p>Pol&iacute;tica de privacidade</p>', 'accepted'],
  ['<html>Entre na rede do café</html>', 'noAnswer'],
  ['<form>Aceito os termos de uso da rede <input type="submit"></form>', 'noAnswer'],
  ['Termo', 'noAnswer'],
])('%s: %s', async (page, kind) => {
  vi.stubGlobal('fetch', async () => new Response(page));
  expect((await fetchRenewalTerm()).kind).toBe(kind);
});
