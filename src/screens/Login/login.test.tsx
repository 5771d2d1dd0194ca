import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { familySync } from '#/contexts/familySync';
import { usePendingLink } from '#/contexts/pendingLink';
import { RealmHelper } from '#/database/RealmHelper';
import { logIn, openApp, see, startSandbox, tap, type } from '../../../test/app';

async function identify(kind: 'CPF' | 'Credencial' | 'E-mail', who: string) {
  await tap('Começar');
  await tap(kind);
  await page.getByRole('textbox').fill(who);
  await tap('Continuar');
}

test('a member logs in after a wrong password', async () => {
  startSandbox();
  await openApp();
  await identify('CPF', '123.456.789-09');
  await type('Senha', 'errada');
  await tap('Continuar');
  await expect.element(see('Usuário e/ou senha inválidos')).toBeVisible();
  expect(await RealmHelper.getSession()).toBeNull();

  await type('Senha', 'Tolv@2026');
  await tap('Continuar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  expect(await RealmHelper.getSession()).toMatchObject({ credential: 123456 });
});

test.each([
  ['Credencial', '999999', 'Credencial não encontrada'],
  ['E-mail', 'ninguem@exemplo.com', 'E-mail não encontrado'],
] as const)('somebody unknown by %s reads so', async (kind, who, message) => {
  startSandbox();
  await openApp();
  await identify(kind, who);
  await expect.element(see(new RegExp(message, 'i'))).toBeVisible();
});

test('without a connection the log-in says so and keeps what was typed', async () => {
  const servers = startSandbox();
  await openApp();
  await servers.answer({ api: 'membro', drop: true, times: 1 });
  await identify('Credencial', '123456');
  await tap(/entendi/i);
  await expect.element(page.getByRole('textbox')).toHaveValue('123456');
  await tap('Continuar');
  await expect.element(page.getByRole('textbox', { name: 'Senha' })).toBeVisible();
});

test('a log-in on another device ends the session here and leaves nothing behind', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  await openApp();
  const photos = async () => (await RealmHelper.getUserList()).filter((row) => row.croppedProfileImage);
  await expect.poll(async () => (await photos()).length).toBe(4);
  await fetch('http://127.0.0.1:4010/membro/autenticacao/login', {
    method: 'POST',
    headers: { 'device-id': 'another' },
    body: JSON.stringify({
      credencial: 123456,
      senha: 'Tolv@2026',
      audit: { device: { model: 'Moto G' } },
    }),
  });

  await familySync();
  await expect.element(see(/entrou em outro aparelho \(Moto G\)/)).toBeVisible();
  expect(await RealmHelper.getSession()).toBeNull();
  expect(await RealmHelper.getUserList()).toEqual([]);
  expect(JSON.stringify({ ...localStorage })).not.toMatch(/MARIA|123456|Moto/);
  expect(document.body.textContent).not.toContain('MARIA');
});

test('what cannot be a document is told before it is sent', async () => {
  const servers = startSandbox();
  await openApp();
  await tap('Começar');
  await tap('CPF');
  await page.getByRole('textbox').fill('111.111.111-11');
  await expect.element(see('CPF inválido')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Continuar' })).toBeDisabled();
  await tap('Credencial');
  await page.getByRole('textbox').fill('12345678901');
  await expect.element(see('Credencial inválida (Deve ter no máximo 10 dígitos)')).toBeVisible();
  expect(await servers.requests('GET', 'identificacao')).toEqual([]);
});

test('a link opened before the log-in is followed once after it', async () => {
  startSandbox();
  usePendingLink.setState('https://tolv.exemplo.com.br/lista-atividades?turmaId=77', true);
  await openApp();
  await identify('Credencial', '123456');
  await type('Senha', 'Tolv@2026');
  await tap('Continuar');
  await expect.element(see('Em breve')).toBeVisible();
  await tap('Voltar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  expect(usePendingLink.getState()).toBeNull();
});
