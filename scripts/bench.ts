/**
 * `npm run bench`: how much more the app costs than an app that only shows a text, built with the same Expo, React
 * and React Native. Each figure is a ratio with the most that we accept.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, readdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { chromium } from 'playwright-core';
import { serve } from './serve.ts';

/** The picture stands this long on purpose. */
const splashWait = 2000;
const rounds = 7;

const empty = resolve('.cache/empty');
rmSync(empty, { recursive: true, force: true });
mkdirSync(empty, { recursive: true });
const files = {
  'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'index.js' }),
  'app.json': JSON.stringify({ expo: { name: 'empty', slug: 'empty', platforms: ['android', 'web'] } }),
  'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname);
config.watchFolders = [${JSON.stringify(resolve('node_modules'))}];
module.exports = config;`,
  'index.js': `import { registerRootComponent } from 'expo';
import { Text } from 'react-native';
registerRootComponent(() => <Text>Começar</Text>);`,
};
for (const [name, content] of Object.entries(files)) writeFileSync(join(empty, name), content);

function build(folder: string) {
  const output = join(empty, '..', folder === empty ? 'empty-build' : 'app-build');
  execFileSync('expo', ['export', '-p', 'web', '-p', 'android', '--output-dir', output], {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CI: '1' },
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
async function start(output: string) {
  const server = await serve(output);
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH || undefined });
  const times: number[] = [];
  let script = 0;
  for (let round = 0; round < rounds; round++) {
    const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
    const page = await context.newPage();
    const session = await context.newCDPSession(page);
    await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    const sizes: Promise<number>[] = [];
    page.on('response', (response) => {
      if (response.url().endsWith('.js')) sizes.push(response.body().then(({ length }) => length));
    });
    await page.goto(server.url, { waitUntil: 'commit' });
    const seen = await page.waitForFunction(sees, 'Começar');
    times.push(Number(await seen.jsonValue()));
    script = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
    await context.close();
  }
  await browser.close();
  server.close();
  return { time: times.sort((a, b) => a - b)[Math.floor(rounds / 2)]!, script };
}

const app = build('.');
const text = build(empty);
const [appStart, textStart] = [await start(app), await start(text)];
const ratios = [
  { name: 'first screen', most: 1.5, ratio: (appStart.time - splashWait) / textStart.time },
  { name: 'script', most: 3, ratio: appStart.script / textStart.script },
  { name: 'android bytecode', most: 4, ratio: bytecode(app) / bytecode(text) },
];
for (const { name, most, ratio } of ratios) {
  console.log(`${name}: ${ratio.toFixed(2)} (at most ${most})`);
  if (ratio > most) process.exitCode = 1;
}
