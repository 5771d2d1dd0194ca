import { booking, seedBooking } from './booking.ts';
import { diningHall, seedDiningHall } from './diningHall.ts';
import { type BackEnd, type Call, Refusal, Reply, type Route } from './frame.ts';
import { member, seedMember } from './member.ts';
import { peoplePage } from './page.ts';
import { seedPeople } from './people.ts';
import { appStore, postalCodes, publicAddress } from './publicServices.ts';
import { request, seedRequest } from './request.ts';
import type { State } from './state.ts';
import { staticStore } from './static.ts';
import { seedTicketOffice, ticketOffice } from './ticketOffice.ts';
import { bearerOf } from './tokens.ts';

const backEnds: BackEnd[] = [
  { prefix: 'membro', routes: [...member, ...booking] },
  { prefix: 'tabernil', routes: diningHall },
  { prefix: 'credenciamento', routes: request },
  { prefix: 'bilheteria', routes: ticketOffice },
  staticStore,
  postalCodes,
  publicAddress,
  appStore,
];

type Rule = {
  api?: string;
  method?: string;
  path?: string;
  times?: number;
  delayMs?: number;
  status?: number;
  body?: unknown;
  html?: string;
  drop?: boolean;
};

type Logged = {
  api: string;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
  status: number;
  at: string;
};

const seed = (now: Date): State => ({
  people: seedPeople(now),
  member: seedMember(now),
  booking: seedBooking(now),
  diningHall: seedDiningHall(now),
  request: seedRequest(now),
  ticketOffice: seedTicketOffice(now),
  store: { isNeeded: false, storeUrl: 'https://loja.exemplo.com.br/quorvane' },
});

/** RFC 7396: null removes, records merge, everything else replaces. */
function merge(target: any, patch: any): any {
  if (patch === null || typeof patch !== 'object' || Array.isArray(patch)) return patch;
  const merged: Record<string, unknown> = target && typeof target === 'object' ? { ...target } : {};
  for (const [name, value] of Object.entries(patch)) {
    if (value === null) delete merged[name];
    else merged[name] = merge(merged[name], value);
  }
  return merged;
}

/** How long a connection without an answer is kept, where a test only needs it to fail. */
export class Dropped extends Error {}

const matchers = new Map<Route, RegExp>();

/** The names that a pattern's places hold, when the path fits it. */
function match(route: Route, path: string) {
  const pattern =
    matchers.get(route) ??
    new RegExp(
      `^${route.path.replace(/[.*+?^$()[\]\\|]/g, '\\$&').replace(/\{(\w+)\}/g, '(?<$1>[^/]+)')}/?$`,
    );
  matchers.set(route, pattern);
  const found = pattern.exec(path);
  return (
    found &&
    Object.fromEntries(Object.entries(found.groups ?? {}).map(([k, v]) => [k, decodeURIComponent(v)]))
  );
}

async function bodyOf(request: Request) {
  if (request.headers.get('content-type')?.startsWith('multipart/')) return request.formData();
  const text = await request.text();
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    throw new Refusal(400, 'COD_REQUISICAO_INVALIDA');
  }
}

/** One organisation with all its servers. Each has a state of its own. */
export function createSandbox({ now = () => new Date() }: { now?: () => Date } = {}) {
  let state = seed(now());
  let rules: Rule[] = [];
  let requests: Logged[] = [];

  async function answer(request: Request, api: string, path: string, url: URL): Promise<Reply> {
    const backEnd = backEnds.find(({ prefix }) => prefix === api);
    for (const route of backEnd?.routes ?? []) {
      const params = route.method === request.method && match(route, path);
      if (!params) continue;
      const at = now();
      const bearer =
        route.access === 'open' ? undefined : bearerOf(state, request.headers, route.access ?? 'session');
      const body = request.method === 'GET' ? undefined : await bodyOf(request);
      const call = {
        state,
        path,
        params,
        query: url.searchParams,
        body,
        headers: request.headers,
        bearer,
        now: at,
      };
      const result = await route.handle(call as Call);
      return result instanceof Reply ? result : new Reply(200, result);
    }
    return new Reply(404, {
      cod: 'COD_RECURSO_NAO_ENCONTRADO',
      message: `${request.method} /${api}/${path}`,
    });
  }

  async function steer(request: Request, path: string): Promise<Reply> {
    const body = ['POST', 'PATCH'].includes(request.method) ? await bodyOf(request) : undefined;
    switch (`${request.method} ${path}`) {
      case 'GET ':
        return new Reply(200, peoplePage(state, requests), 'text/html; charset=utf-8');
      case 'POST reset':
        state = seed(now());
        rules = [];
        requests = [];
        return new Reply(204);
      case 'GET outbox':
        return new Reply(200, state.member.outbox);
      case 'GET requests':
        return new Reply(200, requests);
      case 'DELETE requests':
        requests = [];
        return new Reply(204);
      case 'POST rules':
        rules.push(body);
        return new Reply(204);
      case 'DELETE rules':
        rules = [];
        return new Reply(204);
      case 'GET data':
        return new Reply(200, state);
      case 'PATCH data':
        state = merge(state, body);
        return new Reply(200, state);
      default:
        return new Reply(404, { message: 'No such call; see GET /_sandbox/' });
    }
  }

  /** What a rule says in place of the back end; nothing when no rule fits. */
  async function ruled(request: Request, api: string, path: string) {
    const rule = rules.find(
      (one) =>
        (!one.api || one.api === api) &&
        (!one.method || one.method === request.method) &&
        (!one.path || new RegExp(one.path).test(path)),
    );
    if (!rule) return undefined;
    if (rule.times !== undefined) {
      rule.times -= 1;
      if (rule.times <= 0) rules = rules.filter((one) => one !== rule);
    }
    if (rule.delayMs) await new Promise((resolve) => setTimeout(resolve, rule.delayMs));
    if (rule.drop) throw new Dropped();
    if (rule.html !== undefined) return new Reply(rule.status ?? 200, rule.html, 'text/html; charset=utf-8');
    if (rule.status !== undefined || rule.body !== undefined)
      return new Reply(rule.status ?? 200, rule.body ?? {});
    return undefined;
  }

  async function handle(request: Request): Promise<Response> {
    const url = new URL(request.url);
    const [, api = '', path = ''] = /^\/([^/]*)\/?(.*)$/.exec(url.pathname) ?? [];
    const cors = {
      'Access-Control-Allow-Origin': '*',
      'Access-Control-Allow-Methods': 'GET, POST, PUT, PATCH, DELETE',
      'Access-Control-Allow-Headers': request.headers.get('access-control-request-headers') ?? '*',
    };
    if (request.method === 'OPTIONS') return new Response(null, { status: 204, headers: cors });

    const logged = api === '_sandbox' ? undefined : request.clone();
    let reply: Reply;
    try {
      reply =
        api === '_sandbox'
          ? await steer(request, path)
          : ((await ruled(request, api, path)) ?? (await answer(request, api, path, url)));
    } catch (error) {
      if (!(error instanceof Reply)) throw error;
      reply = error;
    }
    if (logged) {
      const { method, headers } = request;
      const query = Object.fromEntries(url.searchParams);
      const body = method === 'GET' ? undefined : await logged.text().catch(() => undefined);
      requests.push({
        api,
        method,
        path,
        query,
        headers: Object.fromEntries(headers),
        body: parsed(body),
        status: reply.status,
        at: now().toISOString(),
      });
      requests = requests.slice(-500);
    }
    const { status, body, type } = reply;
    const empty = body === undefined || status === 204;
    const content = empty ? null : type === 'application/json' ? JSON.stringify(body) : (body as BodyInit);
    return new Response(content, {
      status,
      headers: { ...cors, 'Content-Type': type, 'Cache-Control': 'no-store' },
    });
  }

  return {
    handle,
    get state() {
      return state;
    },
  };
}

function parsed(text: string | undefined) {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return text?.slice(0, 200);
  }
}

export type Sandbox = ReturnType<typeof createSandbox>;
