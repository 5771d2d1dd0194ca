import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { IconButton } from '#/components/IconButton';
import { TimeBar } from '#/components/TimeBar';
import { useHoldLinks } from '#/contexts/pendingLink';
import { purchaseClock, usePurchaseDeadline } from '#/contexts/purchaseClock';
import { rereadTicketOrder, useCategorizedOrder, useTicketOrder } from '#/contexts/ticketOrder';
import { endPurchase, giveUpPurchase, useFollowedOrder } from '#/screens/TicketPayment/orderEnd';
import { ticketsStack } from '#/screens/TicketPayment/ticketsStack';
import type { TicketOrder } from '#/services/ticketRecords';
import { theme } from '#/utils/theme';

const texts = {
  file: 'ticketScreens',
  bar: 'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO',
  moreTime: 'TELA_BILHETERIA_TEMPO_COMPRA_INGRESSO_ADICIONAR_TEMPO',
} as const;

/** As the ticket office counts. */
const LONGEST = 40_000;

const isAbandoned = (order: TicketOrder) => !order.eventoSessao?.length || order.tempoPedidoAtivo > LONGEST;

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
  const { data: order } = useTicketOrder();
  const { data: cart, isFetchedAfterMount, dataUpdatedAt } = useCategorizedOrder();
  useFollowedOrder();
  useHoldLinks(!begins);
  usePurchaseDeadline(order?.codigoPedido);
  const opened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      // The first time, the order is on its way already.
      if (opened.current) rereadTicketOrder();
      opened.current = true;
    }, []),
  );

  // Once for each answer of the server; a failed read clears nothing away.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer's time stands for all of it
  useEffect(() => {
    if (!begins || !inFront || !isFetchedAfterMount || cart === undefined) return;
    if (!cart) purchaseClock.stop();
    else if (isAbandoned(cart)) giveUpPurchase().then(purchaseClock.stop);
  }, [dataUpdatedAt]);

  const count = cart?.qtdIngressosPedido;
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
