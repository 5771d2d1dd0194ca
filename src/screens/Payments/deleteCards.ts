import { against, changeOnce } from '#/contexts/changeOnce';
import { type Answer, readAs } from '#/services/call';
import { paymentService, type SavedCard } from '#/services/payments';

/** Deletes cards one after the other. Stops at the first that can't be deleted, and gives the answer that says why. */
export async function deleteCards(cards: SavedCard[]): Promise<Answer | undefined> {
  for (const { id } of cards) {
    const outcome = await changeOnce({
      kind: `delete card ${id}`,
      wish: id,
      send: () => paymentService.deletePaymentCard({ path: { id } }),
      look: () => readAs(paymentService.fetchPaymentCards(), (all) => all.every((card) => card.id !== id)),
    });
    const refusal = against(outcome);
    if (refusal) return refusal;
  }
}
