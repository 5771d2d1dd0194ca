import { tell } from '#/contexts/tell';
import { textCodeOf } from '#/screens/Paying/paymentMethods';
import type { Answer } from '#/services/call';
import type { Method } from '#/services/payments';
import { explain } from '#/store/explain';

const notPaid = {
  title: 'Erro',
  messageDescription: 'Infelizmente não conseguimos efetuar seu pagamento no momento',
};

const refusal = (cod: string | undefined): Answer => ({ kind: 'refused', status: 0, cod });

/** Tells why nothing was paid. `general` is the code of the text for a refusal without a text of its own. */
export const tellRefusal = async (cod: string | undefined, method: Method | undefined, general: string) =>
  tell(refusal(textCodeOf(cod, method)), {
    fallback: await explain(refusal(general), { fallback: notPaid }),
  });
