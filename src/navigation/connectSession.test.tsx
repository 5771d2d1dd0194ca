import { expect, onTestFinished, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { familySync } from '#/contexts/familySync';
import { RealmHelper } from '#/database/RealmHelper';
import { records } from '#/database/records';
import { logIn, openApp, openAppAs, see, startSandbox, tap } from '../../test/app';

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

test('whichever server notices that the access has expired, the way to a new one is offered', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  servers.sandbox.state.member.tokens = [];
  await tap('Ingressos');
  await tap('Agora não');
  // What nobody could read leads there too.
  await tap('Entrar de novo');
  await expect.element(see('Começar')).toBeVisible();
});

test('a log-out in another page of the browser ends the session in this one too', async () => {
  await openAppAs({ credencial: 123456 });
  await tap('Abrir menu');
  await tap('Dados do credenciado');
  await expect.element(see('MARIA SILVA')).toBeVisible();
  const other = new BroadcastChannel('session');
  other.postMessage(null);
  other.close();
  await expect.element(see('Começar')).toBeVisible();
  expect(document.body.innerHTML).not.toMatch(/MARIA|123456/);
});

test('a credential that went to another device leaves, also when its records can’t be deleted', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  const broken = vi.spyOn(records, 'replace').mockRejectedValue(new Error('The device is full'));
  onTestFinished(() => broken.mockRestore());
  const session = await RealmHelper.getSession();
  await logIn({ credencial: 123456 });
  expect(await RealmHelper.getSession()).toEqual(session);
  await familySync();
  await expect.element(see(/outro dispositivo|outro aparelho/)).toBeVisible();
  expect(await RealmHelper.getSession()).toBeNull();
});
