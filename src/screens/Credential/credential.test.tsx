/*
 * Drives the credential screens in a real browser against a sandbox server and checks what a
 * person can see and do there. A test starts with `openAppAs`, or with `startSandbox`, `logIn` and
 * `openApp` one by one if people or answers must be changed before the app opens. `servers.answer`
 * puts a prepared answer or a fault in place of the usual one, while `servers.sandbox.state` is
 * what the server itself holds, so the screen can be compared with it. Elements are found by their
 * Portuguese wording, so a new wording needs a change here too.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { exhibitionService } from '#/services/credential';
import { refresh } from '#/store/store';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { cpfOf, PASSWORD } from '../../../sandbox/people.ts';
import { byCredential } from '../../../sandbox/whoIs.ts';
import { go, logIn, openApp, openAppAs, see, startSandbox, tap, type } from '../../../test/app';
import { accessProblems, cutWords, largeLetters } from '../../../test/usable';

// Each row gives the credential, the word on its tag and the explanation behind it. The last three
// share tag and explanation but reach them from different states of the request.
test.each([
  [600001, 'Em análise', 'Pedido em análise'],
  [600002, 'Corrigir', 'A foto do documento está ilegível. Envie uma nova, sem cortes.'],
  [600004, 'Negado', 'Motivo: A empresa informada não faz parte das categorias atendidas.'],
  [600005, 'Renovar', /Renove a sua credencial sem sair de casa/],
  // Its request has lapsed, and is gone on with.
  [600009, 'Renovar', /Renove a sua credencial sem sair de casa/],
  // An employee's validity was prolonged before: others renew only once.
  [600007, 'Renovar', /Renove a sua credencial sem sair de casa/],
])('the expired credential %i says "%s" and explains it', async (credencial, tag, explained) => {
  await openAppAs({ credencial });
  // The home page tells that the credential has ended, and leads to it; not who can only wait.
  await tap(tag === 'Em análise' ? 'Credencial' : 'Ver credencial');
  await tap(tag);
  await expect.element(see(explained)).toBeVisible();
});

test('the organisation’s text about a renewal may name its values with or without a sign', async () => {
  const servers = startSandbox();
  // PROTOCOLO and PARECER stand here without a sign and $DATA_ENVIO with one; all three must be
  // filled in.
  const conteudo = 'Pedido PROTOCOLO de $DATA_ENVIO: PARECER';
  await servers.answer({ path: 'renovacao-remota.json', body: [{ cod: 'COD_RENOVACAO_NEGADO', conteudo }] });
  await logIn({ credencial: 600004 });
  // Reads the texts again after the answer was replaced, so that the app opens with the new
  // wording.
  await refresh('renewAccreditationMessages');
  await openApp();
  await tap('Ok');
  await tap('Credencial');
  await tap('Negado');
  // The `.*` leaves the form of the date open, but the time must follow as two digits, a colon and
  // two digits.
  await expect.element(see(/^Pedido \d+ de .* às \d\d:\d\d: A empresa informada/)).toBeVisible();
});

test('the cards are there without a connection, for the whole family', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  // The greeting has to be there before the connection is cut, as the cards can then only come
  // from what was read until now.
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // Far more times than this test has requests, so the connection stays away to the end.
  await servers.answer({ drop: true, times: 1000 });
  await tap('Credencial');
  await expect.element(see('123456-3')).toBeVisible();
  const code = page.getByRole('img', { name: /Código de barras 1234568/ });
  await expect.element(code).toBeVisible();
  // Drawn as high as its place: on Android another shape would shrink to a line.
  const { naturalWidth, naturalHeight, width, height } = code.element() as HTMLImageElement;
  // With one decimal place the two proportions may differ by less than 0.05.
  expect(naturalWidth / naturalHeight).toBeCloseTo(width / height, 1);
  await tap('Credencial de JOÃO SILVA');
  await expect.element(see('JOÃO SILVA')).toBeInViewport();

  // The phone locks in the queue: the card is covered, and still there afterwards.
  const state = vi.spyOn(document, 'visibilityState', 'get');
  const becomes = (next: DocumentVisibilityState) => {
    state.mockReturnValue(next);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  // Registered at once, so that the real getter returns even if a later check fails.
  onTestFinished(() => state.mockRestore());
  // `opacityProperty` makes an element with opacity 0 count as not visible. `element()` needs it
  // to exist, so this tells a covered card from one that was removed.
  const shows = () => see('JOÃO SILVA').element().checkVisibility({ opacityProperty: true });
  becomes('hidden');
  // Polled, because the cover may come a moment after the event.
  await expect.poll(shows).toBe(false);
  becomes('visible');
  await expect.poll(shows).toBe(true);
  await expect.element(see('JOÃO SILVA')).toBeInViewport();

  // The back key closes the menu, then leads home, not out of the app.
  await tap('Abrir menu');
  // Escape stands for the back key. The first press may only close the menu, so the same card must
  // still be in sight before the second.
  await userEvent.keyboard('{Escape}');
  await expect.element(see('JOÃO SILVA')).toBeInViewport();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test.each([
  ['123456-3', 'Credencial Plena'],
  ['234561-8', 'Matrícula de Interesse Social'],
  ['345678-5', 'Credencial Atividade'],
  ['600004-1', 'Validade Expirada'],
])('the card %s, "%s", can be read and used by everybody', async (number, kind) => {
  // `parseInt` stops at the hyphen: "123456-3" gives 123456.
  await openAppAs({ credencial: Number.parseInt(number, 10) });
  await expect.element(see(/^Olá/)).toBeVisible();
  // The expired card is reached by the button on the home page, the others by opening their screen
  // directly.
  if (kind === 'Validade Expirada') await tap('Ver credencial');
  else showOnly(routesName.exhibition);
  await expect.element(see(kind)).toBeVisible();
  await expect.element(see(number)).toBeVisible();
  expect(await accessProblems()).toEqual([]);
  // `largeLetters()` runs at once, and what it returns is called when the test ends. The words are
  // therefore measured while the letters are large.
  onTestFinished(largeLetters());
  expect(cutWords()).toEqual([]);
});

test('a card that may be old says so, and a digit 0 is printed like any other', async () => {
  const servers = startSandbox();
  const maria = servers.sandbox.state.people.find(({ credencial }) => credencial === 123456)!;
  // Set before logging in, so that the app reads it from the start. 0 is falsy in JavaScript, so a
  // test for truth instead of for null would lose the digit and not print "123456-0".
  Object.assign(maria.credenciado!, { digitoDaExibicao: 0 });
  await logIn({ credencial: 123456 });
  await openApp();
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // Only after the greeting does the server begin to fail, so there is a card to show, though it
  // can't be brought up to date.
  await servers.answer({ path: 'consulta-credenciado', status: 503 });
  await tap('Credencial');
  await expect.element(see('123456-0')).toBeVisible();
  const outdated = see('Não foi possível atualizar agora.');
  await expect.element(outdated).toBeVisible();
  await tap('Abrir menu');
  await tap('Dados do credenciado');
  await expect.element(see('Nº da credencial: 123456')).toBeVisible();
  // The same notice has to stand on the screen with the member's data, not only on the card.
  await expect.element(outdated).toBeVisible();
});

test('one member’s broken record leaves everybody their card', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  // Starts from a genuine answer and breaks two people in it, so that everything else stays as the
  // server sends it.
  const answer = await exhibitionService.fetchAccreditedList({ query: { credencial: 123456 } });
  if (answer.kind !== 'accepted') throw answer;
  const credenciados = answer.data.credenciados!.map((person) => {
    // Without its digits this card must show the bare number 123458 and no bar code.
    if (person.credencial === 123458)
      return { ...person, digitoDoCodigoDeBarras: null, digitoDaExibicao: null };
    // The name becomes an object where a string is expected, which would break code that treats it
    // as text.
    return person.credencial === 123459 ? { ...person, nomeDoCredenciado: { nome: 'ANA' } } : person;
  });
  await servers.answer({ path: 'consulta-credenciado', body: { ...answer.data, credenciados } });
  // A list holding only null: reading a property of its entry without a check would throw.
  await servers.answer({ path: 'geral.json', body: [null] });
  await openApp();
  await tap('Credencial');
  await expect.element(page.getByRole('img', { name: /Código de barras 123456/ })).toBeVisible();
  await tap('Credencial de PEDRO SILVA');
  await expect.element(page.getByText('123458', { exact: true })).toBeInViewport();
  await expect.element(page.getByRole('img', { name: /Código de barras 123458/ })).not.toBeInTheDocument();
  // `nth` counts from 0, so this asks for a fourth card button: the member with the broken name
  // must not be missing.
  await expect.element(page.getByRole('button', { name: /^Credencial de/ }).nth(3)).toBeVisible();
});

test('who is a visitor is known before the own record has come', async () => {
  const servers = startSandbox();
  await logIn({ cpf: cpfOf('900100789') });
  // The `$` ends the pattern, so only paths ending in "visitante" are held back, here for a second
  // and a half.
  await servers.answer({ method: 'GET', path: 'visitante$', delayMs: 1500 });
  await openApp();
  await tap('Credencial');
  await expect.element(see('Você não possui credencial do Tolv')).toBeVisible();
  expect(await accessProblems()).toEqual([]);
  await tap('Faça a sua credencial');
  await expect.element(see('Sou aposentado(a)')).toBeVisible();
});

test('a photo is moved, cut and kept, also when the answer got lost', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Credencial');
  await tap('Editar foto');
  await tap('Aumentar');
  const frame = page.getByRole('img', { name: 'Foto a recortar' });
  // The left edge of the picture inside the frame, measured anew at each call.
  const left = () => frame.element().firstElementChild!.getBoundingClientRect().x;
  const before = left();
  const at = (x: number) => ({ x, y: 120 });
  // From 120 to 100 at the same height: the picture has to move 20 pixels to the left and follow
  // the pointer exactly.
  await userEvent.dragAndDrop(frame, frame, { sourcePosition: at(120), targetPosition: at(100), steps: 5 });
  // With 0 decimal places the position may be off by less than half a pixel.
  expect(left()).toBeCloseTo(before - 20, 0);

  const failed = see(/Ocorreu um erro/);
  await servers.answer({ method: 'PUT', path: 'foto-cropada', status: 500, body: {}, times: 1 });
  await tap('Salvar');
  await expect.element(failed).toBeVisible();
  // Waits until the message has gone by itself. Otherwise the last check could not tell it from a
  // new one.
  await expect.element(failed).not.toBeInTheDocument();
  // `lost` means that the server does the work but its answer never arrives.
  await servers.answer({ method: 'PUT', path: 'foto-cropada', lost: true, times: 1 });
  await tap('Salvar');
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // One request for the failure and one for the lost answer: the app found the photo kept and did
  // not send it a third time.
  expect(await servers.requests('PUT', 'exibicao/foto-cropada')).toHaveLength(2);
  // `query()` looks once without waiting and gives null if nothing is there.
  expect(failed.query()).toBeNull();
});

test('on a small phone the code is in sight under what the card has to say', async () => {
  await page.viewport(360, 640);
  // Puts the usual size back for the tests that follow, also after a failure.
  onTestFinished(() => page.viewport(390, 844));
  await openAppAs({ credencial: 123457 });
  await tap('Credencial');
  await expect.element(see('Falta o seu aceite')).toBeInTheDocument();
  const code = page.getByRole('img', { name: /Código de barras 123457/ });
  // A ratio of 1 asks for the whole code within the viewport, not just an edge of it.
  await expect.element(code).toBeInViewport({ ratio: 1 });
});

test.each([
  [600001, 'Envio', 'Em análise'],
  [600008, 'Última atualização', 'Em preenchimento'],
  [600009, 'Última atualização', 'Renovar'],
])(
  'before the credential %i ends, "%s" tells of its request, and "%s" leads on',
  async (credencial, time, next) => {
    const servers = startSandbox();
    const person = servers.sandbox.state.people.find((one) => one.credencial === credencial)!;
    // These people are expired in the sandbox. Here they become valid with renewal allowed, while
    // their requests stay as they are.
    Object.assign(person.credenciado!, { validadeExpirada: false, permiteRenovacaoCredencial: true });
    await logIn({ credencial });
    await openApp();
    await tap('Credencial');
    // The doubled backslash leaves `\d` in the pattern, so a digit of the date must follow, as in
    // "Envio: 1".
    await expect.element(see(new RegExp(`${time}: \\d`))).toBeVisible();
    await expect.element(page.getByRole('button', { name: next })).toBeVisible();
  },
);

test('a visitor reads where the request stands; a server in trouble does not say that there is none', async () => {
  const servers = await openAppAs({ cpf: cpfOf('900300789') });
  // Fails a single time, so "Tentar novamente" gets the true answer. That the button is there at
  // all shows that the failure was not taken for having no request.
  await servers.answer({ path: 'pedido-em-aberto', status: 500, times: 1, body: {} });
  await tap('Credencial');
  await tap('Tentar novamente');
  await expect.element(see('Protocolo 123')).toBeVisible();
  await tap('Corrigir');
  await expect.element(see(/A Carteira de Trabalho está ilegível/)).toBeVisible();
});

test('a dependent accepts the term of the holder’s request, whose answer gets lost', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  // A son may have his father's name.
  byCredential(servers.sandbox.state, 123456)!.nome = 'JOÃO SILVA';
  // The server notes the acceptance but the app does not hear of it, and must find out by itself.
  await servers.answer({ method: 'PUT', path: 'termo-de-ciencia', lost: true, times: 1 });
  await tap('Credencial');
  await tap('Ler o termo');
  await expect.element(see('Termo de ciência do pedido')).toBeVisible();
  // Tapped on purpose before the box is ticked: this must bring the reminder into view and send
  // nothing.
  await tap('Aceitar');
  await expect.element(see('É necessário aceitar o termo para continuar.')).toBeInViewport();
  await page.getByRole('checkbox').click();
  await tap('Aceitar');
  await expect.element(see(/habilitada|entre de novo|nova credencial/i)).toBeVisible();
  // Just one request, although its answer was lost: the acceptance was not sent again. 130 is the
  // number of the request in the path.
  expect(await servers.requests('PUT', 'api/credenciamento/termo-de-ciencia/130')).toHaveLength(1);
  // Who stays logged in is not asked a second time.
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Falta o seu aceite')).not.toBeInTheDocument();
});

test('a term that can’t be accepted any more is told in the server’s words', async () => {
  const servers = await openAppAs({ credencial: 123457 });
  await tap('Credencial');
  await tap('Ler o termo');
  await page.getByRole('checkbox').click();
  // Without a `method` this holds for reading as well as for accepting, so the app can't check
  // what became of the acceptance and has to say so.
  await servers.answer({ path: 'termo-de-ciencia', drop: true });
  await tap('Aceitar');
  await expect.element(see(/Não conseguimos confirmar o seu aceite/)).toBeVisible();
  await tap(/entendi/i);
  // Takes the faults away, so that the term can be opened again before the next one is set up.
  await servers.repair();
  await tap('Ler o termo');
  await page.getByRole('checkbox').click();
  const message = 'O pedido foi cancelado pelo titular.';
  const body = { cod: 'COD_PEDIDO_CANCELADO', message };
  await servers.answer({ method: 'PUT', path: 'termo-de-ciencia', status: 406, body });
  // Reading the term is refused with the same body, so whether the app goes by the first answer or
  // asks again, it finds the server's message.
  await servers.answer({ method: 'GET', path: 'termo-de-ciencia', status: 404, body });
  await tap('Aceitar');
  await expect.element(see(message)).toBeVisible();
});

test('a visitor’s term is asked for again after a lost connection and an expired access', async () => {
  const servers = await openAppAs({ cpf: cpfOf('900400789') });
  // The members' list of notifications says nothing about visitors.
  await servers.answer({ path: '^notificacoes', status: 403, body: {} });
  // One failure only, to bring up the button for trying again.
  await servers.answer({ path: 'termo-de-ciencia', status: 503, times: 1 });
  await tap('Credencial');
  await expect.element(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible();
  // With no tokens left on the server, the next attempt is made with an access that is no longer
  // valid.
  servers.sandbox.state.member.tokens = [];
  await tap('Tentar novamente');
  await tap('Agora não');
  await tap('Entrar de novo');
  // `cpfOf` completes the nine digits, so only the part known here is looked for. The number is
  // there already and just the password is typed.
  await expect.element(see('CPF 900.400.789-')).toBeVisible();
  await type('Senha', PASSWORD);
  await tap('Continuar');
  await expect.element(see('Falta o seu aceite')).toBeVisible();
});

test('a credential is prolonged by whoever accepts the term, if the server agrees', async () => {
  const servers = await openAppAs({ credencial: 600005 });
  // The sandbox's own object and not a copy, so `prolonged` can be read later to see what the
  // server has noted.
  const { request } = servers.sandbox.state;
  await tap('Ok');
  go(routesName.extendCredential);
  await expect.element(page.getByRole('checkbox')).toBeVisible();
  // Confirming without a tick must not prolong anything; a message has to be closed first.
  await tap('Confirmar');
  await tap('Ok');
  await page.getByRole('checkbox').click();
  const body = { cod: 'COD_PRORROGACAO', message: 'Hoje não é possível prorrogar.' };
  // Refuses once. The second "Confirmar" then meets the usual server, and the box need not be
  // ticked again.
  await servers.answer({ method: 'PUT', path: 'api/renovacao', status: 406, body, times: 1 });
  await tap('Confirmar');
  await expect.element(see(body.message)).toBeVisible();
  await tap(/entendi/i);
  // The refusal must have left no trace on the server, or the last check would prove nothing.
  expect(request.prolonged).not.toContain(600005);
  await tap('Confirmar');
  await expect.element(see('Ingressos de hoje')).toBeVisible();
  expect(request.prolonged).toContain(600005);
});

test('the way to a renewal takes nobody away from where they have gone meanwhile', async () => {
  const servers = await openAppAs({ credencial: 600005 });
  await tap('Ver credencial');
  // Held before the tap, so that the answer can't come before the person has left the screen.
  const answer = servers.holdAnswer('api/renovacao');
  await tap('Renovar');
  // Makes sure that the question is already on its way; leaving earlier would not test the late
  // answer.
  await expect.poll(() => servers.requests('GET', 'api/renovacao')).toHaveLength(1);
  await tap('Abrir menu');
  await tap('Notificações');
  const list = page.getByRole('heading', { name: 'Notificações' });
  await expect.element(list).toBeVisible();
  answer.arrive();
  // There is no event to wait for when nothing should happen, so the app gets 300 ms in which it
  // could wrongly move on.
  await new Promise((resolve) => setTimeout(resolve, 300));
  await expect.element(list).toBeVisible();
});

test('a permission shows as the server has it, whatever became of the answer', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await tap('Abrir menu');
  await tap('Configurações');
  await tap('Permissão de visualização');
  // The holder has a page for each viewer, and the same name may stand on several. The first is
  // the page of 123456.
  const joao = page.getByRole('switch', { name: 'JOÃO SILVA' }).first();
  await expect.element(joao).toBeChecked();
  // Refused once: the permissions are read again and still show the person as visible, hence the
  // message and the checked switch.
  await servers.answer({ method: 'PUT', status: 500, times: 1, body: {} });
  await joao.click();
  await expect.element(see(/Não foi possível alterar a visibilidade/)).toBeVisible();
  await expect.element(joao).toBeChecked();
  // This time the change is made but not confirmed, so the reading that follows must leave the
  // switch off, with the server agreeing.
  await servers.answer({ method: 'PUT', lost: true, times: 1 });
  await joao.click();
  await expect.element(joao).not.toBeChecked();
  // An entry names first who looks and then who is hidden: 123456 no longer sees 123457.
  await expect.poll(() => servers.sandbox.state.member.hidden).toContain('123456-123457');
  await page.getByRole('switch', { name: 'ANA CLARA SILVA' }).first().click();
  await expect.poll(() => servers.sandbox.state.member.hidden).toContain('123456-123459');
  // Two changes in a row must leave the third switch alone.
  await expect.element(page.getByRole('switch', { name: 'PEDRO SILVA' }).first()).toBeChecked();
  // The holder decides for everybody.
  await expect
    .element(page.getByRole('heading', { name: 'PEDRO SILVA', includeHidden: true }))
    .toBeInTheDocument();

  // Whom the member does not want to see is gone from the own cards.
  await tap('Voltar');
  await tap('Abrir menu');
  await tap('Credencial Tolv');
  await expect.element(page.getByRole('button', { name: 'Credencial de PEDRO SILVA' })).toBeVisible();
  await expect
    .element(page.getByRole('button', { name: 'Credencial de JOÃO SILVA' }))
    .not.toBeInTheDocument();
});

// The first column only fills the title; the second is the route to open.
test.each([
  ['exams', routesName.dermatologicalExamination],
  ['permissions', routesName.viewingPermission],
])('a family that could not be read is asked for again where its %s show', async (_, screen) => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  // Enough failures to outlast repeated attempts until `repair` is called.
  await servers.answer({ path: 'exibicao/consulta-credenciado', status: 503, times: 9 });
  await openApp();
  go(screen);
  await expect.element(page.getByRole('heading', { name: 'Não foi possível carregar agora' })).toBeVisible();
  await servers.repair();
  await tap('Tentar novamente');
  await expect.element(page.getByRole('heading', { name: 'MARIA SILVA' })).toBeVisible();
});
