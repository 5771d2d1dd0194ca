import { changeHolder, changeRequest } from '#/screens/Requests/changeRequest';
import { withoutOthers } from '#/screens/Requests/files/fileGroups';
import { flowOf } from '#/screens/Requests/flows';
import type { Company, CredentialRequest } from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';

/**
 * The request with the company where the holder works now. After a change of company the documents about the old job are
 * dropped, and the steps begin again.
 */
export function withCompany(order: CredentialRequest, company: Company): CredentialRequest {
  const [before, now] = [order, company].map(({ cnpj }) => StringUtils.getNumbers(cnpj));
  if (before === now) return { ...order, ...company };
  const anexos = withoutOthers(order.pedido.titular.anexos);
  const passo = flowOf(order).steps[0]!;
  return { ...changeRequest(changeHolder(order, { anexos }), { passo }), ...company };
}
