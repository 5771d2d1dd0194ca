/*
 * Drives requests for credentials through the sandbox's routes, from draft to decision, and checks
 * what the family's records, photos and history show afterwards. Tests that follow a request to
 * its end sign in with `as`, send it, move the clock with `wait`, and read it with `open` before
 * they look at the records. A refused call resolves to its code as a plain string, which is why
 * codes are compared with `toBe`. Some tests write into `sandbox.state` directly, to skip steps
 * that are not their subject.
 */
import { beforeEach, expect, test } from 'vitest';
import { openSandbox } from './testClient.ts';

/**
 * These are rebound before each test, so orders, people and the clock start over. Helpers such as
 * `cpfOf` read the variables when called; a copy of `sandbox` taken at the top level would go on
 * pointing to the first one.
 */
let { sandbox, as, ask, wait } = openSandbox();
beforeEach(() => {
  ({ sandbox, as, ask, wait } = openSandbox());
});

type Ask = Awaited<ReturnType<typeof as>>;

const orders = 'credenciamento/api/credenciamento/pedidos';
const open = (person: Ask) => person('GET credenciamento/api/credenciamento/pedido-em-aberto');
const cpfOf = (name: string) => sandbox.state.people.find(({ nome }) => nome === name)!.cpf;

const photo = (name = 'rosto.jpg', type = 'image/jpeg') => {
  const form = new FormData();
  form.append('rosto', new File(['the face'], name, { type }));
  return form;
};

/** Fills in a request with a photo, and sends it. */
async function send(person: Ask, tipo: string, dependentes: object[] = [], holder: object = {}) {
  // The id given here names the order in the later calls. The uploaded files go under a group
  // named after the type, so 'EDICAO' gives ANEXO_EDICAO_FOTO_CROPADA, whose ending is what
  // accept.ts looks for when it stores the photo.
  const { id } = await person(`POST ${orders}?rascunho=true`, { pedido: { tipo } });
  const arquivos = await person(`POST ${orders}/${id}/anexos/foto`, photo());
  const titular = { ...holder, anexos: [{ grupo: `ANEXO_${tipo}_FOTO_CROPADA`, arquivos }] };
  // Ids count from 1, and an id in `one` would win, as it is spread last. For a newcomer accept.ts
  // adds the id to 810_000, so the second in the list becomes 810002.
  const listed = dependentes.map((one, i) => ({ id: i + 1, ...one }));
  const pedido = { tipo, passo: 'TERMO_CIENCIA', titular, dependentes: listed };
  // As the steps before have left it.
  sandbox.state.request.orders.at(-1)!.form = { pedido };
  // Going on to the next step is not sending yet.
  expect(await person(`PUT ${orders}/${id}?rascunho=false`, { pedido })).toMatchObject({ situacao: 'novo' });
  // `finalizar` is what sends the request; the same step without it has just left the order at
  // 'novo'.
  await person(`PUT ${orders}/${id}?rascunho=false`, { pedido: { ...pedido, finalizar: true } });
  return { id, arquivos };
}

test('a renewal is filled in, sent, accepted, and then accepted by the dependent', async () => {
  const rita = await as(600005);
  const sofia = 600006;
  const expired = async () =>
    (await rita('GET membro/exibicao/consulta-credenciado?credencial=600005')).credenciados[0]
      .validadeExpirada;
  expect(await expired()).toBe(true);
  // With no order yet there is no summary to spread, so the two permissions are the entire answer.
  // Editing is barred because Rita's own credential has expired, which is also what allows the
  // renewal.
  expect(await open(rita)).toEqual({ permiteRenovacao: true, permiteEdicao: false });

  const { id } = await send(rita, 'RENOVACAO', [{ credencial: sofia, nome: 'SOFIA' }]);
  expect(await open(rita)).toMatchObject({
    id,
    situacao: 'em_analise',
    tipoPedido: 'RENOVACAO',
    tsEnviadoAnalise: '2026-03-10T09:00:00.000Z',
  });
  // Once sent, the order can neither be edited nor be joined by a second one, and each attempt has
  // its own code.
  expect(await rita(`PUT ${orders}/${id}?rascunho=true`, { pedido: {} })).toBe('COD_PEDIDO_NAO_EDITAVEL');
  expect(await rita(`POST ${orders}?rascunho=true`, { pedido: {} })).toBe('COD_PEDIDO_EM_ABERTO');
  wait(120);
  // The permissions have swapped: the accepted renewal gives Rita a valid credential, so there is
  // nothing to renew and her data may be edited again.
  expect(await open(rita)).toMatchObject({
    situacao: 'aceito',
    permiteRenovacao: false,
    permiteEdicao: true,
  });
  expect(await expired()).toBe(false);
  // Acceptance by the organisation leaves Sofia's term open. Its owner is written as a key,
  // 'credencial:600006', which is what `waitingTerm` compares with the key of whoever is signed
  // in.
  expect(sandbox.state.request.orders.at(-1)!.terms).toEqual([
    { owner: `credencial:${sofia}`, accepted: false },
  ]);
  // The last day of the range is the day of sending, 2026-03-10, so this also proves that
  // `dtTermino` is inclusive. The history writes 'aceito' as 'aprovado' and the type in lower
  // case.
  const { pedidos } = await rita(
    'GET credenciamento/api/credenciamento/historicoPedidos?dtInicio=2024-03-11&dtTermino=2026-03-10',
  );
  expect(pedidos).toMatchObject([{ id, tipo: 'renovacao', situacao: 'aprovado' }]);
});

test('an accepted change is in the family’s records', async () => {
  const maria = await as(123456);
  const family = async () => {
    await open(maria);
    return (await maria('GET membro/exibicao/consulta-credenciado?credencial=123456')).credenciados;
  };
  const [before] = await family();
  const baby = { nome: 'Rosa', sobrenome: 'Silva', dataNascimento: '2026-01-31', parentesco: 'FILHO' };
  // The empty lists test that whatever a request leaves empty stays as it was: the expected holder
  // below keeps the documents and phones of `before`.
  const changes = {
    ...{ nome: 'Maria', sobrenome: 'Silva Prado', estadoCivil: 'VIUVO', documentos: [], telefones: [] },
    enderecos: [{ titulo: 'Rua', logradouro: 'da Paz', estado: 'RJ' }],
  };
  await send(maria, 'EDICAO', [{ credencial: 123457, excluir: true }, baby], changes);
  // Sending must not touch the records; they change only after the decision.
  expect((await family())[0]).toEqual(before);
  wait(120);
  const [holder, ...others] = await family();
  // `toEqual` on top of `before` also catches a field that changed without being asked for. The
  // names are joined and put in capitals, the marital status is held as both code and title, and
  // `estado` also comes back as `uf`.
  expect(holder).toEqual({
    ...before,
    nomeDoCredenciado: 'MARIA SILVA PRADO',
    estadoCivil: 'Viúvo(a)',
    enumEstadoCivil: 'VIUVO',
    enderecos: [{ ...before.enderecos[0], ...changes.enderecos[0], uf: 'RJ' }],
  });
  // João was marked `excluir` and is gone, Rosa had no credential and joins at the end, and the
  // two children whom the request did not mention stay.
  expect(others.map((one: any) => one.nomeDoCredenciado)).toEqual([
    'PEDRO SILVA',
    'ANA CLARA SILVA',
    'ROSA SILVA',
  ]);
  const { foto } = await maria('GET membro/exibicao/foto-cropada?credencial=123456');
  expect(foto.fotoEmBase64).toBe(`data:image/jpeg;base64,${btoa('the face')}`);
});

test('a request without a photo comes back, and lapses when nobody corrects it', async () => {
  const maria = await as(123456);
  const joao = await as(123457);
  const draft = { pedido: { tipo: 'EDICAO' } };
  // João is a dependent in Maria's family, so he is refused before any order is made; the order
  // found by `at(-1)` below is therefore Maria's.
  expect(await joao(`POST ${orders}?rascunho=true`, draft)).toBe(
    'COD_PRORROGACAO_CREDENCIAL_NAO_PERMITIDA_DEPENDENTE',
  );
  const { id } = await maria(`POST ${orders}?rascunho=true`, draft);
  sandbox.state.request.orders.at(-1)!.form = draft;
  const sent = { pedido: { ...draft.pedido, passo: 'TERMO_CIENCIA', finalizar: true } };
  await maria(`PUT ${orders}/${id}?rascunho=false`, sent);
  wait(120);
  // `tsResposta` lies a week ahead here: 10 March 09:00 plus the 120 seconds waited plus seven
  // days is 17 March 09:02. The next wait, 604,800 seconds, brings the clock exactly to that
  // moment.
  expect(await open(maria)).toMatchObject({
    situacao: 'em_revisao',
    parecer: { detalhe: 'Falta a foto do titular.', tsResposta: '2026-03-17T09:02:00.000Z' },
  });
  wait(7 * 24 * 3600);
  expect((await open(maria)).situacao).toBe('expirado');
});

test('a visitor’s accepted request makes a member', async () => {
  const beatriz = await as(cpfOf('BEATRIZ ALMEIDA'));
  // A visitor without an order gets a reply with no body, which arrives as an empty string, not as
  // an object with permissions.
  expect(await open(beatriz)).toBe('');
  await send(beatriz, 'CREDENCIAMENTO');
  wait(120);
  expect((await open(beatriz)).situacao).toBe('aceito');
  expect((await beatriz('GET membro/visitante')).credenciamentoEm).toBeTruthy();
  // The acceptance gave Beatriz a credential number. She signs in again with it, because the
  // member routes below are asked by credential, and the photo too is stored under the new number.
  const { credencial } = await beatriz('GET membro/visitante/obter-token-credenciado');
  const member = await as(credencial);
  const { credenciados } = await member(`GET membro/exibicao/consulta-credenciado?credencial=${credencial}`);
  expect(credenciados).toMatchObject([{ nomeDoCredenciado: 'BEATRIZ ALMEIDA', validadeExpirada: false }]);
  const { foto } = await member(`GET membro/exibicao/foto-cropada?credencial=${credencial}`);
  expect(foto.fotoEmBase64).toBe(`data:image/jpeg;base64,${btoa('the face')}`);
});

test('a request takes a member out of another family, and stays in the history of whoever made it', async () => {
  const paula = await as(cpfOf('PAULA NUNES'));
  const order = await paula(`GET ${orders}/123`);
  await paula(`PUT ${orders}/123?rascunho=false`, { ...order, pedido: { ...order.pedido, finalizar: true } });
  wait(120);
  expect((await open(paula)).situacao).toBe('aceito');
  const { credencial } = await paula('GET membro/visitante/obter-token-credenciado');
  const member = await as(credencial);
  const { credenciados } = await member(`GET membro/exibicao/consulta-credenciado?credencial=${credencial}`);
  // `toMatchObject` checks the length of an array as well, so the family is exactly these four.
  // Elza's description must read 'Dependente', which `join` writes into the record of a member it
  // moves.
  expect(credenciados).toMatchObject([
    { nomeDoCredenciado: 'PAULA NUNES', ehTitular: true, numeroDeDependentes: 3 },
    { nomeDoCredenciado: 'ELZA NUNES', ehTitular: false, descricaoDaCredencial: 'Dependente' },
    { nomeDoCredenciado: 'RENATO NUNES' },
    { nomeDoCredenciado: 'ALICE NUNES' },
  ]);
  // Paula made the order as a visitor and reads the history as a member, so the order has to be
  // found under both identities.
  const { pedidos } = await member('GET credenciamento/api/credenciamento/historicoPedidos');
  expect(pedidos).toMatchObject([{ id: 123, situacao: 'aprovado' }]);
});

test('an attached file is read with the request’s token, by nobody else', async () => {
  const tereza = await as(600002);
  const { pedido } = await tereza(`GET ${orders}/124`);
  expect(pedido.titular).toMatchObject({ nome: 'TEREZA', sobrenome: 'RAMOS', credencial: 600002 });
  const [file] = await tereza(`POST ${orders}/124/anexos`, photo());
  expect(file).toMatchObject({ name: 'rosto', filename: 'rosto.jpg' });
  // `ask` takes a path without its leading slash. The token is then appended as the whole query
  // string, with no parameter name.
  const path = new URL(file.url).pathname.slice(1);
  expect((await ask(`GET ${path}`)).status).toBe(404);
  expect(await ask(`GET ${path}?${pedido.titular.token}`)).toEqual({ status: 200, data: 'the face' });
  expect(await tereza(`POST ${orders}/124/anexos`, photo('virus.exe', 'text/plain'))).toBe(
    'COD_ANEXO_INVALIDO',
  );
  // Another member's order is reported as not found, so the answer does not reveal that it exists.
  expect(await (await as(600001))(`POST ${orders}/124/anexos`, photo())).toBe('COD_PEDIDO_NAO_ENCONTRADO');
});

test('a change of data is proved, step by step, and reaches the family', async () => {
  const maria = await as(123456);
  const { id } = await maria(`POST ${orders}?rascunho=true`, { pedido: { tipo: 'EDICAO' } });
  const { pedido } = await maria(`GET ${orders}/${id}`);
  expect(pedido.dependentes).toMatchObject([
    { nome: 'JOÃO', parentesco: 'CONJUGUE', completo: true, camposEditados: [] },
    { nome: 'PEDRO', parentesco: 'FILHOS_ATE_20' },
    { nome: 'ANA', parentesco: 'FILHOS_ATE_20' },
  ]);
  // Each save starts from the `pedido` read at the beginning, not from the last answer. Whatever
  // must survive from a later step has to be passed in `more`, which is why `now` is spread whole
  // further down.
  const save = (passo: string, more: object = {}) =>
    maria(`PUT ${orders}/${id}?rascunho=false`, { pedido: { ...pedido, passo, ...more } });
  // The answer names the step that comes next, not the one just saved.
  expect((await save('VINCULO_EMPREGATICIO')).pedido.passo).toBe('DADOS_PESSOAIS');

  const titular = { ...pedido.titular, sobrenome: 'SILVA REIS' };
  // A new surname needs a document to prove it. The read that follows shows that the refused save
  // left the stored form untouched.
  expect(await save('DADOS_PESSOAIS', { titular })).toBe('COD_EDICAO_CREDENCIADO_DOCUMENTO_OBRIGATORIO');
  expect((await maria(`GET ${orders}/${id}`)).pedido.titular.sobrenome).toBe('SILVA');
  const arquivos = await maria(`POST ${orders}/${id}/anexos`, photo('rg.jpg'));
  titular.anexos = [...titular.anexos, { grupo: 'ANEXO_EDICAO_DOCUMENTO_PESSOAL', arquivos }];
  expect((await save('DADOS_PESSOAIS', { titular })).pedido.passo).toBe('CONTATO');
  const reachedAt = (email: string) => save('CONTATO', { titular: { ...titular, contato: [{ email }] } });
  expect(await reachedAt('rosa.pereira@exemplo.com')).toBe('COD_CONTATO_EM_USO');
  // Her husband's own.
  expect((await reachedAt('joao.silva@exemplo.com')).pedido.passo).toBe('FOTO');

  const remove = (credencial: number) =>
    maria(`DELETE credenciamento/api/credenciamento/dependentes/${credencial}`);
  expect(await remove(600006)).toBe('COD_CREDENCIAL_NAO_ENCONTRADA');
  await remove(123457);
  // Read again because the removal changed the form on the server. João is still in the list, only
  // marked `excluir`, so index 1 below is Pedro and index 0 is João.
  const now = (await maria(`GET ${orders}/${id}`)).pedido;
  const baby = { nome: 'ROSA', parentesco: 'FILHOS_ATE_20' };
  // The baby is added in a new array, so `now` stays without her and the next save succeeds with
  // the same object.
  expect(
    await save('DEPENDENTE', { ...now, passo: 'DEPENDENTE', dependentes: [...now.dependentes, baby] }),
  ).toBe('COD_EDICAO_DEPENDENTE_CAMPOS_OBRIGATORIOS');
  now.dependentes[1].contato = [{ email: 'pedro@exemplo.com' }];
  expect((await save('DEPENDENTE', { ...now, passo: 'DEPENDENTE' })).pedido.passo).toBe('REVISAO');
  expect((await maria(`GET ${orders}/${id}`)).pedido.dependentes[1].camposEditados).toEqual([
    'DEPENDENTE_EMAIL',
  ]);
  await save('TERMO_CIENCIA', { ...now, passo: 'TERMO_CIENCIA', finalizar: true });
  expect(await remove(123458)).toBe('COD_PEDIDO_NAO_EDITAVEL');
  wait(120);
  expect(await open(maria)).toMatchObject({ situacao: 'aceito' });
  const { credenciados } = await maria('GET membro/exibicao/consulta-credenciado?credencial=123456');
  expect(credenciados.map((one: any) => one.nomeDoCredenciado)).toEqual([
    'MARIA SILVA REIS',
    'PEDRO SILVA',
    'ANA CLARA SILVA',
  ]);
  const { data } = await ask('GET membro/identificacao/consulta-por-credencial?credencial=123457');
  // An excluded dependent keeps a record but has no family, and `place` makes identification
  // refuse the number with this code.
  expect(data.cod).toBe('COD_CREDENCIAL_DESABILITADA');
});

/**
 * Groups are matched by the end of their name, so the same kind is found whatever request type the
 * name contains.
 */
const without = (kind: string, groups: { grupo: string }[]) =>
  groups.filter(({ grupo }) => !grupo.endsWith(kind));

test.each<[what: string, isComplete: boolean, change: (wife: any) => object]>([
  ['as she is', true, () => ({})],
  ['without a phone and an e-mail', true, () => ({ telefones: [], contato: [] })],
  ['without her certificate', false, ({ anexos }) => ({ anexos: without('CASAMENTO', anexos) })],
  ['without a photo', false, ({ anexos }) => ({ anexos: without('CROPADA', anexos) })],
  ['without a tax number', false, ({ documentos: [card] }) => ({ documentos: [card] })],
  ['without a surname', false, () => ({ sobrenome: '' })],
  ['with half a birth date', false, () => ({ dataNascimento: '0210' })],
  ['with half a postal code', false, ({ enderecos: [home] }) => ({ enderecos: [{ ...home, cep: '0131' }] })],
  ['as a child', false, () => ({ parentesco: 'FILHOS_ATE_20' })],
  ['as a mother', true, () => ({ parentesco: 'MAE' })],
])('in a renewal a wife %s is complete: %s', async (_, isComplete, change) => {
  const wilson = await as(600009);
  const { pedido } = await wilson(`GET ${orders}/128`);
  const [wife] = pedido.dependentes;
  // The opposite of the expected `completo` is sent, so a server that echoed the client's value
  // would fail every row.
  const dependentes = [{ ...wife, ...change(wife), completo: !isComplete }];
  const saved = await wilson(`PUT ${orders}/128?rascunho=true`, { pedido: { ...pedido, dependentes } });
  expect(saved.pedido.dependentes[0].completo).toBe(isComplete);
});

test.each([
  ['a son without a photo', 234561, {}, 'COD_EDICAO_DEPENDENTE_234562_CAMPOS_OBRIGATORIOS'],
  ['a husband with a new name', 600010, {}, 'COD_EDICAO_DEPENDENTE_600011_DOCUMENTO_OBRIGATORIO'],
  ['a new husband', 600010, { credencial: null }, 'COD_EDICAO_DEPENDENTE_DOCUMENTO_OBRIGATORIO'],
])('a change of data is held up by %s', async (_, credencial, change, cod) => {
  const holder = await as(credencial);
  let { id } = await open(holder);
  // Creates an order only for a holder who has none open; an existing one is used as it is.
  id ??= (await holder(`POST ${orders}?rascunho=true`, { pedido: { tipo: 'EDICAO' } })).id;
  const { form } = sandbox.state.request.orders.find((order) => order.id === id)!;
  // The stored form is changed before it is read, so the GET returns the altered dependent. With
  // `credencial` null the husband counts as new, and the refusal has no number in it: compare
  // 600011 in the row above.
  Object.assign(form!.pedido.dependentes![0]!, change);
  const { pedido } = await holder(`GET ${orders}/${id}`);
  expect(
    await holder(`PUT ${orders}/${id}?rascunho=false`, {
      pedido: { ...pedido, passo: 'DEPENDENTE', finalizar: false },
    }),
  ).toBe(cod);
});
