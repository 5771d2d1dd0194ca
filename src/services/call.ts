import { config } from '#/config';
import { RealmHelper } from '#/database/RealmHelper';
import { isMember } from '#/database/schemas';
import { getDeviceId } from '#/platform/deviceId';
import { isConnected } from '#/platform/network';
import { type FilePart, sendFile } from '#/platform/sendFile';
import { asPdf, dataAddress } from '#/services/dataAddress';
import { emit } from '#/utils/events';
import { log } from '#/utils/log';
import { received } from '#/utils/received';

/**
 * The one kind of answer that a request has. Nothing here ever rejects. What was booked, paid or changed may have
 * been done although no answer came, or a server's failure: read how things stand before you offer it again.
 */
export type Answer<T = any> =
  | { kind: 'accepted'; status: number; cod?: string; data: T; from?: string }
  /**
   * The server said no; some do so with a status of success. `cod` is the server's code for the reason, `from` the
   * server and the path that were asked. `expired`: the session's access has expired. Nothing was done, and the app
   * offers to log in again.
   */
  | { kind: 'refused'; status: number; cod?: string; data?: any; from?: string; expired?: true }
  | { kind: 'noAnswer'; reason: Silence };

/**
 * The same answer, with its data as `read` makes it. For reads only: a status of success other than 200 and 204 is a
 * refusal, and so are data that `read` can't deal with.
 */
export async function readAs<From, To>(
  asked: Promise<Answer<From>> | Answer<From>,
  read: (data: From) => To,
): Promise<Answer<To>> {
  const answer = await asked;
  if (answer.kind !== 'accepted') return answer;
  try {
    if ([200, 204].includes(answer.status)) return { ...answer, data: read(answer.data) };
  } catch {}
  return { ...answer, kind: 'refused' };
}

type Silence =
  | 'connection'
  | 'timeout'
  /** The device had no connection, so nothing has left it. */
  | 'offline'
  /** See `notKnown`. */
  | 'unknown'
  | 'noSession'
  | 'sessionEnded'
  | 'cancelled';

/** No answer, or a server's failure: what was asked for may have been done all the same. */
export const mayBeDone = (answer: Answer) =>
  answer.kind === 'noAnswer' || (answer.kind === 'refused' && answer.status >= 500);

/** A yes to a change. With another status of success some servers refuse, and say why. */
export const saysYes = (answer: Answer) =>
  answer.kind === 'accepted' && (answer.status === 200 || !answer.cod || answer.cod === 'COD_SUCESSO');

export const codeOf = (answer: Answer) => (answer.kind === 'noAnswer' ? undefined : answer.cod);

export const isExpired = (answer: Answer) => answer.kind === 'refused' && !!answer.expired;

/** Of a change: nobody can say yet whether it was made. */
export const notKnown: Answer = { kind: 'noAnswer', reason: 'unknown' };

/** A change that was certainly not made: the access has expired, or nothing has left the phone. */
export const wasNotDone = (answer: Answer) =>
  isExpired(answer) || (answer.kind === 'noAnswer' && answer.reason === 'offline');

/** Nobody waits for the answer any more: the person has logged out, or has left the screen. */
export const isLeft = (answer: Answer) =>
  answer.kind === 'noAnswer' && ['sessionEnded', 'noSession', 'cancelled'].includes(answer.reason);

/** For reads: the server has not told what was asked. */
export const isUnanswered = (answer: Answer) => mayBeDone(answer) || isExpired(answer);

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';
type Api = 'member' | 'diningHall' | 'request' | 'ticketOffice' | 'static' | 'attendance' | 'postalCode';

type OperationOptions = {
  /** Which token goes along: the session's, one given with the call, or none. */
  token?: 'session' | 'given' | 'none';
  /** Milliseconds. For a file that is sent they begin anew as long as it goes out. */
  timeout?: number;
  /** Attempts after the first when no answer came or the server failed. */
  repeats?: number;
  /** The answer is a PDF: `data` is its content as a data address. */
  pdf?: boolean;
  /** See `list` and `record`. */
  list?: boolean;
  record?: boolean;
};

/** For an operation whose answer is a list, or a record: whatever else comes is no answer. */
export const list = { list: true };
export const record = { record: true };

type Value = string | number | boolean | null | undefined;

export type Request = {
  /** Fills the `{name}` places of the operation's path. With one of them empty, nothing is sent. */
  path?: Record<string, Value>;
  /** Absent values are left out; a list repeats its name. */
  query?: Record<string, Value | Value[]>;
  /** Sent as JSON. */
  body?: unknown;
  /** Sent in place of a body. */
  file?: FilePart;
  /** For operations whose token is given. */
  token?: string;
  signal?: AbortSignal;
};

export type Operation<T> = ((request?: Request) => Promise<Answer<T>>) & {
  definition: { api: Api; method: Method; path: string; timeout: number; repeats: number } & OperationOptions;
};

const bases: Record<Api, () => string> = {
  member: () => config.BASE_URL,
  diningHall: () => config.BASE_URL_TABERNIL,
  request: () => config.BASE_URL_RENOVACAO,
  ticketOffice: () => config.BASE_URL_BILHETERIA,
  static: () => config.BLOB_BASE_URL,
  attendance: () => config.BLOB_ATEND_URL,
  postalCode: () => config.CEP_URL,
};

const fileStores: Api[] = ['static', 'attendance'];
const withoutToken: Api[] = [...fileStores, 'postalCode'];
const REPEAT_AFTER = 5000;

/** One row of an operations table: `operation<Answer>('member', 'GET visitante')`. */
export function operation<T = any>(api: Api, line: `${Method} ${string}`, options: OperationOptions = {}) {
  const [method, path] = line.split(' ') as [Method, string];
  const definition = {
    api,
    method,
    path,
    token: withoutToken.includes(api) ? ('none' as const) : ('session' as const),
    timeout: 30000,
    repeats: api === 'static' ? 2 : 0,
    ...options,
  };
  const run = (request: Request = {}) => call<T>(definition, request);
  return Object.assign(run, { definition }) as Operation<T>;
}

/** Percent-encodes a value; the commas and semicolons that separate lists stay. */
const encode = (value: Value) =>
  encodeURIComponent(String(value)).replaceAll('%2C', ',').replaceAll('%3B', ';');

const gaps = /\{(\w+)\}/g;

/** With a gap in its path, a request would mean something else: all records in place of one. */
const hasGap = (definition: Operation<unknown>['definition'], { path = {} }: Request) =>
  [...definition.path.matchAll(gaps)].some(([, name]) => !String(path[name!] ?? ''));

function addressOf(definition: Operation<unknown>['definition'], { path = {}, query = {} }: Request) {
  const filled = definition.path.replace(gaps, (_, name) => encode(path[name]));
  const pairs = Object.entries(query)
    .flatMap(([name, value]) => (Array.isArray(value) ? value : [value]).map((one) => [name, one] as const))
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encode(value)}`);
  const address = `${bases[definition.api]().replace(/\/$/, '')}/${filled.replace(/^\//, '')}`;
  return pairs.length ? `${address}${address.includes('?') ? '&' : '?'}${pairs.join('&')}` : address;
}

/** Aborts the session's open requests when the session ends. */
let sessionRequests = new AbortController();

export function abortSessionRequests() {
  sessionRequests.abort();
  sessionRequests = new AbortController();
}

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

async function call<T>(definition: Operation<T>['definition'], request: Request): Promise<Answer<T>> {
  if (hasGap(definition, request)) {
    log(`Not sent, as its path is not filled: ${definition.path}`);
    return { kind: 'refused', status: 0 };
  }
  const sessionSignal = definition.token === 'session' ? sessionRequests.signal : undefined;
  const token = definition.token === 'session' ? (await RealmHelper.getSession())?.token : request.token;
  if (definition.token === 'session' && !token) return { kind: 'noAnswer', reason: 'noSession' };

  const isOffline = !(await isConnected());
  if (isOffline) emit('offline');

  for (let attempt = 0; ; attempt++) {
    const answer = await send<T>(definition, request, token, sessionSignal);
    if (isOffline && answer.kind === 'noAnswer' && answer.reason === 'connection') {
      return { ...answer, reason: 'offline' };
    }
    const failed = mayBeDone(answer);
    const last = attempt >= definition.repeats || (failed && !(await isConnected()));
    if (!failed || isLeft(answer) || last) return judge(definition, token, answer);
    await pause(REPEAT_AFTER);
  }
}

async function send<T>(
  definition: Operation<T>['definition'],
  request: Request,
  token: string | undefined,
  sessionSignal: AbortSignal | undefined,
): Promise<Answer<T>> {
  const controller = new AbortController();
  let reason: Silence = 'connection';
  const stopBecause = (why: Silence) => () => {
    reason = why;
    controller.abort();
  };
  const endedBySession = stopBecause('sessionEnded');
  const endedByCaller = stopBecause('cancelled');
  sessionSignal?.addEventListener('abort', endedBySession);
  request.signal?.addEventListener('abort', endedByCaller);
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(stopBecause('timeout'), definition.timeout);
  };
  wait();
  try {
    if (sessionSignal?.aborted) endedBySession();
    if (request.signal?.aborted) endedByCaller();
    const { body, file } = request;
    // Phones and browsers write answers into a readable file unless they are told not to.
    const cache = fileStores.includes(definition.api) ? 'no-cache' : 'no-store';
    const headers: Record<string, string> = definition.api === 'postalCode' ? {} : { 'Cache-Control': cache };
    if (!withoutToken.includes(definition.api)) headers['device-id'] = await getDeviceId();
    if (token) headers.Authorization = `Bearer ${token}`;
    if (body !== undefined) headers['Content-Type'] = 'application/json';
    const address = addressOf(definition, request);
    const { method } = definition;
    const { signal } = controller;
    const response = file
      ? await sendFile(address, file, { headers, signal, onProgress: wait })
      : await fetch(address, { method, headers, cache, body: JSON.stringify(body), signal });
    let data =
      response.ok && definition.pdf
        ? asPdf(await dataAddress(response as Response))
        : received(parse(await response.text()));
    const from = `${definition.api} ${definition.path}`;
    const { status } = response;
    const cod = ['string', 'number'].includes(typeof data?.cod) ? String(data.cod) : undefined;
    if (response.ok) {
      // A page in place of data comes from a Wi-Fi that wants a log-in, or from somebody who repairs the server.
      const isPage = typeof data === 'string' && /^\s*</.test(data);
      if (isPage && !fileStores.includes(definition.api)) return { kind: 'noAnswer', reason };
      // In the place of a record, an empty list means that there is nothing.
      if (definition.record && Array.isArray(data) && !data.length) data = {};
      const isRecord = !!data && typeof data === 'object' && !Array.isArray(data);
      if (definition.list && !Array.isArray(data)) {
        // In the place of a list, the code that tells why there is none refuses it.
        return cod ? { kind: 'refused', status, cod, data, from } : { kind: 'noAnswer', reason };
      }
      if (definition.record && !isRecord) return { kind: 'noAnswer', reason };
      return { kind: 'accepted', status, cod, data, from };
    }
    return { kind: 'refused', status, cod, data, from };
  } catch {
    // The client's own error carries the token and the body, so nothing of it is handed on.
    return { kind: 'noAnswer', reason };
  } finally {
    clearTimeout(timer!);
    sessionSignal?.removeEventListener('abort', endedBySession);
    request.signal?.removeEventListener('abort', endedByCaller);
  }
}

function parse(text: string) {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

const OTHER_DEVICE = 'COD_CREDENCIAL_EM_OUTRO_DISPOSITIVO';
const INVALID_TOKEN = 'COD_TOKEN_INVALIDO';
/** Small requests to the member API, which gives out the tokens. */
const ofMember = operation('member', 'GET notificacoes', { timeout: 10_000 });
const ofVisitor = operation('member', 'GET visitante', { timeout: 10_000 });
let asking: Promise<Answer> | undefined;

/** Whether the member API, too, refuses the session's token: another server's word alone can be its own mistake. */
async function hasExpired() {
  const session = await RealmHelper.getSession();
  asking ??= (isMember(session) ? ofMember({ query: { page: 0, size: 1 } }) : ofVisitor()).finally(() => {
    asking = undefined;
  });
  return isExpired(await asking);
}

/** What an answer to the session's token says about the session itself. */
async function judge<T>(
  { api, path, token: kind }: Operation<T>['definition'],
  token: string | undefined,
  answer: Answer<T>,
): Promise<Answer<T>> {
  if (kind === 'none' || !token) return answer;
  if (answer.kind === 'refused') {
    // An answer to an older token says nothing about the session that replaced it.
    const isCurrent = (await RealmHelper.getSession())?.token === token;
    if (answer.cod === OTHER_DEVICE) {
      if (isCurrent) emit('sessionTaken', answer.data);
      // Somebody who is not logged in yet stays where they are, and reads why it did not work.
      else if (kind === 'given') return answer;
      return { kind: 'noAnswer', reason: 'sessionEnded' };
    }
    const isRefused = answer.cod === INVALID_TOKEN || (answer.status === 401 && !answer.cod);
    if (!isCurrent || !isRefused) return answer;
    if (api !== 'member' && !(await hasExpired())) return { ...answer, cod: undefined, data: null };
    emit('tokenRefused');
    return { ...answer, expired: true };
  }
  const isVisitorRecord = api === 'member' && path === 'visitante';
  if (isVisitorRecord && answer.kind === 'accepted' && (answer.data as any)?.credenciamentoEm) {
    emit('visitorAccredited');
  }
  return answer;
}
