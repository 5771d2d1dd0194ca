import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { IconButton } from '#/components/IconButton';
import { TimeBar } from '#/components/TimeBar';
import { useHoldLinks } from '#/contexts/pendingLink';
import { onForeground } from '#/platform/appState';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { useCategorizedOrder, useTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { useBuyingTime } from '#/screens/TicketOrder/ticketSettings';
import { clearAway, endPurchase, followOrder } from '#/screens/TicketPayment/orderEnd';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { isSame } from '#/services/ticketRecords';
import { theme } from '#/utils/theme';

const texts = {
  file: 'ticketScreens',
  bar: 'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO',
  moreTime: 'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO_ADICIONAR_TEMPO',
  swapped: true,
} as const;

/** As the ticket office counts. */
const LONGEST = 40_000;

type Props = {
  /** Where a purchase begins, what was left of an earlier one is cleared away. */
  begins?: boolean;
  /** The cart itself has no way to the cart. */
  isCart?: boolean;
};

/** The time left for the purchase, and the way to the cart, below the header bar of each of its screens. */
export function PurchaseTime({ begins, isCart }: Props) {
  const navigation = ticketsStack.useNavigation();
  const inFront = useIsFocused();
  const order = useTicketOrder();
  const cart = useCategorizedOrder();
  const minutes = useBuyingTime();
  useHoldLinks(!begins);

  // Whichever comes first is on the screen already.
  const { data, dataUpdatedAt } = order.data === undefined ? cart : order;
  // For each answer, as soon as it is drawn: the app may come back to the front at that very moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer's time stands for all of it
  useLayoutEffect(() => {
    if (!inFront || data === undefined) return;
    const open = data?.codigoPedido;
    const known = purchaseClock.order();
    if (known && !isSame(known, open)) followOrder();
    else if (open || !begins) purchaseClock.runFor(open, minutes);
    else purchaseClock.stop();
  }, [inFront, dataUpdatedAt, minutes]);

  useFocusEffect(
    useCallback(() => {
      let isHere = true;
      const read = async () => {
        // A question that is on its way already is enough.
        const again = { cancelRefetch: false };
        const [held, payable] = await Promise.all([order.refetch(again), cart.refetch(again)]);
        const isLeft = held.data && !(payable.data && payable.data.tempoPedidoAtivo <= LONGEST);
        // A failed read clears nothing away.
        if (begins && isHere && isLeft && !held.error && !payable.error) clearAway();
      };
      read();
      const stopListening = onForeground(() => followOrder(true));
      return () => {
        isHere = false;
        stopListening();
      };
    }, [begins, order.refetch, cart.refetch]),
  );

  const count = cart.data?.qtdIngressosPedido;
  return (
    <TimeBar clock={purchaseClock} texts={texts} atEnd={endPurchase}>
      {!isCart && !!count && (
        <IconButton
          icon="shopping-cart"
          label="Ingressos selecionados"
          badge={count}
          color={theme.colors.white}
          onPress={() => navigation.navigate('selectedTickets')}
        />
      )}
    </TimeBar>
  );
}
