/*
 * Plays whole ticket purchases against the sandbox through its request handler: holding places,
 * paying, queueing and giving tickets back. Each test logs people in and follows their orders from
 * answer to answer, while `wait` moves the sandbox's clock, so that minutes or days pass at once.
 * The clock starts at 12:00 UTC on 10 March 2026, which the answers show as 09:00. A client made
 * by `as` gives the body of a success but only the code of a refusal, which is why many
 * expectations compare with a bare string.
 */
import { beforeEach, expect, test } from 'vitest';
import { openSandbox } from './testClient.ts';

/**
 * This first sandbox gives the variables their types; the hook below replaces it before a test
 * runs.
 */
let { as, ask, logIn, wait } = openSandbox();
// A new sandbox for each test keeps held seats, orders and clock moves from reaching the next one.
// The parentheses are needed, since a statement that starts with `{` would be read as a block.
beforeEach(() => {
  ({ as, ask, logIn, wait } = openSandbox());
});

type Ask = Awaited<ReturnType<typeof as>>;

/** Sessions: one with numbered seats, one of few places, one that is free, one without a limit for each person. */
const theatre = 3100;
const story = 3080;
const samba = 3090;
const circus = 3070;
/**
 * The stem shared by the requests for seats, prices and categories of one session.
 */
const at = (session: number) => `bilheteria/eventos/${session}/sessao`;
const take = (person: Ask, seat: string, session = theatre) =>
  person(`GET ${at(session)}/ingresso/selecionarCadeira/${seat}`);
/**
 * Asks for the prices first, because the order has to carry the value of each category beside its
 * count. `[1, 5], [4, 3]` means five tickets of category 1 and three of category 4. A category
 * that the session doesn't offer makes `find` give undefined and the test stop with a TypeError.
 */
async function choose(person: Ask, session: number, ...chosen: [category: number, count: number][]) {
  const prices: any[] = await person(`GET ${at(session)}/ingresso/valor`);
  return person(`POST ${at(session)}/ingressos/confirmarSequencial`, {
    ingressosCategoria: chosen.map(([codigoCategoria, quantidadeSelecionada]) => ({
      codigoCategoria,
      valor: prices.find((price) => price.codigoCategoria === codigoCategoria).valor,
      quantidadeSelecionada,
    })),
  });
}
/**
 * With `categorizados=true` the order shows only tickets that have a category, so freshly taken
 * seats are absent from it.
 */
const order = (person: Ask) => person('GET bilheteria/eventos/pedidoAtivo?categorizados=true');
/**
 * A refusal arrives as a bare code, and `.dados` of a string is undefined. That is how a person
 * without purchases shows up in the tests.
 */
const purchases = async (person: Ask) => (await person('GET bilheteria/ingressos?pagina=0')).dados;

const senseless = 'COD_REQUISICAO_INVALIDA';

/**
 * Valid in the sandbox's March 2026, its last month. Tests spread it and overwrite single fields
 * to provoke one refusal at a time.
 */
const card = {
  nome_portador: 'ANA LIMA',
  numero: '4111111111111111',
  bandeira: 'visa',
  cvv: '123',
  validade: { mes: '03', ano: '2026' },
};

// The seat is held for 25 minutes in all. Ana asks for nothing meanwhile, so the extensions need
// no request from her.
test('a seat that somebody holds is taken for all, until the time for the order is over', async () => {
  const ana = await as(234561);
  const carlos = await as(345678);
  const taken = 'COD_BILHETERIA_ERRO_NUMERADA_SELECIONAR_ASSENTO';
  const free = async () =>
    (await carlos(`GET bilheteria/eventos/sessao/${theatre}/ingressos/livres`)).ingressosMarcadosSessao.some(
      ({ codigoCadeiraSgv }: any) => codigoCadeiraSgv === 'B-4',
    );

  expect(await take(ana, 'B-4')).toMatchObject({ codigoCadeiraSvg: 'B-4' });
  expect(await free()).toBe(false);
  expect(await take(carlos, 'B-4')).toBe(taken);
  // A seat that doesn't exist gets the general code for a bad request, not the one for a taken
  // seat.
  expect(await take(carlos, 'Z-99')).toBe(senseless);
  // Fifteen minutes, and twice five more.
  wait(24 * 60);
  // 24 minutes have passed, still within the 25.
  expect(await take(carlos, 'B-4')).toBe(taken);
  wait(2 * 60);
  // At 26 minutes the whole order is gone, not just the hold on the seat.
  expect(await order(ana)).toBe('COD_BILHETERIA_PEDIDO_NAO_ENCONTRADO');
  expect(await free()).toBe(true);
  expect(await take(carlos, 'B-4')).toMatchObject({ codigoCadeiraSvg: 'B-4' });
});

test('tickets are held all or none', async () => {
  const ana = await as(234561);
  const full = 'COD_BILHETERIA_ERRO_SEQUENCIAL_ADICIONAR_ASSENTO';
  // Nine tickets are one too many for this session of eight places, and none of the nine is kept.
  expect(await choose(ana, story, [1, 5], [4, 4])).toBe(full);
  expect(await choose(ana, story, [4, 1])).toBe(
    'COD_BILHETERIA_ERRO_SEQUENCIAL_NAO_PERMITIDO_SOMENTE_INFANTIL',
  );
  // Neither refusal above may leave a part of an order behind.
  expect(await order(ana)).toBe('COD_BILHETERIA_PEDIDO_NAO_ENCONTRADO');
  expect(await choose(ana, story, [1, 5], [4, 3])).toEqual({ cod: 'COD_SUCESSO' });
  expect(await order(ana)).toMatchObject({ qtdIngressosPedido: 8, valorTotalPedido: 50 });
  // Ana's eight held tickets fill the session, so even a single one is refused to Carlos.
  expect(await choose(await as(345678), story, [1, 1])).toBe(full);
});

test('a Pix charge waits in my tickets, and is paid although nobody looks', async () => {
  const ana = await as(234561);
  // Undefined because the list is refused when there is nothing to show.
  expect(await purchases(ana)).toBeUndefined();
  await choose(ana, story, [1, 2]);
  const { codigoPedido } = await order(ana);
  const { codigoPix, tempoExpiracaoPix } = await ana('POST bilheteria/pagamento/pagar-pix');
  expect(tempoExpiracaoPix).toBe(300);
  const situation = async () =>
    (await ana(`GET bilheteria/pagamento/consultar-situacao-pix?idPedido=${codigoPedido}`)).cod;
  expect(await situation()).toBe('COD_BILHETERIA_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO');
  expect(await purchases(ana)).toMatchObject([{ statusPedido: 'Pagamento Pendente', codigoPix }]);

  // A day is far beyond the 300 seconds of the charge. It still counts as paid, because the
  // payment falls 20 seconds after the look at 09:00:00 and is dated 09:00:20, not at the time of
  // the next request.
  wait(24 * 3600);
  expect(await situation()).toBe('COD_BILHETERIA_PAGAMENTO_PIX_APROVADO');
  expect(await purchases(ana)).toMatchObject([
    { statusPedido: 'Pagamento Confirmado', dataCriacaoPedido: '2026-03-10T09:00:20' },
  ]);
});

test('a Pix charge that nobody pays runs out, and the order can still be paid by card', async () => {
  const ana = await as(234561);
  const seats = [await take(ana, 'A-1'), await take(ana, 'A-2')];
  // No charge is made while a seat of the order lacks its category.
  expect(await ana('POST bilheteria/pagamento/pagar-pix')).toBe(
    'COD_BILHETERIA_ERRO_NUMERADA_INGRESSO_NAO_CATEGORIZADO',
  );
  // The seats go back as they were received, with only the category added.
  const categorized = seats.map((seat) => ({ ...seat, codigoCategoria: 1 }));
  await ana(`PUT ${at(theatre)}/ingresso/categorizarIngressos`, categorized);
  await ana('POST bilheteria/pagamento/pagar-pix');
  const { codigoPedido } = await order(ana);
  // Two seats at 60 make 120, and a Pix above R$ 100 isn't paid by itself, so it can run out. The
  // next test pays after 89 seconds, just before this limit.
  wait(91);
  expect(await ana(`GET bilheteria/pagamento/consultar-situacao-pix?idPedido=${codigoPedido}`)).toEqual({
    cod: 'COD_BILHETERIA_PAGAMENTO_PIX_EXPIRADO',
  });
  // None of the refusals below may use up the order: the last call, with the untouched card, still
  // pays the same `codigoPedido`.
  const pay = (wrong: object) => ana('POST bilheteria/pagamento/pagar', { cartao: { ...card, ...wrong } });
  expect(await pay({ numero: '4111111111110000' })).toBe('COD_BILHETERIA_PAGAMENTO_CARTAO_INVALIDO');
  // February 2026 is over on 10 March, while the card's own month, March, still counts.
  expect(await pay({ validade: { mes: '02', ano: '2026' } })).toBe(
    'COD_BILHETERIA_PAGAMENTO_VALIDADE_INVALIDA',
  );
  expect(await pay({ cvv: '' })).toBe('COD_BILHETERIA_PAGAMENTO_CVV_INVALIDO');
  expect(await pay({})).toMatchObject({ codigoPedido });
  // CARTAO shows that the lapsed charge has left the order, since an order that still has a `pix`
  // is reported as PIX.
  expect(await purchases(ana)).toMatchObject([{ meioPagamento: 'CARTAO', valorTotalPedido: 120 }]);
});

// The rows give a name for the title, the last part of the address and the body. Paying by Pix
// sends no body.
test.each([
  ['a Pix above R$ 100', 'pagar-pix', undefined],
  ['a card that ends in 0002', 'pagar', { cartao: { ...card, numero: '4111111111150002' } }],
])('%s waits until it is paid on the page of the sandbox', async (_, way, body) => {
  const ana = await as(234561);
  await choose(ana, circus, [1, 6]);
  const { codigoPedido } = await order(ana);
  await ana(`POST bilheteria/pagamento/${way}`, body);
  expect(await purchases(ana)).toMatchObject([{ codigoPedido, statusPedido: 'Pagamento Pendente' }]);
  wait(89);
  // The payment page knows the order by its code with 'bilheteria-' in front, and needs no token.
  await ask('POST _sandbox/pay', { body: { id: `bilheteria-${codigoPedido}` } });
  const [{ statusPedido, itensPedido }] = await purchases(ana);
  expect(statusPedido).toBe('Pagamento Confirmado');
  expect(itensPedido[0].ingressos[0].status).toBe('VENDIDO');
});

// Uses `logIn` in place of `as` because the test needs the stranger's token and the status of an
// answer, both of which `as` hides. This `ana` therefore gives the whole body for refusals too,
// and the code is read from `.cod`.
test('bought tickets come as a PDF to their owner only, and can be given back before the day', async () => {
  const { auth_token: token } = await logIn(234561);
  const { auth_token: stranger } = await logIn(345678);
  const ana: Ask = async (line, body) => (await ask(line, { token, body })).data;
  await choose(ana, samba, [1, 2]);
  const { codigoPedido } = await ana('POST bilheteria/eventos/confirmarPedidoGratuito', {});
  const tickets = async () => (await purchases(ana))[0].itensPedido[0].ingressos;
  const codes = (await tickets()).map(({ qrCodeIngresso }: any) => qrCodeIngresso);

  const print = `GET bilheteria/ingressos/print?idIngressos=${codes.join(';')}`;
  const pdf: string = await ana(print);
  expect(pdf).toMatch(/^%PDF-1\.4[\s\S]*%%EOF$/);
  // One page for each of the two tickets. The space after `/Page` keeps `/Pages`, the page tree of
  // a PDF, out of the count.
  expect(pdf.match(/\/Type \/Page /g)).toHaveLength(2);
  // The print looks only among the caller's own orders, so none of the codes is found.
  expect((await ask(print, { token: stranger })).status).toBe(404);

  const refund = () =>
    ana(`DELETE bilheteria/ingressos/estornar/${codigoPedido}/${samba}?CODE_INGRESSO=${codes[0]}`);
  expect((await refund()).cod).toBe('COD_BILHETERIA_DEVOLUCAO_INGRESSO_SUCESSO');
  expect(await tickets()).toMatchObject([{ status: 'CANCELADO' }, { status: 'VENDIDO' }]);
  // The ticket is already CANCELADO, and a second return gets the same code as one that comes too
  // late.
  expect((await refund()).cod).toBe('COD_BILHETERIA_DEVOLUCAO_INGRESSO_DATA_ESTORNO_NAO_PERMITIDA');
});

// The steps are what the person sees on entering and then every 8 seconds: the first session shows
// place 7, then 3, then lets them in after 16 seconds.
test.each([
  ['the first', 3070, ['7', '3', 'LIBERADO']],
  ['the second', 3071, ['5', 'ESGOTADO']],
  ['the third', 3072, ['5', 'BLOQUEADO']],
  ['the fourth', 3073, ['BLOQUEADO_SESSAO_CPF']],
  ['that of any other event', story, ['LIBERADO']],
])('the queue of %s', async (_, session, steps) => {
  const ana = await as(234561);
  const seen = [await ana(`GET bilheteria/entrarFila/${session}`)];
  while (seen.length < steps.length) {
    wait(8);
    seen.push(await ana(`GET bilheteria/consultarFila/${session}`));
  }
  // A place in the queue goes before the status; when it is 0 or absent, the status is compared.
  expect(seen.map(({ status, posicaoAtual }) => String(posicaoAtual || status))).toEqual(steps);
  expect(await ana(`PUT bilheteria/sairFila/${session}`)).toEqual({ cod: 'COD_SUCESSO' });
  expect(await ana(`GET bilheteria/consultarFila/${session}`)).toBe('COD_BILHETERIA_ERRO_FILA_VIRTUAL');
});

test('who holds the last tickets may change them; who has bought the most may not come again', async () => {
  const ana = await as(234561);
  const enter = async (person: Ask, session: number) =>
    (await person(`GET bilheteria/entrarFila/${session}`)).status;
  // Eight tickets take up the session, but a person's own held tickets don't shut them out: Ana
  // gets in and Carlos finds it sold out.
  await choose(ana, story, [1, 8]);
  expect(await enter(ana, story)).toBe('LIBERADO');
  expect(await enter(await as(345678), story)).toBe('ESGOTADO');

  await choose(ana, samba, [1, 4]);
  expect(await enter(ana, samba)).toBe('LIBERADO');
  await ana('POST bilheteria/pagamento/pagar', { cartao: card });
  // Four held tickets left the way open; the same four, once paid, reach the limit for one person.
  // The limit also holds for a direct order below, without the queue.
  expect(await enter(ana, samba)).toBe('BLOQUEADO_LIMITE_INGRESSO_USUARIO');
  expect(await choose(ana, samba, [1, 1])).toBe(
    'COD_BILHETERIA_ERRO_NUMERADA_QUANTIDADE_MAXIMA_ATIVIDADE_ATINGIDA',
  );
});

test('the cart knows only tickets with a category', async () => {
  const ana = await as(234561);
  // This seat is taken from the start, before anybody in the test holds one.
  expect(await take(ana, 'J-16')).toBe('COD_BILHETERIA_ERRO_NUMERADA_SELECIONAR_ASSENTO');
  const seat = await take(ana, 'A-12');
  await take(ana, 'A-11');
  // Two seats are held here, yet without categories the order is empty and costs nothing. It is
  // not refused as missing.
  expect(await order(ana)).toMatchObject({ valorTotalPedido: 0, qtdIngressosPedido: 0, eventoSessao: [] });
  const plain = await ana('GET bilheteria/eventos/pedidoAtivo?categorizados=false');
  expect(plain.eventoSessao[0].ingressos).toMatchObject([
    { codigoCadeira: 'A12', codigoCadeiraSvg: 'A-12', codigoCategoria: null },
    { codigoCadeira: 'A11' },
  ]);
  // Only A-12 gets a category, so one ticket of 60 counts, and A-11 stays out of the cart.
  await ana(`PUT ${at(theatre)}/ingresso/categorizarIngressos`, [{ ...seat, codigoCategoria: 1 }]);
  expect(await order(ana)).toMatchObject({
    valorTotalPedido: 60,
    qtdIngressosPedido: 1,
    eventoSessao: [{ ingressos: [{ nomeCategoria: 'INTEIRA', descricao: 'Sem desconto' }] }],
  });
});

test('a free order is confirmed once; its tickets of a kind are one line', async () => {
  const { auth_token: token } = await logIn(234561);
  const ana: Ask = async (line, body) => (await ask(line, { token, body })).data;
  const film = 3030;
  const confirm = () => ana('POST bilheteria/eventos/confirmarPedidoGratuito', {});
  await choose(ana, film, [1, 2], [2, 1]);
  const { codigoPedido } = await confirm();
  const { eventoSessao } = await ana(`GET bilheteria/pagamento/detalhamento/${codigoPedido}`);
  // Three tickets make two lines: two of category 1 and one of category 2.
  expect(eventoSessao[0].ingressosCategoria.map(({ quantidade }: any) => quantidade)).toEqual([2, 1]);
  await choose(ana, film, [1, 1]);
  // The code lies under `data` here, so the whole body is compared, which this `ana` hands over
  // whatever the status.
  expect(await confirm()).toEqual({ data: { codigoRetorno: 'COD_BILHETERIA_PEDIDO_GRATUITO_REPETIDO' } });
});

test('tickets go back until two days before their session, with their session', async () => {
  const maria = await as(123456);
  const giveBack = (session: number, ...codes: string[]) =>
    maria(`DELETE bilheteria/ingressos/estornar/7002/${session}?CODE_INGRESSO=${codes.join(';')}`);
  const late = 'COD_BILHETERIA_DEVOLUCAO_INGRESSO_DATA_ESTORNO_NAO_PERMITIDA';
  const { itensPedido } = (await purchases(maria)).find(({ codigoPedido }: any) => codigoPedido === 7002);
  const [first, second] = itensPedido.map(({ ingressos }: any) => ingressos[0]);
  // 48 hours before a session on 22 March at 19:30.
  expect(first.dataLimiteDevolucao).toBe('2026-03-20T19:30:00');
  // The second ticket belongs to session 3021. One code that doesn't fit the session refuses the
  // whole request, and the first ticket stays sold.
  expect(await giveBack(3020, first.qrCodeIngresso, second.qrCodeIngresso)).toBe(senseless);
  // The evening of the last day, and the morning after.
  wait(10 * 24 * 3600 + 14 * 3600);
  // It is now 23:00 on 20 March, after the 19:30 of the limit. The return still succeeds, because
  // only the days are compared.
  expect((await giveBack(3020, first.qrCodeIngresso)).cod).toBe('COD_BILHETERIA_DEVOLUCAO_INGRESSO_SUCESSO');
  wait(2 * 24 * 3600);
  expect(await giveBack(3021, second.qrCodeIngresso)).toBe(late);
});

test('a Pix that waits stands beside a new order, and is paid soon after it was looked at', async () => {
  const joao = await as(123457);
  await choose(joao, story, [1, 1]);
  const { codigoPedido } = await order(joao);
  expect(codigoPedido).not.toBe(7003);
  const read = () => joao('GET bilheteria/ingressos/detalhe/7003/3011/');
  expect(await read()).toMatchObject({ statusPedido: 'Pagamento Pendente', itensPedido: [{}] });
  const look = async () => (await joao('GET bilheteria/pagamento/consultar-situacao-pix?idPedido=7003')).cod;
  wait(60);
  // This look, at 09:01:00, sets the payment going; it is dated 20 seconds later, at 09:01:20.
  expect(await look()).toBe('COD_BILHETERIA_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO');
  wait(20);
  expect(await look()).toBe('COD_BILHETERIA_PAGAMENTO_PIX_APROVADO');
  expect((await read()).dataConfirmacaoPedido).toBe('2026-03-10T09:01:20');
  // Paying the older Pix must not touch the order begun beside it.
  expect((await order(joao)).codigoPedido).toBe(codigoPedido);
});

test('there are pages of events, on sale and sold out, and of purchases in March 2024', async () => {
  const carlos = await as(345678);
  // Pages count from 0, so page 2 follows two full pages of ten and holds what is left after 20.
  // `list` must already have a query, since `&pagina=2` is added to it.
  const pagesOf = async (list: string) => {
    const { quantidadeTotal, dados } = await carlos(`GET bilheteria/${list}&pagina=2`);
    expect(dados).toHaveLength(quantidadeTotal - 20);
  };
  await pagesOf('eventos?status=DISPONIVEL');
  await pagesOf('eventos?status=ESGOTADO');
  await pagesOf('ingressos?dataInicio=20240301&dataFim=20240331');
  expect(await carlos('GET bilheteria/ingressos/detalhe/6005/9004/')).toMatchObject({
    dataConfirmacaoPedido: '2024-03-05T14:07:00',
    canalAquisicao: 'APP',
  });
});

test('every venue with numbered seats finds its map, but one', async () => {
  const ana = await as(234561);
  const read = (file: string) => ana(`GET estatico/${file}`);
  const { local } = await read('lusquena/static/bilheteria/mapas.json');
  const events = [0, 1, 2].map((page) => ana(`GET bilheteria/eventos?pagina=${page}&status=DISPONIVEL`));
  const numbered = (await Promise.all(events))
    .flatMap(({ dados }) => dados)
    .filter(({ tipoEvento }) => tipoEvento === 'NUMERADO');
  const maps = numbered.map((event) => local.find(({ id }: any) => id === event.local.id).mapas[0]?.sgvMapa);
  // Exactly one venue is left without a map, so that this case stays covered as well.
  expect(maps.filter((map) => !map)).toHaveLength(1);
  const map: string = await read(maps.find((one) => one)!);
  const { ingressosMarcadosSessao: free } = await ana(
    `GET bilheteria/eventos/sessao/${theatre}/ingressos/livres`,
  );
  // Ties the ids of the free seats to the drawing: each needs a group whose first child is its
  // circle.
  for (const { codigoCadeiraSgv } of free) expect(map).toContain(`<g id="${codigoCadeiraSgv}"><circle`);

  // Searches the text of the JSON, so `ativar` has to come directly after `id` in the settings.
  const hasPix = async () =>
    JSON.stringify(await read('lusquena/static/bilheteria/config/parametrizacao.json')).includes(
      '"id":"featureFlag","ativar":true',
    );
  expect(await hasPix()).toBe(true);
  await ask('PATCH _sandbox/data', { body: { isPixOff: true } });
  expect(await hasPix()).toBe(false);
});
