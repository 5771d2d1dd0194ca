/*
 * Asks `serve` for plain, odd and outward paths and checks the status of each.
 */
import { get } from 'node:http';
import { expect, test } from 'vitest';
import { serve } from './serve.ts';

test.each([
  ['/', 200],
  ['/?x', 200],
  ['//?x', 200],
  ['/nothing.js', 404],
  ['/../package.json', 404],
  ['*', 404],
])('%s is answered with %i', async (path, status) => {
  const server = await serve('public');
  const { port } = new URL(server.url);
  const answered = await new Promise((done) => {
    // `get` sends the path as written, while `fetch` would resolve the `..` before sending.
    get({ port, path, host: '127.0.0.1', agent: false }, (response) => done(response.resume().statusCode));
  });
  server.close();
  expect(answered).toBe(status);
});
