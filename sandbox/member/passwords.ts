/*
 * Sets a password in three ways: the first one and a forgotten one with a `verified` token, a
 * change with the old password. Each checks the new password with `isStrong` before writing it to
 * the person.
 */
import { Refusal, route } from '../frame.ts';
import { mustHave } from '../mustHold.ts';
import { personOf } from '../whoIs.ts';

/**
 * The last class also excludes other characters: "Outra@12" passes with exactly eight, but a space
 * or a quote fails.
 */
const isStrong = (password: unknown) =>
  /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)(?=.*[@#$!%*?&])[A-Za-z\d@#$!%*?&]{8,}$/.test(String(password));

export const passwords = [
  route(
    'POST',
    'autenticacao/senha',
    (call) => {
      const person = personOf(call);
      const { senha } = call.body;
      mustHave(call.body, { senha: /./ });
      // Only for somebody without a password yet; an existing one is never overwritten here.
      if (person.senha !== null || !isStrong(senha)) throw new Refusal(400, 'COD_ERRO_CRIAR_SENHA');
      person.senha = senha;
      return { cod: 'COD_SUCESSO' };
    },
    'verified',
  ),
  route(
    'PUT',
    'autenticacao/esquecimento/senha',
    (call) => {
      const { novaSenha } = call.body;
      mustHave(call.body, { novaSenha: /./ });
      if (!isStrong(novaSenha)) throw new Refusal(400, 'COD_ERRO_CRIAR_SENHA');
      personOf(call).senha = novaSenha;
      return { cod: 'COD_SUCESSO' };
    },
    'verified',
  ),
  route('PUT', 'autenticacao/senha', (call) => {
    const person = personOf(call);
    const { senha, novaSenha } = call.body;
    mustHave(call.body, { senha: /./, novaSenha: /./ });
    if (person.senha !== senha) throw new Refusal(400, 'COD_SENHA_INCORRETA');
    if (!isStrong(novaSenha)) throw new Refusal(422, 'COD_SENHA_INVALIDA');
    person.senha = novaSenha;
    return { cod: 'COD_SUCESSO' };
  }),
];
