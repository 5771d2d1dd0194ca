/*
 * Drives a sandbox by requests, as an app would, and compares status and data, in places also the
 * state behind them. A new sandbox is opened before each test, so that sessions, rules and changed
 * people don't reach the next one. Within a test the order of calls matters, because a request may
 * change what a later one gets. `logIn` provides the tokens that `ask` sends, `wait` moves the
 * time on, and the paths below `_sandbox/` set rules, change data and show what was sent or
 * requested.
 */
import { beforeEach, expect, test } from 'vitest';
import { PASSWORD } from './people.ts';
import { openSandbox } from './testClient.ts';

/**
 * These are variables because they are replaced before each test. Helpers such as `lastCode` read
 * them when called and so reach the current sandbox.
 */
let { sandbox, ask, logIn, now, wait } = openSandbox();
beforeEach(() => {
  ({ sandbox, ask, logIn, now, wait } = openSandbox());
});

/**
 * Takes the newest entry of the outbox, so it has to be called after the sending whose code is
 * wanted and before the next one.
 */
const lastCode = async () => (await ask('GET _sandbox/outbox')).data.at(-1);

test('a log-in on a second device ends the session of the first', async () => {
  const { auth_token: first } = await logIn(123456);
  const family = 'GET membro/exibicao/consulta-credenciado?credencial=123456';
  expect((await ask(family, { token: first })).data.credenciados).toHaveLength(4);
  // A token belongs to the device that logged in: the same one sent from another device is
  // invalid, which is a different answer from the one after a second log-in.
  expect((await ask(family, { token: first, device: 'stolen' })).data.cod).toBe('COD_TOKEN_INVALIDO');

  const { auth_token: second } = await logIn(123456, { device: 'tablet' });
  // The whole answer is compared, the time in milliseconds included, so this relies on the
  // sandbox's own clock standing where the log-in left it.
  expect(await ask(family, { token: first })).toEqual({
    status: 401,
    data: {
      cod: 'COD_CREDENCIAL_EM_OUTRO_DISPOSITIVO',
      modelo: 'The tablet',
      horarioEmMillis: now().getTime(),
    },
  });
  expect((await ask(family, { token: second, device: 'tablet' })).status).toBe(200);
});

test('a forgotten password is replaced by way of a code', async () => {
  const person = { credencial: 123456 };
  const send = () => ask('PUT membro/sms/envia-codigo', { body: { ...person, codigo: 'string' } });
  const audit = { device: { id: 'phone', model: 'The phone', os: 'Android' } };
  const check = (codigo: string) =>
    ask('PUT membro/sms/verifica-codigo', { body: { ...person, codigo, audit } });

  // The refusals come in the order in which they can be reached: nothing sent yet, sent again too
  // soon, a wrong code, and last the right code too late.
  expect((await check('123456')).data.cod).toBe('COD_SMS_CODIGO_NAO_ENVIADO');
  expect((await send()).data).toEqual({ cod: 'COD_SUCESSO', celular: '11*****3456' });
  expect((await send()).data.cod).toBe('COD_SMS_INTERVALO_DE_REENVIO_NAO_PERMITIDO');
  expect((await check('000000')).data.cod).toBe('COD_SMS_CODIGO_INCORRETO');
  const { code: late } = await lastCode();
  // Moves the time on by 11 * 60 = 660, past the life of the code. The same wait ends the pause
  // between two sendings, so the next `send` goes through.
  wait(11 * 60);
  expect((await check(late)).data.cod).toBe('COD_SMS_CODIGO_EXPIRADO');

  await send();
  const { auth_token: token } = (await check((await lastCode()).code)).data;
  // The token that a code earns serves to replace the password and is refused elsewhere.
  expect((await ask('GET membro/notificacoes', { token })).data.cod).toBe('COD_TOKEN_INVALIDO');
  const change = (novaSenha: string) =>
    ask('PUT membro/autenticacao/esquecimento/senha', { token, body: { novaSenha } });
  // A refused password doesn't use up the token: the next line succeeds with the same one.
  expect((await change('weak')).data.cod).toBe('COD_ERRO_CRIAR_SENHA');
  expect((await change('Abcdef1!')).data.cod).toBe('COD_SUCESSO');

  expect((await logIn(123456)).cod).toBe('COD_SENHA_INCORRETA');
  expect((await logIn(123456, { senha: 'Abcdef1!' })).auth_token).toBeTruthy();
});

test('a new number gets a code only on a device that proved who is asking', async () => {
  const body = { credencial: 456789, visitante: null, codigo: 'string', celular: '11987654321' };
  const send = () => ask('PUT membro/sms/envia-codigo', { body });
  expect((await send()).data.cod).toBe('COD_CONTATO_NAO_AUTORIZADO');

  // The answers stand in the order in which the questions are listed, as they are matched by
  // index. The sort by `idPergunta` therefore has to come after the pairing; before it, answers
  // would land on other questions.
  const right = ['CONCEIÇÃO', '1955', 'Bela Vista'];
  const { data: questions } = await ask('GET membro/autenticacao/listagem-perguntas?credencial=456789');
  const perguntasRespostas = questions
    .map(({ id, detalhamento, opcaoResposta }: any, i: number) => ({
      idPergunta: id,
      idResposta: opcaoResposta.find((option: any) => option.opcaoResposta === right[i])?.id,
      pergunta: detalhamento,
      resposta: right[i],
    }))
    .sort((a: any, b: any) => a.idPergunta - b.idPergunta);
  const answers = { credencial: 456789, perguntasRespostas };
  expect((await ask('POST membro/autenticacao/valida-respostas', { body: answers })).data.cod).toBe(
    'COD_SUCESSO',
  );
  // The same request that was refused at the start now passes. Between the two stand just the
  // answered questions.
  expect((await send()).data.cod).toBe('COD_SUCESSO');
  expect((await lastCode()).to).toBe('11987654321');
});

test('a stranger signs up as a visitor, and a member cannot be signed up over', async () => {
  const cpf = '52998224725';
  const identify = () => ask(`GET membro/identificacao/consulta-por-cpf?cpf=${cpf}`);
  expect((await identify()).data.cod).toBe('COD_CPF_NAO_ENCONTRADO');
  const signUp = (of: string) =>
    ask('POST membro/visitante/cadastro', { body: { nome: 'Nina Reis', cpf: of, celular: '11987654321' } });
  const { visitante } = (await signUp(cpf)).data;
  expect((await identify()).data).toMatchObject({ possuiSenha: false, visitante, credencial: null });

  // Looked up in the state itself, so that the last line can tell that the refused sign-up left
  // the member's number as it was.
  const rosa = sandbox.state.people.find(({ nome }) => nome === 'ROSA PEREIRA')!;
  expect((await signUp(rosa.cpf)).status).toBe(409);
  expect(rosa.credencial).toBe(456789);
});

test('an accredited visitor goes on as a member', async () => {
  const { cpf } = sandbox.state.people.find(({ nome }) => nome === 'LUCAS MARTINS')!;
  const { data } = await ask('POST membro/autenticacao/login', { body: { cpf, senha: PASSWORD } });
  expect(data).toMatchObject({ credencial: null, visitante: 9002 });
  const visitor = { token: data.auth_token };
  expect((await ask('GET membro/visitante', visitor)).data.credenciamentoEm).toBeTruthy();
  // The visitor's token is exchanged for a member's, and the family is then asked for with the new
  // token and the number that came with it.
  const member = (await ask('GET membro/visitante/obter-token-credenciado', visitor)).data;
  const family = await ask(`GET membro/exibicao/consulta-credenciado?credencial=${member.credencial}`, {
    token: member.auth_token,
  });
  expect(family.data.credenciados[0]).toMatchObject({
    nomeDoCredenciado: 'LUCAS MARTINS',
    ehPrincipal: true,
  });
});

test('a dependent cannot do what only the holder may', async () => {
  const { auth_token: holder } = await logIn(123456);
  const { auth_token: dependent } = await logIn(123457);
  const pair = { credencialDoVisualizador: 123457, credencialDoVisualizavel: 123458 };
  const grant = { ...pair, mostrar: true, nameViewer: 'PEDRO SILVA' };
  const contacts = { email: 'novo@exemplo.com' };
  const daughter = 'PUT membro/exibicao/credenciado?credencial=123459';
  const stranger = 'GET membro/exibicao/consulta-foto?credencial=234561';

  // The refusals come first, with the same bodies that succeed below for the holder. What differs
  // is who asks, not what is asked.
  expect((await ask('PUT membro/visibilidade', { token: dependent, body: grant })).status).toBe(403);
  expect((await ask(daughter, { token: dependent, body: contacts })).status).toBe(403);
  expect((await ask(stranger, { token: holder })).status).toBe(403);

  expect((await ask('PUT membro/visibilidade', { token: holder, body: grant })).status).toBe(200);
  expect((await ask(daughter, { token: holder, body: contacts })).status).toBe(200);
  // Read with the dependent's token, because the grant concerns what this viewer sees. The fourth
  // entry is the daughter whose address the holder changed.
  const { data } = await ask('GET membro/exibicao/consulta-credenciado?credencial=123457', {
    token: dependent,
  });
  expect(data.credenciados.every(({ oculto }: any) => !oculto)).toBe(true);
  expect(data.credenciados[3].credenciadoEmail).toBe('novo@exemplo.com');
});

test('rules stand in for the answer, in their order and as often as they say', async () => {
  const rule = (body: object) => ask('POST _sandbox/rules', { body });
  const ip = () => ask('GET ip');
  // The first rule that fits wins, and one with `times` at 0 is passed over. Four calls of `ip`
  // thus meet the delay, the 502, the drop and then the normal answer.
  await rule({ api: 'ip', times: 1, delayMs: 20 });
  await rule({ api: 'ip', times: 1, html: '<h1>Manutenção</h1>', status: 502 });
  await rule({ api: 'ip', times: 1, drop: true });
  await rule({ api: 'cep', path: '^0', status: 500, body: { cod: 'X' } });

  const start = performance.now();
  expect((await ip()).data).toMatch(/^[\d.]+$/);
  // A little less than the 20 of the rule, since timers and the clock needn't agree to the
  // millisecond.
  expect(performance.now() - start).toBeGreaterThan(18);
  expect(await ip()).toEqual({ status: 502, data: '<h1>Manutenção</h1>' });
  await expect(ip()).rejects.toThrow(TypeError);
  expect((await ip()).status).toBe(200);
  // '01310100/json' begins with 0 and fits '^0'; '13010111/json' doesn't and gets its normal
  // answer. Without `times` the rule would go on fitting.
  expect((await ask('GET cep/01310100/json')).status).toBe(500);
  expect((await ask('GET cep/13010111/json')).data.localidade).toBe('Campinas');

  await rule({ api: 'ip', delayMs: 60_000 });
  await expect(ask('GET ip', { signal: AbortSignal.timeout(10) })).rejects.toThrow(/timeout/);

  const { data: requests } = await ask('GET _sandbox/requests');
  // A request that ended without an answer is listed with status 0: the dropped one is third, the
  // aborted one last. The calls that set the rules are not in the list.
  expect(requests.map(({ status }: any) => status)).toEqual([200, 502, 0, 200, 500, 200, 0]);
});

test('a lost answer belongs to a request that was dealt with', async () => {
  const { auth_token: token } = await logIn(123456);
  const body = { email: 'nova@exemplo.com' };
  await ask('POST _sandbox/rules', { body: { method: 'PUT', lost: true, times: 1 } });
  const save = () => ask('PUT membro/exibicao/credenciado?credencial=123456', { token, body });
  await expect(save()).rejects.toThrow(TypeError);
  // The caller got an error, yet the change is there. The rule is used up by then, so saving the
  // same again succeeds.
  expect(sandbox.state.people[0]!.credenciado!.credenciadoEmail).toBe(body.email);
  expect((await save()).status).toBe(200);
});

test('a merge patch changes the data, and a reset takes it back', async () => {
  const store = async () => (await ask('GET loja/versao')).data;
  const first = await store();
  await ask('PATCH _sandbox/data', { body: { store: { isNeeded: true, storeUrl: null } } });
  // In a merge patch null removes a field, so `storeUrl` is gone from the answer rather than null
  // in it.
  expect(await store()).toEqual({ isNeeded: true });
  await ask('POST _sandbox/reset');
  expect(await store()).toEqual(first);
});
