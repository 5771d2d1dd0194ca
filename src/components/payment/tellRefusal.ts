import { isCard } from '#/components/payment/methods';
import { tell } from '#/components/tell';
import type { Answer } from '#/services/call';
import type { Method } from '#/services/payments';
import { explain } from '#/store/explain';

const notPaid = {
  title: 'Erro',
  messageDescription: 'Infelizmente não conseguimos efetuar seu pagamento no momento',
};

const refusal = (cod: string | undefined): Answer => ({ kind: 'refused', status: 0, cod, data: { cod } });

/** Credit and debit cards have texts of their own. */
const refined = (cod: string | undefined, method: Method | undefined) =>
  isCard(method) && /^COD_PAGAMENTO_CARTAO_(NEGADO|ERRO)$/.test(cod ?? '') ? `${cod}_${method}` : cod;

/** Tells why nothing was paid; `general` is the code of the text for a refusal that has none. */
export const tellRefusal = async (cod: string | undefined, method: Method | undefined, general: string) =>
  tell(refusal(refined(cod, method)), {
    fallback: await explain(refusal(general), { fallback: notPaid }),
  });
