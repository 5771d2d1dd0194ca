/**
 * `npm run bench`: how much more the app costs than an app that only shows a text, built with the same Expo, React
 * and React Native, and how long a press takes to the next screen. It fails above what we accept.
 */
import { execFileSync, spawn } from 'node:child_process';
import { readdirSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { type BrowserContext, chromium } from 'playwright-core';
import { Phone } from '../e2e/phone.ts';
import { writeEmptyApp } from './emptyApp.ts';
import { pressTimes } from './pressTimes.ts';
import { serve } from './serve.ts';

/** The picture stands this long on purpose. */
const splashWait = 2000;
const rounds = 7;
/** Beside a sandbox that somebody works with. */
const sandboxPort = '4018';

function build(folder: string, name: string) {
  const output = resolve('.cache', name);
  execFileSync('expo', ['export', '-p', 'web', '-p', 'android', '--output-dir', output], {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CI: '1', EXPO_PUBLIC_SANDBOX_URL: `http://127.0.0.1:${sandboxPort}/` },
  });
  return output;
}

const bytecode = (output: string) => {
  const folder = join(output, '_expo/static/js/android');
  return readdirSync(folder).reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
};

/** Looked for in every frame: the browser driver's own waiting asks only twice a second after a while. */
const sees = (text: string) =>
  [...document.querySelectorAll('*')].some(
    (element) => !element.childElementCount && element.textContent === text && element.checkVisibility(),
  ) && performance.now();

/** The time to the first screen, in the middle of several starts, and the script loaded until then. */
async function start(context: BrowserContext, address: string, firstWords: string) {
  const times: number[] = [];
  let script = 0;
  for (let round = 0; round < rounds; round++) {
    const page = await context.newPage();
    const session = await context.newCDPSession(page);
    await session.send('Network.enable');
    await session.send('Network.setCacheDisabled', { cacheDisabled: true });
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const sizes: Promise<number>[] = [];
    page.on('response', (response) => {
      if (response.url().endsWith('.js')) sizes.push(response.body().then(({ length }) => length));
    });
    await page.goto(address, { waitUntil: 'commit' });
    const seen = await page.waitForFunction(sees, firstWords);
    times.push(Number(await seen.jsonValue()));
    script = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
    await page.close();
  }
  return { time: times.sort((a, b) => a - b)[Math.floor(rounds / 2)]!, script };
}

const app = build('.', 'app-build');
const empty = build(writeEmptyApp(), 'empty-build');
const [appServer, emptyServer] = [await serve(app), await serve(empty)];
const sandbox = spawn('node', ['sandbox/server.ts'], {
  stdio: ['ignore', 'pipe', 'inherit'],
  env: { ...process.env, SANDBOX_PORT: sandboxPort },
});
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH || undefined });
try {
  await new Promise((started, failed) => {
    sandbox.stdout.once('data', started);
    sandbox.once('exit', () => failed(new Error('The sandbox did not start.')));
  });
  const aPhone = () => browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });

  const plain = await start(await aPhone(), emptyServer.url, 'Começar');
  const welcome = await start(await aPhone(), appServer.url, 'Começar');
  const ofMember = await aPhone();
  const member = new Phone(await ofMember.newPage());
  await member.page.goto(appServer.url);
  await member.logIn('123456');
  await member.page.close();
  const home = await start(ofMember, appServer.url, 'Olá, MARIA');

  const figures = [
    { name: 'welcome screen', most: 1.5, figure: (welcome.time - splashWait) / plain.time },
    { name: 'home page', most: 1.5, figure: (home.time - splashWait) / plain.time },
    { name: 'script', most: 3, figure: Math.max(welcome.script, home.script) / plain.script },
    { name: 'android bytecode', most: 4, figure: bytecode(app) / bytecode(empty) },
    ...(await pressTimes(browser, appServer.url)),
  ];
  for (const { name, most, figure } of figures) {
    console.log(`${name}: ${Number(figure.toPrecision(3))} (at most ${most})`);
    if (figure > most) process.exitCode = 1;
  }
} finally {
  await browser.close();
  sandbox.kill();
  appServer.close();
  emptyServer.close();
}
