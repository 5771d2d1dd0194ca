/*
 * Checks that `orderState` shortens a status and picks its state, and that a pending status keeps
 * further words but still counts as open.
 */
import { expect, test } from 'vitest';
import { orderState } from './orderState';

test.each([
  ['Pagamento Confirmado', 'Confirmado', 'done'],
  ['Pagamento Pendente', 'Pendente', 'open'],
  ['Pendente de pagamento no banco', 'Pendente de pagamento no banco', 'open'],
  ['Em análise pela operadora', 'Pendente', 'open'],
  ['Pedido Estornado', 'Estornado', 'off'],
])('"%s" reads "%s", %s', (status, text, state) => {
  expect(orderState(status)).toEqual({ text, state });
});
