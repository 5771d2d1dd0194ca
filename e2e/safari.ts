import { spawn } from 'node:child_process';
import { setTimeout as pause } from 'node:timers/promises';

type Ask = (method: 'GET' | 'POST' | 'DELETE', path: string, body?: object) => Promise<any>;

/** Runs in the page: the middle of the last thing that can be used and has this name. */
function usable(name: string) {
  const found = [...document.querySelectorAll<HTMLElement>('button, input, [role], [tabindex="0"]')].filter(
    (one) =>
      one.checkVisibility({ visibilityProperty: true }) &&
      !one.closest('[inert], [aria-hidden=true]') &&
      [one.ariaLabel, one.textContent].some((words) => words && new RegExp(name, 'i').test(words.trim())),
  );
  found.at(-1)?.scrollIntoView({ block: 'center', inline: 'center' });
  const place = found.at(-1)?.getBoundingClientRect();
  return place && { x: Math.round(place.x + place.width / 2), y: Math.round(place.y + place.height / 2) };
}

/** What a person does in Safari. Names are patterns: `^Sair$`. */
export class Safari {
  private readonly ask: Ask;
  constructor(ask: Ask) {
    this.ask = ask;
  }
  /** Gives what the function returns in the page. */
  run = <Given extends unknown[], T>(code: (...given: Given) => T, ...args: Given): Promise<T> =>
    this.ask('POST', '/execute/sync', { script: `return (${code})(...arguments)`, args });
  pause = pause;
  open = (url: string) => this.ask('POST', '/url', { url });
  reload = () => this.ask('POST', '/refresh', {});
  back = () => this.ask('POST', '/back', {});
  /** What follows happens in a frame, or without one in the page itself. */
  async enter(frame?: string) {
    const place =
      frame && (await this.run((one) => document.querySelector(one)?.getBoundingClientRect(), frame));
    this.inside = place || { x: 0, y: 0 };
    await this.ask('POST', '/frame', { id: frame ? await this.find(frame) : null });
  }
  /** Where the frame begins: the mouse counts from the window's corner. */
  private inside = { x: 0, y: 0 };

  async until<T>(test: () => Promise<T>, what: string) {
    for (const end = Date.now() + 15_000; Date.now() < end; await pause(150)) {
      const found = await test();
      if (found) return found;
    }
    throw new Error(`Safari does not show ${what}: ${await this.run(() => document.body.textContent)}`);
  }
  sees = (words: string) =>
    this.until(() => this.run((text) => document.body.textContent.includes(text), words), words);
  find = (selector: string) =>
    this.until(() => this.run((one) => document.querySelector(one), selector), selector);

  async tap(name: string) {
    await this.until(() => this.run(usable, name), name);
    // Two taps that follow at once count as one.
    await pause(600);
    const place = await this.run(usable, name);
    const actions = [
      { type: 'pointerMove', duration: 0, x: this.inside.x + place!.x, y: this.inside.y + place!.y },
      { type: 'pointerDown', button: 0 },
      { type: 'pointerUp', button: 0 },
    ];
    await this.ask('POST', '/actions', { actions: [{ type: 'pointer', id: 'mouse', actions }] });
  }
  /** Types into a field, or chooses a file. */
  async give(field: string, text: string) {
    // To the driver an element of the page is a record with its id.
    const [id] = Object.values((await this.find(field))!);
    await this.ask('POST', `/element/${id}/value`, { text });
  }
}

/** Starts Safari's engine on a screen of its own, and ends both after the walk. */
export async function inSafari(walk: (safari: Safari) => Promise<void>) {
  const port = 5300 + (process.pid % 600);
  const screen = spawn('Xvfb', [`:${port}`, '-screen', '0', '1600x1000x24'], { stdio: 'ignore' });
  const env = { ...process.env, DISPLAY: `:${port}` };
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], { stdio: 'ignore', env });
  let session = '/session';
  const ask: Ask = async (method, path, body) => {
    const address = `http://127.0.0.1:${port}${session}${path}`;
    const response = await fetch(address, { method, body: body && JSON.stringify(body) });
    const { value } = (await response.json()) as { value: any };
    if (value?.error) throw new Error(`${value.error}: ${value.message}`);
    return value;
  };
  try {
    await pause(1500);
    const { sessionId } = await ask('POST', '', { capabilities: {} });
    session = `/session/${sessionId}`;
    await ask('POST', '/window/rect', { width: 447, height: 882 });
    await walk(new Safari(ask));
    await ask('DELETE', '');
  } finally {
    driver.kill();
    screen.kill();
  }
}
