/*
 * Pins down, with small hand-made records, how the ticket office's answers are turned into limits,
 * paging, payment states and return requests.
 */
import { expect, test } from 'vitest';
import {
  hasNext,
  paymentCode,
  pixCode,
  pixState,
  purchaseLimit,
  returnRequests,
  type TicketOrder,
} from './ticketRecords';

// The smaller number wins: a cap of 4 with 2 left allows 2. A missing number sets no limit of its
// own.
test.each([
  [undefined, 10, 10],
  [4, 10, 4],
  [4, 2, 2],
  [4, undefined, 4],
])('a cap of %o with %o tickets left allows %i', (most, left, limit) => {
  expect(purchaseLimit({ quantidadeMaximaDisponivelSessao: most, quantidadeIngressosRestantes: left })).toBe(
    limit,
  );
});

// Pages count from 0: of 11, page 0 leaves one. Without a total, a full page of 10 promises more,
// 9 ends the list.
test.each([
  [0, 10, 11, true],
  [1, 1, 11, false],
  [0, 10, undefined, true],
  [0, 9, undefined, false],
])('after page %i with %i of %o more follow: %s', (page, count, total, more) => {
  expect(hasNext(page, Array(count), total)).toBe(more);
});

test('a payment’s answers are read under any of their names', () => {
  expect(pixCode({ pix: { codigo: 'abc', tempoExpiracaoPix: 300 } })).toEqual({ code: 'abc', seconds: 300 });
  expect(pixState({ situacaoPagamento: 'COD_BILHETERIA_PAGAMENTO_PIX_APROVADO' })).toBe('paid');
  expect(pixState({ cod: 'COD_INSCRICOES_ONLINE_PAGAMENTO_PIX_APROVADO' })).toBe('paid');
  expect(pixState({})).toBe('failed');
  // An answer without a code counts as awaiting confirmation, not as failed like the Pix state
  // above.
  expect(paymentCode({})).toBe('COD_BILHETERIA_PAGAMENTO_AGUARDANDO_CONFIRMACAO');
});

test('tickets are given back by session, and one without a code is left out', () => {
  const ingressos = [11, 12, 13].map((codigoIngresso) => ({ codigoIngresso, codigoCategoria: 1 }));
  const order = { codigoPedido: 7, eventoSessao: [{ codigoSessao: 5, ingressos }, { ingressos }] };
  expect(returnRequests(order as unknown as TicketOrder)).toEqual([
    { order: 7, session: 5, tickets: '11;12;13' },
  ]);
});
