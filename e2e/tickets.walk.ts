/*
 * Buys a half-price seat by credit card. The seat is chosen on a map inside a frame, while
 * category, payment and ticket belong to the page around it.
 */
import { test } from 'vitest';
import { onPhone } from './phone.ts';

test('a seat is chosen on the map and paid by card', () =>
  onPhone(async (phone) => {
    const { page } = phone;
    // The label of a seat carries its state, so one seat goes by two names: `disponível` before
    // the click and `selecionado` after it.
    const seat = (name: string) =>
      page.frameLocator('[title="Mapa de assentos"]').getByRole('button', { name });
    await phone.logIn('123456');
    await phone.tap('Ingressos');
    await phone.tap(/^Passos de Chuva/);
    await phone.sees('Sessões a venda');
    // Two taps that follow at once count as one.
    await page.waitForTimeout(500);
    await phone.tap(/20h00/);
    await phone.tap('Ok, entendi');
    await page.waitForTimeout(1000);
    await seat('Assento A-8, disponível').click();
    // The new label proves that the click has arrived before the choice is confirmed.
    await seat('Assento A-8, selecionado').waitFor();
    await phone.tap('Selecionar');
    await phone.tap(/^Selecione a categoria/);
    await page.getByRole('radio', { name: 'Meia-entrada R$ 20,00' }).click();
    await phone.sees('TOTAL: R$ 20,00');
    await phone.tap('Selecionar');
    await page.getByRole('checkbox').click();
    await phone.tap('Ir para o pagamento');
    await page.getByRole('radio', { name: 'CARTÃO DE CRÉDITO' }).click();
    await phone.tap('Pagar');
    await phone.type('Número do cartão', '4111 1111 1111 1111');
    await phone.type('Validade', '03/30');
    await phone.type('CVV', '123');
    await phone.type('Nome do titular', 'MARIA SILVA');
    await phone.tap('Finalizar compra');
    await phone.sees('Pagamento aprovado');
    await phone.tap('Ver meus ingressos');
    // Several orders may offer this button, and a click wants one match.
    await page.getByRole('button', { name: 'ACESSAR INGRESSOS' }).first().click();
    await phone.sees('Categoria: MEIA-ENTRADA');
  }));
