/*
 * Drives the whole app in a browser against sandbox servers, and checks "Meus pedidos" from
 * cancelling to paying by Pix. A test logs in, opens the list, then changes the servers' state or
 * the way they answer, and expects the screen to follow. The order of these steps matters: a
 * failure that is set too early hits another request than the one meant. Several tests change
 * `servers.sandbox.state` directly, which stands for something that happened away from this phone.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { comeBack, logIn, openApp, openAppAs, pass, see, startSandbox, tap } from '../../../test/app';

/**
 * Cards are found as buttons by their accessible name, so a pattern can join texts from different
 * parts of a card, such as a name and a time.
 */
const cards = (words: RegExp) => page.getByRole('button', { name: words });
const tab = (name: string) => page.getByRole('tab', { name }).click();

/** Opens what a card shows, and says yes to its cancellation. */
async function cancel(words: RegExp) {
  // Takes the first match, since several cards may fit the words.
  await cards(words).first().click();
  await tap('Excluir');
  await tap('Sim');
}

test('one cancellation takes the places of one time, and nothing else', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Meus pedidos');
  await expect.element(see('ANA CLARA SILVA')).toBeVisible();
  await expect.element(cards(/Biblioteca/)).toHaveLength(2);
  await expect.element(cards(/Oficina/)).toHaveLength(2);

  await cards(/Biblioteca.*11:00/).click();
  // Two pages on one card: this one time holds two places, which the cancellation below has to
  // take together.
  await expect.element(page.getByRole('button', { name: 'Página 2 de 2' })).toBeVisible();
  await tap('Excluir');
  await tap('Sim');
  await expect.element(see('Agendamento excluído')).toBeVisible();
  await expect.element(cards(/Biblioteca/)).toHaveLength(1);
  await cancel(/Oficina/);
  await expect.element(cards(/Oficina/)).toHaveLength(1);
  const sent = await servers.requests('DELETE', '');
  // The first request carries two ids, for both places at 11:00, and the second carries one. The
  // exact list also proves that no third request was sent.
  expect(sent.map(({ query }) => query.ids.split(',').length)).toEqual([2, 1]);
});

test('a cancellation whose answer got lost is done; one that is refused tells why', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await tap('Meus pedidos');
  // Only the answer is lost, once; the booking is gone on the server. `cancelBooking` then reads
  // the bookings, does not find it, and counts the cancellation as made.
  await servers.answer({ method: 'DELETE', lost: true, times: 1 });
  await cancel(/Lagoa Serena/);
  await expect.element(see('Agendamento excluído')).toBeVisible();
  await expect.element(cards(/Lagoa Serena/)).not.toBeInTheDocument();

  await cancel(/Atividade esportiva/);
  await expect.element(see('Este agendamento não pode mais ser excluído.')).toBeVisible();
  // Set only after the refusal shows. `cancelBooking` needs a working read of the bookings to tell
  // a refusal from an unknown outcome; dropped earlier, that read would give `unknown`. From here
  // on it is the update of the list that fails, and the card must stay.
  await servers.answer({ drop: true });
  await tap('Ok, entendi');
  await expect.element(see('Não foi possível atualizar agora.')).toBeVisible();
  await expect.element(cards(/Atividade esportiva/)).toBeVisible();
});

test('of a cancellation that nobody can speak of it is said that it is not known, and a second try settles it', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await tap('Meus pedidos');
  await expect.element(cards(/Lagoa Serena/)).toBeVisible();
  await servers.answer({ method: 'DELETE', lost: true, times: 1 });
  // With the list dropped as well, the check after the lost answer fails too, which leaves the
  // outcome unknown.
  await servers.answer({ path: 'meus-agendamentos-mobile', drop: true });
  await cancel(/Lagoa Serena/);
  await expect.element(see('Ainda não sabemos se o agendamento foi excluído')).toBeVisible();
  await tap('Ok, entendi');
  await servers.repair();
  // The booking went with the first try. Whatever the server answers now, the outcome is `made`:
  // either the request is accepted, or the list that can be read again no longer holds the
  // booking.
  await tap('Excluir');
  await tap('Sim');
  await expect.element(see('Agendamento excluído')).toBeVisible();
  await expect.element(cards(/Lagoa Serena/)).not.toBeInTheDocument();
});

test('a pool whose cancellation lost its answer leaves the list', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  const { bookings } = servers.sandbox.state.booking;
  const own = bookings.find(({ owner }) => owner.endsWith('123456'))!;
  const place = { ...own, id: 990, grupoId: 989, tipo: 'PISCINA', uo: 52, nome: 'PISCINA DO ALTO' };
  // Two places of one group, 989, with different owners: the cancellation has to clear the card
  // that stands for both.
  bookings.push(place, { ...place, id: 991, owner: 'credencial:123459' });
  await tap('Meus pedidos');
  await cards(/Piscina/).click();
  await expect.element(see('Excluir agendamento')).toBeVisible();
  await servers.answer({ method: 'DELETE', lost: true, times: 1 });
  // The details answer 404 from here on, as for a pool booking that no longer exists, so the
  // screen cannot count on reading them after the cancellation.
  await servers.answer({ path: 'agendamento-piscina/detalhes', status: 404, body: {} });
  await tap('Excluir agendamento');
  // Waits until the focus is inside the dialog; a key pressed sooner would go to the screen behind
  // it. Escape must close the question without cancelling, which is why the button is tapped
  // again.
  await expect.poll(() => document.activeElement?.closest('[role=dialog]')).not.toBeNull();
  await userEvent.keyboard('{Escape}');
  await tap('Excluir agendamento');
  await tap('Sim, excluir');
  await expect.element(cards(/Oficina/).first()).toBeVisible();
  await expect.element(see('Agendamento excluído')).toBeVisible();
  await expect.element(cards(/Piscina/)).not.toBeInTheDocument();
});

test('whoever comes back to the list sees anew who comes along', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Meus pedidos');
  await expect.element(cards(/Tabernil.*JOÃO SILVA/)).toBeVisible();
  const { booking } = servers.sandbox.state;
  booking.bookings = booking.bookings.filter(({ owner }) => !owner.endsWith('123457'));
  // The list's own answer is held back until the end. The name has to vanish before that, so this
  // passes only if the companions are read apart from the list.
  const list = servers.holdAnswer('meus-agendamentos-mobile/');
  comeBack();
  await expect.element(cards(/Tabernil.*JOÃO SILVA/)).not.toBeInTheDocument();
  list.arrive();
});

test.each([
  [/Tabernil/, 'Editar Acompanhantes'],
  [/Piscina/, 'Editar pessoas'],
])('who has given up the place is not booked again: %s', async (card, edit) => {
  const servers = await openAppAs({ credencial: 123456 });
  const { booking } = servers.sandbox.state;
  // Relies on the order of the sandbox's data: the first TABERNIL booking is skipped, the next two
  // belong to João and Ana.
  const [, joao, ana] = booking.bookings.filter(({ tipo }) => tipo === 'TABERNIL');
  const pool = { grupoId: 990, tipo: 'PISCINA', uo: 52, nome: 'PISCINA DO ALTO' };
  booking.bookings.push({ ...ana!, ...pool, id: 990 }, { ...joao!, ...pool, id: 991 });
  await tap('Meus pedidos');
  await cards(card).first().click();
  await expect.element(see('ANA CLARA SILVA')).toBeVisible();
  // Filters by owner, so Ana loses the meal and the pool alike and both rows of the table can use
  // this step.
  booking.bookings = booking.bookings.filter(({ owner }) => owner !== ana!.owner);
  comeBack();
  await expect.element(see('ANA CLARA SILVA')).not.toBeInTheDocument();
  await tap(edit);
  await expect.element(page.getByRole('checkbox', { name: 'ANA CLARA SILVA' })).not.toBeChecked();
});

test('after a failed read of the family, the list reads it again, and names who comes along', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  // Set after the login and before the app opens, so that it is the read at the start that fails.
  await servers.answer({ path: 'consulta-credenciado', drop: true });
  await openApp();
  await expect.element(see('Não foi possível atualizar agora.')).toBeVisible();
  await servers.repair();
  await tap('Meus pedidos');
  await expect.element(cards(/Tabernil.*JOÃO SILVA/)).toBeVisible();
});

test('a search ends with its tab, or with the back key', async () => {
  await openAppAs({ credencial: 123456 });
  await tap('Meus pedidos');
  await tab('Ingressos');
  await tap('Pesquisar');
  await page.getByRole('textbox').fill('menina');
  await expect.element(see('Canções da Serra')).not.toBeInTheDocument();
  // Leaves the tab with the search still open. "Libras" can show only if the words typed for the
  // tickets do not narrow the courses.
  await tab('Cursos e oficinas');
  await expect.element(see('Libras')).toBeVisible();
  expect(page.getByRole('textbox').query()).toBeNull();

  await tap('Pesquisar');
  await page.getByRole('textbox').fill('violão');
  await expect.element(see('Libras')).not.toBeInTheDocument();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Libras')).toBeVisible();
});

test('a Pix can be paid until its time is up', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123457 });
  const { pix } = servers.sandbox.state.ticketOffice.orders.find((order) => order.pix)!;
  // One minute ahead, so the countdown starts at 01:00 or just below; the pattern `0[01]:` allows
  // for both.
  pix!.until = Date.now() + 60_000;
  await openApp();
  await tap('Meus pedidos');
  await tab('Ingressos');
  await expect.element(see(/Este código expira em 0[01]:/)).toBeVisible();
  await expect.element(cards(/^ACESSAR/)).toHaveTextContent('ACESSAR CÓDIGO PIX');
  pass(60_000);
  await expect.element(see(/Código expirado em .* às/)).toBeVisible();
  await expect.element(cards(/^ACESSAR/)).not.toBeInTheDocument();
  // The phone's clock is a minute fast: the server says how long the code lasts.
  comeBack();
  await expect.element(cards(/^ACESSAR/)).toBeVisible();
});

test('a Pix that is paid while its order shows is confirmed there', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  // Only `setTimeout` is faked, so `Date` stays real and `paidAt` below is a true time.
  // `shouldAdvanceTime` lets the fake timers run on with the real clock; otherwise whatever waits
  // for a timeout would stand still.
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  await tap('Meus pedidos');
  await tab('Ingressos');
  await expect.element(see('Pendente')).toBeVisible();
  servers.sandbox.state.ticketOffice.orders.find((order) => order.pix)!.pix!.paidAt = Date.now();
  // Jumps 15 seconds so that the order is read again without the test waiting or leaving the
  // screen.
  vi.advanceTimersByTime(15_000);
  await expect.element(cards(/^ACESSAR/)).toHaveTextContent('ACESSAR INGRESSOS');
  await expect.element(see('Pendente')).not.toBeInTheDocument();
});
