/*
 * Runs the first-access screens in a browser against a sandbox server, with the other log-in
 * switched on. The tests act through visible labels as a person would, then compare the requests
 * or the server's state with what was typed. They cover the log-in itself, a member without a
 * password and a stranger who registers.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { featureFlags } from '#/config';

// A build with the other log-in, which is the only way to the first-access road.
featureFlags.ATIVAR_LOGIN_NOVO = true;
/**
 * Imported dynamically because static imports are run before the statements of a module: the app
 * would otherwise load before the flag is set.
 */
const { openApp, see, startSandbox, tap, type } = await import('../../../test/app');

test('CPF or credential and password on one screen', async () => {
  const servers = startSandbox();
  await openApp();
  await tap('Começar');
  await tap('Continuar');
  await expect.element(see('*Campo obrigatório')).toBeVisible();
  await type('Digite o CPF', '123.456.789-09');
  await type('Senha', 'errada');
  await tap('Continuar');
  await expect.element(see('Usuário e/ou senha inválidos')).toBeVisible();

  // Switching the kind of document must also empty the password typed for the other one.
  await page.getByRole('radio', { name: 'CREDENCIAL' }).click();
  await expect.element(page.getByRole('textbox', { name: 'Senha' })).toHaveValue('');
  await type('Digite a credencial', '999999');
  await type('Senha', 'Tolv@2026');
  await tap('Continuar');
  await expect.element(see(/Credencial não encontrada, tente pelo número do CPF/)).toBeVisible();
  await type('Digite a credencial', '123456-3');
  await tap('Continuar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // Three log-ins reach the server: the wrong password, the unknown credential and the good one.
  // The press on the empty form sends none. The skipped middle element is the unknown credential.
  const [first, , last] = await servers.requests('POST', 'autenticacao/login');
  expect(first!.body).toMatchObject({ cpf: '12345678909', credencial: '' });
  // What follows the hyphen is not sent: 123456-3 arrives as 123456.
  expect(last!.body).toMatchObject({ cpf: '', credencial: '123456' });
});

test('a member without a password comes by the first access to the home page', async () => {
  const servers = startSandbox();
  await openApp();
  await tap('Começar');
  await tap('Crie sua senha');
  await tap('Continuar');
  await tap('Continuar');
  await expect.element(see('*Campo obrigatório')).toBeVisible();
  await type('Digite o CPF', '111.111.111-11');
  await tap('Continuar');
  await expect.element(see('CPF Inválido!')).toBeVisible();
  await page.getByRole('radio', { name: 'CREDENCIAL' }).click();
  await type('Digite a credencial', '456789-6');
  await tap('Continuar');
  await expect.element(see(/Enviamos um SMS .* \(11\) \*{5}789/)).toBeVisible();
  // This member has a credential, so the road ends at the explanation and returns to the log-in,
  // from where the test starts over.
  await tap('Este não é meu número');
  await tap('Voltar ao início');
  await tap('Crie sua senha');
  await tap('Continuar');
  await page.getByRole('radio', { name: 'CREDENCIAL' }).click();
  // Typed without the hyphen and last digit this time, which has to find the same member.
  await type('Digite a credencial', '456789');
  await tap('Continuar');
  // Asked for again too soon: the first code is still good.
  await expect.element(see(/reenvio de código de SMS não permitido/)).toBeVisible();
  await expect.element(see('Estamos te enviando um SMS de confirmação!')).not.toBeInTheDocument();
  await type('Código', await servers.nextCode());

  // Stands for a foreign page, such as the sign-in of a public network, in place of the terms.
  // Nobody may accept what was not shown, so the button stays disabled until a second try, which
  // `times: 1` lets through, loads the real text.
  await servers.answer({ api: 'estatico', path: 'termos', html: 'Entre na rede da praça', times: 1 });
  await tap('Continuar');
  await expect.element(page.getByRole('button', { name: 'Li e aceito' })).toBeDisabled();
  await tap('Tentar novamente');
  await expect.element(see(/regras do aplicativo .* para credenciados/)).toBeVisible();
  await tap('Não aceito');
  await expect.element(see(/é necessário aceitar/)).toBeVisible();
  await tap('Voltar');
  await tap('Li e aceito');
  await type('Nova senha', 'Abcdef1!');
  await type('Confirme a nova senha', 'Abcdef1!');
  await tap('Confirmar');
  await expect.element(see('Olá, ROSA')).toBeVisible();
  const { people, member } = servers.sandbox.state;
  const { cpf } = people.find(({ credencial }) => credencial === 456789)!;
  // Declining and coming back must leave a single acceptance. It counts as proved because on this
  // road the terms follow the SMS code.
  expect(member.accepted).toEqual([{ cpf, isProved: true }]);
});

test('a stranger signs up with a name and a number', async () => {
  const servers = startSandbox();
  await openApp();
  await tap('Começar');
  await tap('Esqueci a senha');
  await expect.element(page.getByRole('heading', { name: 'Esqueci a senha' })).toBeVisible();
  await type('Digite o CPF', '529.982.247-25');
  await tap('Continuar');
  await expect.element(page.getByRole('dialog', { name: 'CPF não encontrado' })).toBeVisible();
  // Closing the dialog with Escape makes no choice: the CPF stays, and the next press asks again.
  await userEvent.keyboard('{Escape}');
  await tap('Continuar');
  await tap('Não tenho');
  await type('Nome completo', 'Nina Reis');
  await type('Digite seu celular', '119876');
  await tap('Continuar');
  await expect.element(see(/Certifique-se de inserir o telefone corretamente/)).toBeVisible();
  // A complete number that is then disowned. It gets registered first, so the correction below
  // exercises a second submission.
  await type('Digite seu celular', '11987650000');
  await tap('Continuar');
  await tap('Este não é meu número');
  // The way back must reach the form as it was, with the name still filled in.
  await expect.element(page.getByRole('textbox', { name: 'Nome completo' })).toHaveValue('Nina Reis');
  await type('Digite seu celular', '11987654321');
  await tap('Continuar');
  await expect.element(see(/Enviamos um SMS .* \(11\) \*{5}321/)).toBeVisible();
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  await tap('Li e aceito');
  await type('Nova senha', 'Abcdef1!');
  await type('Confirme a nova senha', 'Abcdef1!');
  await tap('Confirmar');
  await expect.element(page.getByRole('button', { name: 'Agendamento' })).toBeVisible();
  // The last person on the server has the corrected number, and the name in the capitals the
  // sandbox stores.
  expect(servers.sandbox.state.people.at(-1)).toMatchObject({ nome: 'NINA REIS', celular: '11987654321' });
});
