import { answer } from './backEnds.ts';
import { type Contents, firstContents } from './contents.ts';
import { control } from './controls.ts';
import { Reply } from './frame.ts';
import { inOtherForms } from './otherForms.ts';
import { applyRules, Lost } from './rules.ts';

const mostRequestsKept = 500;

/** JSON as data, any other text as it came, an upload's files left out. */
async function readable(request: Request) {
  const text = await request.text();
  try {
    return JSON.parse(text);
  } catch {
    return text.slice(0, 200) || undefined;
  }
}

/** Ends with the request, as `fetch` does for whoever gave up waiting. */
const abortOf = ({ signal }: Request) =>
  new Promise<never>((_, reject) => {
    if (signal.aborted) reject(signal.reason);
    signal.addEventListener('abort', () => reject(signal.reason));
  });

/**
 * One organisation with all its servers. It runs behind server.ts, and in a browser test where `handle` stands in
 * for `fetch`. Each has a state of its own.
 */
export function createSandbox({ now = () => new Date() }: { now?: () => Date } = {}) {
  const contents: Contents = firstContents(now());

  async function dealWith(request: Request, api: string, path: string) {
    try {
      if (api === '_sandbox') return await control(contents, request, path, now());
      return await answer(contents.state, request, api, path, now());
    } catch (error) {
      if (error instanceof Reply) return error;
      if (error instanceof Lost) throw error;
      console.error(error);
      return new Reply(500, { cod: 'COD_ERRO_INTERNO' });
    }
  }

  async function respond(request: Request): Promise<Response> {
    const { pathname, searchParams } = new URL(request.url);
    const [, api = '', path = ''] = /^\/([^/]*)\/?(.*)$/.exec(pathname) ?? [];
    const headers: Record<string, string> = {
      'Access-Control-Allow-Origin': '*',
      'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
      'Access-Control-Allow-Headers': request.headers.get('access-control-request-headers') ?? '*',
    };
    if (request.method === 'OPTIONS') return new Response(null, { status: 204, headers });

    const entry = {
      api,
      method: request.method,
      path,
      query: Object.fromEntries(searchParams),
      headers: Object.fromEntries(request.headers),
      body: await readable(request.clone()),
      status: 0,
      at: now().toISOString(),
    };
    const isControl = api === '_sandbox';
    if (!isControl) contents.requests = [...contents.requests, entry].slice(-mostRequestsKept);

    const deal = async () => {
      const reply = await dealWith(request, api, path);
      const isTold = contents.state.otherForms && !isControl && !['estatico', 'cep', 'ip'].includes(api);
      return isTold ? inOtherForms(reply, path) : reply;
    };
    const { status, body, type } = await (isControl ? deal() : applyRules(contents.rules, entry, deal));
    // Attached files come without a cache header, so the app itself must ask that none is kept.
    const isAttached = api === 'credenciamento' && path.startsWith('arquivos/');
    entry.status = status;
    const content = type === 'application/json' ? JSON.stringify(body) : (body as BodyInit);
    return new Response(status === 204 ? null : content, {
      status,
      headers: { ...headers, 'Content-Type': type, ...(!isAttached && { 'Cache-Control': 'no-store' }) },
    });
  }

  return {
    handle: (request: Request) => Promise.race([respond(request), abortOf(request)]),
    get state() {
      return contents.state;
    },
  };
}

export type Sandbox = ReturnType<typeof createSandbox>;
