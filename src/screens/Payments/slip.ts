import { showDialog } from '#/contexts/dialogs';
import { openAddress } from '#/platform/openAddress';
import type { PaymentOrderDetails } from '#/services/payments';
import { getBlobGeneral } from '#/store/texts';
import { dateUtils, formatDateSendApi } from '#/utils/dateUtils';

type Item = NonNullable<PaymentOrderDetails['itens']>[number];

/** What stands about an item in records of one field each. */
export const factsOf = ({ metadados }: Item): Record<string, string | undefined> =>
  Object.assign({}, ...(metadados ?? []));

/** A slip can be paid until the end of its first day. */
function isOverdue({ itens = [] }: PaymentOrderDetails) {
  const [first] = itens
    .map((item) => dateUtils.getDateStringFormatted(factsOf(item).dt_vencimento, 'yyyy-MM-dd'))
    .filter(Boolean)
    .sort();
  return !!first && first < formatDateSendApi(new Date());
}

/** Opens the slip of an order outside the app, or tells why it can't be paid or shown any more. */
export async function openSlip(order: PaymentOrderDetails) {
  const url = order.pagamento?.boleto?.url;
  const overdue = isOverdue(order);
  if (!overdue && url && (await openAddress(url))) return;
  const text = await getBlobGeneral(overdue ? 'COD_PAGAMENTO_BOLETO_VENCIDO' : 'COD_PAGAMENTO_BOLETO_ERRO');
  const { title = '', messageDescription = '', actionButtonText } = text;
  await showDialog({ title, messageDescription, actionButtonText });
}
