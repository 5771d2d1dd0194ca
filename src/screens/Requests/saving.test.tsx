/*
 * Drives the request screens in a browser against a sandboxed server, and checks both what a page
 * shows and what the server holds afterwards. The helpers at the top do what a user would do,
 * `held` reads the server's copy of the request, and `servers.answer` makes chosen calls fail. A
 * fault has to be set before the tap that sends the call. The tests cover leaving a page with
 * unsaved input, bad connections, an access that ends, and answers that come late or get lost.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { forgetTap } from '#/utils/doubleTap';
import { routesName } from '#/utils/routesName';
import { PASSWORD } from '../../../sandbox/people.ts';
import { go, openAppAs, type Servers, see, tap, type } from '../../../test/app';
import { choose } from '../../../test/device';

const renewal = routesName.renewCredentialNavigator;
const box = (name: string) => page.getByRole('textbox', { name, exact: true });
const dialog = page.getByRole('dialog');

/**
 * The file goes to `choose` before the taps that ask for one. `slot` counts the add buttons from
 * zero, so `attach('guarda.pdf', 1)` presses the second. It returns once the name is on the page,
 * which does not yet mean that the server has the file.
 */
async function attach(name: string, slot = 0) {
  choose(new File(['%PDF'], name, { type: 'application/pdf' }));
  const button = page.getByRole('button', { name: '+ ADICIONAR' }).nth(slot);
  // The scripted click below waits for nothing, so the button has to be there first.
  await expect.element(button).toBeVisible();
  // By script: the page may still be scrolling to the field that was typed in last.
  (button.element() as HTMLElement).click();
  await tap('Documento');
  await expect.element(see(name)).toBeVisible();
}

async function pick(label: string, option: string | RegExp) {
  await tap(new RegExp(`^${label}: `));
  forgetTap();
  // Looked for inside the dialog, so that the same words on the page beneath can't match.
  await dialog.getByRole('radio', { name: option }).click();
}

/**
 * Makes a JPEG that can really be decoded and redrawn, unlike the PDF in `attach`, which is just
 * four characters.
 */
async function photo(name: string) {
  const canvas = new OffscreenCanvas(200, 100);
  canvas.getContext('2d')!.fillRect(0, 0, 200, 100);
  return new File([await canvas.convertToBlob({ type: 'image/jpeg' })], name, { type: 'image/jpeg' });
}

async function choosePhoto() {
  choose(await photo('rosto.jpg'));
  await tap(/a foto$/);
  await tap('CARREGAR FOTO');
  await tap(/entendi/i);
  await tap('Salvar');
}

/** Wilson's renewal, with his wife Zulmira: at the list of dependents. */
async function openRenewal() {
  const servers = await openAppAs({ credencial: 600009 });
  await tap('Ok');
  go(renewal);
  // Her name shows that the request has been loaded, so the tests can start tapping.
  await expect.element(see('ZULMIRA MOREIRA')).toBeVisible();
  return servers;
}
/**
 * Looks the request up anew at each call, so it has to be called after the save whose result is
 * wanted.
 */
const held = ({ sandbox }: Servers) =>
  sandbox.state.request.orders.find(({ id }) => id === 128)!.form!.pedido;

/** Somebody new, as far as the birth certificate. */
async function typeGrandson() {
  // Leaves the grandson incomplete and unsaved on purpose: the tests need both something to lose
  // and a dependent with data missing.
  await tap('Incluir dependente');
  await pick('Parentesco', 'Neto(a) até 20 anos');
  await type('Nome', 'TOMÁS');
  await attach('certidao.pdf');
}

async function later() {
  await tap('CONTINUAR DEPOIS');
  await tap('Sair');
}

/** The access has ended. The home page has nothing to say of an old credential. */
function expire({ sandbox: { state } }: Servers) {
  state.people.find(({ credencial }) => credencial === 600009)!.credenciado!.validadeExpirada = false;
  // Without tokens the server no longer accepts the one the app holds, so the next save leads to a
  // new login.
  state.member.tokens = [];
}

const question = page.getByRole('dialog', { name: 'Salvar o que você preencheu?' });

// Goes through the ways out in turn: refusing drops the input, Escape stays on the page with it,
// saving sends it, and a page without changes asks nothing.
test('whoever leaves a page is asked about what was not saved there, and only then', async () => {
  const servers = await openRenewal();
  await typeGrandson();
  await tap('IR PARA A PÁGINA DE DEPENDENTES');
  await tap('NÃO SALVAR');
  await tap('Incluir dependente');
  // The empty name proves that the refused input is gone and does not come back with the next new
  // dependent.
  await expect.element(box('Nome')).toHaveValue('');
  await tap('Voltar');
  await typeGrandson();
  await tap('Voltar');
  await expect.element(question).toBeVisible();
  await userEvent.keyboard('{Escape}');
  await expect.element(question).not.toBeInTheDocument();
  await expect.element(box('Nome')).toHaveValue('TOMÁS');
  await tap('Voltar');
  await tap('SALVAR');
  await expect.element(see('TOMÁS')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Faltam dados' })).toBeVisible();
  // An array has to match in length too, so this also shows that the grandson who was dropped
  // first never reached the server.
  expect(held(servers).dependentes).toMatchObject([{ nome: 'ZULMIRA' }, { nome: 'TOMÁS' }]);
  expect(JSON.stringify(held(servers).dependentes![1]!.anexos)).toContain('certidao.pdf');
  // An incomplete dependent may be saved, but going on to the next step is still refused.
  await tap('CONTINUAR');
  await expect.element(see(/completar o cadastro de todos os dependentes/)).toBeVisible();
  await dialog.getByRole('button').click();

  // A photo, and what stands there again as it was.
  await tap('Voltar');
  await choosePhoto();
  await tap('Voltar');
  await tap('SALVAR');
  await expect.element(box('Residencial')).toBeVisible();
  const groups = held(servers).titular!.anexos!.map(({ grupo }) => grupo);
  expect(groups).toContain('ANEXO_RENOVACAO_FOTO_CROPADA');
  // Read from the field itself, so that typing it again restores exactly what was there. The page
  // must then close without a question, although the field was changed twice.
  const phone = (box('Residencial').element() as HTMLInputElement).value;
  await type('Residencial', '(11) 3333-4444');
  await type('Residencial', phone);
  await tap('Voltar');
  await expect.element(see('Vínculo empregatício')).toBeVisible();
});

test('a step of a change of data is left in the same way', async () => {
  const { sandbox } = await openAppAs({ credencial: 600010 });
  // A function, because the state has to be read after the saves. SALDANHA is saved and SOUZA
  // refused, so both the list and the server must end with SALDANHA.
  const nilton = () => sandbox.state.request.orders.find(({ id }) => id === 133)!.form!.pedido.dependentes;
  go(routesName.editNavigator);
  await tap('Atualizar');
  await type('Sobrenome', 'SALDANHA');
  await tap('VOLTAR ETAPA');
  await tap('SALVAR');
  await tap('Atualizar');
  await type('Sobrenome', 'SOUZA');
  await tap('IR PARA A PÁGINA DE DEPENDENTES');
  await tap('NÃO SALVAR');
  await expect.element(see('NILTON SALDANHA')).toBeVisible();
  expect(nilton()).toMatchObject([{ sobrenome: 'SALDANHA' }]);
});

test('a file that a bad line holds up is named, and can be tried again or left out', async () => {
  const servers = await openRenewal();
  // The last dependent is the grandson once he has been saved; before that it would be Zulmira.
  const papers = () => JSON.stringify(held(servers).dependentes!.at(-1)!.anexos);
  await typeGrandson();
  await attach('guarda.pdf', 1);
  // All four dropped calls have to fall on certidao.pdf, since the checks below want it named and
  // guarda.pdf stored. The number therefore depends on how often a file is tried and in which
  // order files go out.
  await servers.answer({ path: 'anexos$', drop: true, times: 4 });
  await later();
  await expect
    .element(dialog)
    .toHaveTextContent(/Não foi possível enviar o arquivo: ?certidao.pdf ?O resto está salvo/);
  await tap(/entendi/i);
  expect(papers()).toContain('guarda.pdf');
  expect(papers()).not.toContain('certidao.pdf');
  await later();
  await expect.element(see('Olá, WILSON')).toBeVisible();
  // The second save has to complete the grandson made by the first one, not add him again: with
  // Zulmira that makes two.
  expect(held(servers).dependentes).toHaveLength(2);
  expect(papers()).toContain('certidao.pdf');
});

test('a photo that is still being made ready goes along, however soon somebody goes on', async () => {
  const servers = await openRenewal();
  // Taken before the spy is set, or the delayed call would end up in the mock again.
  const { toBlob } = HTMLCanvasElement.prototype;
  const slow = vi.spyOn(HTMLCanvasElement.prototype, 'toBlob');
  // A `function` rather than an arrow, since `this` must be the canvas that is being turned into a
  // file.
  slow.mockImplementation(function (this: HTMLCanvasElement, ...to) {
    setTimeout(() => toBlob.apply(this, to), 2000);
  });
  // The prototype is shared by the tests of this file, so it is restored even if this one fails.
  onTestFinished(() => slow.mockRestore());
  await tap('Editar');
  choose(await photo('verso.jpg'));
  await tap('+ ADICIONAR');
  await tap('Galeria');
  await tap('Usar foto');
  // Tapped while the photo still needs its two seconds. The step may go on only with verso.jpg
  // included.
  await tap('CONTINUAR');
  await expect.element(see('Passo 2 de 3')).toBeVisible();
  expect(JSON.stringify(held(servers).dependentes![0]!.anexos)).toContain('verso.jpg');
});

test('an access that expires takes nothing away, nor does a save that failed before', async () => {
  const servers = await openRenewal();
  await typeGrandson();
  await servers.answer({ method: 'PUT', drop: true });
  // With the reading dropped as well, `saveRequest` can't find out from the request whether the
  // save was made.
  await servers.answer({ method: 'GET', path: 'pedidos/\\d+$', drop: true });
  await tap('Voltar');
  await tap('SALVAR');
  await tap(/entendi/i);
  // The connection works again before the access ends, so what fails next is due to the access
  // alone.
  await servers.repair();
  expire(servers);
  await later();
  await tap('Entrar de novo');
  await type('Senha', PASSWORD);
  await tap('Continuar');
  // After the login the same page is back with its file, and the next save must bring it to the
  // server.
  await expect.element(see('certidao.pdf')).toBeVisible();
  await later();
  await expect.element(see('Olá, WILSON')).toBeVisible();
  expect(JSON.stringify(held(servers).dependentes![1]!.anexos)).toContain('certidao.pdf');
});

test('a page that was saved goes on, although its answer got lost', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  go(routesName.editNavigator);
  await tap('Atualizar');
  await type('Nome da mãe', 'ROSA RIBEIRO');
  await tap('CONTINUAR');
  await attach('certidao.pdf');
  await attach('rg.pdf', 1);
  // Here the save is made and its answer is lost, unlike a dropped call. `saveRequest` has to
  // recognise the step in the request it reads back, and the page moves on.
  await servers.answer({ method: 'PUT', lost: true, times: 1 });
  await tap('Salvar');
  await expect.element(see('Passo 2 de 3')).toBeVisible();
});

test('no address goes out with the postal code of another, however late the answer comes', async () => {
  const servers = await openAppAs({ credencial: 600008 });
  await tap('Ok');
  go(renewal);
  // The saved address has to be in the form first, or there would be no old one to go out with the
  // new postal code.
  await expect.element(box('Endereço')).not.toHaveValue('');
  const answer = servers.holdAnswer('/json');
  await type('CEP', '01310-100');
  await type('Número', '900');
  await type('Bairro', 'Jardins');
  await tap('CONTINUAR');
  // While the answer is held back the address is empty, which stops the step.
  await expect.element(see('O endereço não pode ser vazio')).toBeVisible();
  answer.arrive();
  await expect.element(box('Endereço')).not.toHaveValue('');
  // The late answer fills in the address but must leave alone what was typed in the meantime.
  await expect.element(box('Número')).toHaveValue('900');
  await expect.element(box('Bairro')).toHaveValue('Jardins');

  // A digit that was deleted by mistake costs nothing, not even without a connection.
  await servers.answer({ api: 'cep', drop: true });
  // The same code comes back after a missing digit, so the number stays even though lookups fail.
  // A different code below must clear the old address.
  await type('CEP', '01310-10');
  await type('CEP', '01310-100');
  await expect.element(box('Número')).toHaveValue('900');
  await type('CEP', '04538-132');
  await expect.element(see('Erro obtendo os dados do CEP')).toBeVisible();
  await expect.element(box('Endereço')).toHaveValue('');
});
