/*
 * Takes up a renewal that is already under way in the sandbox's first state, sends it and sees it
 * under analysis.
 */
import { test } from 'vitest';
import { onPhone } from './phone.ts';

test('somebody goes on with a renewal where it was left, and sends it', () =>
  onPhone(async (phone) => {
    await phone.logIn('600009');
    await phone.tap('Ver credencial');
    await phone.tap('Renovar');
    await phone.tap('Renovar agora');
    await phone.sees('ZULMIRA MOREIRA');
    await phone.tap('CONTINUAR');
    await phone.sees('Confira tudo antes de enviar.');
    // A click wants a single match and fails on two buttons of one name; `last` takes the one
    // furthest on in the document.
    await phone.page.getByRole('button', { name: 'CONTINUAR', exact: true }).last().click();
    await phone.page.getByRole('checkbox', { name: 'Li e aceito o termo' }).click();
    await phone.page.getByRole('button', { name: 'CONTINUAR', exact: true }).last().click();
    await phone.tap('ENVIAR');
    await phone.sees('Protocolo 128');
    await phone.tap('Ver solicitação');
    await phone.sees('Em análise');
  }));
