/*
 * Drives the real app in a browser against a sandbox of its servers, from the welcome page through
 * identification and password to the home screen. Most tests start the sandbox, open the app, call
 * `identify` and then finish or disturb the log-in. They judge by what is visible, by the requests
 * the sandbox received and by what is left in the session and the stores. The sandbox has to be
 * prepared before the step it should affect: answers are held or dropped, and records changed,
 * ahead of the request that meets them.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { familySync } from '#/contexts/familySync';
import { usePendingLink } from '#/contexts/pendingLink';
import { RealmHelper } from '#/database/RealmHelper';
import { keyValue } from '#/platform/keyValue';
import { keyStorage } from '#/utils/keyStorage';
import { showOnly } from '#/utils/navigation';
import { routesName } from '#/utils/routesName';
import { openApp, openAppAs, see, startSandbox, tap, type } from '../../../test/app';

/**
 * Goes from the welcome page up to the request that asks who this is, and stops there, so each
 * test decides what the answer should lead to. The text box is looked up without a name, which
 * needs exactly one on the screen.
 */
async function identify(kind: 'CPF' | 'Credencial' | 'E-mail', who: string) {
  await tap('Começar');
  await tap(kind);
  await page.getByRole('textbox').fill(who);
  await tap('Continuar');
}

// `asked` is the query of the identification, `sent` the body of the log-in and `session` what is
// stored afterwards. The credential 123456-3 travels as 123456, without its last digit. An e-mail
// is not sent with the password: the log-in carries the credential, or for a visitor, who has
// none, the CPF.
test.each([
  {
    kind: 'CPF',
    who: '123.456.789-09',
    asked: { cpf: '12345678909' },
    sent: { cpf: '12345678909', credencial: '' },
    session: { credential: 123456 },
  },
  {
    kind: 'Credencial',
    who: '123456-3',
    asked: { credencial: '123456' },
    sent: { cpf: '', credencial: '123456' },
    session: { credential: 123456 },
  },
  {
    kind: 'E-mail',
    who: 'maria.silva@exemplo.com',
    asked: { email: 'maria.silva@exemplo.com' },
    sent: { cpf: '', credencial: 123456 },
    session: { credential: 123456 },
  },
  {
    kind: 'E-mail',
    who: 'beatriz.almeida@exemplo.com',
    asked: { email: 'beatriz.almeida@exemplo.com' },
    sent: { cpf: '90010078991', credencial: '' },
    session: { credential: null, visitante: 9001 },
  },
] as const)('$who logs in after a wrong password', async ({ kind, who, asked, sent, session }) => {
  const servers = startSandbox();
  await openApp();
  await identify(kind, who);
  await expect.element(see(`${kind.replace('-', '').toUpperCase()} ${who}`)).toBeVisible();
  // Matching against an array also compares its length, so a second identification request would
  // fail here.
  expect(await servers.requests('GET', 'identificacao')).toMatchObject([{ query: asked }]);

  await type('Senha', 'errada');
  await tap('Continuar');
  await expect.element(see('Usuário e/ou senha inválidos')).toBeVisible();
  await expect.element(page.getByRole('textbox', { name: 'Senha' })).toHaveValue('errada');
  // A refused password must not leave a session, not even a partial one.
  expect(await RealmHelper.getSession()).toBeNull();

  await type('Senha', 'Tolv@2026');
  await tap('Continuar');
  await expect.element(page.getByRole('button', { name: 'Agendamento' })).toBeVisible();
  // Two entries, for the wrong and the right password: the refusal must not change how the person
  // is named in the next try.
  expect(await servers.requests('POST', 'autenticacao/login')).toMatchObject([
    { body: sent },
    { body: sent },
  ]);
  expect(await RealmHelper.getSession()).toMatchObject(session);
  // No screen of the log-in is left that the back key could lead to.
  expect(document.body.textContent).not.toContain('Digite a sua senha');
  expect(document.body.textContent).not.toContain('Como prefere se identificar?');
});

test('whoever is logged in already, but stands at the welcome page, gets home by the password', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // A marker in the device's storage: whether it survives the next log-in shows if the stored data
  // was kept or cleared.
  await keyValue.set(keyStorage.orderTermAccepted, '05/03/2024, 14:07');
  // Shows the welcome page without logging out, so the earlier session is still there when the new
  // log-in begins.
  const logInAs = async (who: string) => {
    showOnly(routesName.welcome);
    await identify('Credencial', who);
    await type('Senha', 'Tolv@2026');
    await tap('Continuar');
  };
  // The same person again, so the marker has to survive.
  await logInAs('123456');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  expect(await keyValue.get(keyStorage.orderTermAccepted)).toBeTruthy();
  // Somebody else finds nothing of hers.
  await logInAs('123457');
  await expect.element(see('Olá, JOÃO')).toBeVisible();
  expect(await keyValue.get(keyStorage.orderTermAccepted)).toBeNull();
});

test('the whole log-in can be done by keyboard alone', async () => {
  startSandbox();
  await openApp();
  // Gives the label of the focused element, or its text if it has no label, to compare with the
  // button's name.
  const focused = () => {
    const { ariaLabel, textContent } = document.activeElement!;
    return ariaLabel ?? textContent;
  };
  // Reaches a button as a keyboard user would. It waits for the button first, or the Tabs would be
  // spent on the screen before.
  const press = async (name: string) => {
    await expect.element(page.getByRole('button', { name, exact: true })).toBeVisible();
    // Stops as soon as the button has the focus and gives up after 12 Tabs; the check that follows
    // then fails with the name of what was focused instead.
    for (let i = 0; i < 12 && focused() !== name; i++) await userEvent.keyboard('{Tab}');
    expect(focused()).toBe(name);
    await userEvent.keyboard('{Enter}');
  };
  await press('Começar');
  await press('E-mail');
  // Nothing clicks the field first, so it must have taken the focus by itself when it opened.
  await userEvent.keyboard('maria.silva{Enter}');
  await expect.element(see('E-mail inválido')).toBeVisible();
  // Continues the refused text: focus and caret must have stayed at the end, so that "maria.silva"
  // becomes the whole address.
  await userEvent.keyboard('@exemplo.com{Enter}');
  await expect.element(page.getByRole('textbox', { name: 'Senha' })).toBeVisible();
  // Enter on the empty password comes first. The letters after it reach the field only if that
  // attempt leaves the focus there.
  await userEvent.keyboard('{Enter}Tolv@2026');
  await press('Mostrar senha');
  await press('Continuar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('while the server is silent a press counts once, and nobody leaves before the answer', async () => {
  const servers = startSandbox();
  await openApp();
  // Held before anything is sent, so the identification is sure to be still waiting during the
  // presses below.
  const answer = servers.holdAnswer('identificacao/consulta-por-credencial');
  await identify('Credencial', '123456');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await expect.element(button('Voltar')).toBeDisabled();
  // While it waits, the button is found by this longer name. `force` clicks without waiting for
  // the button to be ready for it.
  await userEvent.click(button('Aguarde... Continuar'), { force: true });
  await page.getByRole('textbox').click();
  // Enter could send the form again and Escape could leave the screen. The single request and the
  // password field at the end show that neither happened.
  await userEvent.keyboard('{Enter}{Escape}');
  answer.arrive();
  await expect.element(page.getByRole('textbox', { name: 'Senha' })).toBeVisible();
  expect(await servers.requests('GET', 'identificacao')).toHaveLength(1);
});

test('without the static store one can still log in', async () => {
  const servers = startSandbox();
  // Set before the app opens, so its start has to manage without this store as well.
  await servers.answer({ api: 'estatico', drop: true });
  await openApp();
  await identify('Credencial', '999999');
  await expect.element(see('Credencial não encontrada')).toBeVisible();
  await page.getByRole('textbox').fill('123456');
  await tap('Continuar');
  await type('Senha', 'Tolv@2026');
  await tap('Continuar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

// The CPF is typed with a wrong fifth digit and shows as 123.466.789-09. Eight steps left put the
// caret after "123.46"; Backspace removes that 6 and 5 replaces it. If formatting threw the caret
// to the end, the 5 would land there instead. The e-mail loses its trailing space.
test.each([
  ['CPF', '12346678909{ArrowLeft>8/}{Backspace}5', '123.456.789-09'],
  ['Credencial', '123456-3', '123456-3'],
  ['E-mail', 'maria.silva@exemplo.com ', 'maria.silva@exemplo.com'],
])('%s: "%s" is taken as it was meant', async (kind, keys, value) => {
  startSandbox();
  await openApp();
  await tap('Começar');
  await tap(kind);
  await userEvent.type(page.getByRole('textbox'), keys);
  await expect.element(page.getByRole('textbox')).toHaveValue(value);
  await tap('Continuar');
  await expect.element(page.getByRole('textbox', { name: 'Senha' })).toBeVisible();
});

test.each([
  ['Credencial', '999999', 'Credencial não encontrada'],
  ['E-mail', 'ninguem@exemplo.com', 'Comece pelo CPF'],
] as const)('somebody unknown by %s reads so', async (kind, who, message) => {
  startSandbox();
  await openApp();
  await identify(kind, who);
  // The messages in the table are parts of longer texts, so they are matched anywhere and in any
  // case.
  await expect.element(see(new RegExp(message, 'i'))).toBeVisible();
});

test('a member whose record lacks the CPF is led to the credential', async () => {
  startSandbox();
  await openApp();
  await identify('CPF', '529.982.247-25');
  await expect.element(page.getByRole('dialog', { name: 'CPF não encontrado' })).toBeVisible();
  // Closes the dialog without choosing. The CPF stays in the field, and sending it again must
  // bring the same question back.
  await userEvent.keyboard('{Escape}');
  await tap('Continuar');
  await tap('Tenho');
  await type('Digite o número da credencial, sem o dígito', '123456');
  await tap('Continuar');
  await expect.element(see('Digite a sua senha')).toBeVisible();
});

test('a visitor without a CPF logs in by e-mail', async () => {
  const servers = startSandbox();
  const beatriz = servers.sandbox.state.people.find(({ visitante }) => visitante === 9001)!;
  // Changes the sandbox's record before the app asks for it. With a CPF, she would log in by that
  // number, as in the table at the top.
  Object.assign(beatriz, { cpf: null });
  await openApp();
  await identify('E-mail', 'beatriz.almeida@exemplo.com');
  // Without a CPF there is one more step to confirm before the password is asked for.
  await tap('Continuar');
  await expect.element(see('Digite a sua senha para entrar.')).toBeVisible();
  await type('Senha', 'Tolv@2026');
  await tap('Continuar');
  await expect.element(page.getByRole('button', { name: 'Agendamento' })).toBeVisible();
});

test('a late refusal says nothing about what was typed meanwhile', async () => {
  const servers = startSandbox();
  await openApp();
  const answer = servers.holdAnswer('identificacao/consulta-por-credencial');
  await identify('Credencial', '999999');
  await tap('E-mail');
  await type('Digite o e-mail', 'maria.silva@exemplo.com');
  answer.arrive();
  // The way back opens again once the held answer has been dealt with. Without this wait, the
  // check for the missing message could pass before the refusal had even arrived.
  await expect.element(page.getByRole('button', { name: 'Voltar' })).toBeEnabled();
  await expect.element(see('Credencial não encontrada')).not.toBeInTheDocument();
  await tap('Continuar');
  await expect.element(see('Digite a sua senha')).toBeVisible();
});

test('without a connection the log-in says so and keeps what was typed', async () => {
  const servers = startSandbox();
  await openApp();
  // One call is dropped and the next gets through, so pressing the button again is enough to go
  // on.
  await servers.answer({ api: 'membro', drop: true, times: 1 });
  await identify('Credencial', '123456');
  await tap(/entendi/i);
  await expect.element(page.getByRole('textbox')).toHaveValue('123456');
  await tap('Continuar');
  await expect.element(page.getByRole('textbox', { name: 'Senha' })).toBeVisible();
});

test('a log-in on another device ends the session here and leaves nothing behind', async () => {
  await openAppAs({ credencial: 123456 });
  const photos = async () => (await RealmHelper.getUserList()).filter((row) => row.croppedProfileImage);
  // Waits until the rows with photos are stored; otherwise the empty list at the end could mean
  // that it had not been filled yet.
  await expect.poll(async () => (await photos()).length).toBe(4);
  // Logs in at the sandbox directly, past the app, under another device id. The model given here
  // is the one the welcome page must name.
  await fetch('http://127.0.0.1:4010/membro/autenticacao/login', {
    method: 'POST',
    headers: { 'device-id': 'another' },
    body: JSON.stringify({
      credencial: 123456,
      senha: 'Tolv@2026',
      audit: { device: { model: 'Moto G' } },
    }),
  });

  // Makes the app talk to the server now, which is how it learns that its session has ended.
  await familySync();
  await expect.element(see(/entrou em outro aparelho \(Moto G\)/)).toBeVisible();
  expect(await RealmHelper.getSession()).toBeNull();
  expect(await RealmHelper.getUserList()).toEqual([]);
  // Searches the whole local storage as one text: neither her name, nor her credential, nor the
  // other device's model may remain.
  expect(JSON.stringify({ ...localStorage })).not.toMatch(/MARIA|123456|Moto/);
  expect(document.body.textContent).not.toContain('MARIA');
});

test('what cannot be a document is told before it is sent', async () => {
  const servers = startSandbox();
  await openApp();
  await tap('Começar');
  await tap('Continuar');
  await expect.element(see('Escolha uma das opções acima.')).toBeVisible();
  await tap('CPF');
  await page.getByRole('textbox').fill('111.111.11');
  await tap('Continuar');
  await expect.element(see('CPF inválido')).toBeVisible();
  // Has the full eleven digits, but a CPF of one repeated digit is not valid, so length alone must
  // not be enough.
  await page.getByRole('textbox').fill('111.111.111-11');
  await expect.element(see('CPF inválido')).toBeVisible();
  await tap('Continuar');
  // A refused attempt puts the focus back into the field to be corrected.
  await expect.element(page.getByRole('textbox')).toHaveFocus();
  await page.getByRole('textbox').fill('');
  await expect.element(see('Campo obrigatório')).toBeVisible();
  await tap('Credencial');
  // Eleven digits, one more than is allowed.
  await page.getByRole('textbox').fill('12345678901');
  await expect.element(see('Credencial inválida (Deve ter no máximo 10 dígitos)')).toBeVisible();
  // None of the attempts above may have reached the server.
  expect(await servers.requests('GET', 'identificacao')).toEqual([]);

  // A way to identify that is only closed keeps what was typed; another one starts empty.
  await tap('Credencial');
  // The first tap closed this choice and the second opens it again.
  await tap('Credencial');
  await expect.element(page.getByRole('textbox')).toHaveValue('12345678901');
  await tap('CPF');
  await expect.element(page.getByRole('textbox')).toHaveValue('');
});

test('a link opened before the log-in is followed once after it', async () => {
  startSandbox();
  // The state is the bare link, not an object, and `true` replaces it whole. It is set before the
  // app opens, as if the link had started it.
  usePendingLink.setState('https://tolv.exemplo.com.br/lista-atividades?turmaId=102', true);
  await openApp();
  await identify('Credencial', '123456');
  await type('Senha', 'Tolv@2026');
  await tap('Continuar');
  await expect.element(see('Detalhes')).toBeVisible();
  // The way back leads from the details to the list and then home. The empty state at the end
  // shows that the link will not be followed again.
  await tap('Voltar');
  await expect.element(see('atividades disponíveis')).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  expect(usePendingLink.getState()).toBeNull();
});
