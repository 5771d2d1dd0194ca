/*
 * Tests payments through the sandbox's own requests: slips, credit and debit cards, saved cards,
 * and charges added by another back end. Every test starts with a new sandbox and with Maria
 * logged in, so the seeded fees 8001 to 8005 are owed again each time. The helpers send the same
 * request with one thing changed, and the tests then check both the list of what is owed and the
 * list of orders, since a payment has to move a fee from one to the other.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clientOf } from './payments/request.ts';
import { addCharge, paymentOf } from './payments.ts';
import { openSandbox } from './testClient.ts';
import { byCredential, byVisitor } from './whoIs.ts';

/**
 * This first sandbox mainly gives the variables their types; beforeEach replaces it before any
 * test runs.
 */
let { sandbox, as, ask } = openSandbox();
let maria: Awaited<ReturnType<typeof as>>;
beforeEach(async () => {
  ({ sandbox, as, ask } = openSandbox());
  maria = await as(123456);
});
afterEach(() => {
  vi.useRealTimers();
});

const api = 'membro/api/pagamentos';
/**
 * Number and amount must agree with the seeded fee, because another amount is refused.
 */
const fee = (id: number, nome: string, valor: number) => ({ id, nome, valor, quantidade: 1, tipo: 'CURSO' });
const hers = fee(8001, 'HIDROGINÁSTICA', 10.1);
const his = fee(8002, 'MUSCULAÇÃO', 20.2);
const visa = {
  gravar_cartao: false,
  nome_portador: 'MARIA SILVA',
  numero: '4111111111111111',
  bandeira: 'visa',
  cvv: '123',
  validade: { mes: '03', ano: '2030' },
};
/**
 * The last four digits choose the outcome: "0004" gives 4111111111110004.
 */
const ending = (digits: string) => ({ ...visa, numero: `411111111111${digits}` });

/**
 * A function and not a constant, because each test has another sandbox state to read the person
 * from.
 */
const client = () => clientOf(byCredential(sandbox.state, 123456)!);
/**
 * A payment that is accepted gives an object with cod, a refused one gives the code itself as a
 * text. That is why some tests compare paid.cod and others the whole answer.
 */
const pay = (cartao: object, itens = [hers], person = maria, cliente = client()) =>
  person(`POST ${api}/pagar`, { pedido: { itens }, cartao, boleto: false, cliente });
const payBySlip = (valor_total: number, itens = [hers]) =>
  maria(`POST ${api}/pagar`, {
    pedido: { valor_total, parcelas: 1, itens },
    cartao: null,
    boleto: true,
    cliente: client(),
  });
const owed = async (person = maria): Promise<number[]> =>
  (await person(`GET ${api}/cursos`)).map(({ id }: { id: number }) => id);
const orders = (person = maria) => person(`GET ${api}/pedidos/`);

test('what is paid by bank slip leaves the list, stands in the orders and has a slip that opens anywhere', async () => {
  const before = await orders();
  const paid = await payBySlip(30.3, [hers, his]);
  expect(paid.cod).toBe('COD_PAGAMENTO_BOLETO_AGUARDANDO_CONFIRMACAO');
  expect(await owed()).toEqual([8003, 8004, 8005]);

  // New orders stand first in the list, so the rest must equal the list from before.
  const [order, ...others] = await orders();
  expect(others).toEqual(before);
  expect(order).toMatchObject({ qtd_itens: 2, valor_total: 30.3, situacao: 'EM_ABERTO' });
  expect(String(order.pedidoId)).toBe(paid.pedido_id);
  const details = await maria(`GET ${api}/pedidos/${order.id}`);
  expect(details.itens[1].metadados[1]).toEqual({ nome_aluno: 'JOÃO SILVA' });
  expect(details.pagamento.boleto).toEqual(paid.boleto);
  expect((await ask(`GET ${new URL(paid.boleto.url).pathname.slice(1)}`)).data).toMatch(/^%PDF.*R\$.30,30/s);

  // The fee already belongs to the open slip, so a card can't pay it a second time.
  expect(await pay(visa)).toBe('COD_PAGAMENTO_CARTAO_ERRO');
});

test.each([
  ['1111', 'COD_PAGAMENTO_CARTAO_APROVADO', 'PAGO'],
  ['0000', 'COD_PAGAMENTO_CARTAO_NEGADO', undefined],
  ['0002', 'COD_PAGAMENTO_CARTAO_AGUARDANDO_CONFIRMACAO', 'EM_ABERTO'],
  ['0003', 'no answer', 'PAGO'],
])('a card that ends in %s', async (digits, outcome, situacao) => {
  const before = (await orders()).length;
  const paid = await pay(ending(digits)).catch(() => 'no answer');
  expect(paid.cod ?? paid).toBe(outcome);
  // Cuts the earlier orders off the end: with 3 before and 4 now, slice(0, -3) leaves the new one.
  // This needs at least one seeded order, since with 0 the slice would be empty whatever was
  // added.
  expect((await orders()).slice(0, -before).map((order: any) => order.situacao)).toEqual(
    situacao ? [situacao] : [],
  );
  // The fee is still owed exactly when no order was made. With "0003" the answer gets lost but the
  // money is taken, so the fee has to be gone.
  expect((await owed()).includes(hers.id)).toBe(!situacao);
});

// The slow payment is deliberately not awaited at first. After 19 of its 20 seconds the fee is
// still free, so the other card can pay it, and in the last second the slow one finds it paid and
// fails.
test('while a slow card is being charged, another one may pay; the money is taken once', async () => {
  vi.useFakeTimers();
  const slow = pay(ending('0004'));
  await vi.advanceTimersByTimeAsync(19_000);
  expect(await owed()).toContain(hers.id);
  expect((await pay(visa)).cod).toBe('COD_PAGAMENTO_CARTAO_APROVADO');
  await vi.advanceTimersByTimeAsync(1000);
  expect(await slow).toBe('COD_PAGAMENTO_CARTAO_ERRO');
});

const senseless = 'COD_REQUISICAO_INVALIDA';

// One unsuitable fee refuses the whole request, even beside one that could be paid, and no order
// may be left behind.
test.each([
  ['an overdue fee', [fee(8004, 'FUTSAL', 38.5)], 'COD_PAGAMENTO_VENCIDO'],
  ['a fee with a warning', [fee(8005, 'CORAL', 15)], 'COD_PAGAMENTO_NA_UNIDADE'],
  [
    'a fee for bank slips only',
    [hers, fee(8003, 'NATAÇÃO INFANTIL', 45)],
    'COD_PAGAMENTO_CREDITO_NAO_PERMITIDO',
  ],
  ['another amount', [{ ...hers, valor: 1 }], senseless],
  ['a fee twice', [hers, hers], senseless],
  ["a stranger's fee", [fee(8006, 'FOTOGRAFIA', 60)], senseless],
])('%s is not paid by card', async (_, itens, cod) => {
  const before = await orders();
  expect(await pay(visa, itens)).toBe(cod);
  expect(await orders()).toEqual(before);
});

test('cards are saved, paid with and deleted by their owner alone', async () => {
  const cards = async () => (await maria(`GET ${api}/cartoes`)).map(({ id }: { id: number }) => id);
  const [first, inUse] = await cards();
  const ana = await as(234561);
  expect(await ana(`GET ${api}/cartoes`)).toEqual([]);
  expect(await ana(`DELETE ${api}/cartoes/${first}`)).toBe('COD_PAGAMENTO_CARTAO_NAO_ENCONTRADO');
  expect(await maria(`DELETE ${api}/cartoes/${inUse}`)).toBe('COD_PAGAMENTO_CARTAO_EM_USO');
  await maria(`DELETE ${api}/cartoes/${first}`);
  expect(await pay({ id: first, cvv: '123' })).toBe('COD_PAGAMENTO_CARTAO_NEGADO');

  // One card was deleted above and one is saved here, which makes five again. The following
  // payments use his fee because hers is now paid.
  await pay({ ...visa, gravar_cartao: true });
  expect(await cards()).toHaveLength(5);
  const saved = (await cards()).at(-1);
  expect(await pay({ id: saved, cvv: '000' }, [his])).toBe('COD_PAGAMENTO_CARTAO_NEGADO');
  expect((await pay({ id: saved, cvv: '123' }, [his])).cod).toBe('COD_PAGAMENTO_CARTAO_APROVADO');
});

// Each entry in the list of looks is one reading of the order. After the holder agrees, two
// readings still say EM_ABERTO and the third says PAGO; without an answer it stays open, and a
// refusal makes the fee payable again.
test.each([
  ['autorizado', ['EM_ABERTO', 'EM_ABERTO', 'PAGO', 'PAGO'], false],
  ['recusado', ['REJEITADO'], true],
  ['', ['EM_ABERTO', 'EM_ABERTO', 'EM_ABERTO', 'EM_ABERTO'], false],
])('a debit card waits for the bank: "%s"', async (answer, looks, isOwed) => {
  const { cod, debito } = await pay({ ...visa, bandeira: 'VISA_ELECTRON' });
  expect(cod).toBe('COD_PAGAMENTO_CARTAO_AGUARDANDO_CONFIRMACAO');
  const page = new URL(debito.url).pathname.slice(1);
  const button = `/${page}/${answer}`;
  expect((await ask(`GET ${page}`)).data).toContain(button);
  if (answer) expect((await ask(`POST ${button.slice(1)}`)).data).toContain(`Pagamento ${answer}`);

  const [{ id }] = await orders();
  for (const situacao of looks)
    expect(await maria(`GET ${api}/pedidos/${id}?resumo=true`)).toMatchObject({ situacao });
  expect((await owed()).includes(hers.id)).toBe(isOwed);
});

test('another back end adds a charge and learns that it was paid', async () => {
  const person = byVisitor(sandbox.state, 9001)!;
  const beatriz = await as(person.cpf);
  expect(await owed(beatriz)).toEqual([8006]);
  const id = addCharge(sandbox.state, {
    owner: 'visitante:9001',
    tipo: 'Inscrição',
    nome: 'VIOLÃO',
    uo: 55,
    valor: 80,
    dueOn: '2026-03-12',
    meios: ['CREDITO', 'DEBITO', 'BOLETO'],
  });
  expect(await owed(beatriz)).toEqual([8006, id]);
  expect(paymentOf(sandbox.state, id)).toBeUndefined();
  await pay(ending('0002'), [fee(id, 'VIOLÃO', 80)], beatriz, clientOf(person));
  expect(paymentOf(sandbox.state, id)?.situacao).toBe('EM_ABERTO');

  // Does what the pay button on the sandbox page does: the order's id goes with the prefix of its
  // kind.
  await ask('POST _sandbox/pay', { body: { id: `pagamentos-${(await orders(beatriz))[0].id}` } });
  expect(paymentOf(sandbox.state, id)?.situacao).toBe('PAGO');
});
