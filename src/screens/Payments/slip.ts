import { showDialog } from '#/contexts/dialogs';
import { openAddress } from '#/platform/openAddress';
import type { PaymentOrderDetails } from '#/services/payments';
import { getBlobGeneral } from '#/store/texts';
import { dateUtils, formatDateSendApi } from '#/utils/dateUtils';

type Item = NonNullable<PaymentOrderDetails['itens']>[number];

/** The `metadados` of an item, which come as records of one field each, as one record. */
export const itemFacts = ({ metadados }: Item): Record<string, string | undefined> =>
  Object.assign({}, ...(metadados ?? []));

/** A slip can be paid until the earliest due date among its items. */
function isOverdue({ itens = [] }: PaymentOrderDetails) {
  const [first] = itens
    .map((item) => dateUtils.getDateStringFormatted(itemFacts(item).dt_vencimento, 'yyyy-MM-dd'))
    .filter(Boolean)
    .sort();
  return !!first && first < formatDateSendApi(new Date());
}

/** Opens the bank slip of an order outside the app, or tells why that is not possible. */
export async function openSlip(order: PaymentOrderDetails) {
  const url = order.pagamento?.boleto?.url;
  const overdue = isOverdue(order);
  if (!overdue && url && (await openAddress(url))) return;
  const text = await getBlobGeneral(overdue ? 'COD_PAGAMENTO_BOLETO_VENCIDO' : 'COD_PAGAMENTO_BOLETO_ERRO');
  const { title = '', messageDescription = '', actionButtonText } = text;
  await showDialog({ title, messageDescription, actionButtonText });
}
