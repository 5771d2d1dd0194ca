import { PASSWORD } from './people.ts';
import type { State } from './state.ts';

const escaped = (value: unknown) =>
  String(value ?? '')
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('"', '&quot;');

const row = (cells: unknown[]) => `<tr>${cells.map((cell) => `<td>${escaped(cell)}</td>`).join('')}</tr>`;
const table = (heads: string[], rows: unknown[][], empty: string) =>
  rows.length
    ? `<div class="scroll"><table><tr>${heads.map((head) => `<th>${head}</th>`).join('')}</tr>${rows.map(row).join('')}</table></div>`
    : `<p class="empty">${empty}</p>`;

const cpf = (digits: string) => digits.replace(/^(\d{3})(\d{3})(\d{3})(\d{2})$/, '$1.$2.$3-$4');

/** What somebody who tries the app needs to know: who can log in, the codes that were "sent", what was asked. */
export function peoplePage(
  state: State,
  requests: { method: string; api: string; path: string; status: number; at: string }[],
) {
  const people = state.people.map((person) => [
    person.nome,
    person.credencial ?? (person.visitante ? 'visitante' : ''),
    cpf(person.cpf),
    person.senha === PASSWORD ? '✓' : (person.senha ?? 'sem senha'),
    person.about,
  ]);
  const codes = state.member.outbox
    .toReversed()
    .slice(0, 8)
    .map(({ channel, to, code, at }) => [code, channel === 'sms' ? 'SMS' : 'E-mail', to, time(at)]);
  const asked = requests
    .toReversed()
    .slice(0, 25)
    .map(({ method, api, path, status, at }) => [`${method} /${api}/${path}`, status, time(at)]);

  return `<!doctype html><html lang="pt-BR"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Sandbox da Tolv</title>
<style>
body{font:16px/1.5 system-ui,sans-serif;margin:0 auto;max-width:960px;padding:24px 16px;color:#222}
h1{font-size:26px;margin:0}h2{font-size:20px;margin:32px 0 8px}
table{border-collapse:collapse;width:100%}td,th{text-align:left;padding:8px;border-bottom:1px solid #e3e3e3;vertical-align:top}
th{font-size:13px;color:#606060}.scroll{overflow-x:auto}.empty{color:#606060}
code{background:#fff3cd;padding:2px 8px;border-radius:6px}button{font:inherit;padding:10px 18px;border:0;border-radius:24px;background:#000;color:#fff}
</style>
<h1>Sandbox da Tolv</h1>
<p>Estas pessoas podem entrar no aplicativo, com o CPF, a credencial ou o e-mail. A senha (✓) é <code>${PASSWORD}</code>.</p>
<h2>Códigos enviados</h2>
${table(['Código', 'Canal', 'Para', 'Hora'], codes, 'Nenhum código foi enviado ainda. Recarregue a página depois de pedir um.')}
<h2>Pessoas</h2>
${table(['Nome', 'Credencial', 'CPF', 'Senha', 'Quem é'], people, '')}
<h2>Últimos pedidos</h2>
${table(['Pedido', 'Resposta', 'Hora'], asked, 'Nenhum pedido ainda.')}
<h2>Recomeçar</h2>
<button onclick="fetch('reset',{method:'POST'}).then(()=>location.reload())">Voltar ao estado inicial</button>`;
}

const time = (at: string) => new Date(at).toLocaleTimeString('pt-BR');
