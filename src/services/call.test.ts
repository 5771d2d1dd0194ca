/*
 * Checks what `operation` makes of server replies, lost connections and ended sessions. A stubbed
 * `fetch` plays the servers, while the session is really stored through `RealmHelper`, because the
 * code under test reads its token from there before it sends and again when it judges a refusal.
 * Events such as `sessionTaken` are observed with listeners that each test removes itself.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RealmHelper } from '#/database/RealmHelper';
import { on } from '#/utils/events';
import { abortSessionRequests, isExpired, operation } from './call';

const getVisitor = operation('member', 'GET visitante/{id}');
const createPassword = operation('member', 'POST autenticacao/senha', { token: 'given' });
const file = operation('static', 'GET texts.json');
const postalCode = operation('postalCode', 'GET {code}/json');

const fetched = vi.fn<(address: string, init: RequestInit) => Promise<Response>>();
beforeEach(async () => {
  vi.stubGlobal('fetch', fetched);
  fetched.mockReset();
  // Without a stored token, operations that use the session would answer `noSession` before they
  // reach `fetch`.
  await RealmHelper.saveSession({ credential: 1, token: 'mine' });
});
afterEach(async () => {
  // Also takes away the `XMLHttpRequest` that the upload test puts in place.
  vi.unstubAllGlobals();
  vi.useRealTimers();
  await RealmHelper.deleteAll();
});

// The number 1234567890 has lost the leading zero of its CPF and must come back as text with
// eleven digits. The two HTML pages differ by status: with 502 the server has refused, with 200
// the page stands in place of data and counts as no answer.
test.each([
  ['an accepted answer', () => Response.json({ nome: 'Ana' }), { kind: 'accepted', data: { nome: 'Ana' } }],
  [
    'one that writes digits in another way',
    () => Response.json({ cpf: 1234567890, celular: 11987654321, credencialDoVisualizavel: '7' }),
    { data: { cpf: '01234567890', celular: '11987654321', credencialDoVisualizavel: 7 } },
  ],
  ['an empty one', () => new Response(''), { kind: 'accepted', data: '' }],
  [
    'a refusal with its code',
    () => Response.json({ cod: 'COD_X' }, { status: 404 }),
    { kind: 'refused', status: 404, cod: 'COD_X' },
  ],
  ['a broken server', () => new Response('<html>', { status: 502 }), { kind: 'refused', status: 502 }],
  ['a Wi-Fi’s own page', () => new Response('<html>'), { kind: 'noAnswer', reason: 'connection' }],
  ['a lost connection', () => Promise.reject(new TypeError('x')), { kind: 'noAnswer', reason: 'connection' }],
] as const)('%s is what a caller can tell it by', async (_, response, expected) => {
  // A response's body can be read only once, so each call builds a new one.
  fetched.mockImplementation(async () => response());
  expect(await getVisitor({ path: { id: 1 } })).toMatchObject(expected);
});

// The name must match exactly: `ID` does not fill `{id}`. Status 0 marks a refusal that came from
// no server.
test.each([{ ID: 1 }, { id: undefined }, { id: '' }])('nothing goes out without its id: %o', async (path) => {
  expect(await getVisitor({ path })).toEqual({ kind: 'refused', status: 0 });
  expect(fetched).not.toHaveBeenCalled();
});

test('only a PDF is a ticket', async () => {
  const print = operation('ticketOffice', 'GET ingressos/print', { pdf: true });
  fetched.mockImplementation(
    async () => new Response('%PDF-1', { headers: { 'content-type': 'application/octet-stream' } }),
  );
  // The content type of the reply is not decisive here: bytes sent as a plain octet stream still
  // become a PDF address.
  expect(await print()).toMatchObject({ kind: 'accepted', data: 'data:application/pdf;base64,JVBERi0x' });
  for (const [type, body] of [
    ['text/html', '<p>'],
    ['application/json', '{"cod":"COD_X"}'],
    ['application/pdf', ''],
  ] as const) {
    // All of these come with status 200, so the status alone can't tell them from a ticket.
    fetched.mockImplementation(async () => new Response(body, { headers: { 'content-type': type } }));
    expect(await print()).toMatchObject({ kind: 'noAnswer' });
  }
});

test('only a list answers a question for one', async () => {
  const units = operation<{ uo: number }[]>('diningHall', 'GET unidades', { list: true });
  // `toMatchObject` compares the lengths of arrays, so the null entry must be gone from the data.
  fetched.mockImplementation(async () => Response.json([{ uo: 1 }, null]));
  expect(await units()).toMatchObject({ kind: 'accepted', data: [{ uo: 1 }] });
  // Without a `cod` this is no answer; with one, it would be a refusal that keeps its code.
  fetched.mockImplementation(async () => Response.json({ message: 'ok' }));
  expect(await units()).toMatchObject({ kind: 'noAnswer' });
});

test('a request carries the token, and only where it belongs', async () => {
  fetched.mockImplementation(async () => Response.json({}));
  await getVisitor({ path: { id: 'a/b' }, query: { uo: ['1', '2'], nome: 'São Paulo', none: undefined } });
  await file();
  await postalCode({ path: { code: '01001000' } });
  const [[address, { headers }], [, { headers: anonymous }], [, { headers: foreign }]] = fetched.mock
    .calls as any;
  // The slash is encoded, so an id can't add a segment to the path.
  expect(address).toMatch(/\/visitante\/a%2Fb\?uo=1&uo=2&nome=S%C3%A3o%20Paulo$/);
  expect(headers).toEqual({
    Authorization: 'Bearer mine',
    'device-id': expect.any(String),
    // What a member's request brings is written into no file.
    'Cache-Control': 'no-store',
  });
  // The file store and the postal code service get neither the token nor the device's id.
  expect(anonymous).toEqual({ 'Cache-Control': 'no-cache' });
  expect(foreign).toEqual({});
});

test('without a session nothing is sent, and ending one ends its requests', async () => {
  fetched.mockImplementation(
    (_, { signal }) =>
      new Promise((__, reject) => signal!.addEventListener('abort', () => reject(signal!.reason))),
  );
  const running = getVisitor({ path: { id: 1 } });
  // The request reads the session and the connection before it fetches. Aborted earlier, its
  // signal would fire no further event, and the stub would never settle.
  await expect.poll(() => fetched.mock.calls).toHaveLength(1);
  abortSessionRequests();
  expect(await running).toEqual({ kind: 'noAnswer', reason: 'sessionEnded' });

  await RealmHelper.deleteAll();
  expect(await getVisitor({ path: { id: 1 } })).toEqual({ kind: 'noAnswer', reason: 'noSession' });
  expect(fetched).toHaveBeenCalledTimes(1);
});

test('the credential on another device ends this session, but not one that is newer', async () => {
  const taken = vi.fn();
  const stop = on('sessionTaken', taken);
  const body = { cod: 'COD_CREDENCIAL_EM_OUTRO_DISPOSITIVO', modelo: 'Moto G' };
  fetched.mockImplementation(async () => {
    // The token is replaced while the request is under way, so the refusal belongs to `mine` and
    // the stored session is already `newer`.
    await RealmHelper.saveSession({ credential: 1, token: 'newer' });
    return Response.json(body, { status: 401 });
  });
  expect(await getVisitor({ path: { id: 1 } })).toEqual({ kind: 'noAnswer', reason: 'sessionEnded' });
  expect(taken).not.toHaveBeenCalled();
  // A given token is not the session's, so the caller gets the refusal itself and can show why it
  // failed.
  const created = await createPassword({ token: 'of a code' });
  expect(created).toMatchObject({ kind: 'refused', cod: body.cod });
  // Now the request goes out with `newer`, which is still stored when the refusal arrives; only
  // this one emits the event.
  await getVisitor({ path: { id: 1 } });
  expect(taken).toHaveBeenCalledExactlyOnceWith(body);
  stop();
});

test.each([
  ['the member API says so', 'expired', true],
  ['another server says so, and the member API too', 'expired', true],
  ['another server says so, and the member API does not', 'good', false],
])('the access has expired where %s', async (what, access, expired) => {
  const refused = vi.fn();
  const stop = on('tokenRefused', refused);
  const isMember = what.startsWith('the member');
  const pay = operation(isMember ? 'member' : 'ticketOffice', 'POST pagamento/pagar');
  // Refusals by another server lead to a second request, to `notificacoes`. It succeeds only in
  // the last case, and that clears the session of suspicion.
  fetched.mockImplementation(async (address) =>
    address.includes('notificacoes') && access === 'good'
      ? Response.json({ content: [] })
      : Response.json({ cod: 'COD_TOKEN_INVALIDO' }, { status: 401 }),
  );
  const answer = await pay();
  expect(answer).toMatchObject({ kind: 'refused', status: 401 });
  expect(isExpired(answer)).toBe(expired);
  // The count is left open: where both servers refuse, the second request emits the event as well
  // as the payment.
  expect(refused.mock.calls.length > 0).toBe(expired);
  stop();
});

test('a static file is asked for three times before it counts as missing', async () => {
  // Two pauses of five seconds lie between the three attempts; the fake timers skip them.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  fetched.mockImplementation(async () => new Response('', { status: 503 }));
  const answer = file();
  await vi.runAllTimersAsync();
  expect(await answer).toMatchObject({ kind: 'refused', status: 503 });
  expect(fetched).toHaveBeenCalledTimes(3);
});

test('a file may take long, as long as something of it goes out', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const abort = vi.fn();
  const sent = new Promise<{ upload: { onprogress: () => void } }>((resolve) => {
    class Upload {
      upload = { onprogress: () => {} };
      onabort = () => {};
      open() {}
      setRequestHeader() {}
      send() {
        // Hands the upload to the test, which then plays its progress.
        resolve(this);
      }
      abort() {
        abort();
        // Reports the abort as a real request does, so that the waiting upload can end.
        this.onabort();
      }
    }
    vi.stubGlobal('XMLHttpRequest', Upload);
  });
  fetched.mockImplementation(async () => new Response('%PDF-1.4'));
  const send = operation('request', 'POST arquivos', { token: 'none' });
  const answer = send({
    file: { field: 'file', name: 'rg.pdf', mime: 'application/pdf', filePath: 'blob:1' },
  });
  // The clock must not move before the upload has begun, as the first progress has to come within
  // the first 30 seconds.
  const { upload } = await sent;
  // Four steps of 25 seconds make 100, far beyond the default timeout of 30, but each progress
  // starts the wait anew.
  for (let i = 0; i < 4; i++) {
    vi.advanceTimersByTime(25_000);
    upload.onprogress();
  }
  expect(abort).not.toHaveBeenCalled();
  // Now nothing goes out for the full 30 seconds, and the timeout strikes.
  vi.advanceTimersByTime(30_000);
  expect(await answer).toEqual({ kind: 'noAnswer', reason: 'timeout' });
});
