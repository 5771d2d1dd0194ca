/*
 * Pays a sandbox order by card and checks which step the payment ends in and how many requests to
 * pay were sent. Before each test somebody logs in and takes one ticket, so there is an open order
 * to pay. The cases vary the card, the server's answer or the state of an earlier Pix, then
 * compare the outcome. Later tests also ask the server how the order stands and settle a payment
 * that got no answer.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { TicketService } from '#/services/ticketOffice';
import type { TicketOrder } from '#/services/ticketRecords';
import { logIn, type Servers, startSandbox } from '../../../test/app';
import { standingOf } from './orderStanding';
import { readTicketOrder } from './ticketOrder';
import { payTicketByCard, ticketPayments } from './ticketPayments';

let servers: Servers;
beforeEach(async () => {
  servers = startSandbox();
  await logIn({ credencial: 123456 });
  await TicketService.doAddSequentialTickets({
    path: { session: 3070 },
    body: { codigoCategoria: 1, quantidadeDevolucao: 1 },
  });
});

/**
 * A card that passes the checks; cases spread it and override single fields.
 */
const card = {
  gravar_cartao: false,
  nome_portador: 'MARIA SILVA',
  numero: '4111111111111111',
  bandeira: 'visa',
  cvv: '123',
  validade: { mes: '03', ano: '2030' },
};
/**
 * Eleven fixed digits and five given ones make 16: '70000' gives 4111111111170000.
 */
const ending = (digits: string) => ({ ...card, numero: `41111111111${digits}` });

/**
 * Reads the order afresh for each payment. The cast holds only while an order is open, which
 * beforeEach provides. By default the person agrees when asked.
 */
async function pay(cartao: object, agrees = async () => true) {
  const open = await readTicketOrder();
  return payTicketByCard((open as { data: TicketOrder }).data, cartao as typeof card, agrees);
}
const fault = (code: string) => ({ step: 'refused', cod: `COD_BILHETERIA_PAGAMENTO_${code}` });
/**
 * Taken from the clock, so the expiry cases don't go stale: December of this year has not passed
 * on any day the test runs.
 */
const thisYear = String(new Date().getFullYear());

// The first case breaks brand, security code and name together, and its expected code fixes which
// check comes first.
test.each([
  [
    'an unknown brand before all else',
    { bandeira: 'UNKNOWN', cvv: '', nome_portador: '' },
    'CARTAO_INVALIDO',
  ],
  ['month 13', { validade: { mes: '13', ano: '2030' } }, 'VALIDADE_INVALIDA'],
  ['no expiry', { validade: { mes: '', ano: '20' } }, 'VALIDADE_INVALIDA'],
  ['last year', { validade: { mes: '12', ano: String(Number(thisYear) - 1) } }, 'VALIDADE_INVALIDA'],
  ['two digits of the code', { cvv: '12' }, 'CVV_INVALIDO'],
  ['two letters of the name', { nome_portador: 'MA' }, 'NOME_INVALIDO'],
])('nothing is sent with %s', async (_, wrong, code) => {
  expect(await pay({ ...card, ...wrong })).toEqual(fault(code));
  // The refusal must come from the checks made here, before any request to pay.
  expect(await servers.requests('POST', 'pagamento/pagar')).toEqual([]);
});

/**
 * Of the card number, only the last four digits may come back with the payment.
 */
const shown = { numero: '1111', bandeira: 'visa', nome_portador: 'MARIA SILVA' };
const order = { codigoPedido: expect.any(Number), cod: 'COD_BILHETERIA_PAGAMENTO_APROVADO' };
const paid = { step: 'paid', paid: { isPaid: true, order } };
const GENERAL = 'COD_BILHETERIA_ERRO_PAGAMENTO';

// Columns are card, server rule and outcome. An empty rule leaves the sandbox to answer by itself,
// as for the card ending in 40003.
test.each([
  ['an approved card', card, {}, { ...paid, paid: { ...paid.paid, cartao: shown } }],
  ['a card that ends this year', { ...card, validade: { mes: '12', ano: thisYear } }, {}, paid],
  ['a refused card', ending('70000'), {}, fault('CARTAO_INVALIDO')],
  ['a refusal without a code', card, { status: 422, body: {} }, { step: 'refused', cod: GENERAL }],
  ['a charged card without an answer', ending('40003'), {}, paid],
  ['a server that failed', card, { status: 500, body: {} }, { step: 'notSent' }],
  ['a request that never arrived', card, { drop: true }, { step: 'unknown' }],
  ['an answer without a word', card, { status: 200, body: null }, { step: 'unknown' }],
  ['an answer that says nothing of a payment', card, { body: {} }, { step: 'notSent' }],
])('%s', async (_, cartao, rule, outcome) => {
  if (Object.keys(rule).length) await servers.answer({ path: 'pagamento/pagar', times: 1, ...rule });
  expect(await pay(cartao)).toMatchObject(outcome);
  const [sent] = await servers.requests('POST', 'pagamento/pagar');
  // Whether to save the card is part of what is passed in, but must not travel inside the card
  // that is sent.
  expect(sent!.body.cartao).not.toHaveProperty('gravar_cartao');
});

test('the payment belongs to the open order, whatever number its answer names, and is told as the server does', async () => {
  const open = (await readTicketOrder()) as { data: TicketOrder };
  const { codigoPedido } = open.data;
  const cod = 'COD_BILHETERIA_PAGAMENTO_APROVADO';
  // Names order 1 on purpose: the result must carry the number of the order that was open.
  await servers.answer({ path: 'pagamento/pagar$', body: { cod, codigoPedido: 1 }, times: 1 });
  expect(await pay(card)).toMatchObject({ step: 'paid', paid: { order: { codigoPedido } } });
  // The replaced answer was good for one request, so this payment gets the sandbox's own.
  await pay(card);
  const { payment } = await standingOf(codigoPedido);
  // Exact equality, with no card: standingOf builds the payment from the server's answers, which
  // give it none.
  expect(payment).toEqual({ order: { codigoPedido, cod }, isPaid: true });
});

test('a payment that never arrived is no refusal of the card', async () => {
  await servers.answer({ path: 'pagamento/pagar$', drop: true, times: 1 });
  expect(await pay(card)).toEqual({ step: 'unknown' });
  // Date.now stands still 61 seconds ahead, which spares a real wait; the restore runs even if an
  // expectation fails.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000);
  onTestFinished(() => clock.mockRestore());
  expect(await ticketPayments.settle()).toEqual({ step: 'unconfirmed' });
  expect(await ticketPayments.open()).toBeNull();
});

const pix = (state: string) => ({ body: { cod: `COD_BILHETERIA_PAGAMENTO_PIX_${state}` } });
const waiting = pix('AGUARDANDO_CONFIRMACAO');

// Columns are the Pix answer, what the person replies, the outcome and the number of charges. An
// undefined reply means nobody may be asked; an undefined outcome means that paying returns
// nothing. A status 500 still lets the card be charged, while a dropped connection charges
// nothing.
test.each([
  ['has come: nothing is charged', pix('APROVADO'), undefined, { step: 'paid', paid: { isPaid: true } }, 0],
  ['can still be paid: whoever has paid it goes back', waiting, false, undefined, 0],
  ['can still be paid: the person knows, and goes on', waiting, true, paid, 1],
  ['can not be asked about, and there never was a code', { status: 500, body: {} }, undefined, paid, 1],
  ['has run out: nobody is asked', pix('EXPIRADO'), undefined, paid, 1],
  ['can not be asked about: nothing is charged', { drop: true }, undefined, { step: 'notSent' }, 0],
])('the Pix of the order %s', async (_, rule, answer, outcome, charges) => {
  // Without a count of times, the rule is not limited to one question about the Pix.
  await servers.answer({ path: 'consultar-situacao-pix', ...rule });
  const agrees = vi.fn(async () => answer!);
  const result = await pay(card, agrees);
  if (outcome) expect(result).toMatchObject(outcome);
  else expect(result).toBeUndefined();
  expect(agrees).toHaveBeenCalledTimes(answer === undefined ? 0 : 1);
  // Counting requests catches a second charge as well as a missing one.
  expect(await servers.requests('POST', 'pagamento/pagar')).toHaveLength(charges);
});
