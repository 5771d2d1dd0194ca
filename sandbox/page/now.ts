/*
 * Renders the parts of the sandbox page that change while somebody uses the app: server moods,
 * switches, sent codes, unpaid orders and recent requests. Each button carries its order in a data
 * attribute, which the page's script reads and sends back. The next rendering then shows the new
 * state, so nothing is remembered here.
 */
import type { Contents } from '../contents.ts';
import type { Rule } from '../rules.ts';
import { unpaid } from '../unpaid.ts';
import { escaped, list } from './html.ts';

/**
 * The text is made on the server, so the hour is that of its time zone, not the browser's.
 */
const time = (at: string) => new Date(at).toLocaleTimeString('pt-BR');

/** What the servers can be made to do, for whoever wants to see how the app takes it. */
const moods: [name: string, rules: Rule[]][] = [
  ['Normais', []],
  ['Lentos (3 s)', [{ delayMs: 3000 }]],
  ['Fora do ar', [{ status: 503, body: { cod: 'COD_SERVICO_INDISPONIVEL' } }]],
  ['Sem conexão', [{ drop: true }]],
  ['Anexos recusados', [{ path: 'pedidos/.*/anexos', status: 400, body: { cod: 'COD_ANEXO_INVALIDO' } }]],
  ['Pedidos não salvos', [{ method: 'PUT', path: 'credenciamento/pedidos/', status: 500, body: {} }]],
  ['Fazendo tudo, mas sem resposta', ['POST', 'PUT', 'DELETE'].map((method) => ({ method, lost: true }))],
];

/** A switch changes the state in one place. */
const switches = [
  ['shortSessions', 'Sessões curtas (2 minutos, e mais 1)'],
  ['otherForms', 'Respostas em outras formas'],
  ['isPixOff', 'Ingressos sem Pix'],
  ['isDentalClosed', 'Odontologia: inscrições encerradas'],
] as const;

/**
 * The script reads aria-pressed to send a switch the opposite value. The data goes in as raw
 * attribute text, so callers escape it.
 */
const button = (name: string, isPressed: boolean, data: string) =>
  `<button aria-pressed="${isPressed}" ${data}>${name}</button>`;

/** What changes while somebody tries the app. The page takes these parts anew every few seconds. */
export function presentParts({ state, requests, rules }: Contents, now: Date) {
  // Moods are compared as JSON text, so the order of rules and of their keys counts. No rules give
  // "[]", which presses "Normais".
  const present = JSON.stringify(rules);
  // Codes and requests are shown newest first. The slice makes a copy, so reverse leaves the
  // sandbox's own arrays in order.
  return {
    moods: moods
      .map(([name, wanted]) => {
        const text = JSON.stringify(wanted);
        return button(name, text === present, `data-rules="${escaped(text)}"`);
      })
      .join(''),
    switches: switches.map(([field, name]) => button(name, state[field], `data-switch="${field}"`)).join(''),
    codes: list(
      state.member.codes
        .slice(-6)
        .reverse()
        .map(
          ({ channel, to, code, at }) =>
            `<li><strong>${code}</strong><span>${channel === 'sms' ? 'SMS' : 'E-mail'} para ${escaped(to)}</span><time>${time(at)}</time></li>`,
        ),
      'Aparecem aqui assim que o aplicativo os pede.',
    ),
    unpaid: list(
      unpaid({ state, now }).map(
        ({ id, what }) => `<li><span>${escaped(what)}</span><button data-pay="${id}">Pagar</button></li>`,
      ),
      'Boletos, cartões em análise e Pix acima de R$ 100 são pagos aqui.',
    ),
    requests: list(
      requests
        .slice(-20)
        .reverse()
        .map(
          ({ method, api, path, status, at }) =>
            `<li><b class="${status >= 200 && status < 300 ? '' : 'bad'}">${status || '–'}</b><span>${method} /${escaped(api)}/${escaped(path)}</span><time>${time(at)}</time></li>`,
        ),
      'Nenhum ainda.',
    ),
  };
}
