/**
 * The frame that every stand-in back end hangs in. It runs on Node (server.ts) and inside a browser test
 * alike: nothing here or in a back end may use Node's own modules.
 */
import type { State } from './state.ts';

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** Who the request's token belongs to. */
export type Bearer = {
  /** `verified`: made by a verified code; good for the password, the terms and the contacts only. */
  kind: 'session' | 'verified';
  credencial?: number;
  visitante?: number;
  deviceId: string;
};

export type Call = {
  state: State;
  path: string;
  /** What the pattern's `{name}` places held, decoded. */
  params: Record<string, string>;
  query: URLSearchParams;
  /** The parsed JSON body; a FormData for uploads. */
  body: any;
  headers: Headers;
  /** Where the app found the sandbox; addresses in answers begin with it. */
  origin: string;
  /** Set on every route that is not open. */
  bearer: Bearer;
  now: Date;
};

/** A record is sent as JSON with status 200. For anything else there is `Reply`. */
export type Answer = object | undefined;

export class Reply {
  status: number;
  body: unknown;
  type: string;
  constructor(status: number, body?: unknown, type = 'application/json') {
    this.status = status;
    this.body = body;
    this.type = type;
  }
}

/** Thrown by a handler: an error answer with its code. */
export class Refusal extends Reply {
  constructor(status: number, cod: string, more: object = {}) {
    super(status, { cod, ...more });
  }
}

/** Refuses a request that lacks what the call needs. */
export const incomplete = () => new Refusal(400, 'COD_REQUISICAO_INVALIDA');

export type Route = {
  method: Method;
  /** Below the back end's prefix, without a leading slash: `exibicao/foto-cropada`, `fila/{uo}`. */
  path: string;
  /** Which tokens may call it; `session` when absent. */
  access?: 'open' | 'any' | 'session' | 'verified';
  handle: (call: Call) => Answer | Promise<Answer>;
};

/** One line a call: `route('GET', 'visitante', (call) => …)`. */
export const route = (
  method: Method,
  path: string,
  handle: Route['handle'],
  access: Route['access'] = 'session',
): Route => ({ method, path, access, handle });

/** A call that needs no token. */
export const openRoute = (method: Method, path: string, handle: Route['handle']) =>
  route(method, path, handle, 'open');

export type BackEnd = { prefix: string; routes: Route[] };
