import type { StateStripProps } from '#/components/StateStrip';
import { UNPAID } from '#/screens/Courses/codes';
import { lastPaymentOf } from '#/screens/Courses/subscriptions/history';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';

/** The fields that tell how a subscription stands. */
export type Standing = Pick<SubscriptionItem, 'situacao' | 'subSituacao' | 'historico'>;

/** How each `situacao` of the server is shown. */
const situations: Record<string, StateStripProps> = {
  inscrito: { state: 'done', text: 'Confirmada' },
  confirmada: { state: 'done', text: 'Confirmada' },
  liberado: { state: 'open', text: 'Liberado para pagamento', plain: true },
  pendente: { state: 'open', text: 'Pendente' },
  removido: { state: 'off', text: 'Cancelada' },
};

export const situationOf = ({ situacao = '' }: Standing): StateStripProps =>
  situations[situacao] ?? { state: 'off', text: 'STATUS NÃO ENCONTRADO' };

export const isConfirmed = (subscription: Standing) => situationOf(subscription).state === 'done';

/** Texts for a payment that was begun and still waits. Its fee is no longer listed among those to pay. */
const begun: Record<string, string> = { BOLETO: `${UNPAID}_BOLETO`, DEBITO: `${UNPAID}_DEBITO` };

function unpaidReason(subscription: Standing) {
  const { FormaPagamento } = lastPaymentOf(subscription);
  return FormaPagamento ? (begun[FormaPagamento] ?? `${UNPAID}_CARTAO`) : UNPAID;
}

/** The code of the text that tells what a subscription still waits for, if one does. */
export function reasonOf(subscription: Standing) {
  const { situacao, subSituacao } = subscription;
  if (situacao === 'liberado') return unpaidReason(subscription);
  if (situacao !== 'pendente') return undefined;
  if (subSituacao === 'pagamento') return unpaidReason(subscription);
  return subSituacao === 'pre_requisito' ? 'COD_INSCRICAO_PENDENTE_PRE_REQUISITO' : undefined;
}
