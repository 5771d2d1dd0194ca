/*
 * Runs the ticket screens in a browser against a sandbox server and checks what is shown, which
 * files are saved and which requests are sent. A test changes the sandbox's state or sets its next
 * answers, moves to a screen and acts there; those preparations have to come before the step that
 * makes the request. Where the first answers matter, the sandbox and the login come before
 * `openApp`. The retry rule and the deadline are also checked without a screen, by calling
 * `readPurchases` and `isLate`.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { TicketService } from '#/services/ticketOffice';
import { routesName } from '#/utils/routesName';
import { go, logIn, openApp, openAppAs, see, startSandbox, tap } from '../../../test/app';
import { savedFiles } from '../../../test/device';
import { readPurchases } from './readPurchases';
import { isLate } from './returns';

/**
 * Returns once the order's number is visible, so a test can act on the page at once.
 */
async function openOrder(order: number) {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  go(routesName.ordersNavigator, {
    screen: 'QrcodeTicketsScreen',
    params: { order },
    initial: false,
  });
  await expect.element(see(`Nº do pedido ${order}`)).toBeVisible();
  return servers;
}

test('each ticket of an order has its page, with its own session and its own file', async () => {
  const { sandbox } = await openOrder(7002);
  // Takes the date from the sandbox, as the page writes it: for session 3021, a time like
  // "2026-10-25T18:00" is cut to ten characters and turned into "25/10/2026".
  const dayOf = (session: number) => {
    const { at } = sandbox.state.ticketOffice.sessions.find(({ code }) => code === 3020 + session)!;
    return at.slice(0, 10).split('-').reverse().join('/');
  };
  await expect.element(see(new RegExp(dayOf(0)))).toBeVisible();
  const fourth = page.getByRole('button', { name: 'Página 4 de 4' });
  await fourth.click();
  await expect.element(fourth).toHaveAttribute('aria-current', 'page');
  await expect.element(see(new RegExp(dayOf(1)))).toBeVisible();

  // A browser that can't share a file saves it.
  const given = savedFiles();
  // `given` is one array that fills up as files are saved, so it has to be taken before the tap
  // and can be polled afterwards.
  await tap('Compartilhar o ingresso');
  await expect.poll(() => given).toHaveLength(1);
  expect(given[0]!.name).toBe('A MENINA E O VENTO.pdf');
  await page.getByRole('button', { name: 'Baixar o ingresso' }).last().click();
  await expect.poll(() => given).toHaveLength(2);
  // What follows the comma is base64; decoded, it has the seat as readable text. Both the shared
  // and the downloaded file must hold the ticket of page 4.
  for (const { content } of given) expect(atob(content.split(',')[1]!)).toContain('Fileira D, lugar 5');
});

test('tickets to be saved stand below their dates', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  go(routesName.ordersNavigator, {
    screen: 'DownloadTicketsScreen',
    params: { order: 7002 },
    initial: false,
  });
  // Everything is ticked first, so the next click takes one ticket out. Box 0 is this one, and
  // boxes 1 and 2 are the seats C 7 and C 8, which is why only C 8 must be absent from the file.
  await page.getByRole('checkbox', { name: 'Todos os ingressos' }).click();
  // The second of the first session.
  await boxes.nth(2).click();
  // The text of the page comes in document order, so this proves that each time stands above its
  // own seats.
  expect(document.body.textContent).toMatch(/19h30.*Fileira C, lugar 7.*18h00.*Fileira D, lugar 4/);
  const given = savedFiles();
  await tap('Baixar');
  await expect.poll(() => given).toHaveLength(1);
  const file = atob(given[0]!.content.split(',')[1]!);
  expect(file).toContain('Fileira C, lugar 7');
  expect(file).not.toContain('Fileira C, lugar 8');
  expect(file).toContain('Fileira D, lugar 5');
});

/** One purchase for two events: music tonight, and a play later. */
async function openTwoEvents(screen: string, params?: object) {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  const { orders } = servers.sandbox.state.ticketOffice;
  // Two sessions in one order make `withOwnEvents` ask for the order's details, because the list
  // brings only the event of the first.
  const tickets = [
    { code: 1, session: 3010, category: 1 },
    { code: 2, session: 3020, category: 2, seat: 'C-9' },
  ];
  // The owner and the dates are borrowed from an existing order, so that the new one belongs to
  // the person who is logged in.
  const { owner, until, boughtAt } = orders.find(({ code }) => code === 7002)!;
  const status = 'VENDIDO' as const;
  orders.push({
    code: 7050,
    owner,
    until,
    boughtAt,
    state: 'bought',
    tickets: tickets.map((ticket) => ({ ...ticket, status })),
  });
  go(routesName.ordersNavigator, {
    screen,
    params: { order: 7050, ...params },
    initial: false,
  });
  return servers;
}
/**
 * The order matters: name, place and category of the first event, then those of the second. Two
 * names above a common list of tickets would not match. Capitals may differ between the screens.
 */
const bothEvents = /Canções da Serra.*Praça coberta.*INTEIRA.*A Menina e o Vento.*Teatro.*MEIA-ENTRADA/i;

test('two events in one purchase: each ticket names its own, also in its file', async () => {
  await openTwoEvents('QrcodeTicketsScreen');
  await expect.element(page.getByRole('heading', { name: 'Canções da Serra' })).toBeVisible();
  await page.getByRole('button', { name: 'Página 2 de 2' }).click();
  await expect.element(page.getByRole('heading', { name: 'A Menina e o Vento' })).toBeVisible();
  // The first title must be gone, not just joined by the second.
  await expect.element(page.getByRole('heading', { name: 'Canções da Serra' })).not.toBeInTheDocument();
  const given = savedFiles();
  await tap('Compartilhar o ingresso');
  await expect.poll(() => given).toHaveLength(1);
  expect(given[0]!.name).toBe('A MENINA E O VENTO.pdf');
  // The two texts can be lines apart in the file, and a plain dot would stop at a line break.
  expect(atob(given[0]!.content.split(',')[1]!)).toMatch(/A MENINA E O VENTO[\s\S]*Alto da Colina, Teatro/);
});

test.each(['DownloadTicketsScreen', 'ReturnOfTicketsScreen', 'PurchaseDetailsScreen'])(
  'two events in one purchase: %s names both, each above its tickets',
  async (screen) => {
    await openTwoEvents(screen);
    // The text below is read once, without waiting, so the second event has to be visible before.
    await expect.element(see('A Menina e o Vento')).toBeVisible();
    expect(document.body.textContent).toMatch(bothEvents);
  },
);

test('the summary names the sessions that were bought where the server tells the days of the events', async () => {
  const servers = await openTwoEvents('myOrders');
  const answer = await TicketService.getOrderDetails({ path: { order: 7050 } });
  if (answer.kind !== 'accepted') throw answer;
  // Turns the sandbox's own answer into one with a first and a last day instead of a time. The
  // earlier event's span then covers the later session too; `eventsOf` copes with such spans by
  // taking an event out once it is matched.
  const eventoSessao = answer.data.eventoSessao.map((session, i) => ({
    ...session,
    dataEvento: { menorData: session.dataEvento, maiorData: '2099-12-31T20:00:00' },
    ingressosCategoria: session.ingressosCategoria.map((ticket) => ({
      ...ticket,
      quantidade: i ? 0 : undefined,
    })),
  }));
  await servers.answer({ path: 'pagamento/detalhamento', body: { eventoSessao } });
  go(routesName.ordersNavigator, {
    screen: 'summaryTicketPayment',
    params: {
      order: { codigoPedido: 7050, cod: 'COD_BILHETERIA_PAGAMENTO_APROVADO' },
      cartao: { numero: '1111', bandeira: 'visa', nome_portador: 'MARIA SILVA' },
      isPaid: true,
    },
    initial: false,
  });
  // Both follow the form of `sessionTime`, such as "25/10 - dom, 19h30". The music starts at
  // 20h00, the play at 19h30.
  await expect.element(see(/ - .*, 20h00$/)).toBeVisible();
  await expect.element(see(/ - .*, 19h30$/)).toBeVisible();
  await expect.element(see('Total: R$ 50,00')).toBeVisible();
  // One event came without a quantity and the other with 0, yet each still counts as one ticket.
  await expect.element(see('2 ingresso(s)')).toBeVisible();
  expect(document.body.textContent).toMatch(/MARIA SILVA\s*Confira os seus ingressos:/);
});

test('a ticket that is not paid yet is covered and can’t be saved; a refusal frees the button', async () => {
  const servers = await openOrder(7001);
  // Only one request is refused, so the second tap gets its file, provided that the button can be
  // pressed again.
  await servers.answer({ path: 'ingressos/print', times: 1, status: 500, body: {} });
  await tap('Baixar o ingresso');
  await expect.element(see('Erro ao baixar os ingressos.')).toBeVisible();
  await tap(/entendi/i);
  const given = savedFiles();
  await tap('Baixar o ingresso');
  await expect.poll(() => given).toHaveLength(1);

  await page.getByRole('button', { name: 'Página 3 de 3' }).click();
  await expect.element(see('Aguardando confirmação do pagamento')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Compartilhar o ingresso' })).not.toBeInTheDocument();
});

test('today’s tickets come one at a time, and a lost connection is not a day without tickets', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  // One of another day, bought with them.
  const { tickets } = servers.sandbox.state.ticketOffice.orders.find(({ code }) => code === 7001)!;
  // The copy must be in the order before the tickets are read. If it were taken for one of
  // today's, there would be a fourth page below.
  tickets.push({ ...tickets[0]!, code: 70019, session: 3011 });
  await tap('Credencial');
  // `readPurchases` asks a second time for a page whose answer got lost, so a single loss would
  // stay hidden.
  await servers.answer({ api: 'bilheteria', drop: true, times: 2 });
  await tap('Ingressos de hoje');
  await expect.element(see(/Veja se o celular está conectado à internet/)).toBeVisible();
  await tap('Tentar novamente');
  await expect.element(see('Canções da Serra')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Ingresso anterior' })).not.toBeInTheDocument();
  await tap('Próximo ingresso');
  await expect.element(page.getByRole('button', { name: 'Ingresso anterior' })).toBeVisible();
  // Two steps reach the last page: three tickets, without the one of session 3011.
  await tap('Próximo ingresso');
  await expect.element(page.getByRole('button', { name: 'Próximo ingresso' })).not.toBeInTheDocument();

  // An hour later, at the door.
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
  // Only `setTimeout` is faked, and it keeps running with the real time, so the app goes on
  // working until the hour is skipped. The real one comes back even if the test fails.
  onTestFinished(() => void vi.useRealTimers());
  const title = page.getByRole('heading', { name: 'Hoje' });
  await userEvent.dragAndDrop(title, see(/^Categoria: /), { steps: 9 });
  await expect.element(see('Canções da Serra')).not.toBeInTheDocument();
  vi.advanceTimersByTime(3_600_000);
  // This loss has no `times`, so a second attempt fails as well. The tickets read before must stay
  // on the screen beside the message.
  await servers.answer({ api: 'bilheteria', drop: true });
  await tap('Ingressos de hoje');
  await expect.element(see('Não foi possível atualizar agora.')).toBeVisible();
  await expect.element(see('Canções da Serra')).toBeVisible();
});

test('today’s ticket is found behind the orders of years, also without its event and when a page gets lost', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  const answer = await TicketService.getMyTickets({ query: { pagina: 0 } });
  if (answer.kind !== 'accepted') throw answer;
  const today = answer.data.dados.find(({ codigoPedido }) => codigoPedido === 7001)!;
  // The same order with its session in 2020, used to fill pages that hold nothing for today.
  const old = { ...today, itensPedido: [{ ...today.itensPedido[0]!, dataHora: '2020-01-01T20:00:00' }] };
  // Within this test `page` is this helper and not the browser's page. A total of 21 with ten
  // orders on the first page makes `readPurchases` ask for three pages, as 21 / 10 is rounded up.
  const page = (dados: unknown[]) => ({
    api: 'bilheteria',
    path: 'ingressos',
    times: 1,
    body: { quantidadeTotal: 21, dados },
  });
  const ten = Array.from({ length: 10 }, () => old);
  // The answers are used up in this order: the first page, then one lost and one with today's
  // order for the two pages asked for together, and at last the repeated request.
  await servers.answer(page(ten));
  await servers.answer({ api: 'bilheteria', path: 'ingressos', times: 1, drop: true });
  for (const dados of [[{ ...today, evento: null }], ten]) await servers.answer(page(dados));
  await openApp();
  await tap('Credencial');
  await tap('Ingressos de hoje');
  await expect.element(see(/^Categoria: /)).toBeVisible();
  // One request by the test itself, one for the first page, two for the others and one repeated:
  // 5.
  expect(await servers.requests('GET', 'ingressos')).toHaveLength(5);
});

test('at the door nobody waits twice for a server that is silent', async () => {
  const silent = vi
    .spyOn(TicketService, 'getMyTickets')
    .mockResolvedValue({ kind: 'noAnswer', reason: 'timeout' });
  // Without this the later tests would get the silent server too.
  onTestFinished(() => silent.mockRestore());
  expect(await readPurchases({})).toMatchObject({ reason: 'timeout' });
  // A timeout is not tried again, and without a first page no other is asked for.
  expect(silent).toHaveBeenCalledOnce();
});

test('a family at the door: how many tickets, a whole code on a small phone, and a returned one last', async () => {
  await page.viewport(360, 740);
  // The tests that follow expect the usual size again.
  onTestFinished(() => page.viewport(390, 844));
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  const answer = await TicketService.getMyTickets({ query: { pagina: 0 } });
  if (answer.kind !== 'accepted') throw answer;
  const order = answer.data.dados.find(({ codigoPedido }) => codigoPedido === 7001)!;
  order.evento.nome = 'CONCERTO DE FIM DE ANO DA ORQUESTRA JOVEM COM O CORAL DAS CRIANÇAS';
  const session = order.itensPedido[0]!;
  const ticket = session.ingressos[0]!;
  // The same code comes as a number and as a text.
  const valid = [70012 as never, '70012'].map((qrCodeIngresso) => ({ ...ticket, qrCodeIngresso }));
  // The returned ticket comes first in the answer, so finding it on the third page shows that it
  // was moved to the end.
  session.ingressos = [{ ...ticket, status: 'CANCELADO' }, ...valid];
  await servers.answer({
    api: 'bilheteria',
    path: 'ingressos',
    body: { quantidadeTotal: 1, dados: [order] },
  });
  await openApp();
  await tap('Credencial');
  await tap('Ingressos de hoje');
  await expect.element(see('1 de 3')).toBeVisible();
  const code = page.getByRole('img', { name: 'Código QR do ingresso' });
  // The lower edge of the code must lie within the 740 pixels of the screen, so that nobody has to
  // scroll at the door.
  await expect.poll(() => code.element().getBoundingClientRect().bottom).toBeLessThanOrEqual(740);
  const first = code.element().getAttribute('src')!;
  await tap('Próximo ingresso');
  await expect.element(see('2 de 3')).toBeVisible();
  // The number 70012 and the text "70012" must give the same picture.
  await expect.element(code).toHaveAttribute('src', first);
  await tap('Próximo ingresso');
  await expect.element(see(/^Devolvido/)).toBeVisible();
});

test('an order of which much is missing takes no other away', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // The first order has nothing but its code, and the second has a session without tickets or
  // time. `complete` fills the gaps with empty values, so that the cards can be drawn.
  const dados = [{ codigoPedido: 9 }, { codigoPedido: 10, evento: { nome: 'A FEIRA' }, itensPedido: [{}] }];
  await servers.answer({ path: 'ingressos', body: { quantidadeTotal: 2, dados } });
  go(routesName.ordersNavigator, { showMyTickets: true });
  await expect.element(see('Nº pedido 9')).toBeVisible();
  await expect.element(see('A Feira')).toBeVisible();
});

/**
 * The greeting is matched without a name, because an order such as 7003 needs another login.
 */
async function openReturns(order: number, credencial = 123456) {
  const servers = await openAppAs({ credencial });
  await expect.element(see(/^Olá/)).toBeVisible();
  go(routesName.ordersNavigator, {
    screen: 'ReturnOfTicketsScreen',
    params: { order },
    initial: false,
  });
  await expect.element(see('Selecione os ingressos que pretende devolver:')).toBeVisible();
  return servers;
}
/**
 * A locator searches when it is used, not here. That is why tests further up can use `boxes` as
 * well: their bodies run after the whole file is read.
 */
const boxes = page.getByRole('checkbox');
const dialog = page.getByRole('dialog');

test('tickets of two sessions go back in two requests, and what became of each is told', async () => {
  const servers = await openReturns(7002);
  // Ticks both tickets of the first session; the next click adds the last ticket of the second.
  await page.getByRole('checkbox', { name: 'Selecionar todos' }).first().click();
  await boxes.last().click();
  await tap('Devolver');
  await expect.element(dialog).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  // The first return is carried out but its answer is lost, while later ones never arrive. In both
  // cases `refundTickets` looks the tickets up: the first two are "CANCELADO", so that return
  // counts as done, and the last is still "VENDIDO", so the other counts as failed.
  await servers.answer({ method: 'DELETE', lost: true, times: 1 });
  await servers.answer({ method: 'DELETE', drop: true });
  await tap('Devolver');
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Ingresso(s) devolvido(s) corretamente.');
  await tap('Ok, entendi');
  await expect.element(dialog).toHaveTextContent('Não foi possível devolver os ingressos.');
  await tap('Ok, entendi');
  const { tickets } = servers.sandbox.state.ticketOffice.orders.find(({ code }) => code === 7002)!;
  expect(tickets.map(({ status }) => status)).toEqual(['CANCELADO', 'CANCELADO', 'VENDIDO', 'VENDIDO']);
  const sent = await servers.requests('DELETE', 'ingressos/estornar');
  // A set, because a request may be sent more than once. What counts is one request for each
  // session, with its codes joined by semicolons.
  expect(new Set(sent.map(({ path, query }) => `${path} ${query.CODE_INGRESSO}`))).toEqual(
    new Set([
      'ingressos/estornar/7002/3020 TOLV-7002-70020;TOLV-7002-70021',
      'ingressos/estornar/7002/3021 TOLV-7002-70023',
    ]),
  );
  go(routesName.ordersNavigator, { screen: 'PurchaseDetailsScreen', params: { order: 7002 } });
  await expect.element(see(/Devolvido$/)).toBeVisible();
  await expect.element(see('Total: R$ 64,00')).toBeVisible();
});

test('nobody says that tickets went back, or did not, without knowing it', async () => {
  const servers = await openReturns(7002);
  await boxes.nth(1).click();
  // Here the whole ticket API is cut off, not just the return. The look at the purchases fails
  // too, so neither outcome can be claimed.
  await servers.answer({ api: 'bilheteria', drop: true });
  await tap('Devolver');
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('Ainda não sabemos se os ingressos foram devolvidos.');
});

test('nobody is asked to tick tickets that are not paid yet; their Pix can still be paid', async () => {
  // None of these tickets is sold yet, so `validCodes` is empty and `tellNoneChosen` speaks of the
  // payment instead of asking for a tick.
  await openReturns(7003, 123457);
  await tap('Devolver');
  await expect.element(dialog).toHaveTextContent('O pagamento destes ingressos ainda não foi confirmado.');
  await tap('Ok, entendi');
  const params = { order: 7003, endsAt: Date.now() + 60_000 };
  go(routesName.ordersNavigator, { screen: 'waitingPix', params });
  await expect.element(see('00020126BR.TOLV.PIX70036304')).toBeVisible();
});

test('after the last day nothing is sent', async () => {
  // The deadline of this order has passed. `refundTickets` checks that before it sends anything,
  // so the person can still confirm but no request leaves.
  const servers = await openReturns(7001);
  await boxes.nth(1).click();
  await tap('Devolver');
  await tap('SIM');
  await expect.element(dialog).toHaveTextContent('O prazo para devolver estes ingressos terminou.');
  expect(await servers.requests('DELETE', '')).toEqual([]);
});

// Only days are compared: at 23:59 on the last day a return is possible, at midnight it is not. A
// deadline of null counts as late, whereas one left out altogether would be taken as today.
test.each([
  ['2026-12-23T10:00:00', '2026-12-23T23:59:00', false],
  ['2026-12-23T10:00:00', '2026-12-24T00:00:00', true],
  ['2026-12-30', '2026-12-23T12:00:00', false],
  [null, '2026-12-23T12:00:00', true],
])('tickets can be given back until %s; at %s it is too late: %s', (deadline, now, late) => {
  // The ticket has to be a sold one, since `lastDayOf` passes over those already returned.
  const ticket = { status: 'VENDIDO' as const, valor: 0, dataLimiteDevolucao: deadline };
  const session = { dataHora: '', codigoSessao: 1, ingressos: [ticket] };
  expect(isLate(session, new Date(now))).toBe(late);
});
