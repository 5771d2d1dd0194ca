/*
 * Checks when the offer of an update lets the start go on, with a stubbed answer in place of the
 * network and a spy in place of the store.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { appStore } from '#/platform/appStore';
import { offerUpdate } from './offerUpdate';

/** As on a phone. */
appStore.exists = true;
const openAndClose = vi.spyOn(appStore, 'openAndClose').mockResolvedValue();

beforeEach(() => {
  // Clearing resets the call counts between the cases but keeps the spy's resolved answer.
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

const storeSays = (answer: string) => vi.stubGlobal('fetch', async () => new Response(answer));
const newer = JSON.stringify({ isNeeded: true, storeUrl: 'https://loja.example/quorvane' });

test.each([
  '{"isNeeded":false}',
  'null',
  '<html>Wi-Fi</html>',
  '{"isNeeded":true}',
  '{"isNeeded":true,"storeUrl":"javascript:alert(1)"}',
])('the start goes on when the store says %s', async (answer) => {
  storeSays(answer);
  expect(await offerUpdate()).toBe('goOn');
});

test.each([
  ['Agora não', 'goOn', 0],
  ['Atualizar', 'updating', 1],
])('a newer version: %s', async (button, result, opened) => {
  storeSays(newer);
  // Not awaited yet: it settles only after the button below is pressed.
  const offer = offerUpdate();
  await page.getByRole('button', { name: button }).click();
  expect(await offer).toBe(result);
  expect(openAndClose).toHaveBeenCalledTimes(opened);
});
