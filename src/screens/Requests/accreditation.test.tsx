/*
 * Walks through asking for a credential of one's own, in the real app against a sandbox of its
 * servers. The long test follows one person from the menu to the granted card, and the shorter
 * ones enter with a request that was denied, has expired or came back, or from the menu with a
 * notice. Requests recorded by the sandbox show what was sent, beside what the screen says.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { routesName } from '#/utils/routesName';
import { cpfOf } from '../../../sandbox/people.ts';
import { go, openAppAs, see, tap, type } from '../../../test/app';
import { accessProblems, cutWords, largeLetters } from '../../../test/usable';

const orders = 'api/credenciamento/pedidos';
const navigator = routesName.selfAccreditationNavigator;
/**
 * The number picks a person of the sandbox: 9003 makes `cpfOf` start from `900300789`.
 */
const visitor = (number: number) => ({ cpf: cpfOf(`${number}00789`) });
/**
 * Several headings may carry the same name, and a locator with more than one match would fail.
 */
const heading = (name: string) => page.getByRole('heading', { name }).first();

async function askFor() {
  await tap('Abrir menu');
  await tap('Faça a sua credencial');
}

test('a dependent asks for a credential of her own, and goes on with it another day', async () => {
  const servers = await openAppAs({ credencial: 600014 });
  await askFor();
  expect(await accessProblems()).toEqual([]);
  await tap('Sou aposentado(a)');
  await type('Digite o CNPJ da empresa', '12.345.678/0001-95');
  await tap('Verificar');
  await expect.element(see('Agendar atendimento')).toBeVisible();
  await tap('Fechar');
  // A retired person is sent to an appointment, and no request may have been created on the way.
  expect(await servers.requests('POST', orders)).toHaveLength(0);

  await tap('Voltar');
  await tap('Trabalho com carteira assinada');
  await type('Digite o CNPJ da empresa', '12.345.678/0001-95');
  // `times: 1` spoils one check only. The second press, with the number still typed in, goes
  // through.
  await servers.answer({ path: 'verificar', status: 503, body: {}, times: 1 });
  await tap('Verificar');
  await expect.element(see('Desculpe, tente mais tarde.')).toBeVisible();
  await tap(/entendi/i);
  await tap('Verificar');
  await tap('Prosseguir');
  await expect.element(see('Credenciamento online')).toBeVisible();
  largeLetters();
  expect(cutWords()).toEqual([]);
  await tap('Continuar');
  await expect.element(page.getByRole('textbox', { name: 'Nome', exact: true })).toHaveValue('LIA');
  // The request begins without dependents, even for somebody who belongs to a family.
  const [begun] = await servers.requests('POST', orders);
  expect(begun!.body).toMatchObject({ nome: 'LIA', pedido: { tipo: 'CREDENCIAMENTO', dependentes: [] } });

  await type('Sobrenome', 'COSTA REIS');
  await tap('CONTINUAR');
  await expect.element(see('O RG não pode ser vazio')).toBeVisible();
  // Nobody has to know who the parents are.
  await expect.element(see(/(Informe|O nome).*mãe/)).not.toBeInTheDocument();
  // Leaving for later must work with the RG still missing, and must keep the surname typed so far.
  // It is looked for again after the return.
  await tap('CONTINUAR DEPOIS');
  await tap('Sair');
  await expect.element(see('Olá, LIA')).toBeVisible();
  await askFor();
  await expect.element(see('LIA COSTA')).toBeVisible();
  await tap('Completar');
  await tap('Continuar');
  await expect
    .element(page.getByRole('textbox', { name: 'Sobrenome', exact: true }))
    .toHaveValue('COSTA REIS');

  // Once it is granted the card is a new one, without a new log-in.
  const order = servers.sandbox.state.request.orders.at(-1)!;
  // The sandbox's own record is changed in place and falls due at once, so the test can see the
  // granted card without waiting for an analysis.
  Object.assign(order, { situacao: 'em_analise', dueAt: Date.now() });
  go(routesName.exhibition);
  await expect.element(see('Titular')).toBeVisible();
});

// Both see the same button on the credential page, but it leads to different places: back to the
// start after a denial, and to the contact page after an expiry.
test.each([
  ['somebody who was denied', 9005, 'Faça a sua credencial'],
  ['somebody whose request has expired', 9006, 'Contato'],
])('%s asks again', async (_, number, title) => {
  await openAppAs(visitor(number));
  await tap('Credencial');
  await expect.element(page.getByRole('button', { name: 'Faça a sua credencial' })).toBeVisible();
  await askFor();
  await expect.element(heading(title)).toBeVisible();
});

// The reason for the return must be readable within the step, and going back must lead to the page
// with the protocol.
test('what came back is corrected from the first step', async () => {
  await openAppAs(visitor(9003));
  await askFor();
  await tap('Corrigir');
  await tap('Continuar');
  await tap('O que corrigir');
  await expect.element(see(/A Carteira de Trabalho está ilegível/)).toBeVisible();
  await tap(/entendi/i);
  await tap('Voltar');
  await expect.element(see('Protocolo 123')).toBeVisible();
});

// The screen is opened by name within its navigator, since this test does not come through the
// drawer.
test('the menu with a notice leads to the check of any company', async () => {
  await openAppAs(visitor(9001));
  go(navigator, { screen: 'makeCredential' });
  await tap(/entendi|continuar/i);
  await expect.element(see('Vamos começar o seu credenciamento')).toBeVisible();
  await tap('verificação de empresa');
  await expect.element(heading('Verificação da empresa')).toBeVisible();
});
