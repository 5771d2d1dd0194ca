/*
 * Walks through the life of a login: the credential with and without servers, leaving, a second
 * page and a broken start, and also steps back, wheel and keys. Routes of Playwright cut or slow
 * the requests. Each walk has its own browser and a reset sandbox, so none builds on another.
 */
import { expect, test } from 'vitest';
import { onPhone, Phone } from './phone.ts';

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
    // This removes the routes of the page; the one that leads to the sandbox belongs to the
    // context and stays.
    await phone.goOnline();
    await phone.tap('Abrir menu');
    await phone.tap('Sair do app');
    await phone.tap('Sim');
    await phone.button('Começar').waitFor();
    // The reload shows that leaving was kept, not just drawn.
    await phone.page.reload();
    await phone.button('Começar').waitFor();
  }));

test('steps back that follow at once cut off nothing that is being read', () =>
  onPhone(async (phone) => {
    const { page } = phone;
    await phone.logIn('123456');
    await phone.tap('Meus pedidos');
    await phone.sees('Confirmado');
    await phone.tap('Abrir menu');
    await phone.sees('Sair do app');
    await page.route('http://127.0.0.1:4010/**', async (route) => {
      await page.waitForTimeout(500);
      // `fallback` passes the request on to the context's route, which knows this run's sandbox;
      // `continue` would send it to port 4010 itself.
      await route.fallback();
    });
    await page.evaluate(() => {
      history.back();
      setTimeout(() => history.back(), 1);
    });
    await phone.sees(/^Olá, MARIA/);
    // The wait outlasts the 500 ms delay, so a message about a cut request would have appeared.
    // `count` itself does not wait.
    await page.waitForTimeout(1500);
    expect(await page.getByText('Não foi possível atualizar agora.').count()).toBe(0);
  }));

test('somebody else logs in beside an open page of the family', () =>
  onPhone(async (phone) => {
    await phone.logIn('123456');
    // Pages of one context share their storage, so this one opens logged in.
    const other = new Phone(await phone.page.context().newPage());
    await other.page.goto(phone.page.url());
    await other.tap('Credencial');
    await other.sees('MARIA SILVA');

    await phone.tap('Abrir menu');
    await phone.tap('Sair do app');
    await phone.tap('Sim');
    await phone.logIn('345678');
    // Nothing reloads the other page before this: it has to notice the change by itself.
    await other.button('Começar').waitFor();
    expect(await other.page.content()).not.toMatch(/MARIA|123456|CARLOS/);
    await other.page.reload();
    await other.sees('Olá, CARLOS');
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

test('on a laptop the wheel and the keys do what they do on any other page', () =>
  onPhone(async (phone) => {
    const { page } = phone;
    await page.setViewportSize({ width: 1366, height: 600 });
    await phone.logIn('123456');
    await phone.tap('Abrir menu');
    await phone.tap('Termos e políticas');
    const heading = page.getByText('O que é o aplicativo');
    await heading.waitFor();
    // Scrolling down moves the heading up, so its `y` falls by the 50 pixels of the wheel.
    const top = async () => (await heading.boundingBox())!.y;
    const begin = await top();
    await page.mouse.move(100, 400);
    await page.mouse.wheel(0, 50);
    await expect.poll(top).toBe(begin - 50);
    await page.keyboard.press('PageDown');
    await expect.poll(top).toBeLessThan(begin - 200);
    await page.getByRole('link', { name: 'Fale conosco' }).focus();
    const opened = page.waitForEvent('popup');
    await page.keyboard.press('Enter');
    await opened;
  }));
