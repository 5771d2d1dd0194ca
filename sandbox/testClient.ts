import { createSandbox } from './app.ts';
import { PASSWORD } from './people.ts';

type Options = { body?: unknown; token?: string; device?: string; signal?: AbortSignal };

/** A sandbox with a clock of its own, and the phones that talk to it. */
export function openSandbox(start = '2026-03-10T12:00:00Z') {
  let now = new Date(start);
  const sandbox = createSandbox({ now: () => now });

  /** `ask('GET membro/visitante')` gives the status and the body. */
  async function ask(line: string, { body, token, device = 'phone', signal }: Options = {}) {
    const [method, path] = line.split(' ') as [string, string];
    const headers: Record<string, string> = { 'device-id': device };
    if (token) headers.Authorization = `Bearer ${token}`;
    const isForm = body instanceof FormData;
    const request = new Request(`http://sandbox/${path}`, {
      method,
      headers,
      body: body === undefined ? undefined : isForm ? body : JSON.stringify(body),
      signal,
    });
    const response = await sandbox.handle(request);
    const text = await response.text();
    const isJson = response.headers.get('content-type') === 'application/json';
    return { status: response.status, data: isJson && text ? JSON.parse(text) : text };
  }

  async function logIn(credencial: number, { device = 'phone', senha = PASSWORD } = {}) {
    const body = {
      credencial: String(credencial),
      cpf: '',
      senha,
      audit: { device: { model: `The ${device}` } },
    };
    return (await ask('POST membro/autenticacao/login', { body, device })).data;
  }

  /** Logs somebody in, by credential or CPF; what they ask gives the answer's body, or the code of a refusal. */
  async function as(who: number | string) {
    const credentials = typeof who === 'number' ? { credencial: who } : { cpf: who };
    const body = { ...credentials, senha: PASSWORD };
    const { auth_token: token } = (await ask('POST membro/autenticacao/login', { body })).data;
    return async (line: string, body?: unknown) => {
      const { status, data } = await ask(line, { token, body });
      return status < 300 ? data : data.cod;
    };
  }

  return {
    sandbox,
    ask,
    logIn,
    as,
    now: () => now,
    wait: (seconds: number) => {
      now = new Date(now.getTime() + seconds * 1000);
    },
  };
}
