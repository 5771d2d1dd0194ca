/*
 * Runs the app in a browser against sandbox servers and checks what comes back after the phone has
 * ended it in the middle of a flow. The link between the two runs is the work that `RealmHelper`
 * keeps under the id of the page; some tests write it by hand instead of walking through a flow.
 * The order matters: the sandbox starts first, then comes a log-in where one is needed, and only
 * then does the app open. The table of roads feeds one long test, and the tests after it take the
 * special cases.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { showDialog, useDialogs } from '#/contexts/dialogs';
import { RealmHelper } from '#/database/RealmHelper';
import { pageId } from '#/platform/pageId';
import { accessExpired } from '#/store/explain';
import { routesName } from '#/utils/routesName';
import {
  comeBack,
  endApp,
  go,
  logIn,
  openApp,
  type Servers,
  see,
  startSandbox,
  tap,
  type,
} from '../../../test/app';

/** The person reads a message, the phone ends the app meanwhile, and they open it again. */
async function readMessage() {
  await endApp();
  // The kept work has to be read between the end and the new opening, because the app deletes it
  // when it opens again. The result is undefined if nothing was kept.
  const stored = await RealmHelper.getWork(pageId());
  await openApp();
  return stored?.text;
}

const identify = async (kind: string, number: string) => {
  await tap('Começar');
  await tap(kind);
  // The field is found by its role alone, so this works only while the chosen way of
  // identification shows a single text field.
  await page.getByRole('textbox').fill(number);
  await tap('Continuar');
};
/**
 * Without `exact`, a name would also match longer labels that contain it.
 */
const box = (name: string) => page.getByRole('textbox', { name, exact: true });
const sms = 'Confirme o seu número de celular';
const email = 'Confirme o seu e-mail';
const newPassword = () => expect.element(see('Cadastre a nova senha')).toBeVisible();

/**
 * `codes` holds the headings of the code screens in the order in which they come, and its length
 * is also the number of codes that may be sent. `credencial` is set where the road begins with
 * somebody logged in, and `end` proves where the last code leads.
 */
const roads: {
  road: string;
  credencial?: number;
  open: () => Promise<unknown>;
  codes: string[];
  end: () => Promise<unknown>;
}[] = [
  {
    road: 'a forgotten password',
    open: async () => {
      await identify('CPF', '123.456.789-09');
      await tap('Esqueci a senha');
      await page.getByRole('radio', { name: /E-mail para/ }).click();
      await tap('Enviar código');
    },
    codes: [email],
    end: newPassword,
  },
  {
    road: 'the first access',
    open: async () => {
      await identify('E-mail', 'rosa.pereira@exemplo.com');
      await page.getByRole('radio', { name: /SMS para/ }).click();
      await tap('Enviar código');
      await tap('Aceitar');
    },
    codes: [sms],
    end: newPassword,
  },
  {
    road: 'the sign-up',
    open: async () => {
      await identify('CPF', '529.982.247-25');
      await tap('Não tenho');
      await type('Nome', 'Nina');
      await type('Sobrenome', 'Reis');
      await type('Data de nascimento', '28/02/1990');
      await type('Celular', '11987654321');
      await type('E-mail', 'nina@exemplo.com');
      await tap('Continuar');
      await tap('Aceitar');
    },
    codes: [sms, email],
    end: newPassword,
  },
  {
    road: 'new contacts in the registered data',
    credencial: 123456,
    open: async () => {
      await tap('Abrir menu');
      await tap('Dados do credenciado');
      await tap(/^MARIA/);
      await tap('EDITAR CONTATOS');
      await type('Telefone celular', '(11) 91234-5678');
      await type('Telefone residencial', '(11) 3333-4444');
      await tap('Validar Contato');
    },
    codes: [sms, email],
    // No code confirms the home number. Finding it here shows that the form below the code screens
    // got its values back, although the app has ended twice since they were typed.
    end: async () => {
      await expect.element(box('Telefone celular')).toHaveValue('(11) 91234-5678');
      await expect.element(box('Telefone residencial')).toHaveValue('(11) 3333-4444');
      await tap('SALVAR');
      await tap(/entendi/i);
      await expect.element(see('JOÃO SILVA')).toBeVisible();
    },
  },
  {
    road: 'new contacts in a request',
    credencial: 123456,
    open: async () => {
      await expect.element(see('Olá, MARIA')).toBeVisible();
      go(routesName.editNavigator);
      await tap('Começar');
      // Both steps have a button of the same name. Waiting for the heading keeps the second tap
      // from landing on the first step again.
      for (const step of ['1. Vínculo empregatício', '2. Dados pessoais']) {
        await expect.element(see(step)).toBeVisible();
        await tap('CONTINUAR');
      }
      await tap('EDITAR CONTATOS');
      await type('Celular', '(11) 98765-4321');
      await type('Email', 'nova@exemplo.com');
      await type('Residencial', '(11) 3333-4444');
      await tap('VALIDAR');
    },
    codes: [sms, email],
    // As above, the home number has to outlast both codes; the next step then shows that the
    // request goes on from where it was.
    end: async () => {
      await expect.element(box('Residencial')).toHaveValue('(11) 3333-4444');
      await tap('CONTINUAR');
      await expect.element(see('4. Foto do titular')).toBeVisible();
    },
  },
];

/**
 * An entry for the screens that lay over a flow: the question for the password of somebody the app
 * knows already.
 */
const password = {
  name: routesName.loginUserPassword,
  params: { userID: '123456', userIDMethod: 'credencial' },
};

/**
 * The paths of both channels end alike, so this counts SMS and e-mail codes together.
 */
const codesSent = async (servers: Servers) =>
  (await servers.requests('PUT', '')).filter(({ path }) => path.endsWith('envia-codigo')).length;

test.each(roads)('the code in the message counts after the phone has ended the app: $road', async (one) => {
  const servers = startSandbox();
  if (one.credencial) await logIn({ credencial: one.credencial });
  await openApp();
  await one.open();
  // The app ends once for each code, after the code has gone out and before it is typed. A road
  // with two codes therefore also shows that the second screen can be restored after the first one
  // was.
  for (const heading of one.codes) {
    await expect.element(see(heading)).toBeVisible();
    const code = await servers.nextCode();
    // What is kept on the device may hold neither a token nor the password of the sandbox.
    expect(await readMessage()).not.toMatch(/token|Tolv@2026/);
    await expect.element(see(heading)).toBeVisible();
    await type('Código', code);
    await tap('Continuar');
  }
  await one.end();
  // Opening the code screen again must not send another code, or the one in the message would no
  // longer be the latest. The sign-up has two headings, so exactly two requests are allowed.
  expect(await codesSent(servers)).toBe(one.codes.length);
});

test('a new password after the access has expired leads back to what was open', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  await openApp();
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // The password screen is put over the home screen, so that there is something open to come back
  // to.
  go(routesName.loginUserPassword, { userID: '123456', userIDMethod: 'credencial' });
  await tap('Esqueci a senha');
  await page.getByRole('radio', { name: /E-mail para/ }).click();
  await tap('Enviar código');
  const code = await servers.nextCode();
  await readMessage();
  await type('Código', code);
  await tap('Continuar');
  await newPassword();
  // `all()` does not wait for fields to appear, so the heading has to be visible first. Every
  // field gets the same value, as the new password and its repetition must agree.
  for (const field of await page.getByRole('textbox').all()) await field.fill('Nova@2026');
  await tap('Confirmar');
  await expect.element(see('Cadastre a nova senha')).not.toBeInTheDocument();
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('a flow that can’t be opened in the middle does not lie below the code', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  await openApp();
  await tap('Ingressos');
  await tap(/roda de samba/i);
  await page.getByRole('button', { name: /15h00/ }).last().click();
  await expect.element(see('Selecionar')).toBeVisible();
  go(routesName.emailCodeConfirmation, { userData: { cpf: '12345678909', email: 'maria@exemplo.com' } });
  await expect.element(see(email)).toBeVisible();
  await readMessage();
  // Going back from the restored code reaches the home screen and not the choice of tickets, which
  // was open below it before the app ended.
  await tap('Voltar');
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('what was open opens for nobody whose log-in the phone could not store', async () => {
  startSandbox();
  const flow = { name: routesName.odontologyNavigator };
  // Written before the app opens, because the app looks for kept work at its start. Nobody is
  // logged in here, which is the case under test.
  await RealmHelper.keepWork(pageId(), JSON.stringify({ at: Date.now(), flow, values: {} }));
  await openApp();
  // It is deleted just before it would open.
  await expect.poll(() => RealmHelper.getWork(pageId())).toBeUndefined();
  // The deletion comes before the opening, so it does not yet prove that nothing opens. The pause
  // gives a wrongly opened flow time to show itself.
  await new Promise((resolve) => setTimeout(resolve, 500));
  await expect.element(see('Começar')).toBeVisible();
});

test('another code can still be asked for, and whoever goes back to the beginning has left', async () => {
  const servers = startSandbox();
  await openApp();
  await roads[0]!.open();
  await servers.nextCode();
  await readMessage();
  // Moves the first code into the past, so that the server does not refuse the next one as asked
  // for too soon.
  servers.sandbox.state.member.codes[0]!.at = '2026-01-01';
  await tap('Reenviar código');
  await servers.nextCode();
  expect(await codesSent(servers)).toBe(2);
  await tap('Voltar');
  await expect.element(see('Começar')).toBeVisible();
  // Back at the beginning there is no flow left to keep, so nothing is stored and the next opening
  // starts afresh.
  expect(await readMessage()).toBeUndefined();
  await expect.element(see('Começar')).toBeVisible();
});

test('what another page of the browser was ended with stays there for it', async () => {
  startSandbox();
  await openApp();
  await roads[0]!.open();
  await expect.element(see(email)).toBeVisible();
  const work = (await readMessage())!;
  await expect.element(see(email)).toBeVisible();
  // Leaves the flow first, so that this page has no work of its own and anything restored below
  // could only come from the other page.
  await tap('Voltar');
  await expect.element(see('Começar')).toBeVisible();

  await RealmHelper.keepWork('another', work);
  await readMessage();
  await expect.element(see('Começar')).toBeVisible();
  comeBack();
  await readMessage();
  // The text must be unchanged after this page has been ended and opened twice. `toMatchObject`
  // leaves room for other fields in the stored record.
  expect(await RealmHelper.getWork('another')).toMatchObject({ text: work });
});

// `over` lists the screens that lay above the flow, and the number is how many of the two waiting
// dialogs may remain. With no screen above, the question for a new log-in is still needed; with
// the password screen back, it is already being answered.
test.each([
  ['only the question for a new log-in stays', [], 1],
  ['no question stays whose answer has come back', [password], 0],
])('over what has come back, %s', async (_, over, questions) => {
  startSandbox();
  await logIn({ credencial: 123456 });
  const flow = { name: routesName.odontologyNavigator };
  await RealmHelper.keepWork(pageId(), JSON.stringify({ at: Date.now(), flow, over, values: {} }));
  // Both dialogs wait before the app opens, so that the opening has to sort them out.
  for (const content of [{ title: 'Validade expirou', messageDescription: '' }, accessExpired])
    showDialog(content);
  await openApp();
  await expect.poll(() => useDialogs.getState()).toHaveLength(questions);
});
