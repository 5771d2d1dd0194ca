import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { IconButton } from '#/components/IconButton';
import { TimeBar } from '#/components/TimeBar';
import { useHoldLinks } from '#/contexts/pendingLink';
import { onForeground } from '#/platform/appState';
import { knownOrder } from '#/screens/TicketOrder/knownOrder';
import { purchaseClock } from '#/screens/TicketOrder/purchaseClock';
import { usePayableOrder, useTicketOrder } from '#/screens/TicketOrder/ticketOrder';
import { useBuyingTime } from '#/screens/TicketOrder/ticketSettings';
import { clearEarlierPurchase, endPurchase, tellIfEnded } from '#/screens/TicketPayment/orderEnd';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import { isSame } from '#/services/ticketRecords';
import { theme } from '#/utils/theme';

const texts = {
  file: 'ticketScreens',
  bar: 'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO',
  moreTime: 'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO_ADICIONAR_TEMPO',
  swapped: true,
} as const;

/** Seconds. An order that has more left than this counts as one that can't be paid. */
const LONGEST = 40_000;

type Props = {
  /** A purchase begins on this screen: what is left of an earlier one is given back. */
  begins?: boolean;
  /** The cart itself has no button that leads to the cart. */
  isCart?: boolean;
};

/** The time left for the purchase, and the way to the cart, below the header bar of each of its screens. */
export function PurchaseTime({ begins, isCart }: Props) {
  const navigation = ticketsStack.useNavigation();
  const inFront = useIsFocused();
  const order = useTicketOrder();
  const cart = usePayableOrder();
  const minutes = useBuyingTime();
  useHoldLinks(!begins);

  // The first of the two answers is enough.
  const { data, dataUpdatedAt } = order.data === undefined ? cart : order;
  // Before anything else happens: if the app comes back to the front now, `tellIfEnded` must know the order.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer's time stands for all of it
  useLayoutEffect(() => {
    if (!inFront || data === undefined) return;
    const open = data?.codigoPedido;
    const known = knownOrder.current;
    if (known && !isSame(known, open)) tellIfEnded();
    else if (open || !begins) purchaseClock.runFor(open, minutes);
    else purchaseClock.stop();
  }, [inFront, dataUpdatedAt, minutes]);

  useFocusEffect(
    useCallback(() => {
      let isHere = true;
      const read = async () => {
        const again = { cancelRefetch: false };
        const [held, payable] = await Promise.all([order.refetch(again), cart.refetch(again)]);
        const isLeftOver = held.data && (!payable.data || (payable.data.tempoPedidoAtivo ?? 0) > LONGEST);
        if (begins && isHere && isLeftOver && !held.error && !payable.error) clearEarlierPurchase();
      };
      read();
      const stopListening = onForeground(() => tellIfEnded(true));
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
