import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { logIn, openApp, see, startSandbox, tap } from '../../../test/app';

async function openCredential(credencial: number) {
  const servers = startSandbox();
  await logIn({ credencial });
  await openApp();
  return servers;
}

test.each([
  [600001, 'Em análise', 'Pedido em análise'],
  [600002, 'Corrigir', 'A foto do documento está ilegível. Envie uma nova, sem cortes.'],
  [600004, 'Negado', 'Motivo: A empresa informada não faz parte das categorias atendidas.'],
  [600005, 'Renovar', 'Estamos preparando esta parte do aplicativo.'],
])('the expired credential %i says "%s" and explains it', async (credencial, tag, explained) => {
  await openCredential(credencial);
  // The home page tells first that the credential has ended.
  await tap('Ok');
  await tap('Credencial');
  await tap(tag);
  await expect.element(see(explained)).toBeVisible();
});

test('the cards are there without a connection, for the whole family', async () => {
  const servers = await openCredential(123456);
  await expect.element(see('Olá, MARIA')).toBeVisible();
  await servers.answer({ drop: true, times: 1000 });
  await tap('Credencial');
  await expect.element(see('123456-3')).toBeVisible();
  await expect.element(page.getByRole('img', { name: /Código de barras 123456/ })).toBeVisible();
  await page.getByRole('button', { name: 'Página 3 de 4' }).click();
  await expect.element(see('JOÃO SILVA')).toBeInViewport();
});

test('a dependent accepts the term that the holder’s request asks for', async () => {
  const servers = await openCredential(123457);
  await tap('Credencial');
  await tap('Ler o termo');
  await page.getByRole('checkbox').click();
  await tap('Aceitar');
  await expect.element(see(/habilitada|entre de novo|nova credencial/i)).toBeVisible();
  expect(await servers.requests('PUT', 'api/credenciamento/termo-de-ciencia/130')).toHaveLength(1);
  // Who stays logged in is not asked a second time.
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Falta o seu aceite')).not.toBeInTheDocument();
});

test('a permission that could not be changed goes back to what it was', async () => {
  const servers = await openCredential(123456);
  await tap('Abrir menu');
  await tap('Configurações');
  await tap('Permissão de visualização');
  const joao = page.getByRole('switch', { name: 'JOÃO SILVA' }).first();
  await expect.element(joao).toBeChecked();
  await servers.answer({ method: 'PUT', status: 500, times: 1, body: {} });
  await joao.click();
  await expect.element(see(/Não foi possível alterar a visibilidade/)).toBeVisible();
  await expect.element(joao).toBeChecked();
  await joao.click();
  await expect.element(joao).not.toBeChecked();
});
