/*
 * Puts the sandbox behind a real port. A request from Node is turned into a standard `Request`,
 * handled by one sandbox that lives as long as the process, and its answer is written back.
 * `Dropped` and `Lost` arrive as errors and become broken connections, without an answer or with a
 * part of one.
 */
import { createServer, type IncomingMessage } from 'node:http';
import { createSandbox } from './app.ts';
import { masked } from './masked.ts';
import { Dropped, Lost } from './rules.ts';

const port = Number(process.env.SANDBOX_PORT || 4010);
const host = process.env.SANDBOX_HOST || '127.0.0.1';
const sandbox = createSandbox();

async function toRequest(incoming: IncomingMessage) {
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) chunks.push(chunk as Buffer);
  const headers = new Headers();
  for (const [name, value] of Object.entries(incoming.headers)) headers.set(name, String(value));
  // The constructor of `Request` throws when GET or HEAD comes with a body, so none is passed for
  // them.
  const body =
    chunks.length && !['GET', 'HEAD'].includes(incoming.method!) ? Buffer.concat(chunks) : undefined;
  return new Request(`http://${incoming.headers.host ?? host}${incoming.url}`, {
    method: incoming.method,
    headers,
    body,
  });
}

const server = createServer(async (incoming, outgoing) => {
  try {
    const response = await sandbox.handle(await toRequest(incoming));
    outgoing.writeHead(response.status, Object.fromEntries(response.headers));
    const content = Buffer.from(await response.arrayBuffer());
    // Everybody on the same network can read these.
    const isOpen = host !== '127.0.0.1' && /^\/_sandbox\/(requests|data)/.test(incoming.url!);
    outgoing.end(isOpen && content.length ? masked(content.toString()) : content);
  } catch (error) {
    if (error instanceof Lost) {
      // A browser repeats a request whose connection ends before the headers of the answer.
      outgoing.writeHead(200, { 'Access-Control-Allow-Origin': '*', 'Content-Length': 2 });
      // Two bytes are announced and one is sent, so the client sees the answer break off. The
      // connection is cut in the callback, after the byte has been handed on.
      outgoing.write('{', () => outgoing.destroy());
      return;
    }
    if (!(error instanceof Dropped)) console.error(error);
    outgoing.destroy();
  }
});

server.on('error', (error: NodeJS.ErrnoException) => {
  console.error(
    error.code === 'EADDRINUSE'
      ? `Port ${port} is taken. Choose another with SANDBOX_PORT=4020.`
      : `The sandbox could not start: ${error.message}`,
  );
  process.exit(1);
});
server.listen(port, host, () =>
  console.log(`Sandbox: http://${host === '0.0.0.0' ? 'localhost' : host}:${port}/_sandbox/`),
);
