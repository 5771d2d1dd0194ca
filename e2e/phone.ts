import { type BrowserContext, chromium, type Locator, type Page } from 'playwright-core';
import { inject } from 'vitest';
import { chromiumPath } from './chromium.ts';

const sandboxUrl = () => `http://127.0.0.1:${inject('sandboxPort')}`;

/** Runs a walk on a phone of its own, with a sandbox in its first state. Problems of the page fail the walk. */
export async function onPhone(walk: (phone: Phone) => Promise<void>) {
  await fetch(`${sandboxUrl()}/_sandbox/reset`, { method: 'POST' });
  const browser = await chromium.launch({ executablePath: chromiumPath });
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'pt-BR',
    timezoneId: 'America/Sao_Paulo',
  });
  try {
    const page = await context.newPage();
    const problems: Error[] = [];
    page.on('pageerror', (error) => problems.push(error));
    page.setDefaultTimeout(10_000);
    await toOwnSandbox(context);
    await context.addInitScript(lackWhatIsNew);
    await page.goto(inject('app'));
    await walk(new Phone(page));
    if (problems[0]) throw problems[0];
  } catch (error) {
    await context.pages()[0]?.screenshot({ path: 'test-results/walk.png' });
    throw error;
  } finally {
    await browser.close();
  }
}

/** Browsers of 2022, which old phones and computers keep, have none of these. */
function lackWhatIsNew() {
  for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with'])
    Reflect.deleteProperty(Array.prototype, name);
  for (const type of [Object, Map]) Reflect.deleteProperty(type, 'groupBy');
  Reflect.deleteProperty(Promise, 'withResolvers');
}

/** The build asks the sandbox at its usual address. */
const toOwnSandbox = (context: BrowserContext) =>
  context.route('http://127.0.0.1:4010/**', (route) =>
    route
      .continue({ url: route.request().url().replace('http://127.0.0.1:4010', sandboxUrl()) })
      // The phone went offline or online meanwhile, which has answered it.
      .catch(() => {}),
  );

/** What a person does on a phone, in the words that stand on the screen. */
export class Phone {
  readonly page: Page;
  constructor(page: Page) {
    this.page = page;
  }
  button = (name: string | RegExp): Locator => this.page.getByRole('button', { name, exact: true });
  tap = (name: string | RegExp) => this.button(name).click();
  type = (field: string, text: string) => this.page.getByRole('textbox', { name: field }).fill(text);
  sees = (text: string | RegExp) => this.page.getByText(text).first().waitFor();

  /** The servers can't be reached; the app itself is on the phone. */
  goOffline = () => this.page.route('http://127.0.0.1:4010/**', (route) => route.abort());
  goOnline = () => this.page.unrouteAll();

  async logIn(credencial: string, password = 'Tolv@2026') {
    await this.tap('Começar');
    await this.tap('Credencial');
    await this.page.getByRole('textbox').fill(credencial);
    await this.tap('Continuar');
    await this.type('Senha', password);
    await this.tap('Continuar');
    await this.sees(/^Olá, /);
  }
}
