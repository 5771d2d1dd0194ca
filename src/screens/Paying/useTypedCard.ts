import { useForm } from '#/components/form/useForm';
import type { TypedCard } from '#/services/payments';
import { brandCode } from '#/utils/cardBrand';
import { readNumber } from '#/utils/cardNumber';

const empty = { numero: '', validade: '', cvv: '', nome_portador: '', gravar_cartao: false };

/** A new card as it is being typed. It is never stored, and goes with the form. */
export function useTypedCard() {
  const form = useForm(empty, {
    numero: (text) => (readNumber(text).isComplete ? undefined : 'Digite o número do cartão.'),
    validade: (text) => (text.length === 5 ? undefined : 'Digite o mês e o ano.'),
    cvv: (text) => (text.length > 2 ? undefined : 'Digite o código de segurança.'),
    nome_portador: (text) => (text.trim() ? undefined : 'Digite o nome como está no cartão.'),
  });
  const { numero, validade, cvv, nome_portador, gravar_cartao } = form.values;
  return {
    form,
    isBegun: !!(numero || validade || cvv || nome_portador),
    /** As it is sent. The code of the brand tells whether it is a debit card. */
    asPaid: (kind: 'CREDITO' | 'DEBITO'): TypedCard & { gravar_cartao: boolean } => ({
      gravar_cartao,
      nome_portador,
      numero: numero.replace(/\s/g, ''),
      bandeira: brandCode(readNumber(numero).brand, kind),
      cvv,
      validade: { mes: validade.slice(0, 2), ano: `20${validade.slice(3)}` },
    }),
  };
}

export type CardForm = ReturnType<typeof useTypedCard>['form'];
