/*
 * Opens the PDF screen in the running app while `fetch` gives two wrong answers and then a
 * document for one address. Between them the test presses the retry button, and at the end it
 * reads back what the frame really holds.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { routesName } from '#/utils/routesName';
import { go, logIn, openApp, see, startSandbox, tap } from '../../../test/app';

test('whatever comes in place of the document is told, never shown, and the document can be asked for again', async () => {
  startSandbox();
  const uri = 'https://exemplo.com.br/comprovante.pdf';
  // Each fetch of the address takes one answer off the front. The last is a PDF under a general
  // type, which must still reach the frame as `application/pdf`.
  const answers = [
    new Response('<p>Entre na rede</p>', { headers: { 'content-type': 'text/html' } }),
    Response.json({ cod: 'COD_X' }),
    new Response('%PDF-1.4', { headers: { 'content-type': 'application/octet-stream' } }),
  ];
  const others = globalThis.fetch;
  vi.stubGlobal('fetch', async (input: string, init?: RequestInit) =>
    input === uri ? answers.shift() : others(input, init),
  );
  await logIn({ credencial: 123456 });
  await openApp();
  await expect.element(see('Olá, MARIA')).toBeVisible();
  go(routesName.pdf, { uri });
  for (const _ of ['a page', 'a record']) {
    await expect.element(see(/Não foi possível carregar o pdf/)).toBeVisible();
    await tap('Tentar novamente');
  }
  const frame = page.getByTitle('PDF');
  await expect.element(frame).toBeVisible();
  const shown = await others((frame.element() as HTMLIFrameElement).src);
  expect((await shown.blob()).type).toBe('application/pdf');
});
