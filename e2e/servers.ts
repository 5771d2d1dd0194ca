/*
 * Starts the server of the build and a sandbox for the whole run, and hands their address and port
 * to the walks.
 */
import { spawn } from 'node:child_process';
import type { TestProject } from 'vitest/node';
import { serve } from './serve.ts';

declare module 'vitest' {
  interface ProvidedContext {
    app: string;
    sandboxPort: string;
  }
}

/** Beside a sandbox that somebody works with. */
const sandboxPort = '4019';

export default async function start({ provide }: TestProject) {
  const app = await serve('dist');
  const sandbox = spawn('node', ['sandbox/server.ts'], {
    stdio: ['ignore', 'pipe', 'inherit'],
    env: { ...process.env, SANDBOX_PORT: sandboxPort },
  });
  // The first output counts as ready; an exit before it fails the start instead of leaving it
  // waiting.
  await new Promise((resolve, reject) => {
    sandbox.stdout.once('data', resolve);
    sandbox.once('exit', reject);
  });
  provide('app', app.url);
  provide('sandboxPort', sandboxPort);
  return () => {
    sandbox.kill();
    app.close();
  };
}
