/*
 * Plays purchases through in a browser, against a sandbox server whose orders the tests can read
 * and change behind the app's back. A test usually holds tickets with `buy`, which opens the cart
 * or the payment form, then acts on the screen while it delays, drops or replaces answers of the
 * server. `payPix` and direct calls of the service stand for what happens elsewhere, and `pass`
 * lets time go by. The checks look both at what the person is told and at what the server was
 * asked, above all that tickets which may be paid are not given back.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { keyValue } from '#/platform/keyValue';
import { changeCount } from '#/screens/TicketOffice/changeCount';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { endSession } from '#/services/endSession';
import { TicketService } from '#/services/ticketOffice';
import { keyStorage } from '#/utils/keyStorage';
import { routesName } from '#/utils/routesName';
import { comeBack, go, logIn, openAppAs, pass, type Servers, see, tap, type } from '../../../test/app';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/** How long a purchase may take. */
const TIME = 15 * MINUTE;

/** Holds tickets for R$ 20 each, and opens the last step of their purchase, or their cart. */
async function buy(count: number, paymentType?: 'PIX' | 'CREDITO', timeLeft = TIME) {
  const servers = await openAppAs({ credencial: 123456 });
  // One request after the other, so three rounds make one order with three tickets of category 1.
  for (let i = 0; i < count; i++)
    await TicketService.doAddSequentialTickets({
      path: { session: 3070 },
      body: { codigoCategoria: 1, quantidadeDevolucao: 1 },
    });
  // The start is moved back so that `timeLeft` remains: with 30 seconds left, the purchase began
  // 14 minutes and 30 seconds ago. It is stored before the screen opens, which would otherwise
  // begin with a time of its own.
  await keyValue.set(keyStorage.timeStarted, String(Date.now() - TIME + timeLeft));
  go(routesName.ticketsNavigator, {
    screen: paymentType ? 'ticketPaymentForm' : 'selectedTickets',
    params: { paymentType },
    initial: false,
  });
  return servers;
}

/**
 * The `!` only quiets the types. Once an order is paid or gone this gives undefined, and several
 * tests check for just that.
 */
const openOrderOf = ({ sandbox }: Servers) =>
  sandbox.state.ticketOffice.orders.find(({ state }) => state === 'open')!;

/** The order's code was copied before, and is paid now: in the bank's app, or on another phone. */
function payPix(servers: Servers) {
  // Written straight into the sandbox, so the app learns of the payment only when it next asks.
  // The order has to be open still, or there is nothing to put the Pix on.
  const now = Date.now();
  openOrderOf(servers).pix = { code: '000201', until: now + MINUTE, paidAt: now };
}

/** The events lie below, with a clock of their own. */
const inFront = (text: string | RegExp) => page.getByText(text).last();

const openOrder = () => TicketService.getActiveOrder();

/**
 * The form refuses '12' as a security code, while '123' gets through to the charge.
 */
async function typeCard(cvv: string) {
  await type('Número do cartão', '4111 1111 1111 1111');
  await type('Validade', '03/30');
  await type('CVV', cvv);
  await type('Nome do titular', 'MARIA SILVA');
}

test('time that runs out while a card is being charged takes nothing away', async () => {
  const servers = await buy(2, 'CREDITO');
  await expect.element(see('2 ingresso(s)')).toBeVisible();
  // Read while the order is still open, because the same answer is served again after the payment.
  const order = await openOrder();
  await typeCard('12');
  await tap('Finalizar compra');
  await expect.element(see('Confira o código de segurança do cartão.')).toBeVisible();
  await tap('Ok, entendi');
  await type('CVV', '123');
  // Held before the tap, so that the request can't be answered first.
  const answer = servers.holdAnswer('pagamento/pagar');
  await tap('Finalizar compra');
  const { store, start } = purchaseClock;
  // Only the end of the purchase moves to now; the rest of the clock's state stays as it was.
  start({ ...store.getState(), endsAt: Date.now() });
  await expect.element(inFront('00:00 min')).toBeVisible();
  // A dialog that came late would escape a check made at once, so a real second goes by first.
  await new Promise((resolve) => setTimeout(resolve, SECOND));
  expect(page.getByRole('dialog').query()).toBeNull();
  // The app never gets the answer to its charge, and has to find out by asking that the two
  // tickets of R$ 20 are paid.
  answer.getLost();
  await expect.element(inFront('Total: R$ 40,00')).toBeVisible();
  await expect.element(page.getByRole('heading', { name: 'Resumo da compra' })).toBeVisible();
  expect(await servers.requests('DELETE', 'ingressos')).toEqual([]);
  // The office may go on listing what was bought.
  await servers.answer({ path: 'pedidoAtivo', body: order.kind === 'accepted' && order.data });
  // Counted before the summary is left, so that the poll below measures just the requests that
  // leaving it causes.
  const asked = (await servers.requests('GET', 'eventos/pedidoAtivo')).length;
  await userEvent.keyboard('{Escape}');
  await expect.element(see('atividades disponíveis')).toBeVisible();
  await expect.poll(() => servers.requests('GET', 'eventos/pedidoAtivo')).toHaveLength(asked + 2);
  // The order is listed as active again, but it was bought, so no clock may run for it.
  await expect.element(page.getByText(/ min$/)).not.toBeInTheDocument();
});

test('a card pays what its screen shows, and nothing changes that before the outcome is known', async () => {
  const servers = await buy(2, 'CREDITO');
  await expect.element(see('2 ingresso(s)')).toBeVisible();
  await typeCard('123');
  // A code that is still valid and unpaid: paying by card as well could charge the order twice,
  // hence the warning.
  openOrderOf(servers).pix = { code: '000201', until: Date.now() + MINUTE, paidAt: null };
  await tap('Finalizar compra');
  const dialog = page.getByRole('dialog');
  await expect.element(dialog).toHaveTextContent('Não pague mais o código Pix');
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  const path = { session: 3070 };
  const body = { codigoCategoria: 1, quantidadeDevolucao: 1 };
  // The order changes behind the form, which still shows R$ 40. One ticket of R$ 20 goes and one
  // of category 2 comes; the new total of R$ 30 puts that one at R$ 10.
  await TicketService.doRemoveSequentialTickets({ path, body });
  await TicketService.doAddSequentialTickets({ path, body: { ...body, codigoCategoria: 2 } });
  await tap('Finalizar compra');
  await expect.element(see('O pedido mudou')).toBeVisible();
  await tap('Ok, entendi');
  await expect.element(see('R$ 30,00')).toBeVisible();
  // Neither the warning nor the changed total let a charge through.
  expect(await servers.requests('POST', 'pagamento/pagar')).toEqual([]);

  const cart = page.getByRole('button', { name: /^Ingressos selecionados/ }).last();
  // Measured before the charge begins, to test the same spot while it runs.
  const { x, y, width } = cart.element().getBoundingClientRect();
  const answer = servers.holdAnswer('pagamento/pagar');
  await tap('Finalizar compra');
  await expect.poll(() => servers.requests('POST', 'pagamento/pagar')).toHaveLength(1);
  // The topmost element at the middle of the button, 5 pixels below its upper edge, must be
  // something else: the cart is covered and can't be pressed.
  expect(cart.element().contains(document.elementFromPoint(x + width / 2, y + 5))).toBe(false);
  // Not awaited yet, because the change waits for its dialog to be closed. Awaiting it here would
  // hang the test.
  const changing = changeCount(3070, 1, [], 1);
  await expect.element(see('O pedido fica como está até sabermos.')).toBeVisible();
  await tap('Ok, entendi');
  await changing;
  // The sandbox has already taken the payment; only its answer is held back.
  expect(openOrderOf(servers)).toBeUndefined();

  // The whole service fails before the held answer is lost. In the other order the app could ask
  // at once and learn the outcome.
  await servers.answer({ api: 'bilheteria', drop: true });
  answer.getLost();
  await expect.element(see('Ainda não sabemos se o pagamento foi feito')).toBeVisible();
  await expect.element(page.getByText(/ min$/).last()).not.toBeVisible();
  await servers.repair();
  await tap('Consultar de novo');
  await expect.element(inFront('Total: R$ 30,00')).toBeVisible();
});

// The order vanishes either when the app asks about a Pix before the charge, or with the charge
// itself. In both cases the person must read about the order, not about the card.
test.each([
  ['before', 'consultar-situacao-pix'],
  ['while', 'pagamento/pagar'],
])('an order that ends %s its card is charged is no refusal of the card', async (_, path) => {
  const { sandbox } = await buy(1, 'CREDITO');
  await expect.element(see('1 ingresso')).toBeVisible();
  await typeCard('123');
  // Kept in a variable, since the wrapper below replaces `sandbox.handle` and would call itself if
  // it read it from there.
  const { handle } = sandbox;
  sandbox.handle = (request) => {
    if (new URL(request.url).pathname.endsWith(path)) sandbox.state.ticketOffice.orders = [];
    return handle(request);
  };
  await tap('Finalizar compra');
  await expect.element(see('O pedido não está mais aberto')).toBeVisible();
  await tap('Ok, entendi');
  await expect.element(see('atividades disponíveis')).toBeVisible();
  expect(page.getByRole('dialog').query()).toBeNull();
});

test('a Pix code that is over is not there to be copied, whether or not the server can be asked', async () => {
  const servers = await buy(1, 'PIX');
  await tap('Gerar código pix');
  await expect.element(see(/expira em/)).toBeVisible();
  await servers.answer({ path: 'consultar-situacao-pix', drop: true });
  // Six minutes outlast the code, but not the fifteen that `buy` gives the purchase, so it is the
  // code alone that is over.
  pass(6 * MINUTE);
  await expect.element(see(/^Não pague mais com ele/)).toBeVisible();
  expect(page.getByRole('button', { name: 'COPIAR CÓDIGO' }).query()).toBeNull();
  await tap('Meus pedidos');
  await expect.element(page.getByRole('heading', { name: 'Meus pedidos' })).toBeVisible();
});

test('when the time is up the tickets go back', async () => {
  await buy(1, 'CREDITO');
  await expect.element(see('R$ 20,00')).toBeVisible();
  pass(TIME);
  await expect.element(see(/os ingressos voltaram para a venda/)).toBeVisible();
  // A 404 to the question for the active order shows that the server holds none any more.
  expect(await openOrder()).toMatchObject({ kind: 'refused', status: 404 });
  await tap('Ok, entendi');
  await expect.element(see('atividades disponíveis')).toBeVisible();
  // Nothing of its time is left for the next purchase.
  expect(Object.keys(localStorage).filter((key) => /timeStarted|addTime/.test(key))).toEqual([]);
});

test('a Pix is copied, asked about and noticed once it is paid', async () => {
  // Stubbed, so the test sees what would be copied without writing to the real clipboard.
  const copied = vi.spyOn(navigator.clipboard, 'writeText').mockResolvedValue();
  // Six tickets of R$ 20 make R$ 120. Only 30 seconds are left, less than the code will last.
  const servers = await buy(6, 'PIX', 30 * SECOND);
  await expect.element(see('R$ 120,00')).toBeVisible();
  await tap('Gerar código pix');
  // Accepts 01:30 down to 01:20, to leave room for a slow run.
  await expect.element(see(/expira em 01:(30|2\d)/)).toBeVisible();
  await tap('COPIAR CÓDIGO');
  expect(copied).toHaveBeenCalledWith(expect.stringMatching(/^000201/));

  await tap('VALIDAR MEU PAGAMENTO');
  await expect.element(see('Aguardando o Pix')).toBeVisible();
  await tap('Ok, entendi');
  await servers.answer({ path: 'consultar-situacao-pix', drop: true });
  await tap('VALIDAR MEU PAGAMENTO');
  await expect.element(see(/^Ocorreu um erro no servidor ao consultar a situação do PIX/)).toBeVisible();
  await tap('Ok, entendi');
  await servers.repair();

  // What can still be paid is not given back: the purchase lasts as long as the code.
  await userEvent.keyboard('{Escape}');
  // The purchase had 30 seconds, and now shows more than a minute: the screen has moved its end to
  // that of the code.
  await expect.element(inFront(/^1:\d\d min/)).toBeVisible();
  await tap('Gerar código pix');
  await tap('VALIDAR MEU PAGAMENTO');
  await expect.element(see('Aguardando o Pix')).toBeVisible();
  // Paid while the dialog about waiting is open. Nothing is tapped after this, so the screen has
  // to notice by itself.
  payPix(servers);
  await expect.element(page.getByRole('heading', { name: 'Pix recebido' })).toBeVisible();
  // What was waited for is over, and nothing that was paid lies below it.
  expect(page.getByRole('dialog').query()).toBeNull();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('atividades disponíveis')).toBeVisible();
});

test('an answer without a Pix code says why, and never that the order was received', async () => {
  const servers = await buy(1, 'PIX');
  // Replaces one answer only. This one carries a message code and no Pix code; the empty body
  // further down carries neither, and then the person is sent to check the order.
  await servers.answer({
    path: 'pagar-pix',
    body: { cod: 'COD_BILHETERIA_ERRO_PAGAMENTO' },
    times: 1,
  });
  await tap('Gerar código pix');
  await expect.element(see('Pagamento não aprovado')).toBeVisible();
  await page.getByRole('button', { name: 'Voltar' }).last().click();
  await servers.answer({ path: 'pagar-pix', body: {}, times: 1 });
  await tap('Gerar código pix');
  await expect.element(see('Confira o seu pedido')).toBeVisible();
});

test('a Pix whose time ends with that of the purchase is told once, and keeps what may still be paid', async () => {
  const servers = await buy(1, 'PIX', MINUTE);
  // The code lasts 120 seconds and the purchase one minute. The screen lets the purchase last
  // until the end of the code, so both are over together, and the expired code is the one thing
  // told.
  await servers.answer({ path: 'pagar-pix', body: { codigoPix: '000201', tempoExpiracaoPix: 120 } });
  await servers.answer({
    path: 'consultar-situacao-pix',
    body: { cod: 'COD_BILHETERIA_PAGAMENTO_PIX_AGUARDANDO_CONFIRMACAO' },
  });
  await tap('Gerar código pix');
  await expect.element(see(/expira em 0[12]:/)).toBeVisible();
  pass(2 * MINUTE);
  await expect.element(see('O código Pix expirou')).toBeVisible();
  await tap('Ok, entendi');
  await expect.element(see('atividades disponíveis')).toBeVisible();
  expect(page.getByRole('dialog').query()).toBeNull();
  // The server still calls the Pix awaited, so the tickets may yet be paid and stay with the
  // order.
  expect(await servers.requests('DELETE', 'ingressos')).toEqual([]);
});

// Three ways for the app to find out. The last starts from the cart, which is what an undefined
// payment type opens.
test.each([
  ['when the app comes back', 'PIX', TIME, comeBack],
  ['when the time is up', 'PIX', TIME, () => pass(TIME)],
  ['when the payment is refused', undefined, TIME, () => tap('Ir para o pagamento')],
] as const)('a Pix that was paid elsewhere is told %s', async (_, paymentType, timeLeft, act) => {
  const servers = await buy(1, paymentType, timeLeft);
  await expect.element(inFront('R$ 20,00')).toBeVisible();
  // The cart has a box to tick before it leads on to the payment.
  if (!paymentType) await page.getByRole('checkbox').click();
  payPix(servers);
  await act();
  await expect.element(page.getByRole('heading', { name: 'Pix recebido' })).toBeVisible();
  // Matters most when the time is up, as that is when unpaid tickets are given back.
  expect(await servers.requests('DELETE', 'ingressos')).toEqual([]);
  // Once.
  await userEvent.keyboard('{Escape}');
  await expect.element(see('atividades disponíveis')).toBeVisible();
});

test('a Pix that was paid takes the place of no other tickets', async () => {
  const servers = await buy(1, 'PIX');
  await tap('Gerar código pix');
  await expect.element(see(/expira em/)).toBeVisible();
  // Nobody waits before the next choice.
  const { owner } = openOrderOf(servers);
  servers.sandbox.state.ticketOffice.queue.push({ session: 3070, owner, since: 0 });
  // Leaves the Pix screen before the payment, so that it is not there to open the summary.
  go(routesName.ordersNavigator, { showMyTickets: true });
  payPix(servers);
  await expect.poll(openOrder).toMatchObject({ status: 404 });
  await tap('Abrir menu');
  await tap('Ingressos');
  await tap('Pesquisar');
  await type('Qual evento você procura?', 'grande circo');
  await page
    .getByRole('button', { name: /grande circo/i })
    .last()
    .click();
  await page.getByRole('button', { name: /11h00/ }).last().click();
  await tap('Mais: Inteira');
  await tap('Selecionar');
  await expect.element(page.getByRole('heading', { name: 'Ingressos selecionados' })).toBeVisible();
  // The new order holds just the ticket chosen now; the paid one was not carried over.
  expect(openOrderOf(servers).tickets).toHaveLength(1);
  expect(page.getByRole('dialog').query()).toBeNull();

  // Nor where one more ticket begins another order, with a time of its own.
  payPix(servers);
  // The order in this cart has just been paid, so one more ticket starts a new order, and the
  // person is asked whether to go on.
  await tap('Mais: Inteira');
  await expect.element(see(/^O pedido nº \d+ está pago/)).toBeVisible();
  await tap('Continuar a compra');
  await expect.element(page.getByRole('heading', { name: 'Ingressos selecionados' })).toBeVisible();
  // A new order has about fifteen minutes, not the rest of the paid order's time.
  await expect.element(inFront(/^1[45]:\d\d min/)).toBeVisible();
  expect(openOrderOf(servers).tickets).toHaveLength(1);
});

test('what a card has paid while nobody was logged in is told before more is bought', async () => {
  const servers = await buy(1, 'CREDITO');
  await expect.element(see('R$ 20,00')).toBeVisible();
  await typeCard('123');
  // This answer is never let go, so the app can't hear of the payment before the session ends.
  servers.holdAnswer('pagamento/pagar');
  await tap('Finalizar compra');
  // Waits until the sandbox has charged the card. Ending the session sooner could leave the order
  // unpaid.
  await expect.poll(() => openOrderOf(servers)).toBeUndefined();
  await endSession();

  await logIn({ credencial: 123456 });
  go(routesName.homePage);
  // Awaited only after the dialog is answered, as the choice made there decides whether the ticket
  // is added.
  const changing = changeCount(3070, 1, [], 1);
  await expect.element(page.getByRole('dialog')).toHaveTextContent('O Grande Circo Pequeno');
  await tap('Continuar a compra');
  await changing;
  expect(openOrderOf(servers).tickets).toHaveLength(1);
  // Once.
  await changeCount(3070, 1, [], 1);
  // The second change went through without a question: one ticket became two.
  expect(openOrderOf(servers).tickets).toHaveLength(2);
});

test('a payment without any confirmation is not said to be none, and is looked for once more', async () => {
  const servers = await buy(1, 'CREDITO');
  await expect.element(see('R$ 20,00')).toBeVisible();
  await typeCard('123');
  // The `$` keeps the rule to addresses that end there. The card is not charged, as the order can
  // still be paid further down.
  await servers.answer({ path: 'pagamento/pagar$', drop: true, times: 1 });
  await tap('Finalizar compra');
  await expect.element(see('Ainda não sabemos se o pagamento foi feito')).toBeVisible();
  pass(MINUTE + SECOND);
  await tap('Consultar de novo');
  await expect.element(see(/^Até agora não recebemos nenhuma confirmação/)).toBeVisible();
  await tap('Ok, entendi');
  await expect.element(page.getByRole('button', { name: 'Finalizar compra' })).toBeVisible();
  // The bank was slow.
  const validade = { mes: '03', ano: '2030' };
  const cartao = {
    numero: '4111111111111111',
    bandeira: 'visa',
    nome_portador: 'MARIA',
    cvv: '123',
    validade,
  };
  // Paid through the service and not the form, so the screen knows nothing of it.
  expect(await TicketService.doPayment({ body: { cartao } })).toMatchObject({ kind: 'accepted' });
  // Without details the dialog just names no events, and the summary must still open.
  await servers.answer({ path: 'detalhamento', status: 500, body: {} });
  const changing = changeCount(3070, 1, [], 1);
  await tap('Ver os ingressos');
  await expect.element(page.getByRole('heading', { name: 'Pagamento aprovado' })).toBeVisible();
  // That its tickets can't be read says nothing against the payment.
  await expect.element(page.getByLabelText('Carregando').last()).not.toBeVisible();
  expect(page.getByRole('button', { name: 'Tentar novamente' }).query()).toBeNull();
  await changing;
  // Choosing to see the tickets gives up the change, so no new order was begun.
  expect(openOrderOf(servers)).toBeUndefined();
});

test('a Pix code is over with its time, or with a change of the order; the tickets are still there', async () => {
  const servers = await buy(6, 'PIX');
  await tap('Gerar código pix');
  await expect.element(see(/expira em/)).toBeVisible();
  // Over for the server, while the countdown on the screen still runs. The person learns it from
  // the answer to the tap.
  openOrderOf(servers).pix!.until = Date.now();
  await tap('VALIDAR MEU PAGAMENTO');
  await expect.element(see(/eles continuam reservados/)).toBeVisible();
  await tap('Ok, entendi');
  await tap('Gerar código pix');
  await expect.element(see(/expira em/)).toBeVisible();
  await userEvent.keyboard('{Escape}');
  // A code that ends sooner does not shorten the purchase, which keeps its own fifteen minutes.
  await expect.element(inFront(/^1[45]:\d\d min/)).toBeVisible();
  await changeCount(3070, 1, [], 1);
  await expect.element(see('O código Pix não vale mais')).toBeVisible();
  await tap('Ok, entendi');
  await changeCount(3070, 1, [], 1);
  // The changed order has no code left to lose, so a second change says nothing.
  expect(page.getByRole('dialog').query()).toBeNull();
});

test.each([
  ['a connection', { api: 'bilheteria', drop: true }],
  ['a word about the Pix', { path: 'consultar-situacao-pix', status: 500, body: {} }],
])('time that runs out without %s leaves open only what could be paid', async (_, rule) => {
  const servers = await buy(1, 'PIX');
  await tap('Gerar código pix');
  await expect.element(see(/expira em/)).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Gerar código pix')).toBeVisible();
  // Set after the code was shown. When the server can't say, it is the shown code that makes the
  // order one that may be paid.
  await servers.answer(rule);
  pass(TIME);
  await expect.element(see(/^Ainda não sabemos se ele foi pago/)).toBeVisible();
  expect(await servers.requests('DELETE', 'ingressos')).toEqual([]);
});

test('only an order that the server does not hold any more is said to be gone', async () => {
  const servers = await buy(1, 'PIX');
  await expect.element(see('R$ 20,00')).toBeVisible();
  // No Pix code was made here, so even without a connection the app can say that nothing was paid,
  // only not return the tickets.
  await servers.answer({ api: 'bilheteria', drop: true });
  pass(TIME);
  await expect.element(see(/acabou, e nada foi pago/)).toBeVisible();
  await servers.repair();
  await tap('Ok, entendi');
  await expect.element(see('atividades disponíveis')).toBeVisible();
  // The server still holds the order, and the clock for it starts again.
  await expect.element(inFront(/^1[45]:\d\d min/)).toBeVisible();
  // Now the order is really gone, and coming back to the app is what makes it look.
  servers.sandbox.state.ticketOffice.orders = [];
  comeBack();
  await expect.element(see(/não estão mais reservados/)).toBeVisible();
  await tap('Ok, entendi');
  await expect.element(see('atividades disponíveis')).toBeVisible();
  expect(page.getByRole('dialog').query()).toBeNull();
});

test('the time for an order goes on after a log-out, for nobody else', async () => {
  await buy(1, 'PIX', 10 * MINUTE);
  await expect.element(inFront(/^(10|9):\d\d min/)).toBeVisible();
  // Switches to another person, who then holds a ticket and opens the events. The first person's
  // order is still open, so there the ticket joins it.
  const open = async (credencial: number) => {
    await endSession();
    await logIn({ credencial });
    await TicketService.doAddSequentialTickets({
      path: { session: 3070 },
      body: { codigoCategoria: 1, quantidadeDevolucao: 1 },
    });
    go(routesName.homePage);
    go(routesName.ticketsNavigator);
  };
  await open(345678);
  await expect.element(inFront(/^1[45]:\d\d min/)).toBeVisible();
  await open(123456);
  // The first person finds the time that was left, untouched by the fresh fifteen minutes of the
  // other.
  await expect.element(inFront(/^(10|9):\d\d min/)).toBeVisible();
});
