/*
 * Drives the password form in a browser against test servers, from the settings menu to the
 * greeting that follows a success. The cases cover a wrong or mismatched password, the symbols a
 * browser may suggest, lost answers and leaving during a request. `openForm` signs in and returns
 * the servers, with which a test can lose, hold back or replace answers.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { openAppAs, see, tap, type } from '../../../test/app';

async function openForm() {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Abrir menu');
  await tap('Configurações');
  await tap('Alterar senha');
  return servers;
}

async function change(current: string, next: string, confirmation = next) {
  await type('Senha atual', current);
  await type('Nova senha', next);
  await type('Confirme a nova senha', confirmation);
  await tap('Confirmar');
}

test('the password changes only with the right old one', async () => {
  await openForm();
  await change('errada', 'Abcdef1!', 'Abcdef1@');
  await expect.element(see('As senhas devem coincidir')).toBeVisible();
  await change('errada', 'Abcdef1!');
  await expect.element(see('Usuário e/ou senha inválidos')).toBeVisible();
  await change('Tolv@2026', 'Abcdef1!');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('a browser that suggests a password knows which symbols it may hold', async () => {
  await openForm();
  const field = page.getByRole('textbox', { name: 'Nova senha', exact: true });
  await expect.element(field).toHaveAttribute('passwordrules');
  const symbols = /\[(.+)\]/.exec(field.element().getAttribute('passwordrules')!)![1];
  // All the announced symbols go into one password, so a single one that the form or the server
  // refuses fails the test.
  await change('Tolv@2026', `Abcdef1${symbols}`);
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('a new password counts, whatever became of the answer', async () => {
  const servers = await openForm();
  await servers.answer({ path: 'autenticacao/senha', lost: true, times: 1 });
  await change('Tolv@2026', 'Abcdef1!');
  await expect.element(see('Olá, MARIA')).toBeVisible();

  // Nobody can say so until the next attempt, with another one by then.
  await tap('Abrir menu');
  await tap('Configurações');
  await tap('Alterar senha');
  await servers.answer({ path: 'autenticacao/senha', lost: true, times: 1 });
  // The change loses its answer and what follows gets a 504, so the attempt ends unconfirmed and
  // its message must be closed.
  await servers.answer({ path: 'autenticacao/senha', status: 504 });
  await change('Abcdef1!', 'Abcdef2!');
  await tap('Ok, entendi');
  await servers.repair();
  // Still typed with `Abcdef1!`, though `Abcdef2!` may be valid by now: the screen has to try that
  // one by itself.
  await change('Abcdef1!', 'Abcdef3!');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  const maria = servers.sandbox.state.people.find(({ credencial }) => credencial === 123456)!;
  expect(maria.senha).toBe('Abcdef3!');
});

test('the header leads nowhere while the password is on its way', async () => {
  const servers = await openForm();
  const answer = servers.holdAnswer('autenticacao/senha');
  await change('errada', 'Abcdef1!');
  // Pressed while the answer is held back; had it left the form, the message expected below could
  // not appear.
  await tap('Voltar');
  answer.arrive();
  await expect.element(see('Usuário e/ou senha inválidos')).toBeVisible();
  await tap('Voltar');
  await expect.element(see('Nova senha')).not.toBeInTheDocument();
});
