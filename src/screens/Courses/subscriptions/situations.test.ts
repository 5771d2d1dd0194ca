/*
 * Checks which text code a subscription or a finished enrolment leads to. The first table runs
 * `reasonOf` over situations and payment histories, the second runs `outcomeOf` over the codes
 * with which a payment can end.
 */
import { expect, test } from 'vitest';
import { outcomeOf } from '#/screens/Courses/enrolment/outcome';
import { reasonOf } from './situations';

/**
 * The `metadados` are an object in one event and a list in the other, so both shapes are read. The
 * payment stands last and therefore decides.
 */
const paidBy = (FormaPagamento: string) => [
  { tipo: 'inscricao', metadados: { Canal: 'APP' } },
  { tipo: 'pagamento', metadados: [{ FormaPagamento, IdPedido: 7 }] },
];

// 'CREDITO' has no text of its own and falls to the card's. The last row shows that a confirmed
// subscription waits for nothing, whatever its history holds.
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

// A refused card leads to the same text as a fee that nobody has begun to pay.
test.each([
  ['COD_PAGAMENTO_BOLETO_AGUARDANDO_CONFIRMACAO', 'COD_INSCRICAO_FINALIZACAO_PAGAMENTO_BOLETO'],
  ['COD_PAGAMENTO_CARTAO_APROVADO', 'COD_INSCRICAO_FINALIZACAO_PAGAMENTO_CARTAO_APROVADO'],
  ['COD_PAGAMENTO_CARTAO_NEGADO', 'COD_INSCRICAO_PENDENTE_PAGAMENTO'],
  ['COD_PAGAMENTO_CARTAO_AGUARDANDO_CONFIRMACAO', 'COD_INSCRICOES_ONLINE_PAGAMENTO_AGUARDANDO_CONFIRMACAO'],
])('what is told of an enrolment whose payment ended with %s', (cod, text) => {
  expect(outcomeOf({ course: { turmaId: 1 }, payment: { cod } as any })).toBe(text);
});
