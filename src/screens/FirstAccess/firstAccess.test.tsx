/*
 * Walks through the recovery of a password, the change of contacts and the sign-up of visitors, in
 * a browser against a sandbox server. Each test starts its own sandbox, opens the app and acts
 * through visible labels. Failures are queued with `servers.answer` just before the step they
 * should hit, and `nextCode` supplies the codes a person would read on the phone or in the mail.
 * The final checks look at the home page, the requests sent or the sandbox's state.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { routesName } from '#/utils/routesName';
import { dismiss, go, openApp, see, startSandbox, tap, type } from '../../../test/app';

// Runs after a failed test as well, so a faked clock cannot leak into the tests that follow.
afterEach(() => vi.useRealTimers());

/**
 * Goes from the start page to the step after the CPF, so it needs a freshly opened app.
 */
async function identify(cpf: string) {
  await tap('Começar');
  await tap('CPF');
  await page.getByRole('textbox').fill(cpf);
  await tap('Continuar');
}

/**
 * Fills both fields alike and confirms. It does not wait for an outcome, because some callers
 * expect a refusal.
 */
async function createPassword(password: string) {
  await type('Nova senha', password);
  await type('Confirme a nova senha', password);
  await tap('Confirmar');
}

test('a forgotten password is replaced by way of an SMS code', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('123.456.789-09');
  await tap('Esqueci a senha');
  await page.getByRole('radio', { name: /SMS para/ }).click();
  await tap('Enviar código');

  // Polls, since the request may leave a moment after the press.
  await expect.poll(() => servers.requests('PUT', 'sms/envia-codigo')).toHaveLength(1);
  await type('Código', '000000');
  await tap('Continuar');
  await expect.element(see('Código de SMS incorreto')).toBeVisible();
  // Emptying the field keeps the error in view; it goes once a new digit is typed.
  await type('Código', '');
  await expect.element(see('Código de SMS incorreto')).toBeVisible();
  await type('Código', '1');
  await expect.element(see('Código de SMS incorreto')).not.toBeInTheDocument();
  // The pattern accepts 10 to 19 seconds, which leaves room for the time the steps above have
  // taken out of 15.
  await expect.element(page.getByRole('button', { name: /Reenviar código \(1\d s\)/ })).toBeDisabled();
  await type('Código', await servers.nextCode());
  await tap('Continuar');

  // A weak password is refused on the spot with what it lacks, and the same confirmed code still
  // serves for the good one.
  await createPassword('fraca');
  await expect.element(see(/Falta na senha: .*letra maiúscula/)).toBeVisible();
  await createPassword('Abcdef1!');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  const { credencial, senha } = servers.sandbox.state.people.find(({ cpf }) => cpf === '12345678909')!;
  expect({ credencial, senha }).toEqual({ credencial: 123456, senha: 'Abcdef1!' });
});

test('another code can be asked for after 15 seconds by the clock', async () => {
  // Fakes the date alone. Real timers keep running, so the screen still refreshes and the
  // expectations can still poll.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date() });
  const servers = startSandbox();
  await openApp();
  await identify('123.456.789-09');
  await tap('Esqueci a senha');
  await page.getByRole('radio', { name: /E-mail para/ }).click();
  // The first sending fails, yet the wait before another one applies all the same.
  await servers.answer({ path: 'email/envia-codigo', status: 500, body: {}, times: 1 });
  await tap('Enviar código');
  // What did not go out is not said to be sent.
  await expect.element(see(/Ocorreu um erro ao solicitar o seu pedido/)).toBeVisible();
  await expect.element(see(/enviamos para o e-mail/)).not.toBeInTheDocument();

  const resend = page.getByRole('button', { name: /Reenviar código/ });
  // 13.5 of 15 seconds leave 1.5, shown as 1 or 2 depending on the rounding. The next 1.5 seconds
  // complete the wait and enable the button.
  vi.advanceTimersByTime(13_500);
  await expect.element(resend).toHaveTextContent(/\((1|2) s\)/);
  await expect.element(resend).toBeDisabled();
  vi.advanceTimersByTime(1500);
  await expect.element(resend).toBeEnabled();
  await resend.click();
  await expect.element(see(/enviamos para o e-mail m\*+@exemplo.com/)).toBeVisible();
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  await expect.element(see('Cadastre a nova senha')).toBeVisible();
});

/**
 * Picks an answer and presses the given button. `exact` keeps an option from matching a longer one
 * that contains it.
 */
const answer = async (option: string, button: string) => {
  await page.getByRole('radio', { name: option, exact: true }).click();
  await tap(button);
};

test('right answers lead to new contacts, two codes and a new password', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('123.456.789-09');
  await tap('Esqueci a senha');
  await tap('Meus contatos mudaram');
  await answer('CONCEIÇÃO', 'Próximo');
  await answer('1968', 'Próximo');
  await answer('Bela Vista', 'Concluir');

  await type('Celular', '11912345678');
  await type('E-mail', 'nova@exemplo.com');
  await page.getByRole('checkbox', { name: /e-mail/i }).click();
  await tap('Confirmar');
  // The first press is refused because the terms are not ticked yet; the typed contacts survive
  // it.
  await expect.element(see('Campo obrigatório')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Li e aceito os' }).click();
  await tap('Confirmar');
  // The order is fixed: the phone is confirmed before the e-mail, with a code of its own for each.
  for (const heading of ['Confirme o seu número de celular', 'Confirme o seu e-mail']) {
    await expect.element(see(heading)).toBeVisible();
    await type('Código', await servers.nextCode());
    await tap('Continuar');
  }

  // What is done stays done: another press repeats only what failed.
  await servers.answer({ path: 'autenticacao/login', status: 503, body: {}, times: 1 });
  // Two failures are queued for three presses. The first saves the password but fails to log in,
  // the second logs in but fails to save the contacts, and the third saves them.
  await servers.answer({ path: 'exibicao/credenciado', status: 500, body: {}, times: 1 });
  await createPassword('Abcdef1!');
  await expect.element(see(/já vale, mas não conseguimos entrar/)).toBeVisible();
  await tap('Confirmar');
  await dismiss(/ainda não foram salvos/);
  await tap('Confirmar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // Hence one change of password and two log-ins: a repeated press must not redo a step that
  // worked.
  expect(await servers.requests('PUT', 'autenticacao/esquecimento/senha')).toHaveLength(1);
  expect(await servers.requests('POST', 'autenticacao/login')).toHaveLength(2);
  expect(servers.sandbox.state.people.find(({ credencial }) => credencial === 123456)).toMatchObject({
    celular: '11912345678',
    email: 'nova@exemplo.com',
    senha: 'Abcdef1!',
    credenciado: { autorizacaoContato: { sms: false, email: true, push: true } },
  });
});

// Unlike the single failures above, this refusal is lasting, so the person must be able to enter
// without saving the contacts.
test('contacts that the server does not take keep nobody out', async () => {
  const servers = startSandbox();
  await openApp();
  // Waits until the app is up, since `go` needs its navigation to be ready.
  await expect.element(see('Começar')).toBeVisible();
  // This prepared reply stands in for the real change, so the sandbox's password is not replaced.
  // The test therefore types the password this account already has; another one would fail at the
  // log-in.
  await servers.answer({ method: 'PUT', path: 'esquecimento/senha', body: { cod: 'COD_SUCESSO' } });
  await servers.answer({
    method: 'PUT',
    path: 'exibicao/credenciado',
    status: 409,
    body: { cod: 'COD_DADOS' },
  });
  // Opens the password screen directly, with the parameters that the questions and the contacts
  // form would have gathered.
  go(routesName.createNewPassword, {
    userData: { possuiSenha: true, credencial: 123456, cpf: '12345678909' },
    userDataChanged: { email: 'nova@exemplo.com', telefones: [] },
  });
  await createPassword('Tolv@2026');
  await tap('Entrar sem salvar');
  await expect.element(page.getByRole('button', { name: 'Agendamento' })).toBeVisible();
});

test('wrong answers are called wrong, and lead to the units when no try is left', async () => {
  startSandbox();
  await openApp();
  await identify('123.456.789-09');
  await tap('Esqueci a senha');
  await tap('Meus contatos mudaram');
  // Without a chosen answer the question stays and asks for one.
  await tap('Próximo');
  await expect.element(see('Escolha uma resposta para continuar.')).toBeVisible();
  // Counts the tries left after each round. With 2 left a dialog is dismissed, with 1 left another
  // try is offered, and with 0 the loop ends so that the limit can be checked.
  for (const triesLeft of [2, 1, 0]) {
    await answer('LOURDES', 'Próximo');
    await answer('1970', 'Próximo');
    await answer('Santana', 'Concluir');
    if (!triesLeft) break;
    if (triesLeft === 2) await dismiss(/Uma ou mais respostas não conferem/);
    else await tap('Tentar novamente');
  }
  await expect.element(page.getByRole('dialog').getByText(/limite de tentativas/)).toBeVisible();
  await tap(/entendi/i);
  await expect.element(see(/Procure a unidade mais próxima com a sua credencial/)).toBeVisible();
  // The limit outlasts the way back: asking again brings up the same dialog, after which the
  // button is disabled.
  await tap('Voltar');
  await tap('Meus contatos mudaram');
  await tap(/entendi/i);
  await expect.element(page.getByRole('button', { name: 'Meus contatos mudaram' })).toBeDisabled();
  await expect.element(see(/limite de tentativas/)).toBeVisible();
});

test('cancelling the questions leads back to the log-in as it was left', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('123.456.789-09');
  await tap('Esqueci a senha');
  await tap('Meus contatos mudaram');
  await tap('Cancelar');
  // Going back must find the CPF as typed, with its mask.
  await expect.element(page.getByRole('textbox', { name: 'Digite o CPF' })).toHaveValue('123.456.789-09');
  await tap('Voltar');
  await expect.element(page.getByRole('button', { name: 'Começar' })).toBeVisible();
  // Cancelling must not cost a try, so no answers may have been sent.
  expect(await servers.requests('POST', 'autenticacao/valida-respostas')).toEqual([]);
});

test('a stranger signs up and arrives as a visitor', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('529.982.247-25');
  await tap('Não tenho');
  await type('Nome', 'Nina');
  await type('Sobrenome', 'Reis');
  // A birth date in the future and a phone without its area code, to see both messages at once.
  await type('Data de nascimento', '28/02/2090');
  await type('Celular', '987654321');
  await type('E-mail', 'nina@exemplo.com');
  await tap('Continuar');
  await expect.element(see(/dia, mês e ano completos/)).toBeVisible();
  await expect.element(see(/incluindo o DDD/)).toBeVisible();
  await type('Data de nascimento', '28/02/1990');
  await type('Celular', '11987654321');
  // The registration fails once. The person then leaves for the log-in, comes back and finds the
  // form still filled in, so one more press is enough.
  await servers.answer({ path: 'visitante/cadastro', status: 500, times: 1, body: {} });
  await tap('Continuar');
  await expect.element(see(/Ocorreu um erro ao solicitar o seu pedido/)).toBeVisible();
  await tap(/entendi/i);
  await tap('Ir para a página inicial');
  await tap('Continuar');
  await tap('Não tenho');
  await expect.element(page.getByRole('textbox', { name: 'Sobrenome' })).toHaveValue('Reis');
  await tap('Continuar');

  await expect.element(see(/regras do aplicativo .* para visitantes/)).toBeVisible();
  await tap('Aceitar');
  // A visitor confirms both contacts too, after accepting the terms.
  for (const heading of ['Confirme o seu número de celular', 'Confirme o seu e-mail']) {
    await expect.element(see(heading)).toBeVisible();
    await type('Código', await servers.nextCode());
    await tap('Continuar');
  }
  await createPassword('Abcdef1!');
  await tap('Abrir menu');
  await tap('Dados pessoais');
  await expect.element(see('NINA REIS')).toBeVisible();
});

test('a visitor who has mistyped both contacts, and closed the app, corrects them', async () => {
  const servers = startSandbox();
  // This is the sandbox's own object, not a copy: clearing the password changes what the server
  // knows, and the checks at the end read what the app has caused. The change has to come before
  // the app looks the person up.
  const visitor = servers.sandbox.state.people.find(({ visitante }) => visitante === 9001)!;
  visitor.senha = null;
  await openApp();
  await identify(visitor.cpf);
  await tap('Corrigir meus contatos');
  await type('Nome', 'Nina');
  await type('Sobrenome', 'Reis');
  await type('Data de nascimento', '28/02/1990');
  await type('Celular', '11987654321');
  await type('E-mail', 'nina@exemplo.com');
  await page.getByRole('checkbox', { name: /SMS/ }).click();
  // The registration that is there has the mistyped number: it is not the one that got lost.
  await servers.answer({ path: 'visitante/cadastro', drop: true, times: 1 });
  // This press is lost on the way. An older registration exists, but the app must report the
  // failure instead of taking it for the corrected one; the second press then goes through.
  await tap('Continuar');
  await tap(/entendi/i);
  await tap('Continuar');
  await tap('Aceitar');
  await expect.element(see(/enviamos por SMS para 11\s\*{5}4321/)).toBeVisible();
  // The number 9001 is unchanged, so the registration was corrected and not doubled. The SMS
  // permission is true because its box was ticked; e-mail was left alone.
  expect(visitor).toMatchObject({
    visitante: 9001,
    celular: '11987654321',
    email: 'nina@exemplo.com',
    dataNascimento: '1990-02-28',
    autorizacaoContato: { sms: true, email: false },
  });
  // Not proved, because here the terms are accepted before any code has confirmed who the person
  // is.
  expect(servers.sandbox.state.member.accepted).toEqual([{ cpf: visitor.cpf, isProved: false }]);
});

test('answers that get lost on the way to an account change nothing for the person', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('529.982.247-25');
  await tap('Não tenho');
  await type('Nome', 'Nina');
  await type('Sobrenome', 'Reis');
  await type('Data de nascimento', '28/02/1990');
  await type('Celular', '11987654321');
  await type('E-mail', 'nina@exemplo.com');
  // The server carries out such a request but its reply does not arrive, so the app has to find
  // out by itself what has happened.
  const lose = (path: string) => servers.answer({ path, lost: true, times: 1 });
  await lose('visitante/cadastro');
  await tap('Continuar');
  // Both losses are queued before the press, since accepting the terms also sends the first SMS.
  await lose('aceite');
  await lose('sms/envia-codigo');
  await tap('Aceitar');
  await expect.element(see(/enviamos por SMS para 11\s\*{5}4321/)).toBeVisible();
  await type('Código', await servers.nextCode());
  await tap('Continuar');

  // The right code is used up by then.
  await type('Código', await servers.nextCode());
  // The server takes the code but the confirmation is lost. The app then calls the code used up,
  // and the test goes on with another one without pressing a button for it.
  await lose('email/verifica-codigo');
  await tap('Continuar');
  await expect.element(see(/Este código não vale mais/)).toBeVisible();
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  // The password is saved although its reply is lost, so the log-in with it must still succeed.
  await lose('autenticacao/senha');
  await createPassword('Abcdef1!');
  await expect.element(page.getByRole('button', { name: 'Agendamento' })).toBeVisible();
  // One request in spite of the lost reply: the app recognises the registration as done and does
  // not send it again.
  expect(await servers.requests('POST', 'visitante/cadastro')).toHaveLength(1);
});

test('a code that expires meanwhile leads to another one, and back to the password', async () => {
  const servers = startSandbox();
  await openApp();
  await identify('123.456.789-09');
  await tap('Esqueci a senha');
  // Pressed without a chosen channel, which must ask for a choice and send nothing yet.
  await tap('Enviar código');
  await expect.element(see('Escolha uma das opções para continuar.')).toBeVisible();
  await page.getByRole('radio', { name: /SMS para/ }).click();
  await tap('Enviar código');
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  await expect.element(see('Cadastre a nova senha')).toBeVisible();
  // Emptying the server's tokens makes the code that was just confirmed worthless, as if it had
  // expired.
  servers.sandbox.state.member.tokens = [];
  await createPassword('Abcdef1!');
  await dismiss(/O código venceu/);
  await tap('Confirmar');
  await tap('Enviar outro código');
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  // The password typed before the detour is still there, so confirming it again is enough.
  await expect
    .element(page.getByRole('textbox', { name: 'Nova senha', exact: true }))
    .toHaveValue('Abcdef1!');
  await tap('Confirmar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('somebody without phone and e-mail answers questions, and needs one contact only', async () => {
  const servers = startSandbox();
  const { people } = servers.sandbox.state;
  // Removes both contacts before the app asks for them, so no code can be sent and the questions
  // are the remaining way.
  Object.assign(people.find(({ credencial }) => credencial === 123456)!, { celular: '', email: '' });
  await openApp();
  await identify('123.456.789-09');
  await tap('Esqueci a senha');
  await expect.element(see(/não tem celular nem e-mail/)).toBeVisible();
  await tap('Continuar');
  await answer('CONCEIÇÃO', 'Próximo');
  await answer('1968', 'Próximo');
  await answer('Bela Vista', 'Concluir');
  await page.getByRole('checkbox', { name: 'Li e aceito os' }).click();
  // The e-mail stays empty, so one code follows instead of two.
  await type('Celular', '11912345678');
  await tap('Confirmar');
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  await createPassword('Abcdef1!');
  await expect.element(see('Olá, MARIA')).toBeVisible();
  expect(people.find(({ credencial }) => credencial === 123456)).toMatchObject({ celular: '11912345678' });
});

// Covers both channels: ROSA gets the code by SMS and ZILDA by e-mail. Both are looked up by
// e-mail address, not by CPF.
test.each([
  ['ROSA', 'rosa.pereira@exemplo.com', /SMS para/],
  ['ZILDA', 'zilda.gomes@exemplo.com', /E-mail para/],
])('%s, who has no password, creates the first one', async (name, email, way) => {
  const servers = startSandbox();
  await openApp();
  await tap('Começar');
  await tap('E-mail');
  await page.getByRole('textbox').fill(email);
  await tap('Continuar');
  await expect.element(see('Crie a sua senha')).toBeVisible();
  await page.getByRole('radio', { name: way }).click();
  await tap('Enviar código');
  await expect.element(see(/regras do aplicativo .* para credenciados/)).toBeVisible();
  // The terms come before the code here, while in the other log-in they come after it.
  await tap('Aceitar');
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  await createPassword('Abcdef1!');
  await expect.element(see(`Olá, ${name}`)).toBeVisible();
});
