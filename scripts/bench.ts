/**
 * `npm run bench`: how much more the app costs than an app that only shows a text, built with the same Expo, React
 * and React Native, and how long a press takes to the next screen. It fails above what we accept.
 */
import { execFileSync, spawn } from 'node:child_process';
import { readdirSync, statSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { chromium } from 'playwright-core';
import { chromiumPath } from '../e2e/chromium.ts';
import { Phone } from '../e2e/phone.ts';
import { serve } from '../e2e/serve.ts';
import { writeEmptyApp } from './emptyApp.ts';
import { pressTimes } from './pressTimes.ts';
import { startCosts } from './startCosts.ts';

/** The picture stands this long on purpose. */
const splashWait = 2000;
/** Beside a sandbox that somebody works with. */
const sandboxPort = '4018';

/**
 * The output path is resolved against this process's folder, not the one that Expo runs in, so
 * both builds land in the same .cache. A failed export throws and ends the run. The sandbox's
 * address is fixed while building, so its port must be the one that the sandbox is started with
 * below.
 */
function build(folder: string, name: string) {
  const output = resolve('.cache', name);
  execFileSync('expo', ['export', '-p', 'web', '-p', 'android', '--output-dir', output], {
    cwd: folder,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CI: '1', EXPO_PUBLIC_SANDBOX_URL: `http://127.0.0.1:${sandboxPort}/` },
  });
  return output;
}

/**
 * Adds up every file directly in the folder, so a bundle split into several files still counts
 * whole.
 */
const bytecode = (output: string) => {
  const folder = join(output, '_expo/static/js/android');
  return readdirSync(folder).reduce((sum, file) => sum + statSync(join(folder, file)).size, 0);
};

const app = build('.', 'app-build');
const empty = build(writeEmptyApp(), 'empty-build');
const [appServer, emptyServer] = [await serve(app), await serve(empty)];
const sandbox = spawn('node', ['sandbox/server.ts'], {
  stdio: ['ignore', 'pipe', 'inherit'],
  env: { ...process.env, SANDBOX_PORT: sandboxPort },
});
const browser = await chromium.launch({ executablePath: chromiumPath });
try {
  // The first output counts as the sign that the sandbox is up. An exit before it rejects, so the
  // run doesn't hang; an exit after it changes nothing here, as the promise is already settled.
  await new Promise((started, failed) => {
    sandbox.stdout.once('data', started);
    sandbox.once('exit', () => failed(new Error('The sandbox did not start.')));
  });
  // A context of its own gives each phone empty storage, so no log-in or cache carries over from
  // another measurement.
  const newPhone = async () => {
    const phone = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
    return phone.newPage();
  };
  const phoneOfMember = async () => {
    const page = await newPhone();
    await page.goto(appServer.url);
    await new Phone(page).logIn('123456');
    return page;
  };
  // Times are ratios to the empty app on the same computer, after taking off the deliberate splash
  // wait. With 5000 ms for the welcome screen and 2000 ms for the empty app, (5000 - 2000) / 2000
  // gives 1.5, which is just accepted.
  const measure = async () => {
    const { plain, welcome, home } = await startCosts({
      plain: { phone: newPhone, address: emptyServer.url, firstWords: 'Começar' },
      welcome: { phone: newPhone, address: appServer.url, firstWords: 'Começar' },
      home: { phone: phoneOfMember, address: appServer.url, firstWords: 'Olá, MARIA' },
    });
    return [
      { name: 'welcome screen', most: 1.5, figure: (welcome.time - splashWait) / plain.time },
      { name: 'home page', most: 1.5, figure: (home.time - splashWait) / plain.time },
      { name: 'script', most: 3, figure: Math.max(welcome.script, home.script) / plain.script },
      { name: 'android bytecode', most: 4, figure: bytecode(app) / bytecode(empty) },
      ...(await pressTimes(appServer.url, { welcome: await newPhone(), home: await phoneOfMember() })),
    ];
  };
  const figures = await measure();
  // What the computer did meanwhile may have slowed them down.
  const again = figures.some(({ figure, most }) => figure > most) ? await measure() : figures;
  // Both runs are matched by position, so measure must return its figures in the same order each
  // time. The lower one counts: 1.7 and then 1.4 passes a limit of 1.5. Without a second run, both
  // are the same array.
  for (const [i, { name, most, figure }] of figures.entries()) {
    const least = Math.min(figure, again[i]!.figure);
    console.log(`${name}: ${Number(least.toPrecision(3))} (at most ${most})`);
    if (least > most) process.exitCode = 1;
  }
} finally {
  // Setting exitCode instead of exiting lets this run after a failed limit too; otherwise the
  // sandbox would be left running.
  await browser.close();
  sandbox.kill();
  appServer.close();
  emptyServer.close();
}
