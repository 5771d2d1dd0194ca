/*
 * Drives the whole app in a browser, through its ticket screens, against sandbox servers. Each
 * test opens the app for a credential, walks the screens by visible text and roles, and checks
 * both what is shown and what reached the servers. Failures are staged before the tap that should
 * meet them: an answer that is lost after the change was made, a request that is dropped, a fixed
 * status or a delay. The sandbox's state is read and altered directly where a change has to come
 * from outside the app. Counts of requests run from the start of a test, so later expectations
 * include earlier steps.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { rereadChangedOrder } from '#/screens/TicketOrder/ticketOrder';
import { TicketService } from '#/services/ticketOffice';
import { forgetTap } from '#/utils/doubleTap';
import type { Order } from '../../../sandbox/ticketOffice/orders.ts';
import { comeBack, dismiss, go, openAppAs, pass, type Servers, see, tap, type } from '../../../test/app';

/**
 * Takes the last match because the screen underneath can hold the same words, and the one in front
 * comes later in the document.
 */
const inFront = (text: string | RegExp) => page.getByText(text).last();
/**
 * A locator looks anew at each use, so this one constant serves every test. `dialog.query()` gives
 * null when no dialog is open, without waiting for one.
 */
const dialog = page.getByRole('dialog');
/** In the cart of a free order. The screen before it shows the number of tickets too. */
const freeCart = page.getByRole('button', { name: 'Finalizar pedido' });
const box = (name: string | RegExp) => page.getByRole('checkbox', { name });

/** Opens a session of an event, found by a part of its name. */
async function openSession(name: string, session: RegExp) {
  // The caller may be on any screen that shows this button, as after `openAppAs`; the steps below
  // then depend on each other in this order.
  await tap('Ingressos');
  await tap('Pesquisar');
  await type('Qual evento você procura?', name);
  // The list as it was before the search goes away under the finger.
  await expect.element(see('atividade disponível')).toBeVisible();
  // The tests pass names in lower case, so 'roda de samba' has to match 'Roda de Samba no Jardim'.
  // The name becomes a pattern unescaped: a bracket or a dot in it would not be taken literally.
  await tap(new RegExp(name, 'i'));
  // The next click follows a tap at once. Forgetting that tap first lets the click count as one of
  // its own and not as the second half of a double tap.
  forgetTap();
  await page.getByRole('button', { name: session }).last().click();
}
/**
 * Looks only in the banner, since a screen can have a 'Voltar' of its own in its main part, as the
 * cart does.
 */
const back = () => page.getByRole('banner').getByRole('button', { name: 'Voltar' }).last().click();
/** Waits for it where it is touched: nothing else reaches into the map. */
const seat = (name: string) =>
  page.frameLocator(page.getByTitle('Mapa de assentos')).getByRole('button', { name });
/**
 * Hovers first, which waits until a seat with this exact name exists. As the name carries the
 * state ('disponível', 'selecionado'), a touch also waits for the change before it to show.
 */
const touch = async (name: string) => {
  await seat(name).hover();
  // The map moves while the words around it come.
  let top = 0;
  // Each call remembers the position for the next one, so two equal looks in a row are needed.
  // With tops of 300, 340 and 340 it answers false, false, true: the first is compared with the
  // starting 0.
  const stands = () => {
    const before = top;
    top = page.getByTitle('Mapa de assentos').element().getBoundingClientRect().top;
    return top === before;
  };
  // The half second between two looks matters: looks that follow each other too closely could find
  // the same position in the middle of a move.
  await expect.poll(stands, { interval: 500 }).toBe(true);
  forgetTap();
  await seat(name).click();
};

/**
 * Matches a part of the path, with case. 'Sequencial' therefore counts both `adicionarSequencial`
 * and `confirmarSequencial`, while the longer word counts only the first.
 */
const sent = async (servers: Servers, method: string, word: string) =>
  (await servers.requests(method, '')).filter(({ path }) => path.includes(word)).length;

/** Time enough for the app to ask how the order stands, and to act on it. */
const aMoment = () => new Promise((resolve) => setTimeout(resolve, 1000));

/** What the list of events was last narrowed to. */
const askedFor = async (servers: Servers) =>
  (await servers.requests('GET', 'eventos')).findLast(({ path }) => path === 'eventos')!.query;

/** Its Pix code has been paid. */
const paid = (order: Order): Order[] => [
  { ...order, pix: { code: '000201', until: Number.POSITIVE_INFINITY, paidAt: Date.now() } },
];

/** Nobody is left before those who wait. */
const callEverybody = ({ sandbox }: Servers) => {
  // An hour in milliseconds is taken from the start of each wait. Only places that exist now are
  // moved, so a queue joined later needs another call.
  for (const place of sandbox.state.ticketOffice.queue) place.since -= 3_600_000;
};

test('free tickets are chosen, changed and confirmed once, also when the answers get lost', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openSession('roda de samba', /15h00/);
  await tap('Selecionar');
  await expect.element(see('Escolha ao menos um ingresso para seguir.')).toBeVisible();
  await tap('Mais: Inteira');
  await tap('Mais: Meia-entrada');
  // Before the first 'Selecionar' the choice lives on the screen alone; no request for tickets may
  // have gone out yet.
  expect(await sent(servers, 'POST', 'Sequencial')).toBe(0);
  await tap('Selecionar');
  await expect.element(freeCart).toBeVisible();
  await expect.element(inFront('2 Ingresso(s)')).toBeVisible();

  // Once they are in the cart, each change is sent.
  await back();
  // The server adds the ticket but its answer never arrives. The app has to read the order: one
  // half-price ticket before and two now gives (2 - 1) * 1 > 0 in `changeCount`, so the change
  // counts as made and is not sent again.
  await servers.answer({ path: 'adicionarSequencial', lost: true, times: 1 });
  await tap('Mais: Meia-entrada');
  await expect.element(inFront('3 Ingresso(s)')).toBeVisible();
  expect(await sent(servers, 'POST', 'adicionarSequencial')).toBe(1);
  await tap('Mais: Meia-entrada');
  await expect.element(inFront('4 Ingresso(s)')).toBeVisible();
  // The order now has one full and three half-price tickets. The button of the full price is
  // disabled although the last ones were of the other kind, so the limit is on their sum.
  await expect.element(page.getByRole('button', { name: 'Mais: Inteira' }).last()).toBeDisabled();
  await tap('Selecionar');
  await expect.element(inFront('Total: Grátis')).toBeVisible();
  const less = page.getByRole('button', { name: 'Menos: Meia-entrada' }).last();
  await less.click();
  // Closing the question must change nothing. Only the second round, answered with 'SIM', brings
  // the four tickets down to three.
  await dismiss();
  forgetTap();
  await less.click();
  await tap('SIM');
  await expect.element(inFront('3 Ingresso(s)')).toBeVisible();

  await tap('Finalizar pedido');
  await expect.element(dialog).toHaveTextContent('Marque que está ciente');
  await tap('Ok, entendi');
  await box(/regras de compra/).click();
  await tap('Finalizar pedido');
  await dismiss();
  await tap('Finalizar pedido');
  // A refusal with a code the app knows. It must lead to its own explanation and leave the order
  // open, so that the confirmation can be tried again below.
  const body = { data: { codigoRetorno: 'COD_BILHETERIA_PEDIDO_GRATUITO_REPETIDO' } };
  await servers.answer({ path: 'confirmarPedidoGratuito', status: 412, body, times: 1 });
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Você já tem ingressos');
  await tap('Ok, entendi');
  await tap('Finalizar pedido');
  await servers.answer({ path: 'confirmarPedidoGratuito', lost: true, times: 1 });
  // Two hazards at once: a double click on the confirmation and an answer that gets lost.
  await page.getByRole('button', { name: 'SIM' }).dblClick();
  await expect.element(see('Ingressos confirmados')).toBeVisible();
  await expect.element(see('Total: R$ 0,00')).toBeVisible();
  // One request was refused with 412 and one was made with its answer lost. A third would mean
  // that the double click or the lost answer had sent the confirmation again.
  expect(await sent(servers, 'POST', 'confirmarPedidoGratuito')).toBe(2);
});

test('a change that nobody knows of is looked for before another one is sent', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openSession('roda de samba', /15h00/);
  await tap('Mais: Inteira');
  await tap('Selecionar');
  await expect.element(freeCart).toBeVisible();
  await expect.element(inFront('1 Ingresso(s)')).toBeVisible();
  await servers.answer({ path: 'adicionarSequencial', lost: true, times: 1 });
  // With the order unreadable as well, the app can't find out whether the ticket was added, and
  // has to say so instead of guessing.
  await servers.answer({ path: 'pedidoAtivo', drop: true });
  await tap('Mais: Inteira');
  await expect.element(dialog).toHaveTextContent('Ainda não sabemos se deu certo');
  await tap('Ok, entendi');
  await servers.repair();
  await tap('Mais: Inteira');
  await expect.element(inFront('2 Ingresso(s)')).toBeVisible();
  // The first tap had already made the second ticket. The tap after the repair finds it in the
  // order, so the count goes to 2 with still a single request; sending blindly would have made 3.
  expect(await sent(servers, 'POST', 'adicionarSequencial')).toBe(1);
});

test('an earlier choice of tickets that turns out to be made is told before another one', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openSession('roda de samba', /15h00/);
  for (let i = 0; i < 3; i++) await tap('Mais: Inteira');
  await servers.answer({ path: 'confirmarSequencial', lost: true, times: 1 });
  await servers.answer({ path: 'pedidoAtivo', drop: true });
  await tap('Selecionar');
  await expect.element(dialog).toHaveTextContent('Ainda não sabemos se deu certo');
  await tap('Ok, entendi');
  await servers.repair();
  // The choice goes from three to one while the earlier request for three has in fact been carried
  // out. The app must show the three and not send the new choice on top of them.
  for (let i = 0; i < 2; i++) await tap('Menos: Inteira');
  await tap('Selecionar');
  await expect.element(dialog).toHaveTextContent('O pedido já tem ingressos desta sessão');
  await tap('Ok, entendi');
  await expect.element(inFront('3 Ingresso(s)')).toBeVisible();
  expect(await sent(servers, 'POST', 'Sequencial')).toBe(1);
});

test('who gives the last ticket back goes on at once: the clock is that of the next order, or stops', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openSession('roda de samba', /15h00/);
  await tap('Mais: Inteira');
  await tap('Selecionar');
  await expect.element(freeCart).toBeVisible();
  await expect.element(inFront('1 Ingresso(s)')).toBeVisible();
  await back();
  // Moves the clock five minutes on, so that an old countdown can be told from a new one: about 15
  // minutes would now stand near 10, which the pattern for 14 or 15 below does not match.
  pass(5 * 60_000);
  // This answer comes 2.5 seconds late, so that going on at once is tested while it may still be
  // outstanding.
  await servers.answer({ path: 'consultar-situacao-pix', delayMs: 2500 });
  await tap('Menos: Inteira');
  await tap('Mais: Meia-entrada');
  await tap('Selecionar');
  await expect.element(freeCart).toBeVisible();
  await expect.element(inFront('1 Ingresso(s)')).toBeVisible();
  await expect.element(inFront(/^1[45]:\d\d min/)).toBeVisible();
  expect(dialog.query()).toBeNull();
  await back();
  await tap('Menos: Meia-entrada');
  await back();
  await dismiss();
  await back();
  await tap('Trocar de sessão');
  await expect.element(see('Sessões a venda')).toBeVisible();
  // No tickets are left and the session has been left, so no countdown of any length may remain.
  await expect.element(inFront(/^\d+:\d\d min/)).not.toBeInTheDocument();
});

const isGone = ['O pedido não está mais aberto', 'Ok, entendi'] as const;
const isPaid = ['Você já comprou ingressos', 'Continuar a compra'] as const;

// The columns are: the name, what becomes of the order on the server, what makes the app notice,
// the dialog with the button that closes it, and the number of tickets the app shows afterwards.
test.each([
  ['let go', () => [], comeBack, isGone, 0],
  ['paid in the bank', paid, comeBack, isPaid, 0],
  ['paid before one more ticket is taken', paid, () => tap('Mais: Inteira'), isPaid, 1],
] as const)(
  'an order that was %s is not shown as chosen any more',
  async (_, change, act, [title, button], count) => {
    const servers = await openAppAs({ credencial: 123456 });
    await openSession('canções da serra', /20h00/);
    for (let i = 0; i < 2; i++) await tap('Mais: Inteira');
    await tap('Selecionar');
    const cart = page.getByRole('heading', { name: 'Ingressos selecionados' });
    await expect.element(cart).toBeVisible();
    await back();
    await expect.element(cart).not.toBeInTheDocument();
    const { ticketOffice } = servers.sandbox.state;
    // Replaces all orders behind the app's back. The first row leaves none; the others keep the
    // same order, now with a paid Pix code.
    ticketOffice.orders = change(ticketOffice.orders.at(-1)!);
    await act();
    await expect.element(dialog).toHaveTextContent(title);
    await tap(button);
    // The next order has the whole time; without one there is no clock.
    await expect.element(inFront(count ? /^1[45]:\d\d min/ : 'Selecionar')).toBeVisible();
    // With a count of 0 neither a number of tickets nor a clock may be left anywhere in the
    // document. In the last row the count is 1 and not 3: the new ticket starts an order of its
    // own, and the two paid ones are not carried over.
    await expect.poll(() => page.getByText(/ Ingresso\(s\)| min$/).elements().length > 0).toBe(count > 0);
    if (count) await expect.element(inFront(`${count} Ingresso(s)`)).toBeVisible();
  },
);

test('seats are taken on the map, get their prices, and go back from the cart', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  // Nobody may have more than the two that are taken here.
  const session = { codSessao: 3060, dataEvento: '2099-12-31T20:00', status: 'DISPONIVEL_WEB' };
  const sessoesAtivas = [{ ...session, quantidadeMaximaDisponivelSessao: 2 }];
  // The path is a pattern; the `$` keeps this answer to the list of sessions itself, away from
  // longer paths that go on after it.
  await servers.answer({ path: 'sessoes$', body: { sessoesAtivas } });
  await openSession('passos de chuva', /20h00/);
  await tap('Ok, entendi');
  await touch('Assento A-12, disponível');
  await touch('Assento A-12, selecionado');
  // Waits until the seat is free again. A double click before that could hit it while it is still
  // held, and give it back instead of taking it.
  await seat('Assento A-12, disponível').hover();
  forgetTap();
  await seat('Assento A-12, disponível').dblClick();
  await seat('Assento A-12, selecionado').hover();
  // One request for the first touch and one for the double click. Were its second click let
  // through, the seat would go back and the hover above would not find it selected.
  expect(await sent(servers, 'GET', 'selecionarCadeira')).toBe(2);
  await userEvent.keyboard('{Escape}');
  await tap('Continuar nesta sessão');
  // Somebody else is quicker.
  await touch('Assento J-16, disponível');
  await expect.element(dialog).toHaveTextContent('Outra pessoa pode ter escolhido antes.');
  await tap('Ok, entendi');
  // Here the request itself fails and the seat is not taken. `tellWhyNot` puts the text for a
  // missing answer in place of the one for the code.
  await servers.answer({ path: 'selecionarCadeira', drop: true });
  await touch('Assento A-11, disponível');
  await expect.element(dialog).toHaveTextContent('Não conseguimos falar com o Tolv.');
  await tap('Ok, entendi');
  await servers.repair();
  // The same seat again, now with the change made and only the answer lost. In `take`, `isMade`
  // finds the ticket in the order and keeps it, so the seat still turns up as selected.
  await servers.answer({ path: 'selecionarCadeira', lost: true, times: 1 });
  await touch('Assento A-11, disponível');
  await seat('Assento A-11, selecionado').hover();

  await tap('Legendas');
  await tap('Selecionar');
  await expect.element(see('Cadeirante')).not.toBeInTheDocument();
  await tap('Selecionar');
  await expect.element(dialog).toHaveTextContent('Escolha o tipo de cada ingresso.');
  await tap('Ok, entendi');
  // The index picks the seat and the name its price. Both buttons keep a name that starts with
  // 'Selecione a categoria' after a choice, or `nth(1)` would find nothing in the second round.
  for (const [i, name] of ['Inteira R$ 40,00', 'Meia-entrada R$ 20,00'].entries()) {
    await page
      .getByRole('button', { name: /^Selecione a categoria/ })
      .nth(i)
      .click();
    await page.getByRole('radio', { name }).last().click();
  }
  // The total comes from the choices before they are sent: 0 + 40 + 20 = 60.
  await expect.element(see('TOTAL: R$ 60,00')).toBeVisible();
  await tap('Selecionar');
  await expect.element(page.getByRole('button', { name: 'Ir para o pagamento' })).toBeVisible();

  // Cuts off the whole ticket office, so giving back fails however often it is tried. The seat and
  // the total of 60 have to stay, since the server still holds them.
  await servers.answer({ api: 'bilheteria', drop: true });
  await tap('Devolver: Fila A - assento 11');
  await tap('SIM');
  await expect.element(see('Não foi possível remover o assento, tente novamente mais tarde.')).toBeVisible();
  await expect.element(inFront('Total: R$ 60,00')).toBeVisible();
  await servers.repair();
  await tap('Devolver: Fila A - assento 11');
  await dismiss();
  await tap('Devolver: Fila A - assento 11');
  await tap('SIM');
  // Seat 11 had the half price, so 60 - 20 leaves 40.
  await expect.element(inFront('Total: R$ 40,00')).toBeVisible();
});

test('a map that is broken is told as one that is not there', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  // The file arrives, but it breaks off inside a tag, so it can't be parsed as SVG. This is a
  // different path from a request that fails.
  await servers.answer({ path: 'teatro.svg', html: '<svg xmlns="http://www.w3.org/2000/svg"><g id="A-1"><' });
  await openSession('passos de chuva', /20h00/);
  await expect.element(see('Mapa indisponível')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Selecionar' })).not.toBeInTheDocument();
});

test('a seat without a type shows in the cart and goes back before the payment; with the last one, the place in the queue', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  for (const place of ['A-12', 'A-11', 'A-10']) {
    // Takes the seats past the screens, one after the other, so that their order in the ticket
    // list is known: A-12 comes first.
    await TicketService.doAddNumberedTickets({ path: { session: 3060, seat: place } });
  }
  const order = servers.sandbox.state.ticketOffice.orders.at(-1)!;
  // Gives only A-12 a price category. By `hasCategory` the other two, still at 0, are not in the
  // cart, which is why the screen counts one ticket and not three.
  order.tickets[0]!.category = 1;
  go('ticketsNavigator', { screen: 'selectedTickets', initial: false });
  await expect.element(see('Falta escolher o tipo do ingresso')).toBeVisible();
  await expect.element(see('1 Ingresso(s)')).toBeVisible();
  await box(/regras de compra/).click();
  await tap('Ir para o pagamento');
  await expect.element(dialog).toHaveTextContent('Fila A - assento 11');
  await dismiss();
  // Reading the question and closing it gives nothing back; only 'Devolver e continuar' does, and
  // it leaves A-12 alone.
  expect(order.tickets).toHaveLength(3);
  await tap('Ir para o pagamento');
  await tap('Devolver e continuar');
  await expect.element(page.getByRole('radio', { name: 'PIX' })).toBeVisible();
  // The office expects this twice.
  expect(await sent(servers, 'PUT', 'pagamento/iniciar')).toBe(2);
  expect(order.tickets.map(({ seat }) => seat)).toEqual(['A-12']);

  // Takes the category away on the server, so the cart must read the order again on the way back
  // from the payment to notice it.
  order.tickets[0]!.category = 0;
  await back();
  await expect.element(see('Falta escolher o tipo do ingresso')).toBeVisible();
  expect(await sent(servers, 'PUT', 'sairFila')).toBe(0);
  await tap('Devolver: Fila A - assento 12');
  await tap('SIM');
  await expect.element(see('Todas as unidades')).toBeVisible();
  // The place in the queue went with the last seat, not before: the count was still 0 while A-12
  // was held.
  expect(await sent(servers, 'PUT', 'sairFila')).toBe(1);
});

test('who looks for an event that is sold out finds it, or reads why not', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Ingressos');
  await tap('Pesquisar');
  await type('Qual evento você procura?', 'choro no pátio com as comadres');
  await expect.element(see('Choro no Pátio Com as Comadres')).toBeVisible();
  await expect.element(see('Esgotado')).toBeVisible();
  // Anchored at both ends, the path below fails the list of events and nothing else. The search
  // has to show an error here, not an empty result.
  const body = { cod: 'COD_BILHETERIA_ERRO_LISTAGEM_EVENTOS' };
  await servers.answer({ path: '^eventos$', status: 404, body });
  await type('Qual evento você procura?', 'choro');
  await expect.element(see('Não foi possível carregar os eventos')).toBeVisible();
});

test('what an earlier purchase left is given back once for each visit, whatever the office says', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  await TicketService.doAddNumberedTickets({ path: { session: 3060, seat: 'A-12' } });
  // Each DELETE fails from here on, so the seat can never go back. The app must neither stop
  // leaving the queue because of that nor try without end.
  await servers.answer({ method: 'DELETE', status: 500, body: {} });
  await tap('Ingressos');
  await expect.poll(() => sent(servers, 'PUT', 'sairFila')).toBe(1);
  // Each return is tried three times.
  for (let i = 0; i < 3; i++) await rereadChangedOrder();
  // Three further readings of the order still show the seat, yet no fourth try follows: the three
  // belong to one return.
  expect(await sent(servers, 'DELETE', 'ingressos')).toBe(3);
  await page
    .getByRole('button', { name: /Canções da Serra/ })
    .first()
    .click();
  // Opening an event is a new visit and allows one more return: 3 + 3 = 6.
  await expect.poll(() => sent(servers, 'DELETE', 'ingressos')).toBe(6);
});

test('who needs more time for a purchase asks for it', async () => {
  await openAppAs({ credencial: 123456 });
  await openSession('roda de samba', /15h00/);
  await expect.element(inFront(/^1[45]:\d\d min/)).toBeVisible();
  // About 15 minutes less 13 leaves some two. The 6 or 7 expected after 'Sim' is thus about five
  // minutes more, not a fresh start.
  pass(13 * 60_000);
  await page.getByRole('button', { name: 'Mais tempo' }).last().click();
  await expect.element(dialog).toHaveTextContent('Precisa de mais tempo?');
  await tap('Sim');
  await expect.element(inFront(/^[67]:\d\d min/)).toBeVisible();
  await tap('Mais: Inteira');
  await tap('Selecionar');
  await expect.element(freeCart).toBeVisible();
  // Taking the first ticket must not set the clock back to the full time, nor drop the extension.
  await expect.element(inFront(/^[67]:\d\d min/)).toBeVisible();
});

test('the word of a link stands in the search field, and can be cleared', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  const filter = 'palavraChave=samba&dataInicio=20200101&dataFim=20991231';
  go('ticketsNavigator', { screen: 'tickets', params: { filter } });
  const field = page.getByRole('textbox', { name: 'Qual evento você procura?' });
  await expect.element(field).toHaveValue('samba');
  await expect.element(see('Roda de Samba no Jardim')).toBeVisible();
  await tap('Limpar');
  await expect.element(field).toHaveValue('');
  // Polled because the list is asked for only after the field has been cleared, so the last
  // request may still be the old one.
  await expect.poll(async () => (await askedFor(servers)).palavraChave).toBe('');
});

test('who came by a link to an event looks at others: the tickets stay, the cart is not behind the events', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // A link brings little more than ids; the screen has to load whatever else it shows.
  go('ticketsNavigator', { screen: 'eventSessions', params: { event: { id: 301, unidade: { id: 59 } } } });
  await page.getByRole('button', { name: /20h00/ }).last().click();
  await tap('Mais: Inteira');
  await tap('Selecionar');
  await expect.element(page.getByRole('button', { name: 'Ir para o pagamento' })).toBeVisible();
  // The office may leave out how long the order stays open.
  const answer = await TicketService.getActiveOrder({ query: { categorizados: true } });
  // Ends the test with the real answer, and lets TypeScript know that `data` exists below.
  if (answer.kind !== 'accepted') throw answer;
  await servers.answer({ path: 'pedidoAtivo', body: { ...answer.data, tempoPedidoAtivo: null } });
  await page.getByRole('main').getByRole('button', { name: 'Voltar' }).last().click();
  await expect.element(see('atividades disponíveis')).toBeVisible();
  // That something is not sent can only be seen after a wait; asked at once, the count would be 0
  // in any case.
  await aMoment();
  expect(await sent(servers, 'DELETE', 'ingressos')).toBe(0);
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('who leaves the map gives back what is not in the cart', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await openSession('passos de chuva', /20h00/);
  await tap('Ok, entendi');
  await touch('Assento A-12, disponível');
  await seat('Assento A-12, selecionado').hover();
  // The list of seats ends with the last of them; the next one is taken on the map.
  await tap('Selecionar');
  await tap('Devolver: Fila A - assento 12');
  // Only A-11 is held from here. On leaving, `leftBehind` gives `seats: ['A-11']` and `queue:
  // true`, so the seat goes back and so does the place.
  await touch('Assento A-11, disponível');
  await seat('Assento A-11, selecionado').hover();
  await back();
  await tap('Trocar de sessão');
  await expect.element(see('Sessões a venda')).toBeVisible();
  const orders = servers.sandbox.state.ticketOffice.orders;
  expect(orders.filter(({ state }) => state === 'open')).toEqual([]);
  await expect.poll(() => sent(servers, 'PUT', 'sairFila')).toBe(1);
  await aMoment();
  // Nobody is told what they did themselves.
  expect(dialog.query()).toBeNull();
});

test('a queue leads to the tickets, or ends with its reason and one place given back', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  // Shortens the time between two looks at the queue, so that changes made in the sandbox show up
  // while the expectations still wait.
  const interval = [{ id: 'filaTempoAtualizacao', numero: 1 }];
  const settings = [
    { cod: 'COD_BILHETERIA_PARAMETRIZACAO_FILA_TEMPO_ATUALIZACAO', parametrizacao: interval },
  ];
  await servers.answer({ path: 'config/parametrizacao', body: settings });
  await openSession('circo pequeno', /11h00/);
  await expect.element(see('Sua posição:')).toHaveTextContent('Sua posição: 7');
  // A place that the server has lost is taken anew.
  servers.sandbox.state.ticketOffice.queue = [];
  await expect.poll(() => servers.sandbox.state.ticketOffice.queue).toHaveLength(1);
  await tap('Sair da fila');
  // The turn comes while the question about leaving is open. It has to close unanswered, and the
  // place must not be given up, hence the count of 0 below.
  callEverybody(servers);
  // The question closes by itself when it is one's turn.
  await expect.element(see('Esta atividade não tem assentos marcados.')).toBeVisible();
  expect(dialog.query()).toBeNull();
  expect(await sent(servers, 'PUT', 'sairFila')).toBe(0);
  await back();
  await tap('Trocar de sessão');
  await expect.poll(() => sent(servers, 'PUT', 'sairFila')).toBe(1);

  await page.getByRole('button', { name: /16h00/ }).last().click();
  await expect.element(see('Sua posição:')).toBeVisible();
  callEverybody(servers);
  await expect.element(dialog).toHaveTextContent('A venda para esta sessão está encerrada no momento.');
  // This place is given back without a tap, because the session turned out to be closed: one from
  // before plus this one makes 2.
  await expect.poll(() => sent(servers, 'PUT', 'sairFila')).toBe(2);
  await tap('Ok, entendi');

  // Whoever can't leave reads that.
  servers.sandbox.state.ticketOffice.queue = [];
  await servers.answer({ path: 'sairFila', status: 500, body: {} });
  await page.getByRole('button', { name: /11h00/ }).last().click();
  await tap('Sair da fila');
  await dialog.getByRole('button').first().click();
  await expect.element(see('Erro ao sair da fila')).toBeVisible();
});

test('the units that are ticked last become the favourites', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await tap('Ingressos');
  await tap('Jardim das Palmeiras, Ponte Velha');
  // Holds back the answer to the first tick, so that the unticking and the tick of another unit
  // happen while it is still under way.
  const answer = servers.holdAnswer('unidadeFavorita/52');
  await box('Alto da Colina').click();
  await box('Alto da Colina').click();
  await box('Vila Aurora').click();
  answer.arrive();
  const favourites = () => Object.values(servers.sandbox.state.ticketOffice.favourites)[0];
  // Two favourites were there before, and Vila Aurora makes three. Unit 52 was ticked and
  // unticked, so its late answer must not bring it back.
  await expect.poll(() => [favourites()?.length, favourites()?.includes(52)]).toEqual([3, false]);
  await back();
  await expect.element(see('Jardim das Palmeiras, Ponte Velha, + 1 unidade')).toBeVisible();
  await expect.poll(async () => (await askedFor(servers)).idUo.split(';')).toHaveLength(3);
});

test('favourites that nobody could tell stay', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  // Only the first reading of the favourites fails. Saving a new one must not treat that as an
  // empty list: two known to the server plus one is 3, where overwriting would leave 1.
  await servers.answer({ method: 'GET', path: 'unidadeFavorita', status: 503, times: 1 });
  await tap('Ingressos');
  await tap(/unidades/);
  await box('Vila Aurora').click();
  const favourites = () => Object.values(servers.sandbox.state.ticketOffice.favourites)[0];
  await expect.poll(() => favourites()?.length).toBe(3);
});

test('the filter narrows the events by everything at once', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  go('ticketsNavigator', { screen: 'eventFilter', initial: false });
  // Making a unit a favourite also ticks it in the filter, so its id appears both in the stored
  // favourites and in the request at the end.
  await tap('Tornar favorita: Ponte Velha');
  await expect.element(box('Ponte Velha')).toBeChecked();
  expect(Object.values(servers.sandbox.state.ticketOffice.favourites)).toContainEqual([57]);
  await page.getByRole('tab', { name: 'Categoria' }).click();
  await tap('Música');
  await tap('Dança');
  await tap('Ver resultados');
  await expect.element(see('Roda de Samba no Jardim')).toBeVisible();
  // Several categories travel in one parameter, joined by semicolons, and the unit goes along in
  // the same request.
  expect(await askedFor(servers)).toMatchObject({ idCategoria: '2;5', idUo: '57' });
});
