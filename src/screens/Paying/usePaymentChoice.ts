import { useState } from 'react';
import { askInWords, showWords } from '#/contexts/askInWords';
import { showDialog } from '#/contexts/dialogs';
import { toast } from '#/platform/toast';
import { isCard, type Purpose, paymentMethods } from '#/screens/Paying/paymentMethods';
import { purposes } from '#/screens/Paying/purposes';
import { useTypedCard } from '#/screens/Paying/useTypedCard';
import { type Id, type Method, type PaymentChoice, paymentService } from '#/services/payments';
import { useAnswer } from '#/services/query';

/** Stands for a new card where a saved one has its id. */
export const NEW_CARD = 'new';

/** What is chosen in the payment form: the way to pay, the card, its security code. */
export function usePaymentChoice(name: Purpose, methods: Method[], allows: (method: Method) => boolean) {
  const purpose = purposes[name];
  const wayOf = (method: Method | undefined) => method && paymentMethods[method].pays[name];
  const [chosen, setChosen] = useState<Method>();
  const method = methods.length === 1 ? methods[0] : chosen;

  const typed = useTypedCard();
  const [picked, setPicked] = useState<Id>();
  const cards = useAnswer(paymentService.fetchPaymentCards, {}, { enabled: !!purpose.savedCards, gcTime: 0 });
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
    /** Whether "Adicionar novo cartão" stands below the saved cards. */
    hasRow: fields === 'row',
    /** The saved card that would be charged; none once a new one is being typed. */
    card: typed.isBegun && card !== NEW_CARD ? undefined : card,
    typed,
    hasFields,
    /** Set while the person is asked for the security code. */
    cvvDialog,

    chooseMethod: async (next: Method) => {
      if (next === method) return;
      if (!allows(next)) return showWords(['general', `COD_PAGAMENTO_${next}_NAO_PERMITIDO`]);
      setChosen(next);
      setPicked(undefined);
      // The fields are hidden now: a card typed there must not be charged.
      typed.form.reset();
      const notice = wayOf(next)?.notice;
      if (notice) await showWords(notice);
    },
    chooseCard: (id: Id) => {
      if (id === NEW_CARD && card === NEW_CARD) return;
      setPicked(id);
      typed.form.reset();
    },

    /** Asks what is still to be asked, and gives what to pay with; nothing if something is missing or was cancelled. */
    complete: async (): Promise<PaymentChoice | undefined> => {
      if (!method) return void toast('Escolha uma forma de pagamento');
      // The only way is never chosen, so it is asked about here.
      if (!allows(method)) {
        return void (await showDialog({
          title: 'Nada foi pago',
          messageDescription: `Um dos itens escolhidos não pode ser pago com ${paymentMethods[method].name.toLowerCase()}, a única forma de pagamento disponível agora. Para pagar esse item, procure a Central de Atendimento de uma unidade.`,
        }));
      }
      const isSaved = !typed.isBegun && saved.some(({ id }) => id === card);
      if (isSaved) {
        const cvv = await new Promise<string | undefined>((answer) => setCvvDialog({ answer }));
        setCvvDialog(undefined);
        return cvv ? { method, cartao: { id: card!, cvv } } : undefined;
      }
      const needsCard = isCard(method) && (hasFields || !!purpose.savedCards);
      if (needsCard && !purpose.checksItself && !typed.form.check()) {
        return void toast('Preencha os dados do seu cartão corretamente.');
      }
      const question = wayOf(method)?.question;
      if (question && !(await askInWords(question))) return;
      return { method, cartao: needsCard ? typed.asPaid(method) : null };
    },
  };
}
