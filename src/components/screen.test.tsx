/*
 * Walks through the app against sandbox servers: 'Voltar' does nothing while the new password is
 * being sent, and leaves the screen once the refusal is there.
 */
import { expect, test } from 'vitest';
import { logIn, openApp, see, startSandbox, tap, type } from '../../test/app';

test('a screen that is sending something is not left by its header', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123457 });
  await openApp();
  await tap('Abrir menu');
  await tap('Configurações');
  await tap('Alterar senha');
  await type('Senha atual', 'errada');
  await type('Nova senha', 'Abcdef1!');
  await type('Confirme a nova senha', 'Abcdef1!');
  // Held before 'Confirmar' is tapped, or the answer could overtake the first 'Voltar'.
  const answer = servers.holdAnswer('autenticacao/senha');
  await tap('Confirmar');
  await tap('Voltar');
  answer.arrive();
  await expect.element(see('Usuário e/ou senha inválidos')).toBeVisible();
  await tap('Voltar');
  await expect.element(see('Nova senha')).not.toBeInTheDocument();
});
