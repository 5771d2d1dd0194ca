/*
 * Checks a password and answers with a `session` token. A given CPF decides alone who is meant;
 * otherwise the credential is tried, then the visitor number.
 */
import { openRoute, Refusal } from '../frame.ts';
import { maybe, mustHave } from '../mustHold.ts';
import { auditFrom, giveToken, takeOver } from '../tokens.ts';
import { byCpf, byCredential, byVisitor, ownerOf } from '../whoIs.ts';

export const logIn = [
  openRoute('POST', 'autenticacao/login', ({ state, body, headers, now }) => {
    const { cpf, audit } = body;
    // An empty CPF is let through, because it leads to the search by number below.
    mustHave(body, { cpf: maybe(/^(\d{11})?$/), senha: /./ });
    // What a test sends to log somebody in says less.
    if (audit?.device.id) mustHave(audit, auditFrom(headers));
    // A visitor who gave no CPF is known by the registration alone.
    const byNumber = () => byCredential(state, body.credencial) ?? byVisitor(state, body.visitante);
    const person = cpf ? byCpf(state, cpf) : byNumber();
    if (!person) throw new Refusal(404, cpf ? 'COD_CPF_NAO_ENCONTRADO' : 'COD_CREDENCIAL_NAO_ENCONTRADA');
    // Nobody without a password can log in; this has its own code, apart from a wrong password.
    if (person.senha === null) throw new Refusal(401, 'COD_USUARIO_OU_SENHA_INVALIDO');
    if (person.senha !== body.senha) throw new Refusal(401, 'COD_SENHA_INCORRETA');

    const owner = ownerOf(person);
    takeOver(state, owner, {
      modelo: audit?.device.model ?? 'Outro aparelho',
      horarioEmMillis: now.getTime(),
    });
    // `owner` overwrites the nulls it has a value for, so both keys are present either way.
    return {
      cod: 'COD_SUCESSO',
      credencial: null,
      visitante: null,
      ...owner,
      auth_token: giveToken(state, { kind: 'session', deviceId: headers.get('device-id') ?? '', ...owner }),
    };
  }),
];
