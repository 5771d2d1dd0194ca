import type { Metadata, SubscriptionItem } from '#/services/onlineSubscriptions';
import { received } from '#/utils/received';
import { StringUtils } from '#/utils/StringUtils';

type Event = NonNullable<SubscriptionItem['historico']>[number];

function read(metadados: unknown): unknown {
  if (typeof metadados !== 'string') return metadados;
  for (const text of [metadados, metadados.replaceAll('\\', '')]) {
    try {
      return received(JSON.parse(`[${text}]`));
    } catch {}
  }
}

/** The `metadados` of an event as one record. If a field stands there twice, the first one counts. */
export const eventFacts = ({ metadados }: Event): Metadata =>
  Object.assign({}, ...[read(metadados)].flat(2).reverse());

/** What a subscription costs, in words; nothing if that is not known. */
export function priceOf({ valor, historico }: Pick<SubscriptionItem, 'valor' | 'historico'>) {
  const written = historico?.map((event) => eventFacts(event).Valor).find(Boolean);
  const price = Number(valor ?? written ?? Number.NaN);
  return Number.isNaN(price) ? undefined : StringUtils.formatCurrency({ VALOR: price });
}

/** The facts of a subscription's last payment. Without a `FormaPagamento` nobody has begun to pay. */
export function lastPaymentOf({ historico }: Pick<SubscriptionItem, 'historico'>): Metadata {
  const last = historico?.findLast(({ tipo }) => tipo === 'pagamento' || tipo === 'inscricao');
  return last ? eventFacts(last) : {};
}
