import { withoutOthers } from '#/screens/Requests/files/fileGroups';
import { flowOf } from '#/screens/Requests/flows';
import { changeHolder, changeRequest } from '#/screens/Requests/people/changePeople';
import type { Company, CredentialRequest } from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';

/**
 * The request of somebody who works for this company now. With another one the papers of work prove nothing any more, and
 * the steps begin anew.
 */
export function withCompany(order: CredentialRequest, company: Company): CredentialRequest {
  const [before, now] = [order, company].map(({ cnpj }) => StringUtils.getNumbers(cnpj));
  if (before === now) return { ...order, ...company };
  const anexos = withoutOthers(order.pedido.titular.anexos);
  const passo = flowOf(order).steps[0]!;
  return { ...changeRequest(changeHolder(order, { anexos }), { passo }), ...company };
}
