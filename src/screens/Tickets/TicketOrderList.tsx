/*
 * Lists the purchases as cards and reads them again for as long as one of them waits for a Pix.
 * The hook and `FilteredList` are given the same listing and the same query store, so the check
 * for open payments follows the filter that is set.
 */
import { useStore } from 'zustand';
import { FilteredList } from '#/components/FilteredList';
import { Notice } from '#/components/Notice';
import { orderState } from '#/components/orderState';
import { periodInWords } from '#/contexts/listQuery';
import { useRepeated } from '#/contexts/useRepeated';
import { type Purchase, purchaseList, purchasesQuery } from '#/screens/Tickets/purchases';
import { TicketOrderCard } from '#/screens/Tickets/TicketOrderCard';
import { usePages } from '#/services/pages';
import { useScreenText } from '#/store/texts';

/**
 * A time of 0 seconds ends the waiting. A missing time does not: `Number(undefined)` is NaN, which
 * differs from 0.
 */
const waitsForPix = ({ meioPagamento, statusPedido, tempoExpiracaoPix }: Purchase) =>
  meioPagamento === 'PIX' && orderState(statusPedido).state === 'open' && Number(tempoExpiracaoPix) !== 0;

/** The tickets in "Meus pedidos", read again every 15 seconds while a Pix can be paid. */
export function TicketOrderList() {
  const { data, refetch } = usePages(purchaseList, useStore(purchasesQuery), false);
  const waits = data?.some(({ items }) => items.some(waitsForPix));
  // `cancelRefetch: false` lets a request that is still running finish instead of starting it
  // anew.
  useRepeated(async () => waits && refetch({ cancelRefetch: false }), 15);
  const { text } = useScreenText('COD_BILHETERIA_NENHUM_INGRESSO_ENCONTRADO', 'ticketMessages');
  return (
    <FilteredList
      query={purchasesQuery}
      of={purchaseList}
      keyOf={({ codigoPedido }) => String(codigoPedido)}
      counted={(query) => periodInWords(query) && `resultados ${periodInWords(query)}`}
      empty={<Notice feature="tickets" text={text('texto1')} />}
    >
      {(order) => <TicketOrderCard order={order} />}
    </FilteredList>
  );
}
