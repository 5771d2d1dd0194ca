/*
 * Reads and gives back ticket orders against a sandbox server, with replaced answers standing for
 * lost connections and refusals. A small mounted component records what the order hook yields at
 * each render, so the first test can watch screen state while it calls the reading and releasing
 * functions directly. The other tests need no component and judge by return values alone.
 */
import { QueryClientProvider } from '@tanstack/react-query';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { queryClient } from '#/services/query';
import { TicketService } from '#/services/ticketOffice';
import { logIn, startSandbox } from '../../../test/app';
import { readTicketOrder, releaseTickets, rereadChangedOrder, useTicketOrder } from './ticketOrder';

const seen: Pick<ReturnType<typeof useTicketOrder>, 'data' | 'error'>[] = [];
function Watch() {
  const { data, error } = useTicketOrder();
  seen.push({ data, error });
  return null;
}

test('a lost connection keeps the order, and only the server ends it', async () => {
  const servers = startSandbox();
  await logIn({ credencial: 123456 });
  await render(
    <QueryClientProvider client={queryClient}>
      <Watch />
    </QueryClientProvider>,
  );
  const state = () => seen.at(-1)!;
  // Null says the order was read and there is none; before that first read, data is undefined.
  await expect.poll(() => state().data).toBeNull();

  const choose = (session: number) =>
    TicketService.doAddSequentialTickets({
      path: { session },
      body: { codigoCategoria: 1, quantidadeDevolucao: 1 },
    });
  await choose(3011);
  await choose(3030);
  await rereadChangedOrder();
  await expect.poll(() => state().data?.qtdIngressosPedido).toBe(2);
  const held = state().data;
  // With this code a 404 stays a refusal. Without it, activeOrder would turn the 404 into an
  // accepted null.
  const body = { cod: 'COD_BILHETERIA_ERRO_RECUPERAR_INGRESSOS' };
  await servers.answer({ path: 'pedidoAtivo', status: 404, body, times: 1 });
  expect(await readTicketOrder()).toMatchObject({ kind: 'refused' });

  // The first drop meets the read that opens releaseTickets, which gives up before returning any
  // ticket; the second is left for the reread.
  await servers.answer({ api: 'bilheteria', drop: true, times: 2 });
  expect(await releaseTickets()).toBe(false);
  await rereadChangedOrder();
  await expect.poll(() => state().error).toMatchObject({ reason: 'connection' });
  // Identity, not equality: the failed reread must leave the very same object in place.
  expect(state().data).toBe(held);

  // The first session's tickets can't be returned; the second's still are.
  await servers.answer({ method: 'DELETE', status: 500, times: 3, body: {} });
  // Three failures use up the three attempts for session 3011, and the loop still goes on to 3030.
  expect(await releaseTickets()).toBe(false);
  await expect.poll(() => state().data?.eventoSessao).toMatchObject([{ codigoSessao: 3011 }]);
  expect(await releaseTickets()).toBe(true);
  await expect.poll(() => state().data).toBeNull();
});

// Missing sessions, no sessions, and a session with no tickets all filter down to an empty list.
test.each([{}, { eventoSessao: [] }, { eventoSessao: [{ codigoSessao: 5, ingressos: [] }] }])(
  'an open order without tickets is none: %j',
  async (sessions) => {
    const servers = startSandbox();
    await logIn({ credencial: 123456 });
    await servers.answer({ path: 'pedidoAtivo', body: { codigoPedido: 7, ...sessions } });
    expect(await readTicketOrder()).toMatchObject({ kind: 'accepted', data: null });
    expect(await releaseTickets()).toBe(true);
  },
);

test('tickets whose return was done but not answered are not held', async () => {
  startSandbox();
  await logIn({ credencial: 123456 });
  await TicketService.doAddSequentialTickets({
    path: { session: 3011 },
    body: { codigoCategoria: 1, quantidadeDevolucao: 1 },
  });
  const answering = globalThis.fetch;
  vi.stubGlobal('fetch', async (address: string, init?: RequestInit) => {
    const response = await answering(address, init);
    // Thrown only after the server has done the return, so releaseTickets gets no yes and must
    // rely on its closing read.
    if (init?.method === 'DELETE' && response.ok) throw new TypeError('The answer got lost');
    return response;
  });
  expect(await releaseTickets()).toBe(true);
});
