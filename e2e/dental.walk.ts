/*
 * Brings an inscription to the choice of time and place, then reloads while the script of that
 * screen hangs, fails and at last loads.
 */
import { test } from 'vitest';
import { onPhone } from './phone.ts';

test('an inscription comes back after reloads on a bad line, which brings its screen late or not at all', () =>
  onPhone(async (phone) => {
    await phone.logIn('123456');
    await phone.tap('Odontologia');
    await phone.tap(/^Inscrição/);
    await phone.tap(/fazer inscrição/i);
    await phone.page.getByRole('checkbox', { name: /JOÃO/ }).click();
    await phone.tap(/continuar/i);
    await phone.tap(/selecionar/i);
    await phone.sees(/Marque quando e onde/);
    await phone.page.waitForTimeout(1500);
    const screen = /\/dental-\w+\.js/;
    // A handler that does nothing leaves the request pending: the script is late, not lost.
    await phone.page.route(screen, () => {});
    await phone.page.reload();
    await phone.page.waitForTimeout(4000);
    await phone.page.unroute(screen);
    await phone.page.route(screen, (route) => route.abort());
    // Each failed start must show the message, and none may lose the place to return to.
    for (let start = 0; start < 4; start++) {
      await phone.page.reload();
      await phone.sees('Não conseguimos abrir esta tela');
      await phone.page.waitForTimeout(300);
    }
    await phone.page.unroute(screen);
    await phone.page.reload();
    await phone.sees(/Marque quando e onde/);
  }));
