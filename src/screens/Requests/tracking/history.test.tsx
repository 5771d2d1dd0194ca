/*
 * Drives the history screen in a real browser against the sandbox servers. The first test goes
 * from a failed load through a retry to the filter; the second replaces the server's answer with
 * one refused request and opens its details.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { routesName } from '#/utils/routesName';
import { stamp } from '../../../../sandbox/request/orders.ts';
import { go, openAppAs, see, tap, type } from '../../../../test/app';
import { accessProblems, cutWords, largeLetters } from '../../../../test/usable';

test('past requests can be narrowed and looked into; servers that are down are no empty history', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  const last = servers.sandbox.state.request.orders.find(({ id }) => id === 130)!;
  // Moves the sending time of order 130 to now, so that its age does not depend on the day on
  // which the test runs.
  last.tsEnviadoAnalise = stamp(Date.now());
  // Only one call fails, so the tap on "Tentar novamente" gets the sandbox's own answer.
  await servers.answer({ path: 'historicoPedidos', status: 503, body: {}, times: 1 });
  go(routesName.historicRequest);
  await tap('Tentar novamente');
  await expect.element(see('2 registro(s)')).toBeVisible();
  await expect.element(see('Renovação de credencial')).toBeVisible();
  expect(await accessProblems()).toEqual([]);
  largeLetters();
  expect(cutWords()).toEqual([]);

  await tap('Filtrar');
  await page.getByRole('checkbox', { name: 'Credenciamento' }).click();
  // 31 February does not exist, so the filter must be refused with a message.
  await type('Término', '31/02/2026');
  await tap('FILTRAR');
  await expect.element(see('Data inválida')).toBeVisible();
  await type('Término', '');
  // "Credenciamento" is still ticked here. A request shows if it fits the kind or the period, so
  // the empty list proves that neither request fits either of them.
  await type('Inicio', '01/01/2099');
  await tap('FILTRAR');
  await expect.element(see(/Não há registros recentes/)).toBeVisible();
  await expect.element(see('2 registro(s)')).toBeVisible();
});

test('a refused request says why, even if nobody noted when', async () => {
  const servers = await openAppAs({ credencial: 123456 });
  const parecer = { justificativa: 'Foto escura', detalhe: 'Envie outra' };
  // The request carries no dates at all, so the details have to cope with a missing time.
  const pedidos = [{ id: 7, tipo: 'edicao', situacao: 'reprovado', parecer }];
  await servers.answer({ path: 'historicoPedidos', body: { pedidos } });
  go(routesName.historicRequest);
  await tap('VER DETALHES');
  await expect.element(see('Foto escura')).toBeVisible();
  await expect.element(see('Envie outra')).toBeVisible();
});
