/*
 * Tests the online course subscriptions through the sandbox's API, from the catalogue through
 * queue, questionnaires and payment to cancelling. People sign in with `as`, the small helpers
 * below send their calls, and `wait` moves the time on, because a turn in the queue may have to
 * come up before a subscription and runs out later. Several refusals arrive as a bare code string
 * rather than a record, so many checks compare the whole answer.
 */
import { beforeEach, expect, test } from 'vitest';
import { clientOf } from './payments/request.ts';
import { openSandbox } from './testClient.ts';
import { byCredential } from './whoIs.ts';

let { as, sandbox, wait } = openSandbox();
// Rebinds the same variables, so helpers that read `sandbox` when called get the new one, and no
// queue entry or subscription carries over into the next test.
beforeEach(() => {
  ({ as, sandbox, wait } = openSandbox());
});

type Ask = Awaited<ReturnType<typeof as>>;

const maria = 123456;
const joao = 123457;
const pedro = 123458;
const anaClara = 123459;
const api = 'membro/inscricoes-online';
const blocked = 'COD_INSCRICAO_FILA_BLOQUEADO';
const soldOut = 'COD_INSCRICAO_FILA_VAGAS_ESGOTADAS';

/** The classes, as the page of the sandbox lists them. */
const { guitar, swimming, theatre, choir, taiChi, painting, joinery } = {
  guitar: 101,
  swimming: 102,
  theatre: 103,
  choir: 104,
  taiChi: 105,
  painting: 106,
  joinery: 107,
};

const search = (person: Ask, query: string) => person(`GET ${api}/cursos?${query}`);
const enter = (person: Ask, course: number, body = {}) =>
  person(`POST ${api}/cursos/${course}/participar-inscricao-online`, body);
const look = (person: Ask, course: number) => person(`GET ${api}/cursos/${course}/fila`);
const leave = (person: Ask, course: number) => person(`DELETE ${api}/cursos/${course}/fila`);
/** By the place that was taken last. */
const needs = (
  person: Ask,
  course: number,
  who: number,
  fila = sandbox.state.courses.queue.at(-1)?.id ?? 0,
) => person(`GET ${api}/cursos/${course}/pre-requisitos?credencial=${who}&fila=${fila}`);
const mine = (person: Ask, query = '') => person(`GET ${api}/inscricoes?${query}`);

const dataOf = (who: number) => {
  const { cpf, email } = sandbox.state.people.find(({ credencial }) => credencial === who)!;
  const endereco = {
    logradouro: 'Rua Vergueiro',
    numero: '1000',
    complemento: '',
    bairro: 'Paraíso',
    cidade: 'São Paulo',
    uf: 'SP',
    cep: '04101300',
    pais: 'BR',
  };
  return {
    canal: 'APP',
    credencial: who,
    cpf,
    email,
    endereco,
    valorId: null as number | null,
  };
};
/**
 * `more` is spread last and so overrides the defaults, such as the null `valorId`. `person` is
 * signed in and `who` is subscribed, which lets a test try it for somebody else.
 */
const subscribe = (person: Ask, course: number, who: number, more = {}) =>
  person(`POST ${api}/cursos/${course}/inscricao`, { ...dataOf(who), ...more });
const free = { valorId: 1010, preco: 0 };

test('the catalogue finds classes by name, unit and category', async () => {
  const ask = await as(maria);
  const all = await search(ask, '');
  expect(all.length).toBeGreaterThan(200);
  const filters = await ask(`GET ${api}/parametros-filtros`);
  const [region] = filters['unidades-grupos'];
  for (const { id, nome } of filters['unidades-grupos'].flatMap(({ unidades }: any) => unidades)) {
    expect((await search(ask, `unidades=${id}`)).length, nome).toBeGreaterThan(4);
  }
  for (const { id } of filters['categorias-subcategorias'])
    expect((await search(ask, `categorias=${id}`)).length).toBeGreaterThan(4);
  const ids = region.unidades.map(({ id }: any) => id).join(',');
  // The id of a region stands for all its units, so both searches must give the same list.
  expect(await search(ask, `unidades=${region.id}`)).toEqual(await search(ask, `unidades=${ids}`));

  const places = ({ finalizarFila, vagasDisponiveis, vagasALiberar }: any) => [
    finalizarFila,
    vagasDisponiveis,
    vagasALiberar,
  ];
  // An empty `categorias` doesn't narrow the search. The three classes must also come in this
  // order.
  expect((await search(ask, 'categorias=&cursoTitulo=CER')).map(places)).toEqual([
    [false, 3, 0],
    [false, 0, 2],
    [true, 10, 0],
  ]);
  expect(await search(ask, 'cursoTitulo=viola')).toHaveLength(1);
  expect(await search(ask, 'cursoTitulo=astronomia')).toBe('COD_SEM_RESULTADO');
});

test('nobody is subscribed without a turn, and a turn ends', async () => {
  const ask = await as(maria);
  const tries = () =>
    Promise.all([
      ask(`GET ${api}/listar-dependentes?idTurma=${swimming}`),
      needs(ask, swimming, maria),
      subscribe(ask, swimming, maria),
    ]);
  expect(await tries()).toEqual([blocked, blocked, blocked]);
  const { filaDeInscricao, ...first } = await enter(ask, swimming);
  expect(first).toEqual({ status: 'ESPERA', posicao: 3 });
  expect(await tries()).toEqual([blocked, blocked, blocked]);
  wait(8);
  const { id } = filaDeInscricao;
  expect(await look(ask, swimming)).toMatchObject({
    status: 'LIBERADO',
    filaDeInscricao: { id, posicao: 0, liberado: true },
  });
  // A released turn isn't enough: the number sent has to be that of the turn itself.
  expect(await needs(ask, swimming, maria, id + 1)).toBe(blocked);
  expect(await needs(ask, swimming, maria, id)).toMatchObject({ possuiPagamento: true });
  // The app offers fifteen minutes, and twice five more.
  wait(24 * 60);
  // Some 1448 seconds after entering, the turn still stands; two more minutes make 1568, past the
  // 25 minutes, or 1500 seconds, that the app offers.
  expect((await look(ask, swimming)).status).toBe('LIBERADO');
  wait(2 * 60);
  expect(await tries()).toEqual([blocked, blocked, blocked]);
  // A turn that has run out can still be left once, and only the second try finds nothing to
  // remove.
  expect(await leave(ask, swimming)).toBe('INSCRICAO_FILA_REMOCAO_OK');
  expect(await leave(ask, swimming)).toBe('INSCRICAO_FILA_REMOCAO_ERRO');

  // With short sessions a turn is over after 181 seconds, far sooner than the one above.
  sandbox.state.shortSessions = true;
  await enter(ask, guitar);
  wait(181);
  expect(await look(ask, guitar)).toBe(blocked);
});

test('the classes that end otherwise', async () => {
  const ask = await as(maria);
  expect((await enter(ask, theatre)).status).toBe('ESPERA');
  wait(8);
  // The class lets people queue and turns out full only after the wait, and then the
  // questionnaires answer sold out instead of blocked.
  expect((await look(ask, theatre)).status).toBe('ESGOTADO');
  expect(await needs(ask, theatre, maria)).toBe(soldOut);
  // Here the queue itself can't be entered, while tai chi below lets one in and refuses only the
  // subscription.
  expect(await enter(ask, choir)).toBe(blocked);
  expect(await enter(ask, 110)).toBe(blocked);

  await enter(ask, taiChi);
  expect(await subscribe(ask, taiChi, maria)).toBe(soldOut);
  await enter(ask, joinery);
  expect((await needs(ask, joinery, maria)).cod).toMatch(/^COD_FALHA/);
  await enter(ask, painting);
  expect(await needs(ask, painting, maria)).toMatchObject({
    possuiPreRequisitos: true,
    permiteCompletarPreRequisitosOnline: false,
  });
  const { tabelaDePrecos } = await ask(`GET ${api}/cursos/${painting}`);
  // `VALORES` is a single record here, but a list for swimming further down, so a client has to
  // cope with both.
  const { VALOR_ID: valorId, VALOR: preco } = tabelaDePrecos.TABELA_PRECO.VALORES;
  // The requirements can't be met online, so there is no charge yet despite the price, and the
  // subscription waits with `pre_requisito`.
  expect(await subscribe(ask, painting, maria, { valorId, preco })).toMatchObject({ cobranca_id: null });
  expect((await mine(ask))[0]).toMatchObject({ situacao: 'pendente', subSituacao: 'pre_requisito' });
});

test('a class is sold out with its last place, but not for whoever took that', async () => {
  const ask = await as(maria);
  const stranger = await as(234561);
  await enter(ask, 108);
  // Both enter before any place goes. Of three places two are then taken, which leaves 1 for the
  // stranger.
  await enter(stranger, 108);
  for (const who of [maria, joao]) expect((await subscribe(ask, 108, who)).cod).toBe('INSCRICAO_CURSO_OK');
  expect((await search(ask, 'cursoTitulo=ceramica'))[0].vagasDisponiveis).toBe(1);
  expect((await subscribe(stranger, 108, 234561)).cod).toBe('INSCRICAO_CURSO_OK');
  // Whoever has subscribed here keeps the turn, whereas a person who enters now is told at once
  // that it is sold out.
  expect((await look(ask, 108)).status).toBe('LIBERADO');
  expect((await enter(await as(345678), 108)).status).toBe('ESGOTADO');
});

test('who may subscribe whom', async () => {
  const ask = await as(maria);
  await enter(ask, guitar);
  const family = await ask(`GET ${api}/listar-dependentes?idTurma=${guitar}`);
  expect(family.filter(({ permiteInscricao }: any) => permiteInscricao)).toMatchObject([
    { mat_codigo: maria },
    { mat_codigo: joao },
  ]);
  const texts = (await ask('GET estatico/lusquena/static/mensagens/inscricao-online.json')) as {
    cod: string;
  }[];
  // The reason for a refusal is either a code from the text file or the text itself; this tells
  // the two apart.
  const isCode = (credencial: number) => {
    const { mensagem } = family.find(({ mat_codigo }: any) => mat_codigo === credencial);
    return texts.some(({ cod }) => cod === mensagem);
  };
  expect([isCode(pedro), isCode(anaClara)]).toEqual([true, false]);
  expect(await subscribe(ask, guitar, pedro, free)).toBe('COD_INSCRICAO_NAO_PERMITIDA');

  const husband = await as(joao);
  await enter(husband, guitar);
  expect(await husband(`GET ${api}/listar-dependentes?idTurma=${guitar}`)).toMatchObject([
    { mat_codigo: joao },
  ]);
  // Rights run one way: she may subscribe him, as the list above shows, but he can't subscribe
  // her.
  expect(await subscribe(husband, guitar, maria, free)).toBe('COD_SEM_PERMISSAO');
  expect(await subscribe(husband, guitar, joao, { ...free, email: '' })).toBe('COD_REQUISICAO_INVALIDA');

  const jose = await as(600001);
  await enter(jose, guitar);
  // The code says OK, yet the message tells of an expired card and nothing was subscribed, as the
  // empty list below shows. So `cod` alone proves no success.
  expect(await subscribe(jose, guitar, 600001, free)).toEqual({
    cod: 'INSCRICAO_CURSO_OK',
    mensagem: 'Credencial expirada.',
  });
  expect(await mine(jose)).toEqual([]);
});

test('a visitor subscribes alone, with a date of birth', async () => {
  const { cpf } = sandbox.state.people.find(({ visitante }) => visitante === 9001)!;
  const beatriz = await as(cpf);
  // A visitor has to send a date of birth to enter the queue, which members leave out.
  expect(await enter(beatriz, guitar)).toBe('COD_REQUISICAO_INVALIDA');
  const dataNascimento = '2015-03-05';
  const { filaDeInscricao } = await enter(beatriz, guitar, { dataNascimento });
  const fila = filaDeInscricao.id;
  // Written out in full, as `needs` sends a `credencial` and a visitor is looked up by `cpf`.
  expect(await beatriz(`GET ${api}/cursos/${guitar}/pre-requisitos?cpf=${cpf}&fila=${fila}`)).toMatchObject({
    possuiPagamento: false,
    permiteCompletarPreRequisitosOnline: true,
  });
  const { credencial, ...data } = dataOf(maria);
  const body = { ...data, ...free, cpf, dataNascimento, filaId: fila };
  const { inscricao_id: id } = await beatriz(`POST ${api}/cursos/${guitar}/inscricao`, body);
  expect(await mine(beatriz)).toMatchObject([{ id, credencial: null, situacao: 'inscrito' }]);

  expect((await beatriz('GET membro/visitantes/9001/cadastro')).enderecos).toMatchObject([
    { estado: 'São Paulo' },
  ]);
  expect(await beatriz('GET membro/visitantes/9002/cadastro')).toBe('COD_SEM_PERMISSAO');
});

test('from the questionnaires to the payment', async () => {
  const ask = await as(maria);
  const { filaDeInscricao } = await enter(ask, swimming);
  wait(8);
  // The questionnaires of one person are opened with the turn of another: the turn belongs to
  // whoever signed in.
  const { preRequisitos } = await needs(ask, swimming, joao, filaDeInscricao.id);
  const [health, pool, term] = preRequisitos;
  expect(JSON.parse(health.conteudo)[0].perguntas[0].titulo).toContain('"leves"');
  expect(() => JSON.parse(pool.conteudo)).toThrow();
  expect(JSON.parse(pool.conteudo.replaceAll('\\', ''))[0].titulo).toBe('Na u00e1gua');

  const path = (id: number) => `POST ${api}/cursos/${swimming}/pre-requisitos/${id}`;
  const { cpf } = dataOf(joao);
  const answer = ({ id }: { id: number }, given: object) =>
    ask(path(id), {
      fila: filaDeInscricao.id,
      conteudoResposta: JSON.stringify(given),
      cpf,
      credencial: String(joao),
      ipAceite: '0.0.0.0',
      canal: 'APP',
    });
  const done = { cod: 'COD_SUCESSO' };
  const missing = 'COD_REQUISICAO_INVALIDA';
  const yes = { esforco: 'Não', remedio: 'Sim' };
  // Refused until `detalhes` and `consulta` are added on the next line.
  expect(await answer(health, yes)).toBe(missing);
  expect(await answer(health, { ...yes, detalhes: 'Pressão', consulta: '01/03/2026' })).toEqual(done);
  const swims = { nado: 'Boiar, Mergulhar', touca: 'Sim', atestado: 'atestado.pdf' };
  // Naming the file isn't enough. The upload has to come first, after which the very same answer
  // is accepted.
  expect(await answer(pool, swims)).toBe(missing);
  const upload = new FormData();
  upload.append('formData', new File(['%PDF'], 'atestado.pdf', { type: 'application/pdf' }));
  expect(await ask(`${path(pool.id)}?pergunta=atestado`, upload)).toEqual(done);
  expect(await answer(pool, swims)).toEqual(done);

  const [, twice] = (await ask(`GET ${api}/cursos/${swimming}`)).tabelaDePrecos.TABELA_PRECO.VALORES;
  const price = { valorId: twice.VALOR_ID, preco: twice.VALOR };
  // Two of three questionnaires are answered, and the open third still stops the subscription.
  expect(await subscribe(ask, swimming, joao, price)).toBe('COD_INSCRICAO_PRE_REQUISITO_PENDENTE');
  expect(await answer(term, { aceite: true })).toEqual(done);
  // The price has to match its `valorId`; the client can't set its own.
  expect(await subscribe(ask, swimming, joao, { ...price, preco: 1 })).toBe(missing);
  const made = await subscribe(ask, swimming, joao, price);
  expect(made).toMatchObject({ cod: 'INSCRICAO_CURSO_PENDENTE_PAGAMENTO', valor: 80, nome: 'Natação' });
  expect(await subscribe(ask, swimming, joao, price)).toBe('COD_INSCRICAO_JA_REALIZADA');

  const itens = [{ id: made.cobranca_id, valor: 80, nome: 'NATAÇÃO', quantidade: 1, tipo: 'CURSO' }];
  const owed = async () => (await ask('GET membro/api/pagamentos/cursos')).map(({ id }: any) => id);
  expect(await owed()).toContain(made.cobranca_id);
  const read = async () => (await ask(`GET ${api}/inscricoes/${made.inscricao_id}`))[0];
  expect(await read()).toMatchObject({ situacao: 'pendente', subSituacao: 'pagamento', credencial: joao });
  const pedido = { itens, valor_total: 80, parcelas: 1 };
  const cliente = clientOf(byCredential(sandbox.state, maria)!);
  await ask('POST membro/api/pagamentos/pagar', { pedido, boleto: true, cliente });
  const [order] = await ask('GET membro/api/pagamentos/pedidos/');
  const { historico } = await read();
  // `metadados` holds JSON inside a string in which the quotes still carry their backslashes, so
  // the test looks for those too.
  expect(historico[1].metadados).toContain(`\\"IdPedido\\":${order.id}`);
  // Ordering a boleto isn't paying: the subscription stays pending until the sandbox is told that
  // this order was paid.
  expect((await read()).situacao).toBe('pendente');
  await ask('POST _sandbox/pay', { id: `pagamentos-${order.id}` });
  expect((await read()).situacao).toBe('confirmada');
});

test('what the family goes to, by period and situation, until it is cancelled', async () => {
  const ask = await as(maria);
  const usual = 'dataInicio=2026-02-08&dataFim=2026-03-30';
  expect((await mine(ask, usual)).length).toBe(8);
  // The period starts a month earlier, which adds one, and the empty title filters nothing.
  expect((await mine(ask, 'dataInicio=2026-01-09&dataFim=2026-03-30&cursoTitulo=')).length).toBe(9);
  const situations = (await mine(ask, usual)).map(({ situacao }: any) => situacao);
  expect(new Set(situations)).toEqual(
    new Set(['pendente', 'liberado', 'inscrito', 'removido', 'confirmada']),
  );
  // The filter takes a `subSituacao` too: `pagamento` came as one in the test above, under the
  // situation `pendente`.
  expect((await mine(ask, 'situacao=pagamento')).map(({ cursoTitulo }: any) => cursoTitulo)).toEqual([
    'Dança de salão',
    'Hidroginástica',
  ]);
  expect(await mine(await as(joao), usual)).toHaveLength(2);

  const cancel = async (name: string) => {
    const { id } = (await mine(ask)).find(({ cursoTitulo }: any) => cursoTitulo === name);
    const answer = await ask(`DELETE ${api}/inscricoes/${id}`);
    // A bare string has no `cod`, so the string itself is returned.
    return answer.cod ?? answer;
  };
  expect(await cancel('Ioga')).toBe('COD_INSCRICAO_CANCELAMENTO_NAO_PERMITIDO');
  expect(await cancel('Hidroginástica')).toContain('OK');
  // The entry must still be in the list after cancelling, or `cancel` would fail on the missing
  // record before it asks.
  expect(await cancel('Hidroginástica')).toBe('COD_INSCRICAO_CANCELAMENTO_NAO_PERMITIDO');
  // Nothing is owed any more, and what was paid comes back.
  const owed = await ask('GET membro/api/pagamentos/cursos');
  expect(owed.map(({ nome }: any) => nome)).not.toContain('HIDROGINÁSTICA');
  expect(await cancel('Futsal')).toContain('OK');
  const orders = await ask('GET membro/api/pagamentos/pedidos/');
  expect(orders.find(({ id }: any) => id === 8111).situacao).toBe('ESTORNADO');
});
