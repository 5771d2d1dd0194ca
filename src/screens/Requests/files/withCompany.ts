import { isOfWork } from '#/screens/Requests/files/fileGroups';
import { changeHolder } from '#/screens/Requests/people/changePeople';
import type { Company, CredentialRequest } from '#/services/requestRecords';
import { StringUtils } from '#/utils/StringUtils';

/** The request of somebody who works for this company now. Papers from another one prove nothing any more. */
export function withCompany(order: CredentialRequest, company: Company): CredentialRequest {
  const [before, now] = [order, company].map(({ cnpj }) => StringUtils.getNumbers(cnpj));
  const anexos = order.pedido.titular.anexos?.filter(({ grupo }) => before === now || !isOfWork(grupo));
  return { ...changeHolder(order, { anexos }), ...company };
}
