import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { IconButton } from '#/components/IconButton';
import { TimeBar } from '#/components/TimeBar';
import { useHoldLinks } from '#/contexts/pendingLink';
import { purchaseClock, usePurchaseDeadline } from '#/contexts/purchaseClock';
import { rereadTicketOrder, useCategorizedOrder, useTicketOrder } from '#/contexts/ticketOrder';
import { clearAway, endPurchase, useFollowedOrder } from '#/screens/TicketPayment/orderEnd';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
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
  // Whichever comes first is on the screen already.
  useFollowedOrder(order.data === undefined ? cart : order);
  useHoldLinks(!begins);
  usePurchaseDeadline(order.data?.codigoPedido);
  const opened = useRef(false);
  const isCleared = useRef(false);
  useFocusEffect(
    useCallback(() => {
      // The first time, the order is on its way already.
      if (opened.current) rereadTicketOrder();
      opened.current = true;
      isCleared.current = false;
    }, []),
  );

  // A failed read clears nothing away.
  const isKnown = [order, cart].every(
    ({ isFetchedAfterMount, isFetching, error }) => isFetchedAfterMount && !isFetching && !error,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each answer of the server
  useEffect(() => {
    if (!begins || !inFront || !isKnown) return;
    if (!order.data) purchaseClock.stop();
    else if (!isCleared.current && (!cart.data || cart.data.tempoPedidoAtivo > LONGEST)) {
      // Once for each visit: the office may keep what was given back.
      isCleared.current = true;
      clearAway();
    }
  }, [order.dataUpdatedAt, cart.dataUpdatedAt]);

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
