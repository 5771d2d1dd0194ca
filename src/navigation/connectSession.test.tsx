import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { familySync } from '#/contexts/familySync';
import { RealmHelper } from '#/database/RealmHelper';
import { logIn, openApp, see, startSandbox, tap } from '../../test/app';

test.each([
  ['Agora não', 'Agendamento', true],
  ['Entrar de novo', 'Começar', false],
])('an access that has expired is told once: %s', async (button, next, stays) => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  servers.sandbox.state.member.tokens = [];
  await openApp();
  const alert = page.getByRole('dialog', { name: 'Seu acesso expirou' });
  await expect.element(alert).toBeVisible();
  await tap(button);
  await expect.element(see(next)).toBeVisible();
  expect(!!(await RealmHelper.getSession())).toBe(stays);
  await familySync();
  await expect.element(alert).not.toBeInTheDocument();
});
