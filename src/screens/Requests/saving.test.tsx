import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { forgetTap } from '#/utils/doubleTap';
import { routesName } from '#/utils/routesName';
import { PASSWORD } from '../../../sandbox/people.ts';
import { go, openAppAs, type Servers, see, tap, type } from '../../../test/app';
import { choose } from '../../../test/device';

const renewal = routesName.renewCredentialNavigator.navigatorName;
const orders = 'api/credenciamento/pedidos';
const box = (name: string) => page.getByRole('textbox', { name, exact: true });
const dialog = page.getByRole('dialog');

async function attach(name: string, slot = 0) {
  choose(new File(['%PDF'], name, { type: 'application/pdf' }));
  const button = page.getByRole('button', { name: '+ ADICIONAR' }).nth(slot);
  await expect.element(button).toBeVisible();
  // By script: the page may still be scrolling to the field that was typed in last.
  (button.element() as HTMLElement).click();
  await tap('Documento');
  await expect.element(see(name)).toBeVisible();
}

async function pick(label: string, option: string | RegExp) {
  await tap(new RegExp(`^${label}: `));
  forgetTap();
  await dialog.getByRole('radio', { name: option }).click();
}

async function choosePhoto() {
  const canvas = new OffscreenCanvas(200, 100);
  canvas.getContext('2d')!.fillRect(0, 0, 200, 100);
  choose(new File([await canvas.convertToBlob({ type: 'image/jpeg' })], 'rosto.jpg', { type: 'image/jpeg' }));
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
  await expect.element(see('ZULMIRA MOREIRA')).toBeVisible();
  return servers;
}
const held = ({ sandbox }: Servers) =>
  sandbox.state.request.orders.find(({ id }) => id === 128)!.form!.pedido;

/** Somebody new, as far as the birth certificate. */
async function typeGrandson() {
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
  state.member.tokens = [];
}

test('what was left on other pages is saved with "CONTINUAR DEPOIS", but of nobody who was taken out', async () => {
  const servers = await openRenewal();
  await typeGrandson();
  await tap('IR PARA A PÁGINA DE DEPENDENTES');
  await tap('Voltar');
  await choosePhoto();
  await tap('Voltar');
  await type('Residencial', '(11) 3333-4444');
  await later();
  await expect.element(see('Olá, WILSON')).toBeVisible();
  const { titular, dependentes } = held(servers);
  expect(titular!.telefones).toContainEqual({ numero: '(11) 3333-4444', tipo: 'RESIDENCIAL' });
  expect(titular!.anexos!.map(({ grupo }) => grupo)).toContain('ANEXO_RENOVACAO_FOTO_CROPADA');
  expect(dependentes).toMatchObject([{ nome: 'ZULMIRA' }, { nome: 'TOMÁS' }]);
  expect(JSON.stringify(dependentes![1]!.anexos)).toContain('certidao.pdf');
});

test('whoever was taken out stays out, whatever was typed of them before', async () => {
  const { sandbox } = await openAppAs({ credencial: 600010 });
  go(routesName.editNavigator.navigatorName);
  await tap('Atualizar');
  await type('Sobrenome', 'SALDANHA');
  await tap('IR PARA A PÁGINA DE DEPENDENTES');
  await tap('Excluir');
  await tap('Sim, excluir');
  await expect.element(see('Ainda não há dependentes incluídos.')).toBeVisible();
  await tap('CONTINUAR DEPOIS');
  await tap('Sim');
  await expect.element(see('Olá, DALVA')).toBeVisible();
  const { dependentes } = sandbox.state.request.orders.find(({ id }) => id === 133)!.form!.pedido;
  expect(dependentes).toMatchObject([{ nome: 'NILTON', excluir: true }]);
});

test('files that a bad line holds up are tried, named, and there again for whoever comes back', async () => {
  const servers = await openRenewal();
  const papers = () => JSON.stringify(held(servers).dependentes!.at(-1)!.anexos);
  await typeGrandson();
  await attach('guarda.pdf', 1);
  await servers.answer({ path: 'anexos$', drop: true, times: 4 });
  await later();
  await expect
    .element(dialog)
    .toHaveTextContent(/Não foi possível enviar o arquivo: ?certidao.pdf ?O resto está salvo/);
  await tap(/entendi/i);
  await expect.element(see('Olá, WILSON')).toBeVisible();
  expect(papers()).toContain('guarda.pdf');
  expect(papers()).not.toContain('certidao.pdf');

  await tap('Ok');
  go(renewal);
  await page.getByRole('button', { name: 'Editar' }).last().click();
  await expect.element(see('certidao.pdf')).toBeVisible();
  await later();
  await expect.element(see('Olá, WILSON')).toBeVisible();
  expect(papers()).toContain('certidao.pdf');
  expect(await servers.requests('POST', `${orders}/128/anexos`)).toHaveLength(6);
});

test('an access that expires takes nothing from whoever logs in again', async () => {
  const servers = await openRenewal();
  await typeGrandson();
  await tap('IR PARA A PÁGINA DE DEPENDENTES');
  await tap('Voltar');
  await choosePhoto();
  expire(servers);
  await tap('CONTINUAR');
  await tap('Entrar de novo');
  await type('Senha', PASSWORD);
  await tap('Continuar');
  await expect.element(page.getByRole('button', { name: 'Trocar a foto' })).toBeVisible();
  await tap('CONTINUAR');
  await tap('Incluir dependente');
  await expect.element(box('Nome')).toHaveValue('TOMÁS');
  await later();
  await expect.element(see('Olá, WILSON')).toBeVisible();
  expect(JSON.stringify(held(servers).dependentes![1]!.anexos)).toContain('certidao.pdf');
});

test('a page that was saved goes on, although its answer got lost', async () => {
  const servers = await openAppAs({ credencial: 600010 });
  go(routesName.editNavigator.navigatorName);
  await tap('Atualizar');
  await type('Nome da mãe', 'ROSA RIBEIRO');
  await tap('CONTINUAR');
  await attach('certidao.pdf');
  await attach('rg.pdf', 1);
  await servers.answer({ method: 'PUT', lost: true, times: 1 });
  await tap('Salvar');
  await expect.element(see('Passo 2 de 3')).toBeVisible();
});

test('no address goes out with the postal code of another, however late the answer comes', async () => {
  const servers = await openAppAs({ credencial: 600008 });
  await tap('Ok');
  go(renewal);
  await expect.element(box('Endereço')).not.toHaveValue('');
  const answer = servers.holdAnswer('/json');
  await type('CEP', '01310-100');
  await type('Número', '900');
  await tap('CONTINUAR');
  await expect.element(see('O endereço não pode ser vazio')).toBeVisible();
  answer.arrive();
  await expect.element(box('Endereço')).not.toHaveValue('');
  await expect.element(box('Número')).toHaveValue('900');

  // A digit that was deleted by mistake costs nothing, not even without a connection.
  await servers.answer({ api: 'cep', drop: true });
  await type('CEP', '01310-10');
  await type('CEP', '01310-100');
  await expect.element(box('Número')).toHaveValue('900');
  await type('CEP', '04538-132');
  await expect.element(see('Erro obtendo os dados do CEP')).toBeVisible();
  await expect.element(box('Endereço')).toHaveValue('');
});
