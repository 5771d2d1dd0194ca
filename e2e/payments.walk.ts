/*
 * Pays one fee with a new debit card. The bank's page opens beside the app, authorises the payment
 * and is closed, and the app then goes on to the approval.
 */
import { expect, test } from 'vitest';
import { onPhone } from './phone.ts';

test('a fee is paid with a new debit card, on the page of the bank', () =>
  onPhone(async (phone) => {
    const { page } = phone;
    await phone.logIn('123456');
    await phone.tap('Pagamentos');
    await phone.tap('PRÓXIMOS VENCIMENTOS');
    await page.getByRole('checkbox', { name: /HIDROGINÁSTICA/ }).click();
    await phone.tap('Pagar');
    // Two taps in one place that follow at once count as one.
    await page.waitForTimeout(500);
    await phone.tap('Escolher forma de pagamento');
    await page.getByRole('radio', { name: 'CARTÃO DE DÉBITO' }).click();
    await page.getByRole('radio', { name: /Adicionar/ }).click();
    await phone.type('Número do cartão', '4111 1111 1111 1111');
    await phone.type('Validade', '03/30');
    await phone.type('CVV', '123');
    await phone.type('Nome do titular', 'MARIA SILVA');
    await phone.tap('Finalizar pagamento');

    // The wait begins before the tap, because a page that opened earlier would be missed.
    const opening = page.context().waitForEvent('page');
    await phone.tap('Abrir a página do banco');
    const bank = await opening;
    await bank.getByRole('button', { name: 'Autorizar' }).click();
    await bank.getByText('Pagamento autorizado').waitFor();
    await bank.close();
    await phone.tap('Prosseguir');
    await phone.sees('PAGAMENTO APROVADO');
    // Back leads to the menu, not to what was paid.
    await page.goBack();
    await phone.tap('PRÓXIMOS VENCIMENTOS');
    // The fee that is still due must be on the screen first. `count` does not wait, so on a list
    // not yet drawn it would give 0 and prove nothing.
    await phone.sees('MUSCULAÇÃO');
    expect(await page.getByText('HIDROGINÁSTICA').count()).toBe(0);
  }));
