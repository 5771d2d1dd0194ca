/*
 * Checks the app's navigation as a whole, in a real browser: the file dialog, the log of screens,
 * the menu, the back key, the start after an update and the way out of a broken screen. Most tests
 * open the app logged in and then look for visible text, so a change of wording can fail them too.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { requestFile } from '#/contexts/fileRequest';
import { RealmHelper } from '#/database/RealmHelper';
import { appVersion } from '#/platform/device';
import { keyValue } from '#/platform/keyValue';
import { whereToStart } from '#/screens/Splash/whereToStart';
import { keyStorage } from '#/utils/keyStorage';
import { connectNavigation, showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { go, logIn, openApp, openAppAs, see, startSandbox, tap } from '../../test/app';

// With `spy` the real functions still run and their calls are recorded. A test below takes the
// navigation container from the last call of connectNavigation.
vi.mock('#/utils/navigation', { spy: true });

test('a file can be asked for on every screen', async () => {
  startSandbox();
  await openApp();
  // Not awaited here: the promise settles only once the dialog is answered, and Escape answers it
  // with null.
  const file = requestFile(['arquivo']);
  await expect.element(page.getByRole('dialog', { name: 'Escolha o arquivo' })).toBeVisible();
  await expect.element(see('Documento')).toBeVisible();
  await expect.element(see('Galeria')).not.toBeInTheDocument();
  await userEvent.keyboard('{Escape}');
  expect(await file).toBeNull();
});

test('the log for crash reports holds the way of the screens, without what they were given', async () => {
  // Set before the app opens, so that the very first change of screen is caught.
  const debug = vi.spyOn(console, 'debug').mockImplementation(() => {});
  await openAppAs({ credencial: 123456 });
  await tap('Abrir menu');
  await tap('Configurações');
  await expect.element(see('Alterar senha')).toBeVisible();
  // Copied before mockRestore, which also clears the recorded calls.
  const lines = debug.mock.calls.map(([line]) => line);
  debug.mockRestore();
  const line = (name: string, previous: string) =>
    `{"screen_name":"${name}","screen_class":"${name}","screen_previous":"${previous}","params":null}`;
  // The whole list is compared, so any further line written to console.debug fails the test.
  expect(lines).toEqual([line('homePage', 'splash'), line('setup', 'homePage')]);
});

test('the back key closes the menu, leads home, and from there out of the app', async () => {
  await openAppAs({ credencial: 123456 });
  await tap('Abrir menu');
  await tap('Termos e políticas');
  await expect.element(see(/regras do aplicativo .* para credenciados/)).toBeVisible();
  await tap('Abrir menu');
  // The first Escape takes away only the menu and leaves the page. It needs a second one to get
  // home.
  await userEvent.keyboard('{Escape}');
  await expect.element(page.getByRole('button', { name: 'Fechar menu' })).not.toBeInTheDocument();
  await expect.element(see(/regras do aplicativo/)).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // Nothing lies below: nobody takes the key, which then closes the app.
  const key = new KeyboardEvent('keyup', { key: 'Escape', bubbles: true, cancelable: true });
  // dispatchEvent returns false when a listener has called preventDefault on a cancelable event,
  // so true means that the key was left alone.
  expect(document.body.dispatchEvent(key)).toBe(true);
});

test('a closed menu is out of sight on a wide window, and gives the focus back', async () => {
  await page.viewport(1366, 768);
  // Registered before anything can fail, so the following tests get the narrow window back in any
  // case.
  onTestFinished(() => page.viewport(390, 844));
  await openAppAs({ credencial: 123456 });
  const button = page.getByRole('button', { name: 'Abrir menu' });
  await button.click();
  const entry = page.getByText('Termos e políticas');
  await expect.element(entry).toBeInViewport();
  await userEvent.keyboard('{Escape}');
  await expect.element(entry).not.toBeInViewport();
  await expect.element(button).toHaveFocus();
});

test('back leads home from a page that the start has opened with nothing behind it', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // Both ways back are tried, and each round starts again with showOnly, which leaves nothing
  // beneath the page.
  for (const back of [() => tap('Voltar'), () => userEvent.keyboard('{Escape}')]) {
    const event = { id: 307, unidade: { id: 56 } };
    showOnly(routesName.ticketsNavigator, { screen: 'eventSessions', params: { event } });
    await expect.element(see('Sessões a venda')).toBeVisible();
    // A screen that has gone may still close itself: that leads nobody away.
    const [container] = vi.mocked(connectNavigation).mock.lastCall!;
    container.dispatch({ type: 'GO_BACK', source: 'gone' } as never);
    // Nothing is supposed to happen, so there is nothing to wait for but time. Without the pause
    // the check could pass before a late change of screen.
    await new Promise((resolve) => setTimeout(resolve, 300));
    await expect.element(see('Sessões a venda')).toBeVisible();
    await back();
    await expect.element(see('Olá, MARIA')).toBeVisible();
  }
});

test('after an update the session stays, but nothing opens that the earlier version has kept', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  // Plays a start after `lastVersion` with some work kept. The entries of the array are evaluated
  // in order, so the work is read after whereToStart has had its chance to drop it.
  const startOf = async (lastVersion: string) => {
    await keyValue.set(keyStorage.versionNumber, lastVersion);
    await RealmHelper.keepWork('', '{}');
    return [await whereToStart(), (await RealmHelper.getWork(''))?.text];
  };
  expect(await startOf('')).toEqual([routesName.welcome, '{}']);
  // Called again without resetting the version: the welcome screen comes up only once.
  expect(await whereToStart()).toBe(routesName.drawerNavigation);
  expect(await startOf(appVersion)).toEqual([routesName.drawerNavigation, '{}']);
  // An earlier version still leads to the drawer, but the kept work is gone, whereas the current
  // version above keeps its '{}'.
  expect(await startOf('0.9.0')).toEqual([routesName.drawerNavigation, undefined]);
});

// One case for each route table: setup belongs to drawerRoutes, holderViewDetail to rootRoutes.
test.each([
  ['of the drawer', routesName.setup, { subMenuList: 1 }],
  ['over the drawer', routesName.holderViewDetail, {}],
])('a screen %s that can’t be drawn offers a way home', async (_, name, params) => {
  // The very first start leads to the welcome screen.
  await keyValue.set(keyStorage.versionNumber, '1');
  await openAppAs({ credencial: 123456 });
  go(name, params);
  await tap('Ir para o início');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});
