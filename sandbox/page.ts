/*
 * Builds the whole sandbox page as one HTML string. The changing fragments come from presentParts,
 * computed once for each rendering, while the people and the guide are read once per page load.
 * The base address makes the script's relative calls, such as rules or pay, land under /_sandbox/,
 * and lets its empty fetch get this same page again.
 */
import type { Contents } from './contents.ts';
import { guidePart } from './page/guide.ts';
import { presentParts } from './page/now.ts';
import { peoplePart } from './page/people.ts';
import { script } from './page/script.ts';
import { style } from './page/style.ts';
import { PASSWORD } from './people.ts';

/** The page for people: who can log in, what leads where, and what happens now. */
export function peoplePage(contents: Contents, now: Date) {
  const parts = presentParts(contents, now);
  // The script swaps the whole element for the freshly fetched one with the same id. The new
  // element must therefore carry the id and data-live again, or later refreshes would no longer
  // find it.
  const live = (id: keyof typeof parts) => `<div id="${id}" data-live>${parts[id]}</div>`;
  return `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<link rel="icon" href="data:,">
<base href="/_sandbox/">
<title>Tolv de teste</title>
<style>${style}</style>
<header>
<h1>Tolv de teste</h1>
<p>Entre no aplicativo como uma destas pessoas, com o CPF, a credencial ou o e-mail. A senha é sempre <code>${PASSWORD}</code></p>
</header>
<nav><a href="#now">Agora</a><a href="#people">Pessoas</a><a href="#guide">O que leva aonde</a><a href="#log">Pedidos</a></nav>
<main>
<h2 id="now">Agora</h2>
<h3>Códigos enviados por SMS e e-mail</h3>
${live('codes')}
<h3>Os servidores estão…</h3>
${live('moods')}
${live('switches')}
<h3>Esperando o pagamento</h3>
${live('unpaid')}
<h3>Recomeçar</h3>
<button id="reset">Voltar ao estado inicial</button>
<section id="people">
<h2>Quem pode entrar</h2>
${peoplePart(contents.state.people)}
</section>
<section id="guide">
<h2>O que leva aonde</h2>
${guidePart}
</section>
<section id="log">
<h2>Últimos pedidos do aplicativo</h2>
${live('requests')}
</section>
</main>
<script>${script}</script>
</html>`;
}
