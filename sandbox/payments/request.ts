import { typedCard } from '../cards.ts';
import { type Call, incomplete } from '../frame.ts';
import { isYesOrNo, maybe, mustHold } from '../mustHold.ts';
import type { Person } from '../people.ts';
import { plain } from '../text.ts';
import { personOf } from '../whoIs.ts';
import { allCharges, totalOf } from './charges.ts';

/** The charges that the request names, as far as there are such. */
export const askedCharges = (call: Call) =>
  [call.body.pedido?.itens ?? []]
    .flat()
    .flatMap((asked) => allCharges(call).find(({ id }) => String(id) === String(asked?.id)) ?? []);

/** Who pays, as the bank is told. Of a visitor the app knows only the CPF. */
export function clientOf({ cpf, credencial, credenciado }: Person) {
  const member = credencial === null ? null : credenciado;
  const address = member?.enderecos[0];
  const { logradouro, numero, complemento, bairro, cidade, estado: uf, cep } = address ?? {};
  return {
    nome: member?.nomeDoCredenciado,
    tipo: 'F',
    documento: cpf,
    email: member?.credenciadoEmail,
    endereco: address && { logradouro, numero, complemento, bairro, cidade, uf, cep, pais: 'Brasil' },
  };
}

const savedCard = { id: /./, cvv: /^\d{3,4}$/ };

/** Refuses a payment that names other prices, another payer or a half card. */
export function checkPayment(call: Call) {
  const { boleto, cartao } = call.body;
  const charges = [...new Set(askedCharges(call))];
  if (!charges.length) throw incomplete();
  const client = clientOf(personOf(call));
  const itens = charges.map(({ id, nome, valor }) => ({
    id,
    // The list of courses writes it in small letters.
    nome: (told: unknown) => plain(String(told)) === plain(nome),
    valor,
    quantidade: 1,
    tipo: 'CURSO',
  }));
  mustHold(call.body, {
    pedido: boleto ? { valor_total: totalOf(charges), parcelas: 1, itens } : { itens },
    cartao: boleto ? null : cartao?.id ? savedCard : { ...typedCard, gravar_cartao: isYesOrNo },
    boleto: isYesOrNo,
    cliente: {
      ...client,
      // These may have changed since the app has read them.
      ...(client.endereco && {
        email: /^(\S+@\S+)?$/,
        endereco: maybe({ logradouro: /\S/, numero: /\S/, cidade: /\S/, uf: /^[A-Z]{2}$/, cep: /^\d{8}$/ }),
      }),
    },
  });
}
