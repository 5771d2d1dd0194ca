import { useState } from 'react';
import { askInWords, showWords } from '#/contexts/askInWords';
import { toast } from '#/platform/toast';
import { isCard, paymentMethods, type UseName } from '#/screens/Paying/paymentMethods';
import { uses } from '#/screens/Paying/uses';
import { useTypedCard } from '#/screens/Paying/useTypedCard';
import { type Id, type Method, type PaymentChoice, paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** In the place of a saved card's id: a new one. */
export const NEW_CARD = 'new';

/** How somebody wants to pay, from the first touch until all of it is there. */
export function usePaymentChoice(name: UseName, methods: Method[], allows: (method: Method) => boolean) {
  const use = uses[name];
  const wayOf = (method: Method | undefined) => method && paymentMethods[method].pays[name];
  const [chosen, setChosen] = useState<Method>();
  const method = methods.length === 1 ? methods[0] : chosen;

  const typed = useTypedCard();
  const [picked, setPicked] = useState<Id>();
  const cards = useAnswer(paymentService.fetchPaymentCards, {}, { enabled: !!use.savedCards, gcTime: 0 });
  const saved = cards.data?.filter(({ tipo }) => tipo === method) ?? [];
  const card = picked ?? saved.find(({ principal }) => principal)?.id;

  const fields = wayOf(method)?.fields;
  const hasFields =
    fields === 'open' ||
    (fields === 'row' && card === NEW_CARD) ||
    (fields === 'alone' && methods.length === 1);

  const [cvvDialog, setCvvDialog] = useState<{ answer: (cvv?: string) => void }>();

  return {
    method,
    saved,
    /** A new card has a row beside the saved ones. */
    hasRow: fields === 'row',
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
      const notice = wayOf(next)?.notice;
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
        const cvv = await new Promise<string | undefined>((answer) => setCvvDialog({ answer }));
        setCvvDialog(undefined);
        return cvv ? { method, cartao: { id: card!, cvv } } : undefined;
      }
      const needsCard = isCard(method) && (hasFields || !!use.savedCards);
      if (needsCard && !use.checksItself && !typed.form.check()) {
        return void toast('Preencha os dados do seu cartão corretamente.');
      }
      const question = wayOf(method)?.question;
      if (question && !(await askInWords(question))) return;
      return { method, cartao: needsCard ? typed.asPaid(method) : null };
    },
  };
}
