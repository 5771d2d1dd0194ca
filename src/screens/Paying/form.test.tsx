/*
 * Drives the payment form in a browser the way a member does, with the sandbox as its server. The
 * sending itself is replaced by a mock, so each test queues the outcome it wants, presses the pay
 * button and then looks at the screen and at what send was given. The camera is replaced too,
 * which makes the scan button appear.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { cardCamera } from '#/platform/cardCamera';
import { memberPayments } from '#/screens/Paying/memberPayments';
import type { Purpose } from '#/screens/Paying/paymentMethods';
import type { PaymentOutcome } from '#/screens/Paying/payOnce';
import { type Method, type PaymentChoice, paymentService } from '#/services/payments';
import { anyAnswer, queryClient } from '#/services/query';
import { logIn, see, startSandbox, tap, type } from '../../../test/app';
import { show } from '../../../test/show';
import { PaymentMethodForm } from './PaymentMethodForm';

/** As on a phone. */
cardCamera.read = async () => ['6062 8256 2425 4001', 'VAL 03/2030'];

/**
 * Gives undefined unless a test has queued an outcome for the next call.
 */
const send = vi.fn<(choice: PaymentChoice) => Promise<PaymentOutcome<{ cod: string }> | undefined>>();
const onPaid = vi.fn();
// The mocks are shared by the tests, so their calls are cleared first: the counts and the list of
// calls below would otherwise include earlier payments.
beforeEach(async () => {
  vi.clearAllMocks();
  startSandbox();
  await logIn({ credencial: 123456 });
});

/**
 * Without methods the form is left to find out by itself which ones to offer.
 */
const draw = (use: Purpose, methods?: Method[]) =>
  show(
    <QueryClientProvider client={queryClient}>
      <PaymentMethodForm
        for={use}
        count={2}
        total={1234.5}
        methods={methods}
        payments={memberPayments}
        send={send}
        onPaid={onPaid}
        whenUnknown={{ text: '', list: { title: '', onPress: () => {} } }}
      />
    </QueryClientProvider>,
  );

/**
 * The name is a pattern because a radio's label may say more than the method; the first match is
 * taken.
 */
const choose = (name: RegExp) => page.getByRole('radio', { name }).first().click();
const number = page.getByRole('textbox', { name: 'Número do cartão' });
const pay = () => tap('Finalizar pagamento');

async function typeCard() {
  await type('Número do cartão', '5555 5555 5555 4444');
  await type('Validade', '03/30');
  await type('CVV', '123');
  await type('Nome do titular', 'MARIA SILVA');
}

test('an enrolment: the card is asked for at once, and nothing is paid before "SIM"', async () => {
  await draw('enrolment');
  await expect.element(see('R$ 1234,50')).toBeVisible();
  await choose(/BOLETO/);
  await expect.element(see('A vaga fica reservada até o vencimento do boleto.')).toBeVisible();
  await tap('Ok, entendi');

  await choose(/DÉBITO/);
  await expect.element(number).toBeVisible();
  await choose(/CRÉDITO/);
  await typeCard();
  await page.getByRole('checkbox', { name: /^Salvar este cartão/ }).click();
  await pay();
  await expect.element(see('Deseja confirmar sua inscrição?')).toBeVisible();
  // "NÃO" must only close the question. The card stays in the form, so the next attempt needs no
  // typing.
  await tap('NÃO');
  expect(send).not.toHaveBeenCalled();

  // A refusal leaves everything as it was typed.
  send.mockResolvedValueOnce({ step: 'refused', cod: 'COD_PAGAMENTO_CARTAO_NEGADO' });
  await pay();
  await tap('SIM');
  await expect.element(see('O banco recusou o pagamento.')).toBeVisible();
  await tap('Ok, entendi');
  // The number is still there with its spaces, as it was typed; they are gone only in what is
  // sent, as the last check shows.
  await expect.element(number).toHaveValue('5555 5555 5555 4444');

  // A change of method empties the card's fields, so the card has to be typed again for debit.
  await choose(/DÉBITO/);
  await expect.element(number).toHaveValue('');
  await typeCard();
  send.mockResolvedValueOnce({ step: 'paid', paid: { cod: 'COD_PAGAMENTO_CARTAO_APROVADO' } });
  await pay();
  await expect.poll(() => onPaid).toHaveBeenCalledOnce();
  // Two calls in this order: the refused credit card, with the box for saving ticked, and the
  // debit card, for which that tick no longer counts. The same number goes out as mastercard for
  // credit and as MAESTRO for debit.
  expect(send.mock.calls.map(([{ cartao }]) => cartao)).toMatchObject([
    { bandeira: 'mastercard', gravar_cartao: true },
    { bandeira: 'MAESTRO', numero: '5555555555554444', gravar_cartao: false },
  ]);
});

test('tickets: one card without saved ones; beside Pix only the choice', async () => {
  // Another screen has read the saved ones.
  expect(await anyAnswer(paymentService.fetchPaymentCards)).not.toHaveLength(0);
  // With a single method there is nothing to choose, so the card's fields show at once and no
  // radio is drawn. The saved cards read above must not turn up as radios either.
  const { unmount } = await draw('tickets', ['CREDITO']);
  await expect.element(see('2 ingresso(s)')).toBeVisible();
  await expect.element(number).toBeVisible();
  expect(page.getByRole('radio').query()).toBeNull();
  expect(page.getByRole('checkbox').query()).toBeNull();
  // Fills the fields from the two lines of the replaced camera; the year 2030 is cut to 30.
  await tap('Escanear');
  await expect.element(number).toHaveValue('6062 8256 2425 4001');
  await expect.element(page.getByRole('textbox', { name: 'Validade' })).toHaveValue('03/30');
  // Whoever pays has texts of its own for missing data.
  send.mockResolvedValueOnce({ step: 'refused', cod: 'COD_NOBODY_KNOWS' });
  // A code without a text of its own has to end in the general advice, not in an empty message.
  await pay();
  await expect.element(see('Confira os dados ou use outra forma de pagamento.')).toBeVisible();
  await tap('Ok, entendi');
  await unmount();

  await draw('tickets', ['PIX', 'CREDITO']);
  await choose(/CRÉDITO/);
  // Beside Pix the form asks for no card data, so the choice goes out with cartao null.
  expect(number.query()).toBeNull();
  send.mockResolvedValueOnce(undefined);
  await pay();
  await expect.poll(() => send).toHaveBeenLastCalledWith({ method: 'CREDITO', cartao: null });
});
