import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Answered } from '#/components/Answered';
import { Notice } from '#/components/Notice';
import { askInWords } from '#/components/payment/askInWords';
import { cardName, SavedCardRow } from '#/components/payment/SavedCardRow';
import { Rows } from '#/components/Rows';
import { Screen } from '#/components/Screen';
import { Tick } from '#/components/Tick';
import { TolvText } from '#/components/tolvText';
import type { Words } from '#/contexts/paymentMethods';
import { spaceKey } from '#/platform/spaceKey';
import { toast } from '#/platform/toast';
import { deleteCards } from '#/screens/Payments/deleteCards';
import { type Id, paymentService, type SavedCard } from '#/services/payments';
import { refresh, useAnswer } from '#/services/query';
import { useScreenText } from '#/store/texts';
import { colors } from '#/utils/colors';
import { theme } from '#/utils/theme';

/** The saved cards; ticked ones can be deleted. */
export default function PaymentMethods() {
  const { title, text } = useScreenText('TELA_PAGAMENTO_CARTAO_CREDITO_COFRE');
  const empty = useScreenText('TELA_PAGAMENTO_CARTAO_CREDITO_COFRE_NAO_HA_CARTOES');
  const cards = useAnswer(paymentService.fetchPaymentCards);
  const [ticked, setTicked] = useState<Id[]>([]);
  const [busy, setBusy] = useState(false);
  const chosen = cards.data?.filter(({ id }) => ticked.includes(id)) ?? [];
  const toggle = (id: Id) =>
    setTicked((ids) => (ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id]));

  const remove = async () => {
    const question: Words = ['general', 'COD_PAGAMENTO_CARTAO_CREDITO_COFRE_EXCLUIR'];
    if (!(await askInWords(question, { lines: chosen.map(cardName) }))) return;
    setBusy(true);
    const done = await deleteCards(chosen);
    await refresh(paymentService.fetchPaymentCards);
    setTicked([]);
    setBusy(false);
    if (!done) toast('Não foi possível remover o cartão, tente novamente mais tarde!');
  };

  const selecting = chosen.length > 0 && {
    title: String(chosen.length),
    left: 'close' as const,
    onLeft: () => setTicked([]),
    right: [{ icon: 'trash-2' as const, label: 'Excluir', onPress: remove }],
  };
  return (
    <Screen title={title} busy={busy} {...selecting}>
      <Answered query={cards}>
        {(all) =>
          all.length ? (
            <>
              <TolvText>{text('texto1')}</TolvText>
              <Rows>
                {all.map((card) => (
                  <CardRow
                    key={card.id}
                    card={card}
                    checked={ticked.includes(card.id)}
                    onPress={() => toggle(card.id)}
                  />
                ))}
              </Rows>
            </>
          ) : (
            <Notice feature="payments" text={empty.text('texto1')} />
          )
        }
      </Answered>
    </Screen>
  );
}

type RowProps = { card: SavedCard; checked: boolean; onPress: () => void };

function CardRow({ card, checked, onPress }: RowProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      onPress={onPress}
      onLongPress={onPress}
      {...spaceKey(onPress)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <SavedCardRow card={card} />
      <View style={styles.sign}>
        <Tick checked={checked} size={34} color={colors.kumeraBrown} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: theme.gap,
    minHeight: 60,
    paddingVertical: theme.space.s,
  },
  pressed: { opacity: 0.6 },
  sign: { width: 42, alignItems: 'center' },
});
