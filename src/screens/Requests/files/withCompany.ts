import { isOfWork } from '#/screens/Requests/files/fileGroups';
import { flowOf } from '#/screens/Requests/flows';
import { changeHolder } from '#/screens/Requests/people/changePeople';
import type { Company, CredentialRequest, Step } from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';

/**
 * The request of somebody who works for this company now. With another one the papers of work prove nothing any more, and
 * the steps begin anew.
 */
export function withCompany(order: CredentialRequest, company: Company): CredentialRequest {
  const [before, now] = [order, company].map(({ cnpj }) => StringUtils.getNumbers(cnpj));
  if (before === now) return { ...order, ...company };
  const anexos = order.pedido.titular.anexos?.filter(({ grupo }) => !isOfWork(grupo));
  const { pedido, ...changed } = changeHolder(order, { anexos });
  const [[passo]] = flowOf(order).steps as [[Step, string]];
  return { ...changed, ...company, pedido: { ...pedido, passo } };
}
