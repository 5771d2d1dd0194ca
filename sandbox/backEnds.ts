/*
 * Finds the route that answers a request and runs it. The prefix picks a list of routes, and the
 * first whose method and pattern fit gets the call. Leftovers such as `undefined` in path, query
 * or JSON are refused before its handler runs.
 */
import { booking } from './booking.ts';
import { courses } from './courses.ts';
import { dental } from './dental.ts';
import { diningHall } from './diningHall.ts';
import { type BackEnd, type Call, incomplete, Refusal, Reply, type Route } from './frame.ts';
import { member } from './member.ts';
import { bank, payments } from './payments.ts';
import { appStore, postalCodes, publicAddress } from './publicServices.ts';
import { request } from './request.ts';
import type { State } from './state.ts';
import { staticStore } from './static.ts';
import { ticketOffice } from './ticketOffice.ts';
import { bearerOf } from './tokens.ts';

/**
 * Order counts within a prefix: where two patterns fit, the earlier route answers.
 */
const backEnds: BackEnd[] = [
  { prefix: 'membro', routes: [...member, ...booking, ...courses, ...payments, ...dental] },
  { prefix: 'tabernil', routes: diningHall },
  { prefix: 'credenciamento', routes: request },
  { prefix: 'bilheteria', routes: ticketOffice },
  bank,
  staticStore,
  postalCodes,
  publicAddress,
  appStore,
];

/** `fila/{uo}` as an expression with a group for each place. */
const pattern = ({ path }: Route) =>
  new RegExp(`^${path.replace(/[.*+?^$()[\]\\|]/g, '\\$&').replace(/\{(\w+)\}/g, '(?<$1>[^/]+)')}/?$`);

/**
 * Patterns are built once. `fila/{uo}` fits `fila/12` and gives `uo` as `12`, but does not fit
 * `fila/12/x`.
 */
const table = new Map(
  backEnds.map(({ prefix, routes }) => [prefix, routes.map((route) => ({ route, pattern: pattern(route) }))]),
);

/**
 * Decoding follows matching, so `a%2Fb` stays one place and arrives as `a/b`.
 */
const decoded = (groups: Record<string, string> = {}) =>
  Object.fromEntries(Object.entries(groups).map(([name, value]) => [name, decodeURIComponent(value)]));

/** What a program writes in the place of a value that it does not have. */
const leftover = /undefined|\[object Object\]|Invalid Date|^(NaN|null)$/;

/**
 * `JSON.parse` calls this for values at every depth, and what it returns is kept. The text `null`
 * is refused, a real null passes.
 */
function checked(_: string, value: unknown) {
  if (typeof value === 'string' && leftover.test(value)) throw incomplete();
  return value;
}

/**
 * An empty body becomes `{}`, so handlers can read fields from it.
 */
export async function bodyOf(request: Request) {
  if (request.method === 'GET') return undefined;
  if (request.headers.get('content-type')?.startsWith('multipart/')) return request.formData();
  const text = await request.text();
  try {
    return text ? JSON.parse(text, checked) : {};
  } catch {
    // Broken JSON and a leftover found by `checked` both end here.
    throw incomplete();
  }
}

/** What the back end with that prefix says to a request. */
export async function answer(state: State, request: Request, api: string, path: string, now: Date) {
  const { searchParams: query, origin } = new URL(request.url);
  for (const value of [...path.split('/'), ...query.values()]) checked('', value);
  for (const { route, pattern } of table.get(api) ?? []) {
    // A path that fits under another method does not count, and the search goes on.
    const found = route.method === request.method && pattern.exec(path);
    if (!found) continue;
    const { access = 'session' } = route;
    const result = await route.handle({
      state,
      path,
      params: decoded(found.groups),
      query,
      origin,
      headers: request.headers,
      bearer: access === 'open' ? undefined : bearerOf(state, request.headers, access),
      body: await bodyOf(request),
      now,
    } as Call);
    // Handlers may return plain data, or a `Reply` to set the status themselves.
    return result instanceof Reply ? result : new Reply(200, result);
  }
  // An unknown prefix ends here too, as its list is empty.
  throw new Refusal(400, 'COD_REQUISICAO_INVALIDA', {
    message: `Ninguém responde a ${request.method} /${api}/${path}`,
  });
}
