import type { Contents } from './controls.ts';
import { PASSWORD, type Person } from './people.ts';
import { portraits } from './portraits.ts';
import type { Rule } from './rules.ts';

const escaped = (value: unknown) =>
  String(value ?? '')
    .replaceAll('&', '&amp;')
    .replaceAll('<', '&lt;')
    .replaceAll('"', '&quot;');

const time = (at: string) => new Date(at).toLocaleTimeString('pt-BR');
const cpf = (digits: string) => digits.replace(/^(\d{3})(\d{3})(\d{3})(\d{2})$/, '$1.$2.$3-$4');

/** What the servers can be made to do, for whoever wants to see how the app takes it. */
const moods: [name: string, rule?: Rule][] = [
  ['Normal'],
  ['Lentos (3 s)', { delayMs: 3000 }],
  ['Fora do ar', { status: 503, body: { cod: 'COD_SERVICO_INDISPONIVEL' } }],
  ['Sem conexão', { drop: true }],
];

function personCard({ nome, about, senha, foto, ...person }: Person) {
  const known = [
    ['CPF', cpf(person.cpf)],
    ['Credencial', person.credencial],
    ['E-mail', person.email],
    ['Senha', senha === PASSWORD ? '' : (senha ?? 'ainda não tem')],
  ].filter(([, value]) => value);
  const face =
    foto === null
      ? `<span class="face">${escaped(nome[0])}</span>`
      : `<img class="face" alt="" src="data:image/jpeg;base64,${portraits[foto]}">`;
  return `<li>${face}<div><h3>${escaped(nome)}</h3><p>${escaped(about)}</p>
<dl>${known.map(([name, value]) => `<div><dt>${name}</dt><dd>${escaped(value)}</dd></div>`).join('')}</dl></div></li>`;
}

const section = (id: string, title: string, items: string[], empty: string) =>
  `<section id="${id}"><h2>${title}</h2>${items.length ? `<ul>${items.join('')}</ul>` : `<p>${empty}</p>`}</section>`;

const refusals = [
  ['Agendar às 10h ou ao meio-dia', 'horário lotado'],
  ['Pagar com cartão de final 0000', 'cartão recusado'],
  ['Pix acima de R$ 100', 'o código expira'],
  ['Pedido de credencial sem foto', 'volta para corrigir depois de 2 minutos'],
].map(([what, then]) => `<li><span>${what}</span><b>${then}</b></li>`);

export function peoplePage({ state, requests, rules }: Contents) {
  const codes = state.member.codes
    .slice(-6)
    .reverse()
    .map(
      ({ channel, to, code, at }) =>
        `<li><strong>${code}</strong><span>${channel === 'sms' ? 'SMS' : 'E-mail'} para ${escaped(to)}</span><time>${time(at)}</time></li>`,
    );
  const asked = requests
    .slice(-20)
    .reverse()
    .map(
      ({ method, api, path, status, at }) =>
        `<li><b class="${status >= 200 && status < 300 ? '' : 'bad'}">${status || '–'}</b><span>${method} /${escaped(api)}/${escaped(path)}</span><time>${time(at)}</time></li>`,
    );
  const present = JSON.stringify(rules[0]);
  const buttons = moods.map(
    ([name, rule]) =>
      `<button aria-pressed="${JSON.stringify(rule) === present}" data-rule="${escaped(JSON.stringify(rule))}">${name}</button>`,
  );

  return `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<link rel="icon" href="data:,">
<base href="/_sandbox/">
<title>Tolv de teste</title>
<style>
*{box-sizing:border-box;margin:0}
body{font:16px/1.45 system-ui,sans-serif;color:#222;background:#f4f5f7}
header{background:#264771;color:#fff}
header,main{padding:24px max(16px,calc(50vw - 480px))}
h1{font-size:26px;margin-bottom:8px}
h2{font-size:20px;margin:28px 0 10px}
h3{font-size:16px}
code{background:#fff;color:#222;font:600 18px ui-monospace,monospace;padding:3px 10px;border-radius:6px}
code,dd,strong{user-select:all}
ul{list-style:none;padding:0}
li{display:flex;gap:12px;background:#fff;border-radius:12px;padding:14px}
#people ul{display:grid;gap:10px;grid-template-columns:repeat(auto-fill,minmax(min(100%,330px),1fr))}
#people p{color:#555}
.face{flex:none;width:56px;height:56px;border-radius:50%;object-fit:cover;display:grid;place-items:center;background:#d7e6f5;color:#264771;font-size:24px;font-weight:700}
dl{margin-top:6px;font-size:14px}
dl div{display:flex;gap:6px}
dt{color:#666;white-space:nowrap}
dd{font-weight:600;overflow-wrap:anywhere}
#codes li,#requests li,#refusals li{border-radius:0;border-bottom:1px solid #e6e8eb;padding:10px 14px;align-items:baseline}
#codes span,#requests span,#refusals span{flex:1;overflow-wrap:anywhere}
#codes strong{font:700 20px ui-monospace,monospace}
time{color:#666;font-size:14px}
.bad{color:#b3261e}
button{font:inherit;min-height:44px;padding:8px 16px;margin:0 6px 8px 0;border:1px solid #264771;border-radius:22px;background:#fff;color:#264771}
button[aria-pressed=true]{background:#264771;color:#fff}
</style>
<header>
<h1>Tolv de teste</h1>
<p>Entre no aplicativo como uma destas pessoas, com o CPF, a credencial ou o e-mail. A senha é sempre <code>${PASSWORD}</code></p>
</header>
<main>
${section('codes', 'Códigos enviados', codes, 'Os códigos por SMS e e-mail aparecem aqui assim que o aplicativo os pede.')}
${section('people', 'Quem pode entrar', state.people.map(personCard), '')}
<h2>Os servidores estão…</h2>
<div id="moods">${buttons.join('')}</div>
${section('refusals', 'O que os servidores recusam', refusals, '')}
${section('requests', 'Últimos pedidos do aplicativo', asked, 'Nenhum ainda.')}
<h2>Recomeçar</h2>
<p>Esquece tudo o que foi feito desde o começo.</p><br>
<button id="reset">Voltar ao estado inicial</button>
</main>
<script>
const call = (method, path, body) => fetch(path, { method, body })
async function refresh() {
  const page = new DOMParser().parseFromString(await (await fetch('')).text(), 'text/html')
  for (const id of ['codes', 'requests', 'moods']) document.getElementById(id).replaceWith(page.getElementById(id))
}
setInterval(() => document.hidden || refresh().catch(() => {}), 3000)
document.addEventListener('click', async ({ target }) => {
  if (target.id === 'reset') { await call('POST', 'reset'); location.reload() }
  if (target.dataset.rule === undefined) return
  await call('DELETE', 'rules')
  if (target.dataset.rule) await call('POST', 'rules', target.dataset.rule)
  refresh()
})
</script>
</html>`;
}
