/*
 * Logs in as two people and expects `accessProblems` to find nothing on what they see; for the
 * first, the open menu and ten more screens are checked too.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { routesName as names } from '#/utils/routesName';
import { go, openAppAs, see, tap } from '../../test/app';
import { accessProblems } from '../../test/usable';

test.each([
  ['MARIA', 123456],
  ['ANA', 234561],
])('what %s sees after the log-in can be used by everybody', async (name, credencial) => {
  await openAppAs({ credencial });
  await expect.element(see(`Olá, ${name}`)).toBeVisible();
  // The second person is met by a dialog. Waiting for it makes the check below cover it, and the
  // test ends there for them.
  if (credencial !== 123456) await expect.element(page.getByRole('dialog')).toBeVisible();
  expect(await accessProblems()).toEqual([]);
  if (credencial !== 123456) return;

  await tap('Abrir menu');
  await expect.element(see('Sair do app')).toBeVisible();
  expect(await accessProblems()).toEqual([]);
  // The close button is the shade behind the panel. The panel is at most 340 wide, so a click at x
  // = 380 lands beside it.
  await page.getByRole('button', { name: 'Fechar menu' }).click({ position: { x: 380, y: 400 } });

  const screens = [
    [names.exhibition, '123456-3'],
    [names.notification, /hidroginástica/],
    [names.changePassword, 'Senha atual'],
    [names.termsAndPolicies, /Termos/],
    [names.viewingPermission, 'Poderá visualizar:'],
    [names.notificationSetup, /Recebimento/],
    [names.credentialList, 'PEDRO'],
    [names.credentialDetails, 'Titular'],
    [names.scheduling, 'Tabernil com Restaurante'],
    [names.ordersNavigator, 'Jardim das Palmeiras'],
  ] as const;
  for (const [screen, text] of screens) {
    go(names.drawerNavigation, { screen });
    go(screen);
    await expect.element(page.getByText(text).last()).toBeVisible();
    // Soft, so that one failing screen doesn't keep the rest from being checked; the name tells
    // which it was.
    expect.soft(await accessProblems(), screen).toEqual([]);
  }
});
