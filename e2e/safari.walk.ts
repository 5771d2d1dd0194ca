import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { inject, test } from 'vitest';
import { inSafari } from './safari.ts';
import { serve } from './serve.ts';

// Its engine runs on Linux. A Mac's own Safari has a driver that speaks the same, but nobody has tried it here.
test.runIf(process.platform === 'linux')(
  'Safari: a seat is taken, back leads back, and a paper arrives',
  async () => {
    const sandbox = `127.0.0.1:${inject('sandboxPort')}`;
    const ask = async (path: string, method = 'GET') =>
      (await fetch(`http://${sandbox}/_sandbox/${path}`, { method })).text();
    await ask('reset', 'POST');
    // The build asks the sandbox at its usual address.
    const app = await serve('dist', (script) => script.replaceAll('127.0.0.1:4010', sandbox));
    const folder = await mkdtemp(join(tmpdir(), 'paper-'));
    const paper = join(folder, 'rg.pdf');
    await writeFile(paper, '%PDF-1.4');
    try {
      await inSafari(async (safari) => {
        await safari.open(app.url);
        await safari.tap('^Começar$');
        await safari.tap('^Credencial$');
        await safari.give('input', '600002');
        await safari.tap('^Continuar$');
        await safari.give('input[type=password]', 'Tolv@2026');
        await safari.tap('^Continuar$');
        await safari.sees('Olá, TEREZA');
        await safari.reload();
        await safari.tap('^Ok$');

        await safari.tap('^Ingressos$');
        await safari.tap('^Passos de Chuva');
        await safari.tap('20h00');
        await safari.tap('^Ok, entendi$');
        await safari.pause(1000);
        await safari.enter('iframe');
        await safari.tap('^Assento A-8, disponível');
        await safari.find('[aria-label="Assento A-8, selecionado"]');
        await safari.enter();
        await safari.back();
        await safari.tap('^Trocar de sessão$');
        await safari.sees('Sessões a venda');
        await safari.back();
        await safari.back();

        await safari.tap('^Ver credencial$');
        await safari.tap('^Corrigir$');
        await safari.tap('^Corrigir$');
        // The driver would close the window for files at once. A person needs a while.
        await safari.run(() => {
          HTMLInputElement.prototype.click = () => {};
        });
        await safari.tap('ADICIONAR');
        await safari.tap('^Documento$');
        await safari.give('input[type=file]', paper);
        await safari.sees('rg.pdf');
        await safari.pause(500);
        // Another app comes to the front, and the phone ends the page.
        await safari.run(() => {
          Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
          document.dispatchEvent(new Event('visibilitychange'));
        });
        await safari.pause(1000);
        await safari.reload();
        await safari.sees('rg.pdf');
        await safari.pause(1500);
        // The phone closes the whole browser, which then brings back the address alone.
        const address = await safari.run(() => {
          sessionStorage.clear();
          return location.href;
        });
        await safari.open('about:blank');
        await safari.open(address);
        await safari.sees('rg.pdf');
        await safari.tap('^Continuar$');
        await safari.until(async () => /rg\.pdf/.test(await ask('data')), 'the paper on the server');
      });
    } finally {
      app.close();
      await rm(folder, { recursive: true });
    }
  },
);
