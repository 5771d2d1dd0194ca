import axe from 'axe-core';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { routesName as names } from '#/utils/routesName';
import { go, logIn, openApp, see, startSandbox, tap } from '../../test/app';

async function problems() {
  const { violations } = await axe.run(document.body, { rules: { region: { enabled: false } } });
  return violations.map(({ id, nodes }) => `${id}: ${nodes[0]?.html.slice(0, 300)}`);
}

test.each([
  ['MARIA', 123456],
  ['ANA', 234561],
])('what %s sees after the log-in can be used by everybody', async (name, credencial) => {
  startSandbox();
  await logIn({ credencial });
  await openApp();
  await expect.element(see(`Olá, ${name}`)).toBeVisible();
  if (credencial !== 123456) await expect.element(page.getByRole('dialog')).toBeVisible();
  expect(await problems()).toEqual([]);
  if (credencial !== 123456) return;

  await tap('Abrir menu');
  await expect.element(see('Sair do app')).toBeVisible();
  expect(await problems()).toEqual([]);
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
    [names.scheduling, /Em breve/],
  ] as const;
  for (const [screen, text] of screens) {
    go(names.drawerNavigation, { screen });
    go(screen);
    await expect.element(page.getByText(text).last()).toBeVisible();
    expect.soft(await problems(), screen).toEqual([]);
  }
});

test('the road to the log-in can be used by everybody', async () => {
  startSandbox();
  await openApp();
  await tap('Começar');
  await tap('CPF');
  await page.getByRole('textbox').fill('529.982.247-25');
  expect(await problems()).toEqual([]);
  await tap('Continuar');
  await expect.element(see('Sobrenome')).toBeVisible();
  expect(await problems()).toEqual([]);
});
