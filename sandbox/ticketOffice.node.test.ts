import { beforeEach, expect, test } from 'vitest';
import { openSandbox } from './testClient.ts';

let { as, ask, logIn, wait } = openSandbox();
beforeEach(() => {
  ({ as, ask, logIn, wait } = openSandbox());
});

type Ask = Awaited<ReturnType<typeof as>>;

/** Sessions: one with numbered seats, one of few places, one that is free, one without a limit for each person. */
const theatre = 3100;
const story = 3080;
const samba = 3090;
const circus = 3070;
const at = (session: number) => `bilheteria/eventos/${session}/sessao`;
const take = (person: Ask, seat: string, session = theatre) =>
  person(`GET ${at(session)}/ingresso/selecionarCadeira/${seat}`);
const choose = (person: Ask, session: number, ...chosen: [category: number, count: number][]) =>
  person(`POST ${at(session)}/ingressos/confirmarSequencial`, {
    ingressosCategoria: chosen.map(([codigoCategoria, quantidadeSelecionada]) => ({
      codigoCategoria,
      quantidadeSelecionada,
    })),
  });
const order = (person: Ask) => person('GET bilheteria/eventos/pedidoAtivo?categorizados=true');
const purchases = async (person: Ask) => (await person('GET bilheteria/ingressos?pagina=0')).dados;

const card = {
  nome_portador: 'ANA LIMA',
  numero: '4111111111111111',
  bandeira: 'visa',
  cvv: '123',
  validade: { mes: '03', ano: '2026' },
};

test('a seat that somebody holds is taken for all, until the time for the order is over', async () => {
  const ana = await as(234561);
  const carlos = await as(345678);
  const taken = 'COD_BILHETERIA_ERRO_NUMERADA_SELECIONAR_ASSENTO';
  const free = async () =>
    (await carlos(`GET bilheteria/eventos/sessao/${theatre}/ingressos/livres`)).ingressosMarcadosSessao.some(
      ({ codigoCadeiraSgv }: any) => codigoCadeiraSgv === 'B4',
    );

  expect(await take(ana, 'B4')).toMatchObject({ codigoCadeiraSvg: 'B4' });
  expect(await free()).toBe(false);
  expect(await take(carlos, 'B4')).toBe(taken);
  expect(await take(carlos, 'Z99')).toBe(taken);
  // Fifteen minutes, and twice five more.
  wait(24 * 60);
  expect(await take(carlos, 'B4')).toBe(taken);
  wait(2 * 60);
  expect(await order(ana)).toBe('COD_BILHETERIA_PEDIDO_NAO_ENCONTRADO');
  expect(await free()).toBe(true);
  expect(await take(carlos, 'B4')).toMatchObject({ codigoCadeiraSvg: 'B4' });
});

test('tickets are held all or none', async () => {
  const ana = await as(234561);
  const full = 'COD_BILHETERIA_ERRO_SEQUENCIAL_ADICIONAR_ASSENTO';
  expect(await choose(ana, story, [1, 5], [4, 4])).toBe(full);
  expect(await choose(ana, story, [4, 1])).toBe(
    'COD_BILHETERIA_ERRO_SEQUENCIAL_NAO_PERMITIDO_SOMENTE_INFANTIL',
  );
  expect(await order(ana)).toBe('COD_BILHETERIA_PEDIDO_NAO_ENCONTRADO');
  expect(await choose(ana, story, [1, 5], [4, 3])).toEqual({ cod: 'COD_SUCESSO' });
  expect(await order(ana)).toMatchObject({ qtdIngressosPedido: 8, valorTotalPedido: 50 });
  expect(await choose(await as(345678), story, [1, 1])).toBe(full);
});

test('a Pix charge waits in my tickets, and is paid although nobody looks', async () => {
  const ana = await as(234561);
  expect(await purchases(ana)).toBeUndefined();
  await choose(ana, story, [1, 2]);
  const { codigoPedido } = await order(ana);
  const { codigoPix, tempoExpiracaoPix } = await ana('POST bilheteria/pagamento/pagar-pix');
  expect(tempoExpiracaoPix).toBe(300);
  const situation = async () =>
    (await ana(`GET bilheteria/pagamento/consultar-situacao-pix?idPedido=${codigoPedido}`)).cod;
  expect(await situation()).toBe('COD_BILHETERIA_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO');
  expect(await purchases(ana)).toMatchObject([{ statusPedido: 'Pagamento Pendente', codigoPix }]);

  wait(24 * 3600);
  expect(await situation()).toBe('COD_BILHETERIA_PAGAMENTO_PIX_APROVADO');
  expect(await purchases(ana)).toMatchObject([
    { statusPedido: 'Pagamento Confirmado', dataCriacaoPedido: '2026-03-10T09:00:20' },
  ]);
});

test('a Pix charge that nobody pays runs out, and the order can still be paid by card', async () => {
  const ana = await as(234561);
  const codigos = [];
  for (const seat of ['A1', 'A2']) codigos.push((await take(ana, seat)).codigoIngresso);
  expect(await ana('POST bilheteria/pagamento/pagar-pix')).toBe(
    'COD_BILHETERIA_ERRO_NUMERADA_INGRESSO_NAO_CATEGORIZADO',
  );
  const categorized = codigos.map((codigoIngresso) => ({ codigoIngresso, codigoCategoria: 1 }));
  await ana(`PUT ${at(theatre)}/ingresso/categorizarIngressos`, categorized);
  await ana('POST bilheteria/pagamento/pagar-pix');
  const { codigoPedido } = await order(ana);
  wait(91);
  expect(await ana(`GET bilheteria/pagamento/consultar-situacao-pix?idPedido=${codigoPedido}`)).toEqual({
    cod: 'COD_BILHETERIA_PAGAMENTO_PIX_EXPIRADO',
  });
  const pay = (wrong: object) => ana('POST bilheteria/pagamento/pagar', { cartao: { ...card, ...wrong } });
  expect(await pay({ numero: '4111111111110000' })).toBe('COD_BILHETERIA_PAGAMENTO_CARTAO_INVALIDO');
  expect(await pay({ validade: { mes: '02', ano: '2026' } })).toBe(
    'COD_BILHETERIA_PAGAMENTO_VALIDADE_INVALIDA',
  );
  expect(await pay({ cvv: '' })).toBe('COD_BILHETERIA_PAGAMENTO_CVV_INVALIDO');
  expect(await pay({})).toMatchObject({ codigoPedido });
  expect(await purchases(ana)).toMatchObject([{ meioPagamento: 'CARTAO', valorTotalPedido: 120 }]);
});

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
  await ask('POST _sandbox/pay', { body: { id: `bilheteria-${codigoPedido}` } });
  const [{ statusPedido, itensPedido }] = await purchases(ana);
  expect(statusPedido).toBe('Pagamento Confirmado');
  expect(itensPedido[0].ingressos[0].status).toBe('VENDIDO');
});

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
  expect(pdf.match(/\/Type \/Page /g)).toHaveLength(2);
  expect((await ask(print, { token: stranger })).status).toBe(404);

  const refund = () =>
    ana(`DELETE bilheteria/ingressos/estornar/${codigoPedido}/${samba}?CODE_INGRESSO=${codes[0]}`);
  expect((await refund()).cod).toBe('COD_BILHETERIA_DEVOLUCAO_INGRESSO_SUCESSO');
  expect(await tickets()).toMatchObject([{ status: 'CANCELADO' }, { status: 'VENDIDO' }]);
  expect((await refund()).cod).toBe('COD_BILHETERIA_DEVOLUCAO_INGRESSO_DATA_ESTORNO_NAO_PERMITIDA');
});
