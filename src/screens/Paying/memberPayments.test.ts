/*
 * Checks payments of charges from the request to the stored outcome, against sandbox servers that
 * can lose, drop or spoil answers. payCharges sends a payment and, where the answer doesn't settle
 * it, the orders are searched for one with the same charges. While that stays open, further tries
 * send nothing; settle looks again and open tells what is pending. Many tests move the clock,
 * because an order that is missing proves nothing until enough time has passed.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { readFamily } from '#/contexts/familySync';
import { forgetOldPayments } from '#/contexts/openPayments';
import type { Person } from '#/database/person';
import { RealmHelper } from '#/database/RealmHelper';
import { endSession } from '#/services/endSession';
import { type PaymentChoice, paymentService } from '#/services/payments';
import { logIn, type Servers, startSandbox } from '../../../test/app';
import { memberPayments, payCharges, paymentRequest, totalOf } from './memberPayments';

const hers = { id: 8001, nome: 'HIDROGINÁSTICA', valor: 10.1 };
const his = { id: 8002, nome: 'MUSCULAÇÃO', valor: 20.2 };
const maria: Person = {
  nomeDoCredenciado: 'MARIA SILVA',
  cpf: '12345678909',
  credenciadoEmail: 'maria@exemplo.com',
  enderecos: [{ tipoEndereco: 'PRINCIPAL', logradouro: 'Paulista', estado: 'SP' }],
};
const slip: PaymentChoice = { method: 'BOLETO', cartao: null };
const saved: PaymentChoice = { method: 'CREDITO', cartao: { id: 8151, cvv: '123' } };
/**
 * Eleven fixed digits and an ending of five make 16, so "11111" gives 4111111111111111. The
 * sandbox goes by the ending to approve, refuse or delay a card.
 */
const typed = (ending: string): PaymentChoice => ({
  method: 'CREDITO',
  cartao: {
    gravar_cartao: false,
    nome_portador: 'MARIA SILVA',
    numero: `41111111111${ending}`,
    bandeira: 'visa',
    cvv: '123',
    validade: { mes: '03', ano: '2030' },
  },
});

test('what is sent by card, by bank slip and for somebody without an address', () => {
  const item = { valor: 10.1, nome: 'HIDROGINÁSTICA', quantidade: 1, id: 8001, tipo: 'CURSO' };
  // toEqual passes over undefined properties, so the parts of the address that Maria lacks, such
  // as cep, need not be listed.
  expect(paymentRequest(saved, [hers], maria)).toEqual({
    pedido: { itens: [item] },
    cartao: { id: 8151, cvv: '123' },
    boleto: false,
    cliente: {
      nome: 'MARIA SILVA',
      tipo: 'F',
      documento: '12345678909',
      email: 'maria@exemplo.com',
      endereco: { logradouro: 'Paulista', uf: 'SP', pais: 'Brasil' },
    },
  });
  // Plain addition gives 30.299999999999997. The total has to be rounded to cents, as it is later
  // compared with the total of an order.
  expect(totalOf([hers, his])).toBe(30.3);
  const bySlip = paymentRequest(slip, [hers, his], { ...maria, enderecos: undefined });
  expect(bySlip).toMatchObject({ pedido: { valor_total: 30.3, parcelas: 1 }, cartao: null, boleto: true });
  expect(bySlip.cliente.endereco).toBeNull();
  // A visitor's address is left out even though the record has one.
  const visitor = { ...maria, tipoDaCredencial: 'TIPO_CREDENCIAL_VISITANTE' };
  expect(paymentRequest(slip, [hers], visitor).cliente.endereco).toBeNull();
});

let servers: Servers;
/** Whose record the phone holds. */
let payer: Person;
// The family is read after the login because payCharges takes the payer from the stored record of
// the main user, the same one that is kept here for requests built by hand.
beforeEach(async () => {
  servers = startSandbox();
  await logIn({ credencial: 123456 });
  await readFamily();
  payer = (await RealmHelper.getMainUserLogged())!.user;
});
// A clock moved by one test would otherwise make payments look older in the next.
afterEach(() => vi.useRealTimers());

const pay = (choice: PaymentChoice) => payCharges(choice, [hers]);

const approved = { step: 'paid', paid: { cod: 'COD_PAGAMENTO_CARTAO_APROVADO' } };
/**
 * Waiting for the bank still counts as paid: the payment was accepted and must not be sent again.
 * Only the code tells the two apart.
 */
const waiting = { step: 'paid', paid: { cod: 'COD_PAGAMENTO_CARTAO_AGUARDANDO_CONFIRMACAO' } };
const pagar = 'pagamentos/pagar';

// A lost answer is made good by the order, which the server has all the same. A 500 with a code is
// a refusal, but an empty 504, a page of HTML or a dropped request leaves the outcome unknown,
// since a fresh payment may yet show up among the orders.
test.each([
  ['an approved card', typed('11111'), {}, approved],
  ['a card that waits', typed('50002'), {}, waiting],
  ['a refused card', typed('70000'), {}, { step: 'refused', cod: 'COD_PAGAMENTO_CARTAO_NEGADO' }],
  ['a charged card without an answer', typed('40003'), {}, approved],
  ['a card that waits without an answer', typed('50002'), { lost: true }, waiting],
  [
    'a server that failed before',
    typed('11111'),
    { status: 500, body: { cod: 'COD_ERRO_INTERNO' } },
    { step: 'refused', cod: 'COD_ERRO_INTERNO' },
  ],
  ['an answer that says nothing', typed('11111'), { html: '<p>Olá</p>' }, { step: 'unknown' }],
  ['a gateway that gave up', typed('11111'), { status: 504, body: {} }, { step: 'unknown' }],
  ['a request that never arrived', typed('11111'), { drop: true }, { step: 'unknown' }],
])('%s', async (_, choice, rule, outcome) => {
  // An empty rule leaves the answer to the sandbox. With times: 1 only the payment is disturbed,
  // and the search through the orders works as usual.
  if (Object.keys(rule).length) await servers.answer({ path: pagar, times: 1, ...rule });
  expect(await pay(choice)).toMatchObject(outcome);
});

test('a bank slip whose answer got lost is found with its address', async () => {
  await servers.answer({ path: pagar, lost: true, times: 1 });
  // The address comes from the details of the order, as the answer that held it never arrived.
  expect(await pay(slip)).toMatchObject({
    step: 'paid',
    paid: {
      cod: 'COD_PAGAMENTO_BOLETO_AGUARDANDO_CONFIRMACAO',
      boleto: { url: expect.stringContaining('.pdf') },
    },
  });
});

test('an order of other charges, or a cancelled one, says nothing of this payment, and nobody needs the list to pay', async () => {
  await servers.answer({ path: pagar, drop: true, times: 1 });
  expect(await payCharges(typed('11111'), [hers, his])).toEqual({ step: 'unknown' });
  const { orders } = servers.sandbox.state.payments;
  // This order holds both charges, but a cancelled one may stem from an earlier try and is passed
  // over.
  orders.push({ ...orders[0]!, id: 8999, meio: 'CREDITO', situacao: 'CANCELADO', charges: [8001, 8002] });
  // Another page pays one of them.
  const body = paymentRequest(typed('11111'), [his], payer);
  expect(await paymentService.doPayCourses({ body })).toMatchObject({ kind: 'accepted' });
  // Only Date is faked: real timers go on, so requests and polling still finish.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  // The order made above holds 8002 but not 8001, so it isn't this payment. After a minute without
  // a match the payment is given up as unconfirmed.
  expect(await memberPayments.settle()).toEqual({ step: 'unconfirmed' });
  await servers.answer({ path: 'pagamentos/pedidos', drop: true });
  // The list of orders is out of reach, yet a clear answer to the payment needs no search.
  expect(await pay(typed('11111'))).toMatchObject(approved);
});

// An order whose details fail is judged by its entry in the list. The first one is over 20.20 and
// can't be the payment of 10.10, so it is skipped. The second fits in total and number of items,
// so the payment stays unknown even after a minute.
test('an order that can’t be read leaves a payment open only if it may be that payment', async () => {
  const body = paymentRequest(saved, [his], payer);
  expect(await paymentService.doPayCourses({ body })).toMatchObject({ kind: 'accepted' });
  await servers.answer({ path: 'pagamentos/pedidos/.', status: 500, body: {} });
  await servers.answer({ path: pagar, drop: true, times: 1 });
  expect(await pay(saved)).toEqual({ step: 'unknown' });
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  expect(await memberPayments.settle()).toEqual({ step: 'unconfirmed' });

  await servers.answer({ path: pagar, lost: true, times: 1 });
  expect(await pay(saved)).toEqual({ step: 'unknown' });
  vi.setSystemTime(Date.now() + 60_000);
  expect(await memberPayments.settle()).toEqual({ step: 'unknown' });
});

test('while the outcome is open nothing else is paid, also after the app was closed', async () => {
  await servers.answer({ drop: true });
  expect(await pay(saved)).toEqual({ step: 'unknown' });
  await servers.repair();
  // Empties the state in memory, as closing the app does. The open payment must then come back
  // from storage.
  memberPayments.store.setState(null, true);
  const sent = (await servers.requests('POST', 'api/pagamentos/pagar')).length;
  expect(await pay(saved)).toEqual({ step: 'unknown' });
  // The same number of requests as before shows that the second try was held back and not sent
  // again.
  expect(await servers.requests('POST', 'api/pagamentos/pagar')).toHaveLength(sent);

  // It may still be on its way: only after a minute does "no order" mean that nothing was paid.
  expect(await memberPayments.settle()).toEqual({ step: 'unknown' });
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 });
  expect(await memberPayments.settle()).toEqual({ step: 'unconfirmed' });
  expect(await pay(saved)).toMatchObject(approved);
});

// The minute counts from the moment of giving up, not from the start. Sending takes 30 seconds
// here, so 50 seconds later, 80 after the start, the outcome is still unknown; another 11 make 61
// and settle it as unconfirmed.
test('a payment may still be made for a minute after somebody has given up waiting for it', async () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const facts = { charges: ['8001'], total: 10.1, method: 'CREDITO' as const };
  // Each call moves on from the time already reached, so the seconds add up.
  const after = (seconds: number) => {
    vi.setSystemTime(Date.now() + seconds * 1000);
    return memberPayments.settle();
  };
  await memberPayments.pay(facts, async () => {
    vi.setSystemTime(Date.now() + 30_000);
    return { kind: 'noAnswer', reason: 'timeout' };
  });
  expect(await after(50)).toEqual({ step: 'unknown' });
  expect(await after(11)).toEqual({ step: 'unconfirmed' });

  // The app was closed at once: nobody knows when that was.
  const { promise, resolve } = Promise.withResolvers<any>();
  const paying = memberPayments.pay(facts, () => promise);
  // The session may end only once the payment is noted, or there would be nothing to find after
  // the next login.
  await expect.poll(() => memberPayments.store.getState()).not.toBeNull();
  await endSession();
  resolve({ kind: 'noAnswer', reason: 'sessionEnded' });
  await paying;
  await logIn({ credencial: 123456 });
  // With no known moment of giving up, the wait is counted more generously: 80 seconds are too
  // few, 91 are enough.
  expect(await after(80)).toEqual({ step: 'unknown' });
  expect(await after(11)).toEqual({ step: 'unconfirmed' });
});

test('an open payment waits for its own person to log in again, who hears how it went', async () => {
  await servers.answer({ path: pagar, lost: true, times: 1 });
  // Without the list the lost answer can't be made up for, so the payment stays open until the
  // servers are repaired.
  await servers.answer({ path: 'pagamentos/pedidos', drop: true });
  expect(await pay(typed('11111'))).toEqual({ step: 'unknown' });
  await endSession();
  await servers.repair();

  await logIn({ credencial: 123457 });
  await readFamily();
  // Somebody else's open payment doesn't hold this person back.
  expect(await payCharges(typed('11111'), [his])).toMatchObject(approved);
  await endSession();
  await logIn({ credencial: 123456 });
  expect(await pay(typed('11111'))).toEqual({ step: 'unknown' });
  // One request from each person: the third try, made after logging in again, sent nothing.
  expect(await servers.requests('POST', 'api/pagamentos/pagar')).toHaveLength(2);
  expect(await memberPayments.settle()).toMatchObject(approved);
  // Once settle has told the outcome, nothing is pending any more.
  expect(await memberPayments.open()).toBeNull();
});

test('nobody is kept from paying for longer than an hour', async () => {
  await servers.answer({ drop: true });
  expect(await pay(typed('11111'))).toEqual({ step: 'unknown' });
  await endSession();
  await servers.repair();
  await logIn({ credencial: 123456 });
  // 3,500,000 ms are a little over 58 minutes, still within the hour; the 100,000 added below
  // complete it.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 3_500_000 });
  expect(await memberPayments.open()).not.toBeNull();
  vi.setSystemTime(Date.now() + 100_000);
  expect(await memberPayments.open()).toBeNull();
  // After the hour the stored entry can go as well, and the list of open payments ends up empty.
  await forgetOldPayments();
  expect(await RealmHelper.getList('OpenPayment')).toEqual([]);
});
