/*
 * Drives the app in a browser against a sandbox of the servers, to check how registered contacts
 * and consents are shown, changed and saved. A test logs somebody in, walks through the menu to
 * the form, and compares the screen with the requests the sandbox received or with the record it
 * holds. Answers that are to be dropped, held or lost are arranged before the press that causes
 * the request. Records in the sandbox can also be changed directly, which stands for a change made
 * elsewhere.
 */
import { expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { routesName } from '#/utils/routesName';
import { byCredential } from '../../../sandbox/whoIs.ts';
import { go, logIn, openApp, openAppAs, see, startSandbox, tap, type } from '../../../test/app';

/**
 * The match is exact because a name otherwise matches any label that contains it: 'Celular' would
 * also find 'Telefone celular'.
 */
const field = (name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * A pattern is enough here, so a test names only the words that tell one consent from the other.
 */
const consent = (name: RegExp) => page.getByRole('checkbox', { name });

/** The registered data of a member of the family, past what the home page says first to some. */
async function openDetails(credencial: number, member: RegExp, greeted?: 'Ok') {
  // The sandbox has to run before the log-in, and the answer about the term has to be set before
  // the app opens and asks for it. VaccineDialog looks up its text only after a refusal with
  // status 404, so with a 200 it does not stand in front of the menu.
  const servers = startSandbox();
  await servers.answer({ path: 'termos/vacinacao', status: 200, body: {} });
  await logIn({ credencial });
  await openApp();
  // A dialog on the home page would cover the menu, so it is closed first for those who get one.
  if (greeted) await tap(greeted);
  await tap('Abrir menu');
  await tap('Dados do credenciado');
  await tap(member);
  return servers;
}

test('changed contacts are sent, and a lost connection loses nothing that was typed', async () => {
  const servers = await openDetails(234561, /^ANA/);
  await tap('EDITAR CONTATOS');
  await type('E-mail', 'abc');
  // Leaving the field is enough to bring the message; no attempt to save is needed.
  field('E-mail').element().blur();
  await expect.element(see('E-mail inválido')).toBeVisible();
  await type('E-mail', 'ana@exemplo.com');
  await type('Telefone celular', '(11) 98765-4321');

  // The connection drops for one request only, so the second press of SALVAR gets through.
  await servers.answer({ path: 'exibicao/credenciado', times: 1, drop: true });
  await tap('SALVAR');
  await expect.element(see(/Não conseguimos confirmar a alteração/)).toBeVisible();
  await tap(/entendi/i);
  await expect.element(field('E-mail')).toHaveValue('ana@exemplo.com');

  // Holding the answer keeps the form in the middle of saving, long enough to look at its fields.
  const answer = servers.holdAnswer('exibicao/credenciado');
  await tap('SALVAR');
  // Nothing can be typed that would not be sent.
  await expect.element(field('E-mail')).toHaveAttribute('readonly');
  answer.arrive();
  await expect.element(see('Dados atualizados com sucesso!')).toBeVisible();
  // The dropped attempt may be on the list too, so the last request is the one that was answered.
  const saved = (await servers.requests('PUT', 'exibicao/credenciado')).at(-1)!;
  // The number typed as '(11) 98765-4321' is sent as the digits '11987654321'. Other phones may
  // stand beside it in the list.
  expect(saved.body).toMatchObject({
    email: 'ana@exemplo.com',
    telefones: expect.arrayContaining([{ numero: '11987654321', tipo: 'CELULAR' }]),
  });
});

test('what is changed elsewhere shows, and stays when something else is saved', async () => {
  const servers = startSandbox();
  // This is the sandbox's own record, not a copy: what is assigned to it below is what the servers
  // answer from then on.
  const joao = servers.sandbox.state.people.find(({ nome }) => nome === 'JOÃO SILVA')!.credenciado!;
  await logIn({ credencial: 123456 });
  await openApp();
  // Waits until the home page knows the member's name, before the record is changed behind the
  // app's back.
  await expect.element(see('Olá, MARIA')).toBeVisible();

  joao.telefones = [{ numero: '11900001111', tipo: 'CELULAR' }];
  await tap('Abrir menu');
  await tap('Dados do credenciado');
  await tap(/^JOÃO/);
  // The app has to read the record again to show this: '11900001111' appears as '(11) 90000-1111'.
  await expect.element(field('Telefone celular')).toHaveValue('(11) 90000-1111');

  await tap('EDITAR CONTATOS');
  await type('E-mail', 'joao@exemplo.com');
  // The form is open and still shows the number that ends in 1111 when the record changes to 2222.
  // Only the e-mail was edited in the form.
  joao.telefones = [{ numero: '11900002222', tipo: 'CELULAR' }];
  joao.autorizacaoContato.sms = false;
  await tap('SALVAR');
  await expect.element(see('Dados atualizados com sucesso!')).toBeVisible();
  // The e-mail comes from the form, the phone and the SMS consent from the later change. Sending
  // everything the form was showing would bring back the number ending in 1111.
  expect(joao).toMatchObject({
    credenciadoEmail: 'joao@exemplo.com',
    telefones: [{ numero: '11900002222', tipo: 'CELULAR' }],
    autorizacaoContato: { sms: false, push: false, email: true },
  });
});

test('typed contacts are not lost by going back, nor by an answer that gets lost', async () => {
  const servers = await openDetails(123456, /^MARIA/);
  const maria = servers.sandbox.state.people.find(({ nome }) => nome === 'MARIA SILVA')!.credenciado!;
  await tap('EDITAR CONTATOS');
  await type('Telefone residencial', '(11) 3456-7890');
  // Two quick presses of the back key ask once.
  const back = () => window.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }));
  back();
  back();
  const question = page.getByRole('dialog', { name: 'Sair sem salvar?' });
  await expect.element(question).toBeVisible();
  // Escape in the question means staying: `useLeave` goes back only for the choice 'close'. Had
  // the second press asked again, a dialog would still be open after this.
  await userEvent.keyboard('{Escape}');
  await expect.element(question).not.toBeInTheDocument();
  await expect.element(field('Telefone residencial')).toHaveValue('(11) 3456-7890');

  // The change arrives, its answer does not: the record tells that it was made.
  servers.holdAnswer('exibicao/credenciado').getLost();
  await tap('SALVAR');
  await expect.element(see('Dados atualizados com sucesso!')).toBeVisible();
  // The whole list is compared, so the new phone must be there exactly once and the other two must
  // have survived the save.
  expect(maria.telefones).toEqual([
    { numero: '1134567890', tipo: 'RESIDENCIAL' },
    { numero: '11981123456', tipo: 'CELULAR' },
    { numero: '1135123456', tipo: 'COMERCIAL' },
  ]);
});

test('a withdrawn consent does not come back with what was still on its way', async () => {
  const servers = startSandbox();
  // Held from before the log-in, so that the photo is still on its way when the consent is
  // withdrawn.
  const photo = servers.holdAnswer('exibicao/consulta-foto');
  await logIn({ credencial: 123456 });
  await openApp();
  await tap('Abrir menu');
  await tap('Dados do credenciado');
  await tap(/^MARIA/);
  await tap('EDITAR CONTATOS');
  await consent(/receber mensagens/).click();
  // Not even when the connection fails before the family group is read again.
  const saved = servers.holdAnswer('exibicao/credenciado');
  await tap('SALVAR');
  // The order matters: the change is sent first, then the next reading of the family is made to
  // fail, and only then does the answer to the change arrive.
  await expect.poll(() => servers.requests('PUT', 'exibicao/credenciado')).toHaveLength(1);
  await servers.answer({ path: 'exibicao/consulta-credenciado', drop: true });
  saved.arrive();
  await tap('Ok, entendi');
  // The photo comes last, after the save. Storing it must not bring back the record as it was when
  // the photo was asked for.
  photo.arrive();

  await tap(/^MARIA/);
  // The other consent is looked at too, so that a save that clears both would be noticed.
  await expect.element(consent(/receber notificações/)).toBeChecked();
  await expect.element(consent(/receber mensagens/)).not.toBeChecked();
});

test('new contacts can be confirmed by codes, on one’s own record only', async () => {
  const servers = await openDetails(123456, /^MARIA/);
  await tap('EDITAR CONTATOS');
  await type('Telefone celular', '(11) 91234-5678');
  await type('E-mail', 'nova@exemplo.com');
  await tap('Validar Contato');
  // The codes come one after the other, the mobile first and then the e-mail. Each must have been
  // sent to the new contact, not to the registered one.
  for (const to of ['11912345678', 'nova@exemplo.com']) {
    await type('Código', await servers.nextCode());
    expect(servers.sandbox.state.member.codes.at(-1)!.to).toBe(to);
    await tap('Continuar');
  }
  await expect.element(field('Telefone celular')).toHaveValue('(11) 91234-5678');
  // A confirmed number can no longer be edited, or the code would vouch for a number it was not
  // sent to.
  await expect.element(field('Telefone celular')).toHaveAttribute('readonly');

  // The confirmed contacts are not saved yet, so leaving asks first and then puts the registered
  // number back.
  await tap('CANCELAR');
  await tap('Sair sem salvar');
  await expect.element(field('Telefone celular')).toHaveValue('(11) 98112-3456');
  await tap('Voltar');
  await tap(/^JOÃO/);
  await tap('EDITAR CONTATOS');
  await expect.element(field('Telefone celular')).not.toHaveAttribute('readonly');
  // `query` gives null where `element` would throw. The field above is editable by now, so the
  // form is already in its editing state when the button is found missing.
  expect(page.getByRole('button', { name: 'Validar Contato' }).query()).toBeNull();
});

test('an open request is offered before contacts are changed', async () => {
  await openDetails(600008, /^SÔNIA/, 'Ok');
  // Both ways of refusing, the button and the Escape key, must lead on to the editable form.
  for (const refuse of [() => tap('NÃO'), () => userEvent.keyboard('{Escape}')]) {
    await tap('EDITAR CONTATOS');
    await expect.element(page.getByRole('dialog')).toBeVisible();
    await refuse();
    await expect.element(field('E-mail')).not.toHaveAttribute('readonly');
    // Nothing was changed, so this leaves the editing without a question and the next round starts
    // from the same state.
    await tap('CANCELAR');
    await expect.element(field('E-mail')).toHaveAttribute('readonly');
  }
  await tap('EDITAR CONTATOS');
  await tap('SIM');
  await expect.element(page.getByRole('heading', { name: 'Contato' })).toBeVisible();
});

test('a visitor changes the mobile and the consent', async () => {
  const servers = await openAppAs({ cpf: '90010078991' });
  await tap('Abrir menu');
  await tap('Dados pessoais');
  await type('Celular', '');
  await tap('SALVAR');
  await expect.element(see('*Campo obrigatório')).toBeVisible();
  // The hint about the area code comes while typing, without a press of SALVAR.
  await type('Celular', '11 98765');
  await expect.element(see(/incluindo o DDD/)).toBeVisible();
  await type('Celular', '11 98765-4321');
  await tap('Voltar');
  await tap('Sair sem salvar');
  await tap('Abrir menu');
  await tap('Dados pessoais');
  // The form is opened anew and shows the registered number, so the discarded one was kept
  // nowhere.
  await expect.element(field('Celular')).toHaveValue('11 98190-0100');

  await type('Celular', '11 98765-4321');
  await tap('SALVAR');
  await expect.element(see('Informações atualizadas.')).toBeVisible();
  await consent(/receber SMS/).click();
  await tap('SALVAR');
  await expect.poll(() => servers.requests('PUT', 'visitante')).toHaveLength(2);
  const saved = await servers.requests('PUT', 'visitante');
  // Only the space is taken out here: '11 98765-4321' goes out as '1198765-4321', hyphen included,
  // unlike the bare digits of a member's phone.
  const contacts = { nome: 'BEATRIZ ALMEIDA', celular: '1198765-4321' };
  // Each save carries name, mobile and both consents, so the second repeats the contacts although
  // only the SMS consent changed.
  expect(saved.map(({ body }) => body)).toEqual([
    { ...contacts, autorizacaoContato: { sms: true, push: false } },
    { ...contacts, autorizacaoContato: { sms: false, push: false } },
  ]);
});

test('a member without an e-mail changes a phone', async () => {
  const servers = await openAppAs({ credencial: 345678 });
  await expect.element(see(/^Olá/)).toBeVisible();
  go(routesName.credentialDetails);
  await page.getByRole('button', { name: /2/ }).click();
  await type('Celular', '(11) 9876');
  await tap('SALVAR');
  await expect.element(see('Por favor, informe um número de celular válido.')).toBeVisible();
  // Ten digits are accepted in this field as well, while the six typed before were refused.
  await type('Celular', '(11) 3456-7890');
  await servers.answer({ method: 'PUT', drop: true, times: 1 });
  await tap('SALVAR');
  await expect.element(see(/Não conseguimos confirmar a alteração/)).toBeVisible();
  await tap(/entendi/i);
  // Another phone is changed elsewhere meanwhile.
  byCredential(servers.sandbox.state, 345678)!.credenciado!.telefones[2]!.numero = '1133335555';
  await tap('SALVAR');
  // The empty object leaves the first attempt unchecked beyond its existence. The second must hold
  // the typed phone in the second place and, in the third, the one changed elsewhere, so the retry
  // starts from the current record. The missing e-mail goes along as an empty text and does not
  // block the save.
  await expect
    .poll(() => servers.requests('PUT', 'exibicao/credenciado'))
    .toMatchObject([
      {},
      { body: { email: '', telefones: [{}, { numero: '1134567890' }, { numero: '1133335555' }] } },
    ]);
});
