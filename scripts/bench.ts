/**
 * `npm run bench`: how much more the app costs than an app that only shows a text, built with the same Expo, React
 * and React Native, and how long a press takes to the next screen. It fails above what we accept.
 */
import { execFileSync, spawn } from 'node:child_process';
import { readdirSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { chromium, type Page } from 'playwright-core';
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

/** The moment that shows the words, and the script loaded until then. */
const seen = (words: string) =>
  [...document.querySelectorAll('*')].some(
    (element) => !element.childElementCount && element.textContent === words && element.checkVisibility(),
  ) && {
    time: performance.now(),
    script: (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => name.endsWith('.js'))
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  };

/** What it takes to the first screen. The best of several starts: whatever else the computer does only adds. */
async function start(page: Page, firstWords: string) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const starts: { time: number; script: number }[] = [];
  for (let round = 0; round < rounds; round++) {
    await page.reload({ waitUntil: 'commit' });
    const first = await page.waitForFunction(seen, firstWords);
    starts.push((await first.jsonValue()) as (typeof starts)[0]);
  }
  await session.detach();
  return starts.sort((a, b) => a.time - b.time)[0]!;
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
  const newPhone = async (address: string) => {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 }, hasTouch: true });
    await page.goto(address);
    return page;
  };
  const plain = await start(await newPhone(emptyServer.url), 'Começar');
  const newcomer = await newPhone(appServer.url);
  const welcome = await start(newcomer, 'Começar');
  const member = await newPhone(appServer.url);
  await new Phone(member).logIn('123456');
  const home = await start(member, 'Olá, MARIA');

  const figures = [
    { name: 'welcome screen', most: 1.5, figure: (welcome.time - splashWait) / plain.time },
    { name: 'home page', most: 1.5, figure: (home.time - splashWait) / plain.time },
    { name: 'script', most: 3, figure: Math.max(welcome.script, home.script) / plain.script },
    { name: 'android bytecode', most: 4, figure: bytecode(app) / bytecode(empty) },
    ...(await pressTimes({ welcome: newcomer, home: member })),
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
