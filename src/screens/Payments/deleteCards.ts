import { paymentService, type SavedCard } from '#/services/payments';

/** An answer may get lost on its way: then the list tells whether the card is gone. */
async function isGone({ id }: SavedCard) {
  const answer = await paymentService.fetchPaymentCards();
  return answer.kind === 'accepted' && !answer.data.some((card) => card.id === id);
}

/** Deletes cards one after the other. Gives false, and leaves the rest, once one stays. */
export async function deleteCards(cards: SavedCard[]) {
  for (const card of cards) {
    const answer = await paymentService.deletePaymentCard({ path: { id: card.id } });
    if (answer.kind !== 'accepted' && !(await isGone(card))) return false;
  }
  return true;
}
