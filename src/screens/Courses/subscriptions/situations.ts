import type { StateStripProps } from '#/components/StateStrip';
import { UNPAID } from '#/screens/Courses/codes';
import type { SubscriptionItem } from '#/services/onlineSubscriptions';

/** How a subscription stands, in the server's words and in people's. */
const situations: Record<string, StateStripProps> = {
  inscrito: { state: 'done', text: 'Confirmada' },
  confirmada: { state: 'done', text: 'Confirmada' },
  liberado: { state: 'open', text: 'Liberado para pagamento', plain: true },
  pendente: { state: 'open', text: 'Pendente' },
  removido: { state: 'off', text: 'Cancelada' },
};

export const situationOf = ({ situacao = '' }: SubscriptionItem): StateStripProps =>
  situations[situacao] ?? { state: 'off', text: 'STATUS NÃO ENCONTRADO' };

const reasons: Record<string, string> = {
  pagamento: UNPAID,
  pre_requisito: 'COD_INSCRICAO_PENDENTE_PRE_REQUISITO',
};

/** The code of the text that explains why a subscription is pending, if one does. */
export const reasonOf = ({ situacao, subSituacao = '' }: SubscriptionItem) =>
  situacao === 'pendente' ? reasons[subSituacao] : undefined;
