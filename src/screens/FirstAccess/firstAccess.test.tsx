import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openApp, see, startSandbox, tap, type } from '../../../test/app';

async function identify(cpf: string) {
  await tap('Começar');
  await tap('CPF');
  await page.getByRole('textbox').fill(cpf);
  await tap('Continuar');
}

async function createPassword(password: string) {
  await type('Nova senha', password);
  await type('Confirme a nova senha', password);
  await tap('Confirmar');
}

test('a forgotten password is replaced by way of an SMS code', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('123.456.789-09');
  await tap('Esqueci a senha');
  await page.getByRole('radio', { name: /SMS para/ }).click();
  await tap('Enviar código');

  await expect.poll(() => servers.requests('PUT', 'sms/envia-codigo')).toHaveLength(1);
  await type('Código', '000000');
  await tap('Continuar');
  await expect.element(see('Código de SMS incorreto')).toBeVisible();
  await type('Código', '');
  await expect.element(see('Código de SMS incorreto')).toBeVisible();
  await type('Código', '1');
  await expect.element(see('Código de SMS incorreto')).not.toBeInTheDocument();
  await expect.element(page.getByRole('button', { name: /Reenviar código \(1\d s\)/ })).toBeDisabled();
  await type('Código', await servers.nextCode());
  await tap('Continuar');

  await createPassword('fraca');
  await expect.element(see(/Falta na senha: .*letra maiúscula/)).toBeVisible();
  await createPassword('Abcdef1!');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('a stranger signs up and arrives as a visitor', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('529.982.247-25');
  await type('Nome', 'Nina');
  await type('Sobrenome', 'Reis');
  await type('Data de nascimento', '31/02/1990');
  await type('Celular', '11987654321');
  await type('E-mail', 'nina@exemplo.com');
  await tap('Continuar');
  await expect.element(see('Data de nascimento inválida')).toBeVisible();
  await type('Data de nascimento', '28/02/1990');
  await servers.answer({ path: 'visitante/cadastro', status: 500, times: 1, body: {} });
  await tap('Continuar');
  await expect.element(see(/Ocorreu um erro ao solicitar o seu pedido/)).toBeVisible();
  await tap(/entendi/i);
  await expect.element(page.getByRole('textbox', { name: 'Sobrenome' })).toHaveValue('Reis');
  await tap('Continuar');

  await tap('Aceitar');
  for (const heading of ['Confirme o seu número de celular', 'Confirme o seu e-mail']) {
    await expect.element(see(heading)).toBeVisible();
    await type('Código', await servers.nextCode());
    await tap('Continuar');
  }
  await createPassword('Abcdef1!');
  await tap('Abrir menu');
  await tap('Dados pessoais');
  await expect.element(see('NINA REIS')).toBeVisible();
});

test('a member without a password creates the first one', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('456.789.789-77');
  await expect.element(see('Crie a sua senha')).toBeVisible();
  await page.getByRole('radio').first().click();
  await tap('Enviar código');
  await tap('Aceitar');
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  await createPassword('Abcdef1!');
  await expect.element(see('Olá, ROSA')).toBeVisible();
});
