/**
 * `npm start`: the sandbox and the app. With `--lan` a phone on the same network reaches both. `npm run android` builds
 * and opens the Android app instead of the page.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';

const [mode, ...options] = process.argv.slice(2);
const android = mode === '--android';
const lan = android || mode === '--lan';
const appPort = process.env.PORT || '8081';
const sandboxPort = process.env.SANDBOX_PORT || '4010';
const address = lan
  ? Object.values(networkInterfaces())
      .flat()
      .find((one) => one?.family === 'IPv4' && !one.internal)?.address
  : '127.0.0.1';
if (!address) fail('This computer is on no network.');
const sandboxUrl = `http://${address}:${sandboxPort}/`;

function fail(message: string): never {
  console.error(message);
  process.exit(1);
}

/**
 * Tries to listen on the port. A success resolves only after the probe has closed, so the port is
 * free again for the child that needs it.
 */
const isFree = (port: string) =>
  new Promise<boolean>((resolve) => {
    const probe = createServer().once('error', () => resolve(false));
    probe.listen(Number(port), () => probe.close(() => resolve(true)));
  });

// Checked before anything is spawned, so a taken port leaves no child behind. With 8081 taken, the
// message suggests PORT=8082.
for (const [port, setting] of [
  [appPort, 'PORT'],
  [sandboxPort, 'SANDBOX_PORT'],
] as const) {
  if (!(await isFree(port))) {
    fail(
      `Port ${port} is taken, perhaps by another npm start. Choose another: ${setting}=${Number(port) + 1} npm start`,
    );
  }
}

const children: ChildProcess[] = [];
function run(command: string, args: string[], env: Record<string, string>) {
  const child = spawn(command, args, { stdio: 'inherit', env: { ...process.env, ...env } });
  // When either child ends, the other is stopped too. The code is null after a signal, which
  // counts as 1.
  child.once('exit', (code) => stop(code ?? 1));
  children.push(child);
}
let stopping = false;
/**
 * Killed children fire their own exit events and come back here; the guard keeps the first code.
 * Setting exitCode instead of exiting lets this process wait for them.
 */
function stop(code: number) {
  if (stopping) return;
  stopping = true;
  for (const child of children) child.kill();
  process.exitCode = code;
}
process.on('SIGINT', () => stop(0));
process.on('SIGTERM', () => stop(0));

run('node', ['sandbox/server.ts'], {
  SANDBOX_PORT: sandboxPort,
  SANDBOX_HOST: lan ? '0.0.0.0' : '127.0.0.1',
});
const command = android ? ['run:android', ...options] : ['start', lan ? '--lan' : '--localhost'];
run('expo', [...command, '--port', appPort], {
  EXPO_PUBLIC_SANDBOX_URL: sandboxUrl,
  EXPO_OFFLINE: '1',
});

const app = `http://${lan ? address : 'localhost'}:${appPort}`;
const answers = () =>
  fetch(app).then(
    () => true,
    () => false,
  );
// Any HTTP response counts as an answer, even an error status; only a failed request is tried
// again, after 300 ms. Stopping also ends the loop, hence the second check below.
while (!stopping && !(await answers())) await new Promise((resolve) => setTimeout(resolve, 300));
if (!stopping) {
  console.log(`
  Quorvane    ${app}
  The sandbox ${sandboxUrl}_sandbox/

  Log in with one of these credentials and the password Tolv@2026:
    123456  Maria, with husband and two children
    123457  João, her husband: some things only Maria may do
`);
}
