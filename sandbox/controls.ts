/*
 * Answers the calls that steer a sandbox from outside: reset it, read or patch its state, pay what
 * is open, and manage its rules and logged requests. `control` looks up the handler by method and
 * path, and handlers that change something do so on the shared `contents`, where later calls find
 * it.
 */
import { bodyOf } from './backEnds.ts';
import { type Contents, firstContents } from './contents.ts';
import { Reply } from './frame.ts';
import { peoplePage } from './page.ts';
import { unpaid } from './unpaid.ts';

/** JSON merge patch: null removes, records merge, everything else replaces. */
function merge(target: any, patch: any): any {
  if (patch === null || typeof patch !== 'object' || Array.isArray(patch)) return patch;
  const isRecord = target && typeof target === 'object' && !Array.isArray(target);
  // A shallow copy keeps the old record unchanged. A target that is no record counts as empty, so
  // nulls in a new record vanish: `{a: {b: null}}` on nothing gives `{a: {}}`.
  const merged: Record<string, unknown> = isRecord ? { ...target } : {};
  for (const [name, value] of Object.entries(patch)) {
    if (value === null) delete merged[name];
    else merged[name] = merge(merged[name], value);
  }
  return merged;
}

const done = new Reply(204);

/**
 * The key is the method, a space and the path, so `GET ` with nothing after it is the start page.
 */
const controls: Record<string, (contents: Contents, body: any, now: Date) => Reply> = {
  'GET ': (contents, _, now) => new Reply(200, peoplePage(contents, now), 'text/html; charset=utf-8'),
  'POST reset': (contents, _, now) => {
    // Refills the same object instead of replacing it, so whoever holds `contents` sees the new
    // state.
    Object.assign(contents, firstContents(now));
    return done;
  },
  'GET outbox': ({ state }) =>
    new Reply(
      200,
      state.member.codes.map(({ channel, to, code, at }) => ({ channel, to, code, at })),
    ),
  'POST pay': ({ state }, { id }, now) => {
    // An id that isn't found among the unpaid pays nothing and still gets 204.
    unpaid({ state, now })
      .find((one) => one.id === id)
      ?.pay();
    return done;
  },
  'GET requests': ({ requests }) => new Reply(200, requests),
  'DELETE requests': (contents) => {
    contents.requests = [];
    return done;
  },
  'GET rules': ({ rules }) => new Reply(200, rules),
  'POST rules': ({ rules }, rule) => {
    rules.push(rule);
    return done;
  },
  'DELETE rules': (contents) => {
    contents.rules = [];
    return done;
  },
  'GET data': ({ state }) => new Reply(200, state),
  'PATCH data': (contents, patch) => {
    contents.state = merge(contents.state, patch);
    return new Reply(200, contents.state);
  },
};

/** The calls below `/_sandbox/`, for people and tests. */
export async function control(contents: Contents, request: Request, path: string, now: Date) {
  const act = controls[`${request.method} ${path}`];
  if (!act) return new Reply(404, { message: 'No such call; see GET /_sandbox/' });
  return act(contents, await bodyOf(request), now);
}
