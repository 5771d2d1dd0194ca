import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { logIn, openApp, see, startSandbox, tap, type } from '../../../test/app';

test('notifications that were shown count as read, and a filter asks nobody', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123457 });
  await openApp();
  await tap('Abrir menu');
  await tap('Notificações');
  await expect.element(see(/está quase vencendo/)).toBeVisible();
  await expect.poll(() => servers.requests('PUT', 'notificacoes/leitura')).toHaveLength(1);

  await tap('Filtrar');
  await page.getByRole('checkbox', { name: 'Agendamento' }).click();
  await tap('Aplicar filtros');
  await expect.element(see('Nenhuma notificação por aqui.')).toBeVisible();
  expect(await servers.requests('GET', 'notificacoes')).toHaveLength(1);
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
  await expect.element(see('Sair do app')).toBeVisible();
  const shown = page
    .getByRole('button')
    .elements()
    .map(({ textContent }) => textContent);
  expect(shown.slice(-13)).toEqual([
    'Página Inicial',
    'Credencial Tolv',
    'Meus pedidos',
    'Agendamento',
    'Cursos e oficinas',
    'Ingressos',
    'Odontologia',
    'Pagamentos',
    'Faça a sua credencial',
    'Dados pessoais',
    'Configurações',
    'Termos e políticas',
    'Sair do app',
  ]);
  await tap('Sair do app');
  await page.getByRole('button', { name: 'Sim' }).dblClick();
  await expect.element(page.getByRole('button', { name: 'Começar' })).toBeVisible();
});
