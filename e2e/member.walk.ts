import { test } from 'vitest';
import { onPhone } from './phone.ts';

test('a member logs in, shows the credential and leaves', () =>
  onPhone(async (phone) => {
    await phone.logIn('123456');
    await phone.tap('Credencial');
    await phone.sees('MARIA SILVA');
    await phone.sees('123456-3');

    // Without any server the next start still shows the family's cards.
    await phone.goOffline();
    await phone.page.reload();
    await phone.sees(/^Olá, MARIA/);
    await phone.tap('Credencial');
    await phone.sees('123456-3');
    await phone.goOnline();
    await phone.tap('Abrir menu');
    await phone.tap('Sair do app');
    await phone.tap('Sim');
    await phone.button('Começar').waitFor();
    await phone.page.reload();
    await phone.button('Começar').waitFor();
  }));

test('a start that lost its connection half-way can be tried again', () =>
  onPhone(async (phone) => {
    const rest = '**/Main-*.js';
    await phone.page.route(rest, (route) => route.abort());
    await phone.page.reload();
    await phone.sees(/Não conseguimos abrir o aplicativo/);
    await phone.page.unroute(rest);
    await phone.tap('Tentar novamente');
    await phone.button('Começar').waitFor();
  }));
