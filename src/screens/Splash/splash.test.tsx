/*
 * Plays the whole way through the app store and back: the store hides the page, its return to the
 * front starts the opening anew, and declining the second offer opens the app.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { appStore } from '#/platform/appStore';
import { show } from '../../../test/show';
import Splash from './Splash';

/** As on a phone. */
appStore.exists = true;
vi.spyOn(appStore, 'openAndClose').mockImplementation(async () => inFront('hidden'));
vi.stubGlobal('fetch', async () =>
  Response.json({ isNeeded: true, storeUrl: 'https://loja.example/quorvane' }),
);

/**
 * The event carries no state of its own, so the property is mocked along with it.
 */
const state = vi.spyOn(document, 'visibilityState', 'get');
function inFront(value: DocumentVisibilityState) {
  state.mockReturnValue(value);
  document.dispatchEvent(new Event('visibilitychange'));
}

test('who comes back from the app store without the newer version gets into the app', async () => {
  const onOpen = vi.fn();
  await show(<Splash onDecided={() => {}} onOpen={onOpen} />);
  await page.getByRole('button', { name: 'Atualizar' }).click();
  await expect.poll(() => appStore.openAndClose).toHaveBeenCalled();
  inFront('visible');
  await page.getByRole('button', { name: 'Agora não' }).click();
  // The picture stays up to two seconds, longer than the poll waits by default.
  await expect.poll(() => onOpen, { timeout: 5000 }).toHaveBeenCalled();
});
