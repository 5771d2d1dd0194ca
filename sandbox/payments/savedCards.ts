/*
 * Keeps people's saved cards in `state.payments.cards` and offers routes to list and delete them.
 * Both routes and `saveCard` look cards up through `myCards`, so a caller reaches only those with
 * their own owner key.
 */
import type { TypedCard } from '../cards.ts';
import { type Call, Refusal, route } from '../frame.ts';
import { ownerKey, personOf } from '../whoIs.ts';
import type { SavedCard } from './records.ts';

export const myCards = (call: Call) => {
  const owner = ownerKey(personOf(call));
  return call.state.payments.cards.filter((card) => card.owner === owner);
};

/** Keeps a typed card for the next time; one that is there already takes the new validity. */
export function saveCard(call: Call, tipo: SavedCard['tipo'], typed: TypedCard) {
  const { payments } = call.state;
  const card = {
    tipo,
    bandeira: typed.bandeira!,
    ultimos_digitos: typed.numero!.slice(-4),
    validade: typed.validade!,
  };
  const mine = myCards(call);
  // The kind counts too: a credit and a debit card with the same last four digits are two cards.
  const known = mine.find((one) => one.tipo === tipo && one.ultimos_digitos === card.ultimos_digitos);
  // Only the fields in `card` are overwritten, so a known card keeps its id, owner and
  // `principal`.
  if (known) Object.assign(known, card);
  else
    payments.cards.push({
      ...card,
      id: payments.nextId++,
      owner: ownerKey(personOf(call)),
      principal: !mine.some((one) => one.tipo === tipo),
    });
}

export const savedCards = [
  route('GET', 'api/pagamentos/cartoes', (call) => myCards(call).map(({ owner, isInUse, ...card }) => card)),
  route('DELETE', 'api/pagamentos/cartoes/{id}', (call) => {
    const { payments } = call.state;
    const card = myCards(call).find(({ id }) => String(id) === call.params.id);
    if (!card) throw new Refusal(404, 'COD_PAGAMENTO_CARTAO_NAO_ENCONTRADO');
    if (card.isInUse) throw new Refusal(409, 'COD_PAGAMENTO_CARTAO_EM_USO');
    // `myCards` returns the very objects of the state, which is why comparing by identity drops
    // exactly this one.
    payments.cards = payments.cards.filter((one) => one !== card);
    return { cod: 'COD_SUCESSO' };
  }),
];
