/*
 * Lists the saved cards and deletes the ticked ones once the user has confirmed. Ticks are kept as
 * ids and matched with the cards last fetched; while any match, the header shows their number with
 * a close and a delete button. After a deletion the cards are fetched again before the ticks are
 * cleared.
 */
import { useState } from 'react';
import { Answered } from '#/components/Answered';
import { CheckRow } from '#/components/CheckRow';
import { Notice } from '#/components/Notice';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { TolvText } from '#/components/tolvText';
import { askInWords } from '#/contexts/askInWords';
import { tell } from '#/contexts/tell';
import { cardName, SavedCardRow } from '#/screens/Paying/SavedCardRow';
import { deleteCards } from '#/screens/Payments/deleteCards';
import { type Id, paymentService } from '#/services/payments';
import { reread, useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';

const notDeleted = {
  messageDescription: 'Não foi possível remover o cartão, tente novamente mais tarde!',
};

/** The saved cards; ticked ones can be deleted. */
export default function PaymentMethods() {
  const { title, text } = useScreenText('TELA_PAGAMENTO_CARTAO_CREDITO_COFRE');
  const empty = useScreenText('TELA_PAGAMENTO_CARTAO_CREDITO_COFRE_NAO_HA_CARTOES');
  const cards = useAnswer(paymentService.fetchPaymentCards);
  const [ticked, setTicked] = useState<Id[]>([]);
  const [busy, setBusy] = useState(false);
  // Taken from the fetched cards, so a tick whose card is gone no longer counts: with two ticked
  // and one of them gone, the header shows 1.
  const chosen = cards.data?.filter(({ id }) => ticked.includes(id)) ?? [];
  const toggle = (id: Id) =>
    setTicked((ids) => (ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id]));

  // Fetches again even after a refusal, because deleteCards stops at the first card it can't
  // delete and those before it are already gone. The refusal is told last, over the new list and
  // with busy off.
  const remove = async () => {
    const lines = chosen.map(cardName);
    if (!(await askInWords(['general', 'COD_PAGAMENTO_CARTAO_CREDITO_COFRE_EXCLUIR'], { lines }))) return;
    setBusy(true);
    const refusal = await deleteCards(chosen);
    await reread(paymentService.fetchPaymentCards);
    setTicked([]);
    setBusy(false);
    if (refusal) await tell(refusal, { fallback: notDeleted });
  };

  // False while nothing is ticked, and spreading false adds no props. Otherwise its title replaces
  // the one from the texts, because the spread comes later.
  const selecting = chosen.length > 0 && {
    title: String(chosen.length),
    left: 'close' as const,
    onLeft: () => setTicked([]),
    right: [{ icon: 'trash-2' as const, label: 'Excluir', onPress: remove }],
  };
  return (
    <Screen title={title} busy={busy} {...selecting}>
      <Answered query={cards} empty={<Notice feature="payments" text={empty.text('texto1')} />}>
        {(all) => (
          <>
            <TolvText>{text('texto1')}</TolvText>
            <Rows>
              {all.map((card) => (
                <CheckRow key={card.id} checked={ticked.includes(card.id)} onPress={() => toggle(card.id)}>
                  <SavedCardRow card={card} />
                </CheckRow>
              ))}
            </Rows>
          </>
        )}
      </Answered>
    </Screen>
  );
}
