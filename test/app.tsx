import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, expect, onTestFinished, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { cleanup, render } from 'vitest-browser-react';
import { RealmHelper } from '#/database/RealmHelper';
import Main from '#/navigation/Main';
import { getDeviceId } from '#/platform/deviceId';
import { endSession } from '#/services/endSession';
import { dispatch } from '#/store/store';
import { forgetTap } from '#/utils/doubleTap';
import { openScreen } from '#/utils/navigation';
import { routesName, type TopRoute } from '#/utils/routesName';
import { createSandbox, type Sandbox } from '../sandbox/app.ts';
import { PASSWORD } from '../sandbox/people.ts';
import type { Rule } from '../sandbox/rules.ts';

/** Set by `OTHER_FORMS=1 npm run unit`: the servers choose the other forms that they may answer in. */
declare const OTHER_FORMS: boolean;

const sandboxUrl = 'http://127.0.0.1:4010/';

/** What the app has sent that no server could make sense of. */
let senseless: string[] = [];

/** What may stay in the browser once the person has gone: none of it tells who that was. */
const nobodys =
  /^(root|deviceId|versionNumber|appReview|mapInstruction|(timeStarted|addTimeExtraShoppingCartCount)\/.+)$/;

afterEach(async () => {
  await cleanup();
  await endSession();
  const personal = Object.keys(localStorage).filter((key) => !nobodys.test(key));
  // A payment that may still be on its way outlasts its session.
  await RealmHelper.changeList('OpenPayment', () => []);
  dispatch({ type: 'CLEAR_DATA' });
  // Every sandbox gives its orders the same numbers.
  localStorage.clear();
  vi.unstubAllGlobals();
  const sent = senseless;
  senseless = [];
  expect({ sent, personal }).toEqual({ sent: [], personal: [] });
});

/** A file that the browser sends, by way of `fetch`. */
class Upload {
  upload = {};
  status = 0;
  responseText = '';
  onload = () => {};
  onerror = () => {};
  private readonly headers: Record<string, string> = {};
  private address = '';
  open(_method: 'POST', address: string) {
    this.address = address;
  }
  setRequestHeader(name: string, value: string) {
    this.headers[name] = value;
  }
  abort() {}
  async send(body: FormData) {
    try {
      const answer = await fetch(this.address, { method: 'POST', headers: this.headers, body });
      Object.assign(this, { status: answer.status, responseText: await answer.text() });
      this.onload();
    } catch {
      this.onerror();
    }
  }
}

/** A sandbox of this test's own, in place of every server. */
export function startSandbox() {
  const sandbox = createSandbox();
  sandbox.state.otherForms = OTHER_FORMS;
  const browserFetch = globalThis.fetch;
  vi.stubGlobal('XMLHttpRequest', Upload);
  vi.stubGlobal('fetch', async (input: string, init?: RequestInit) => {
    if (!input.startsWith(sandboxUrl)) return browserFetch(input, init);
    const answer = await sandbox.handle(new Request(input, init));
    const said = answer.status === 400 ? await answer.clone().text() : '';
    if (said.includes('COD_REQUISICAO_INVALIDA'))
      senseless.push(`${init?.method ?? 'GET'} ${input} ${init?.body}: ${said}`);
    return answer;
  });
  return new Servers(sandbox);
}

export class Servers {
  readonly sandbox: Sandbox;
  constructor(sandbox: Sandbox) {
    this.sandbox = sandbox;
  }

  private async control(method: string, path: string, body?: unknown) {
    const request = new Request(`${sandboxUrl}_sandbox/${path}`, { method, body: JSON.stringify(body) });
    const text = await (await this.sandbox.handle(request)).text();
    return text && JSON.parse(text);
  }

  /** The next matching requests get this answer. */
  answer = (rule: Rule) => this.control('POST', 'rules', rule);

  /** Everything is answered as usual again. */
  repair = () => this.control('DELETE', 'rules');

  /** The server handles the next request to an address, but the test decides when its answer arrives, or that it gets lost. */
  holdAnswer(path: string) {
    const { handle } = this.sandbox;
    const { promise, resolve, reject } = Promise.withResolvers<void>();
    promise.catch(() => {});
    this.sandbox.handle = async (request) => {
      if (!new URL(request.url).pathname.endsWith(path)) return handle(request);
      this.sandbox.handle = handle;
      const answer = await handle(request);
      await promise;
      return answer;
    };
    return { arrive: () => resolve(), getLost: () => reject(new TypeError('Failed to fetch')) };
  }

  private codesRead = 0;
  /** The next code that goes out by SMS or e-mail. */
  async nextCode() {
    const outbox = () => this.control('GET', 'outbox') as Promise<{ code: string }[]>;
    await expect.poll(async () => (await outbox()).length).toBeGreaterThan(this.codesRead);
    const sent = await outbox();
    this.codesRead = sent.length;
    return sent.at(-1)!.code;
  }
  requests = async (method: string, path: string) =>
    (
      (await this.control('GET', 'requests')) as { method: string; path: string; body: any; query: any }[]
    ).filter((one) => one.method === method && one.path.startsWith(path));
}

/** Stores a session as a log-in does. */
export async function logIn(who: { credencial: number } | { cpf: string }) {
  const response = await fetch(`${sandboxUrl}membro/autenticacao/login`, {
    method: 'POST',
    headers: { 'device-id': await getDeviceId() },
    body: JSON.stringify({ ...who, senha: PASSWORD, audit: { device: { model: 'Teste' } } }),
  });
  const { auth_token: token, credencial: credential, visitante } = await response.json();
  await RealmHelper.saveSession({ token, credential, visitante });
}

/** The app as it stands after the opening picture: the welcome screen, or the home page of somebody logged in. */
export async function openApp() {
  const session = await RealmHelper.getSession();
  await render(
    <SafeAreaProvider
      initialMetrics={{
        frame: { x: 0, y: 0, width: 390, height: 844 },
        insets: { top: 0, left: 0, right: 0, bottom: 0 },
      }}
    >
      <Main start={session ? routesName.drawerNavigation : routesName.welcome} />
    </SafeAreaProvider>,
  );
}

/** The app of somebody who has logged in before. */
export async function openAppAs(who: Parameters<typeof logIn>[0]) {
  const servers = startSandbox();
  await logIn(who);
  await openApp();
  return servers;
}

/** Opens a screen by its name, as a link to it would. */
export const go = (name: string, params?: object) => openScreen(name as TopRoute, params);

/** Moves the app's clock forward, so that no test has to wait. */
export function pass(milliseconds: number) {
  const { now } = Date;
  const clock = vi.spyOn(Date, 'now').mockImplementation(() => now() + milliseconds);
  onTestFinished(() => clock.mockRestore());
}

/** The app leaves the front, and comes back. */
export function comeBack() {
  const state = vi.spyOn(document, 'visibilityState', 'get');
  for (const next of ['hidden', 'visible'] as const) {
    state.mockReturnValue(next);
    document.dispatchEvent(new Event('visibilitychange'));
  }
  state.mockRestore();
}

/** The phone ends the app while another one is in front. */
export async function endApp() {
  const state = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  await cleanup();
  state.mockRestore();
  // Changes wait for each other: the work is stored when this one is done.
  await RealmHelper.changeList('BankPage', (all) => all);
}

/** What a person does, in the words that stand on the screen. Each tap is meant, however soon it follows. */
export const tap = (name: string | RegExp) => {
  forgetTap();
  return page
    .getByRole('button', { name, exact: typeof name === 'string' })
    .first()
    .click();
};
export const type = (field: string, text: string) =>
  userEvent.fill(page.getByRole('textbox', { name: field, exact: true }), text);
/** Closes a question with Escape, which answers nothing. It takes the key as soon as it has the focus. */
export async function dismiss(question: string | RegExp = /./) {
  const dialog = page.getByRole('dialog');
  await expect.element(dialog).toHaveTextContent(question);
  await expect.poll(() => !!document.activeElement?.closest('[role=dialog]')).toBe(true);
  await userEvent.keyboard('{Escape}');
  await expect.element(dialog).not.toBeInTheDocument();
}
export const see = (text: string | RegExp) => page.getByText(text).first();
