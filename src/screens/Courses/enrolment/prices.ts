import type { CourseDetails, Price } from '#/services/onlineSubscriptions';
import { money } from '#/utils/money';

/** What one may choose to pay; a single price comes without its list. */
export const pricesOf = ({ tabelaDePrecos }: CourseDetails): Price[] =>
  [tabelaDePrecos?.TABELA_PRECO?.VALORES ?? []].flat();

export const priceInWords = ({ DESCRICAO, VALOR }: Price) => `${DESCRICAO} - ${money(VALOR)}`;
