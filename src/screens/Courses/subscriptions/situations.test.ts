import { expect, test } from 'vitest';
import { reasonOf } from './situations';

const paidBy = (FormaPagamento: string) => [
  { tipo: 'inscricao', metadados: { Canal: 'APP' } },
  { tipo: 'pagamento', metadados: [{ FormaPagamento, IdPedido: 7 }] },
];

test.each([
  ['pendente', 'pagamento', [], 'COD_INSCRICAO_PENDENTE_PAGAMENTO'],
  ['pendente', 'pagamento', paidBy('BOLETO'), 'COD_INSCRICAO_PENDENTE_PAGAMENTO_BOLETO'],
  ['pendente', 'pagamento', paidBy('CREDITO'), 'COD_INSCRICAO_PENDENTE_PAGAMENTO_CARTAO'],
  ['pendente', 'pagamento', paidBy('DEBITO'), 'COD_INSCRICAO_PENDENTE_PAGAMENTO_DEBITO'],
  ['liberado', undefined, undefined, 'COD_INSCRICAO_PENDENTE_PAGAMENTO'],
  ['liberado', undefined, paidBy('BOLETO'), 'COD_INSCRICAO_PENDENTE_PAGAMENTO_BOLETO'],
  ['pendente', 'pre_requisito', [], 'COD_INSCRICAO_PENDENTE_PRE_REQUISITO'],
  ['pendente', 'analise', [], undefined],
  ['confirmada', undefined, paidBy('BOLETO'), undefined],
])('what a subscription waits for: %s, %s', (situacao, subSituacao, historico, reason) => {
  expect(reasonOf({ situacao, subSituacao, historico })).toBe(reason);
});
