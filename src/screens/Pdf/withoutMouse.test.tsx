/*
 * Replaces the mouse check with a fixed `false`, so that the PDF screen offers a button in place
 * of a frame. The stubbed `open` then proves that the press itself opens the document.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { routesName } from '#/utils/routesName';
import { go, openAppAs, see, tap } from '../../../test/app';

vi.mock('#/platform/mouse', () => ({ hasMouse: false }));

test("a phone's browser opens the document beside the app, in the press itself", async () => {
  // After any waiting the browser would block it.
  const open = vi.fn((_address: string) => expect(window.event?.type).toBe('click'));
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  vi.stubGlobal('open', open);
  go(routesName.pdf, { uri: 'data:application/octet-stream,%25PDF-1.4' });
  await tap('Abrir o documento');
  expect(open).toHaveReturned();
  expect(page.getByTitle('PDF').query()).toBeNull();
  // The address given to `open` is read back: `%25` stands for a percent sign, so the text is
  // `%PDF-1.4`, now typed as a PDF.
  const shown = await (await fetch(open.mock.lastCall![0])).blob();
  expect([shown.type, await shown.text()]).toEqual(['application/pdf', '%PDF-1.4']);
});
