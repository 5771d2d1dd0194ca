import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { logIn, openApp, see, startSandbox, tap, type } from '../../../test/app';

test('notifications that were shown count as read', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  await openApp();
  await tap('Abrir menu');
  await tap('Notificações');
  await expect.element(see(/hidroginástica amanhã/)).toBeVisible();
  await expect.poll(() => servers.requests('PUT', 'notificacoes/leitura')).not.toHaveLength(0);
});

test('the password changes only with the right old one', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  await openApp();
  await tap('Abrir menu');
  await tap('Configurações');
  await tap('Alterar senha');
  await type('Senha atual', 'errada');
  await type('Nova senha', 'Abcdef1!');
  await type('Confirme a nova senha', 'Abcdef1!');
  await tap('Confirmar');
  await expect.element(see('Usuário e/ou senha inválidos')).toBeVisible();
  await type('Senha atual', 'Tolv@2026');
  await tap('Confirmar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('somebody who must accept the vaccination term is asked, once', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 234561 });
  await openApp();
  await page.getByRole('checkbox').click();
  await tap(/aceit|confirmar|continuar/i);
  await expect.poll(() => servers.requests('POST', 'api/termos')).toHaveLength(1);
  await expect.element(page.getByRole('checkbox')).not.toBeInTheDocument();
});

test('the menu offers what the person may do', async () => {
  startSandbox();
  await logIn({ cpf: '90010078991' });
  await openApp();
  await tap('Abrir menu');
  const entries = page.getByRole('button');
  await expect.element(entries.filter({ hasText: 'Dados pessoais' })).toBeVisible();
  await expect.element(entries.filter({ hasText: 'Dados do credenciado' })).not.toBeInTheDocument();
  await tap('Sair do app');
  await tap('Sim');
  await expect.element(page.getByRole('button', { name: 'Começar' })).toBeVisible();
});
