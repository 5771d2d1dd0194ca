import { useState } from 'react';
import { askInWords, showWords } from '#/components/payment/askInWords';
import { isCard } from '#/components/payment/methods';
import type { Use } from '#/components/payment/uses';
import { useTypedCard } from '#/components/payment/useTypedCard';
import { toast } from '#/platform/toast';
import { type Id, type Method, type PaymentChoice, paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** In the place of a saved card's id: a new one. */
export const NEW_CARD = 'new';

/** How somebody wants to pay, from the first touch until all of it is there. */
export function usePaymentChoice(use: Use, methods: Method[], allows: (method: Method) => boolean) {
  const [chosen, setChosen] = useState<Method>();
  const method = methods.length === 1 ? methods[0] : chosen;

  const typed = useTypedCard();
  const [picked, setPicked] = useState<Id>();
  const cards = useAnswer(paymentService.fetchPaymentCards, {}, { enabled: !!use.savedCards, gcTime: 0 });
  const saved = cards.data?.filter(({ tipo }) => tipo === method) ?? [];
  const card = picked ?? saved.find(({ principal }) => principal)?.id;

  const fields = method && use.fields[method];
  const hasFields =
    fields === 'open' ||
    (fields === 'row' && card === NEW_CARD) ||
    (fields === 'alone' && methods.length === 1);

  const [cvvDialog, setCvvDialog] = useState<{ answer: (cvv?: string) => void }>();
  const askCvv = async () => {
    const cvv = await new Promise<string | undefined>((answer) => setCvvDialog({ answer }));
    setCvvDialog(undefined);
    return cvv;
  };

  return {
    method,
    saved,
    /** The saved card that would be charged; a typed one goes first. */
    card: typed.isBegun && card !== NEW_CARD ? undefined : card,
    typed,
    hasFields,
    /** Shown until it is answered. */
    cvvDialog,

    chooseMethod: async (next: Method) => {
      if (next === method) return;
      if (!allows(next)) return showWords(['general', `COD_PAGAMENTO_${next}_NAO_PERMITIDO`]);
      setChosen(next);
      setPicked(undefined);
      // No card is charged that nobody sees.
      typed.form.reset();
      const notice = use.notices?.[next];
      if (notice) await showWords(notice);
    },
    chooseCard: (id: Id) => {
      if (id === NEW_CARD && card === NEW_CARD) return;
      setPicked(id);
      typed.form.reset();
    },

    /** What to pay with, once all of it was asked; nothing when something is missing or was taken back. */
    complete: async (): Promise<PaymentChoice | undefined> => {
      if (!method) return void toast('Escolha uma forma de pagamento');
      const isSaved = !typed.isBegun && saved.some(({ id }) => id === card);
      if (isSaved) {
        const cvv = await askCvv();
        return cvv ? { method, cartao: { id: card!, cvv } } : undefined;
      }
      const needsCard = isCard(method) && (hasFields || !!use.savedCards);
      if (needsCard && !typed.isComplete && !use.checksItself) {
        typed.form.check();
        return void toast('Preencha os dados do seu cartão corretamente.');
      }
      const question = use.questions?.[method];
      if (question && !(await askInWords(question))) return;
      return { method, cartao: needsCard ? typed.asPaid(method) : null };
    },
  };
}
