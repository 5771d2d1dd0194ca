/*
 * Runs the app against the sandbox servers and checks what becomes of the session when its access
 * expires, a visitor becomes a member, another page changes it or another device takes it. The
 * tests bring the change about behind the app's back, then let it find out: through a request, as
 * `familySync` makes, or through a message from `tellPages`.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { familySync } from '#/contexts/familySync';
import { RealmHelper } from '#/database/RealmHelper';
import { records } from '#/database/records';
import { ticketPayments } from '#/screens/TicketOrder/ticketPayments';
import { PASSWORD } from '../../sandbox/people';
import { logIn, openApp, openAppAs, type Servers, see, startSandbox, tap, type } from '../../test/app';

/** As another page of this browser does. */
function tellPages() {
  // A channel doesn't hear its own messages, but others of the same name do, even in the same
  // page. The message carries nothing, so the records must be changed before it is sent.
  const other = new BroadcastChannel('session');
  other.postMessage(null);
  other.close();
}

/**
 * The app keeps its token, but the server no longer knows it, so the refusal shows only at the
 * next request.
 */
const expire = ({ sandbox }: Servers) => {
  sandbox.state.member.tokens = [];
};

test('an access that has expired is told once, and a new one takes nothing away', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  expire(servers);
  await familySync();
  const alert = page.getByRole('dialog', { name: 'Seu acesso expirou' });
  await expect.element(alert).toBeVisible();
  await userEvent.keyboard('{Escape}');
  // This request is refused as well, yet the dialog must not come a second time.
  await familySync();
  await expect.element(alert).not.toBeInTheDocument();

  // What nobody could read leads to the password, and back.
  await tap('Pagamentos');
  await tap('PRÓXIMOS VENCIMENTOS');
  await tap('Entrar de novo');
  await expect.element(see('CREDENCIAL 123456')).toBeVisible();
  // Leaving without the password must lead back to the payments, with the offer still there to
  // take up.
  await tap('Voltar');
  await tap('Entrar de novo');
  await type('Senha', PASSWORD);
  await tap('Continuar');
  // Nobody asks for the list again: `sessionRenewed` closes the password screen and rereads what
  // had failed.
  await expect.element(see(/MUSCULAÇÃO/)).toBeVisible();
  await tap('Voltar');
  await expect.element(see('PRÓXIMOS VENCIMENTOS')).toBeVisible();
});

test('whose password is forgotten gets a new one, and is where they were', async () => {
  const servers = startSandbox();
  const { cpf = '' } = servers.sandbox.state.people.find(({ visitante }) => visitante === 9001)!;
  await logIn({ cpf });
  await openApp();
  await tap('Abrir menu');
  await tap('Dados pessoais');
  // The access ends while the personal data are open, as that is the screen to come back to.
  expire(servers);
  await familySync();
  await tap('Entrar de novo');
  await tap('Esqueci a senha');
  await expect.element(page.getByRole('button', { name: 'Meus contatos mudaram' })).toBeVisible();
  await page.getByRole('radio', { name: /SMS para/ }).click();
  await tap('Enviar código');
  await type('Código', await servers.nextCode());
  await tap('Continuar');
  await type('Nova senha', 'Abcdef1!');
  await type('Confirme a nova senha', 'Abcdef1!');
  await tap('Confirmar');
  // The earlier screen is in front again, and those for the new password are closed.
  await expect.element(see('Não-credenciado')).toBeVisible();
  await expect.element(page.getByRole('textbox', { name: 'Nova senha' })).not.toBeInTheDocument();
});

test('a visitor who has become a member goes on as one, with the payment that is on its way', async () => {
  const servers = startSandbox();
  const { sandbox } = servers;
  const { cpf = '', nome } = sandbox.state.people.find(({ visitante }) => visitante === 9002)!;
  await logIn({ cpf });
  const payment = {
    kind: 'tickets',
    person: 'visitante 9002',
    facts: { order: 7 },
    at: Date.now(),
    until: 0,
  };
  // Stored before the app opens, and under the visitor, as if left from an earlier start.
  await RealmHelper.changeList('OpenPayment', () => [payment]);
  // Holds back the answer with the member's access, so that the cover can be seen before `arrive`
  // lets it through.
  const access = servers.holdAnswer('visitante/obter-token-credenciado');
  await openApp();
  // Nobody types what the new session would throw away.
  const cover = page.getByLabelText('Aguarde');
  await expect.element(cover).toBeVisible();
  access.arrive();
  await expect.element(cover).not.toBeInTheDocument();
  await expect.element(see(`Olá, ${nome.split(' ')[0]}`)).toBeVisible();
  await expect.poll(async () => (await RealmHelper.getSession())?.credential).toBe(567890);
  // The payment was stored for 'visitante 9002'; finding it under the new session shows that it
  // moved along with the person.
  await expect.poll(async () => (await ticketPayments.held())?.facts).toEqual({ order: 7 });
});

test('another page of the browser goes on with the new access', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  const newer = { credential: 123456, token: 'newer' };
  // Written past `RealmHelper`, so this page goes on with its old session until the message tells
  // it to look.
  await records.replace({ Session: [{ data: JSON.stringify(newer) }] });
  tellPages();
  await expect.poll(() => RealmHelper.getSession()).toEqual(newer);
  await expect.element(see('Olá, MARIA')).toBeVisible();
});

test('a log-out in another page of the browser ends the session in this one too', async () => {
  await openAppAs({ credencial: 123456 });
  await tap('Abrir menu');
  await tap('Dados do credenciado');
  await expect.element(see('MARIA SILVA')).toBeVisible();
  await records.replace({ Session: [], User: [] });
  tellPages();
  await expect.element(see('Começar')).toBeVisible();
  // Looks through the whole document, as screens that are merely hidden would still hold the
  // person's data.
  expect(document.body.innerHTML).not.toMatch(/MARIA|123456/);
});

test('a credential that went to another device leaves, also when its records can’t be deleted', async () => {
  await openAppAs({ credencial: 123456 });
  await expect.element(see('Olá, MARIA')).toBeVisible();
  // With `replace` failing, `endSession` can't delete the records, and `connectSession` has to log
  // out in memory instead.
  const broken = vi.spyOn(records, 'replace').mockRejectedValue(new Error('The device is full'));
  onTestFinished(() => broken.mockRestore());
  const session = await RealmHelper.getSession();
  // Plays the other device. The session in this page must stay as it was, so that `familySync`
  // asks with the access that has been taken over.
  await logIn({ credencial: 123456 });
  expect(await RealmHelper.getSession()).toEqual(session);
  await familySync();
  await expect.element(see(/outro dispositivo|outro aparelho/)).toBeVisible();
  expect(await RealmHelper.getSession()).toBeNull();
});
