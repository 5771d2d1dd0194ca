/*
 * Drives the app in a browser through the payment screens, against servers whose state and answers
 * the tests can change. Each test opens the app as one person, walks by the labels on the screens,
 * and checks what is shown and often what was sent. Steps build on each other: each starts on the
 * screen where the one before ended. Faults set with servers.answer last until repair, or for as
 * many answers as times says.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { RealmHelper } from '#/database/RealmHelper';
import { comeBack, openAppAs, type Servers, see, tap, type } from '../../../test/app';
import { accessProblems } from '../../../test/usable';

const MARIA = { credencial: 123456 };

/** The addresses that were opened outside the app. */
const opened: string[] = [];
// Emptied for each test, since the tests read opened[0] and its length. The mock only notes the
// address, so no window opens.
beforeEach(() => {
  opened.length = 0;
  vi.spyOn(window, 'open').mockImplementation((address) => {
    opened.push(String(address));
    return null;
  });
});
/**
 * A pattern may fit more than one element, so the first is taken.
 */
const radio = (name: RegExp) => page.getByRole('radio', { name }).first().click();
const tick = (name: RegExp) => page.getByRole('checkbox', { name }).first().click();
const back = () => tap('Voltar');

/** What was sent with the last payment. */
const paid = async (servers: Servers) =>
  (await servers.requests('POST', 'api/pagamentos/pagar')).at(-1)!.body;

/** From the home page to the ways to pay what is ticked. */
async function choose(...fees: RegExp[]) {
  // At least one fee is needed, because "Pagar" with nothing ticked only shows a message and stays
  // on the list.
  await tap('Pagamentos');
  await tap('PRÓXIMOS VENCIMENTOS');
  for (const fee of fees) await tick(fee);
  await tap('Pagar');
  await tap('Escolher forma de pagamento');
}

/**
 * Only the number differs between the tests. The debit test relies on 03/30 and expects it to be
 * sent as month '03' and year '2030'.
 */
async function typeCard(number: string) {
  await type('Número do cartão', number);
  await type('Validade', '03/30');
  await type('CVV', '123');
  await type('Nome do titular', 'MARIA SILVA');
}

test('the fees that can be paid here are ticked, and left out again but for the last', async () => {
  await openAppAs(MARIA);
  await tap('Pagamentos');
  await tap('PRÓXIMOS VENCIMENTOS');
  await tap('Pagar');
  await expect.element(see('Selecione ao menos um vencimento')).toBeVisible();
  // Neither this fee nor the next can be ticked; each tap opens a dialog instead. That is why the
  // count further down is 2 and not 4.
  await tap(/FUTSAL/);
  await expect.element(see('Pagamento vencido')).toBeVisible();
  await tap('Ok, entendi');
  await tap(/CORAL/);
  await expect.element(page.getByRole('dialog')).toBeVisible();
  await tap('Ok, entendi');
  await tick(/HIDROGINÁSTICA/);
  await tick(/MUSCULAÇÃO/);
  await expect.element(see('Selecionados: 2')).toBeVisible();
  expect(await accessProblems()).toEqual([]);
  await tap('Pagar');
  // The two fees make R$ 30,30, so the first removal takes out 10,10 and leaves 20,20. The second
  // meets the last fee, which has to stay, and the next screen must still show 20,20.
  await tap('REMOVER');
  await expect.element(page.getByText('R$ 20,20', { exact: true })).toBeVisible();
  await tap('REMOVER');
  await expect.element(see('É necesário ao menos um vencimento para prosseguir.')).toBeVisible();
  await tap('Escolher forma de pagamento');
  await expect.element(page.getByText('R$ 20,20', { exact: true }).last()).toBeVisible();
  // Removing happened on the confirmation only, so the list still has both fees ticked.
  await back();
  await back();
  await expect.element(see('Selecionados: 2')).toBeVisible();
});

test('what somebody else has paid meanwhile is neither offered nor counted', async () => {
  const servers = await openAppAs(MARIA);
  await tap('Pagamentos');
  await tap('PRÓXIMOS VENCIMENTOS');
  await tick(/HIDROGINÁSTICA/);
  await tick(/MUSCULAÇÃO/);
  const { orders } = servers.sandbox.state.payments;
  // A copy of an existing order, but paid under another credential and for charge 8002. After
  // comeBack that fee must be gone from the list and the count must drop from 2 to 1, while the
  // other tick stays.
  orders.push({ ...orders[0]!, id: 8999, payer: 'credencial:123457', situacao: 'PAGO', charges: [8002] });
  comeBack();
  await expect.element(see('Selecionados: 1')).toBeVisible();
  expect(page.getByRole('checkbox', { name: /MUSCULAÇÃO/ }).query()).toBeNull();
  await expect.element(page.getByRole('checkbox', { name: /HIDROGINÁSTICA/ })).toBeChecked();
});

test('the only way to pay is not taken for a fee that it can’t pay', async () => {
  const servers = await openAppAs(MARIA);
  // Leaves credit card as the only method, and the chosen fee doesn't allow it.
  const body = [{ codigo: 'visa', nome: 'Visa', tipo: 'CREDITO' }];
  await servers.answer({ path: 'meios-de-pagamento', body });
  await choose(/NATAÇÃO INFANTIL/);
  await tap('Finalizar pagamento');
  await expect.element(see(/não pode ser pago com cartão de crédito/)).toBeVisible();
  await tap('Ok, entendi');
  // One tap must close the matter: no second dialog follows, and the empty list of requests shows
  // that no payment was tried.
  expect(page.getByRole('dialog').query()).toBeNull();
  expect(await servers.requests('POST', 'api/pagamentos/pagar')).toEqual([]);
});

test('a visitor, who has no credential, finds the own fee under the own name, and pays it', async () => {
  // With no credencial on either side, familyFees gives both the fee and the person an empty text.
  // The two match on it, which is how the name is found.
  await openAppAs({ cpf: '90010078991' });
  await choose(/FOTOGRAFIA/);
  await expect.element(see('BEATRIZ ALMEIDA')).toBeInTheDocument();
  await radio(/BOLETO/);
  await tap('Finalizar pagamento');
  await tap('Sim, gerar boleto');
  await expect.element(see(/N° do pedido \d+/)).toBeVisible();
});

test('two fees by bank slip: the sum, the slip, and no way back to what was paid', async () => {
  const servers = await openAppAs(MARIA);
  await tap('Pagamentos');
  // Reads the list of payments before paying, so that the app has had an answer without the new
  // order. The check after the payment depends on this.
  await tap('TODOS OS PAGAMENTOS');
  await expect.element(see(/Nº do pedido/)).toBeVisible();
  await back();
  // The menu has the drawer in place of "Voltar", so Escape leads to the home page, where choose
  // begins.
  await userEvent.keyboard('{Escape}');
  await choose(/HIDROGINÁSTICA/, /MUSCULAÇÃO/);
  await expect.element(page.getByText('2 itens').last()).toBeVisible();
  await expect.element(page.getByText('R$ 30,30').last()).toBeVisible();
  await tap('Finalizar pagamento');
  await expect.element(see('Escolha uma forma de pagamento')).toBeVisible();
  await radio(/BOLETO/);
  await tap('Finalizar pagamento');
  await tap('Sim, gerar boleto');
  await expect.element(see(/N° do pedido \d+/)).toBeVisible();
  await tap('Abrir o boleto');
  expect(opened[0]).toMatch(/\.pdf$/);
  const body = await paid(servers);
  // Adding 10.1 and 20.2 in floating point gives 30.299999999999997, which toBe would not take for
  // 30.3.
  expect(body.pedido.valor_total).toBe(30.3);

  // The list of before lacks it.
  await servers.answer({ path: 'pagamentos/pedidos', drop: true });
  // With the new answer dropped, the screen has to show the error and no orders at all. The
  // earlier list would look as if the payment had not been made.
  await tap('Todos os pagamentos');
  await expect.element(see(/Não conseguimos falar com o Tolv/)).toBeVisible();
  expect(page.getByText(/Nº do pedido/).elements()).toEqual([]);
  await servers.repair();
  await tap('Tentar novamente');
  await expect.element(see('Total R$ 30,30')).toBeVisible();
  // The result and the form are no longer in the stack, so one step back reaches the menu.
  await back();
  await expect.element(page.getByRole('button', { name: 'PRÓXIMOS VENCIMENTOS' })).toBeVisible();
});

test('a saved card is charged with its security code, a typed one goes first and takes all its data', async () => {
  const servers = await openAppAs(MARIA);
  await choose(/HIDROGINÁSTICA/);
  await radio(/CRÉDITO/);
  await expect.element(page.getByRole('radio', { name: /visa - 1111/ })).toBeChecked();
  // Typing a number takes the choice away from the saved card, so it is clear which of the two is
  // meant.
  await type('Número do cartão', '6062 8256 2425 4001');
  await expect.element(page.getByRole('radio', { name: /visa - 1111/ })).not.toBeChecked();
  await tap('Finalizar pagamento');
  await expect.element(see('Preencha os dados do seu cartão corretamente.')).toBeVisible();
  await expect.element(see('Digite o código de segurança.')).toBeVisible();

  // The other way round, choosing a saved card empties the number that was typed.
  await radio(/mastercard - 4444/);
  await expect.element(page.getByRole('textbox', { name: 'Número do cartão' })).toHaveValue('');
  await tap('Finalizar pagamento');
  // The code of a saved card is asked for in a dialog. Two digits are refused there, and Escape
  // closes it without paying.
  const code = page.getByRole('dialog').getByRole('textbox', { name: 'CVV' });
  await code.fill('12');
  await tap('Continuar');
  await expect.element(see('Preencha o CVV corretamente.')).toBeVisible();
  await code.fill('123');
  await userEvent.keyboard('{Escape}');
  await expect.element(code).not.toBeInTheDocument();
  await tap('Finalizar pagamento');
  await code.fill('123');
  await tap('Continuar');
  await expect.element(see('PAGAMENTO APROVADO')).toBeVisible();
  // "Finalizar pagamento" was tapped three times, but the incomplete card and the closed dialog
  // must not have sent anything.
  expect(await servers.requests('POST', 'api/pagamentos/pagar')).toHaveLength(1);
  const body = await paid(servers);
  // toEqual fails on further fields too, so a saved card goes out as its id and code alone.
  expect(body.cartao).toEqual({ id: 8152, cvv: '123' });
});

test('a new debit card goes through the page of the bank, which opens again from the order', async () => {
  const servers = await openAppAs(MARIA);
  await choose(/NATAÇÃO INFANTIL/, /HIDROGINÁSTICA/);
  // One of the two fees doesn't allow debit, and a method has to suit them all.
  await radio(/DÉBITO/);
  await expect.element(see('Escolha outra forma de pagamento')).toBeVisible();
  await tap('Ok, entendi');
  await back();
  await back();
  // The ticks are still there after going back, so this tap takes the fee out and leaves only
  // HIDROGINÁSTICA.
  await tick(/NATAÇÃO INFANTIL/);
  await tap('Pagar');
  await tap('Escolher forma de pagamento');

  await radio(/DÉBITO/);
  await radio(/Adicionar/);
  await typeCard('4111 1111 1111 1111');
  await tap('Finalizar pagamento');
  // Leaves the bank's page without approving, so the result still waits and offers that page
  // again.
  await back();
  await expect.element(see('AGUARDANDO A CONFIRMAÇÃO')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Abrir a página do banco' })).toBeVisible();
  await tap('Todos os pagamentos');
  await tap(/Cartão de débito/);
  await tap('Abrir a página do banco');
  await expect.element(see('Autenticação do pagamento')).toBeVisible();
  await tap('Abrir a página do banco');
  const body = await paid(servers);
  expect(body.cartao).toMatchObject({ bandeira: 'VISA_ELECTRON', validade: { mes: '03', ano: '2030' } });
  // Plays the part of the bank: approves the payment at the address the app opened, before the app
  // is told to go on.
  await fetch(`${opened[0]}/autorizado`, { method: 'POST' });
  await tap('Prosseguir');
  await expect.element(see('PAGAMENTO APROVADO')).toBeVisible();
  // Counts only the requests with resumo in their query, so that other reads of the orders don't
  // change the number.
  const looks = (await servers.requests('GET', 'api/pagamentos/pedidos/')).filter(
    ({ query }) => query.resumo,
  );
  expect(looks).toHaveLength(3);
  // Once the payment is approved, no BankPage entry may remain stored.
  expect(await RealmHelper.getList('BankPage')).toEqual([]);
});

test('whoever never got the address of the bank reads what is missing and who can help', async () => {
  const servers = await openAppAs(MARIA);
  await choose(/HIDROGINÁSTICA/);
  await radio(/DÉBITO/);
  await radio(/Adicionar/);
  await typeCard('4111 1111 1111 1111');
  // The payment reaches the server but its answer is lost, and with it the address of the bank.
  // The order exists all the same, as the list shows further down, so both screens have to explain
  // what is missing.
  await servers.answer({ path: 'pagamentos/pagar', lost: true, times: 1 });
  await tap('Finalizar pagamento');
  const help = see(/Falta a sua autorização no banco.*Central de Atendimento/);
  await expect.element(help).toBeVisible();
  await tap('Todos os pagamentos');
  await tap(/Cartão de débito/);
  await expect.element(see('Situação: Em aberto')).toBeVisible();
  await expect.element(help).toBeVisible();
});

test('a payment without an answer is found; while nobody knows how it went, no other is offered', async () => {
  const servers = await openAppAs(MARIA);
  await choose(/HIDROGINÁSTICA/);
  await radio(/CRÉDITO/);
  await typeCard('4111 1111 1114 0003');
  await tap('Finalizar pagamento');
  await expect.element(see('PAGAMENTO APROVADO')).toBeVisible();
  await tap('Ok, entendi');

  await tap('PRÓXIMOS VENCIMENTOS');
  await tick(/MUSCULAÇÃO/);
  await tap('Pagar');
  await tap('Escolher forma de pagamento');
  await radio(/CRÉDITO/);
  await typeCard('4111 1111 1111 1111');
  // Two faults together: the answer to the payment is lost once, and the orders that could tell
  // how it went can't be read until repair.
  await servers.answer({ path: 'pagamentos/pagar', lost: true, times: 1 });
  await servers.answer({ path: 'pagamentos/pedidos', drop: true });
  await tap('Finalizar pagamento');
  await expect.element(see('Ainda não sabemos se o pagamento foi feito')).toBeVisible();
  // A second payment now might charge the same fee twice, so the button has to be gone.
  await expect.element(page.getByRole('button', { name: 'Finalizar pagamento' })).not.toBeInTheDocument();
  await servers.repair();
  await tap('Consultar de novo');
  await expect.element(see('PAGAMENTO APROVADO')).toBeVisible();
  // One request for each of the two payments: "Consultar de novo" looks the payment up and doesn't
  // send it again.
  expect(await servers.requests('POST', 'api/pagamentos/pagar')).toHaveLength(2);
});

test('who comes to pay something else is told that it was the earlier payment that was made', async () => {
  const servers = await openAppAs(MARIA);
  await choose(/HIDROGINÁSTICA/);
  await radio(/CRÉDITO/);
  await typeCard('4111 1111 1111 1111');
  await servers.answer({ path: 'pagamentos/pagar', lost: true, times: 1 });
  await servers.answer({ path: 'pagamentos/pedidos', drop: true });
  await tap('Finalizar pagamento');
  await expect.element(see('Ainda não sabemos se o pagamento foi feito')).toBeVisible();
  // Three steps back, each named after the screen it reaches. The user gives up while the payment
  // is still unknown.
  for (const _ of ['confirmation', 'fees', 'menu']) await back();
  await servers.repair();
  await tap('PRÓXIMOS VENCIMENTOS');
  await tick(/MUSCULAÇÃO/);
  await tap('Pagar');
  await tap('Escolher forma de pagamento');
  // The form finds the earlier payment before any method is chosen. It was for another fee than
  // the one ticked now, so the dialog has to come before the approval.
  await expect.element(see('Encontramos o pagamento anterior')).toBeVisible();
  await tap('Ok, entendi');
  await expect.element(see('PAGAMENTO APROVADO')).toBeVisible();
});

test('cards are deleted one by one until one stays', async () => {
  const servers = await openAppAs(MARIA);
  await tap('Pagamentos');
  // Only the third can't be deleted.
  const { cards } = servers.sandbox.state.payments;
  // Sets the flag on each card, so the outcome doesn't depend on what the data held before.
  for (const card of cards) card.isInUse = card.ultimos_digitos === '7013';
  await tap('MEUS CARTÕES');
  for (const card of [/1111/, /4444/, /7013/]) await tick(card);
  await expect.element(page.getByRole('heading', { name: '3', exact: true })).toBeVisible();
  await tap('Excluir');
  const dialog = page.getByRole('dialog');
  await expect.element(dialog).toHaveTextContent('ELO_CRÉDITO - 7013');
  // Closing the question must keep the ticks, since "Excluir" is tapped again without ticking
  // anew.
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
  await tap('Excluir');
  await tap('Sim, excluir');
  await expect.element(see('Não foi possível remover o cartão, tente novamente mais tarde!')).toBeVisible();
  // Two deletions and one refusal. deleteCards stops at a refusal, so there are three requests
  // only because the card in use comes last.
  expect(await servers.requests('DELETE', 'api/pagamentos/cartoes')).toHaveLength(3);
  for (const gone of [/visa - 1111/, /mastercard - 4444/])
    await expect.element(see(gone)).not.toBeInTheDocument();
  await expect.element(see(/ELO_CRÉDITO - 7013/)).toBeVisible();
});

test('the last thirty days, and the slips among them that can still be paid', async () => {
  const servers = await openAppAs(MARIA);
  // Only the first answer is dropped, so "Tentar novamente" succeeds without a repair.
  await servers.answer({ path: 'pagamentos/pedidos', drop: true, times: 1 });
  await tap('Pagamentos');
  await tap('TODOS OS PAGAMENTOS');
  await tap('Tentar novamente');
  const order = (number: number) => page.getByRole('button', { name: new RegExp(`Nº do pedido ${number}`) });
  await expect.element(order(508109)).toBeInTheDocument();
  expect(order(508110).query()).toBeNull();
  // Nobody takes for paid what is not.
  await expect.element(order(508109)).toHaveTextContent('Data do Pagamento');
  for (const number of [508101, 508105, 508107, 508108])
    await expect.element(order(number)).toHaveTextContent('Data do pedido');

  // Due yesterday, and due today.
  await order(508103).click();
  await tap(/^2º via/);
  await expect.element(see('Boleto vencido')).toBeVisible();
  await tap('Continuar');
  await back();
  await order(508102).click();
  await expect.element(see('Nome do frequentador: JOÃO SILVA')).toBeVisible();
  await expect.element(see(/^Data do pedido: /)).toBeVisible();
  await tap(/^2º via/);
  // Polled, because the address may be opened a moment after the tap.
  await expect.poll(() => opened).toHaveLength(1);

  // Cancelled.
  await back();
  await order(508107).click();
  await expect.element(see('Nome do frequentador: ANA CLARA SILVA')).toBeVisible();
  await expect.element(see('Situação: Cancelado')).toBeVisible();
  await expect.element(see('Local de pagamento: Online')).toBeVisible();
  // CANCELADO has the state 'off', so waitsForMoney is false and the slip isn't offered.
  expect(page.getByRole('button', { name: /^2º via/ }).query()).toBeNull();
});
